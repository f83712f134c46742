using marro.match.hud;
using Stage;
using zyv.core;

namespace marro;

/// <summary>Lets clips and buttons set something off on views that lie elsewhere and are known to the <see cref="HighlightRenderer"/>.</summary>
public sealed class FXPlayHighlight : Component
{
    /// <summary>Of equal keys the first counts.</summary>
    [Authored]
    public Highlight[] highlights = [];

    /// <summary>A key that it doesn't know does nothing.</summary>
    public void PlayHighlightFX(string key)
    {
        if (Array.Find(highlights, highlight => highlight.key == key) is { } found
            && Finder.FindOrThrow<HighlightRenderer>().GetView(found.highlightID).OrNone()?.Animator.OrNone() is { } animator)
            found.param.Set(animator);
    }

    /// <param name="highlightID">Under which the view is registered.</param>
    public sealed record Highlight(string key, string highlightID, AnimationParameter param);
}
