using marro;

namespace tricks.match;

/// <summary>The view manager of the card game's table.</summary>
public class TricksViewManager : ViewManager
{
    protected override void init() { }
}
