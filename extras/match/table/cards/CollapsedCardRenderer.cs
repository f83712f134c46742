using Stage;
using Stage.UI;

namespace tricks.match;

/// <summary>A small card: the ground of its suit, and on it the suit's sign or the figure of its power.</summary>
public sealed class CollapsedCardRenderer : CardObserver
{
    /// <summary>{0} is the suit.</summary>
    [Authored]
    public string backerImageBasePath = "";

    /// <summary>For a card without a power; {0} is the suit.</summary>
    [Authored]
    public string iconImageBasePath = "";

    /// <summary>{0} is the suit, {1} the rank and {2} the name of the power.</summary>
    [Authored]
    public string specialIconBasePath = "";

    [Authored]
    public Image backer = null!;

    [Authored]
    public Image icon = null!;

    public override void DirtyUpdate()
    {
        if (Card is not { } card)
            return;
        backer.Sprite = card.Picture(backerImageBasePath);
        icon.Sprite = card.Picture(card.IsSpecialCard ? specialIconBasePath : iconImageBasePath);
    }
}
