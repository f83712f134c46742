using Stage;

namespace tricks.match;

/// <summary>For a face that doesn't carry the sign of its suit itself.</summary>
public sealed class SuitIconRenderer : CardObserver
{
    /// <summary>{0} is the suit.</summary>
    [Authored]
    public string suitIconImageBasePath = "";

    [Authored]
    public Renderer iconRenderer = null!;

    public override void DirtyUpdate()
    {
        iconRenderer.enabled = Card is not null;
        if (Card is { } card)
            iconRenderer.Picture = card.Picture(suitIconImageBasePath);
    }
}
