using Stage;
using Stage.UI;

namespace localization;

/// <summary>Hands a button and the key of its words to code that changes both.</summary>
public sealed class ButtonWithLocalizer : Component
{
    [Authored]
    public GlxLocalizer? localizer;

    public Button? Button => Get<Button>();

    public bool Interactable
    {
        set => Button?.Interactable = value;
    }
}
