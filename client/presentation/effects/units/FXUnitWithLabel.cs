using Stage;
using Stage.UI;

namespace marro;

/// <summary>An effect that can say something.</summary>
public class FXUnitWithLabel : FXUnit
{
    [Authored]
    public Label label = null!;
}
