using Stage;
using Stage.Animation;

namespace tricks.match;

/// <summary>A medallion with the figure of the card in play.</summary>
public sealed class InPlayCardOvalImageRenderer : InPlayCardObserver
{
    /// <summary>{0} is the suit, {1} the rank and {2} the name of the power.</summary>
    [Authored]
    public string ovalImageBasePath = "";

    [Authored]
    public Renderer ovalRenderer = null!;

    /// <summary>Gets the flags "Show" and "SpecialCard".</summary>
    [Authored]
    public Animator cardVisualsAnimator = null!;

    protected override void show(CardData? card)
    {
        cardVisualsAnimator.SetBool("Show", card is not null);
        if (card is null)
            return;

        cardVisualsAnimator.SetBool("SpecialCard", card.IsSpecialCard);
        if (card.IsSpecialCard)
            ovalRenderer.Picture = card.Picture(ovalImageBasePath);
    }
}
