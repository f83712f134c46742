using System.Collections;
using Stage;
using Stage.UI;

namespace marro;

/// <summary>Keeps a view out of sight while it has no entity, and for the frame in which it may still show its last one.</summary>
public sealed class HideChildrenUntilDataObserver : Observer, IOnCreated, IOnActivated
{
    [Authored]
    public List<Renderer> excludeRenderers = [];

    [Authored]
    public List<CanvasGroup> excludeCanvasGroups = [];

    private readonly List<Renderer> hiddenRenderers = [];
    private readonly List<CanvasGroup> hiddenCanvasGroups = [];

    private bool HasSomethingToShow => enabled && parent?.data is not null;

    /// <summary>Also looks after what is active on and below another object, such as a part that was added later.</summary>
    public void TrackChildrenOfTarget(SceneObject target, IEnumerable<Renderer>? ignoreRenderers, IEnumerable<CanvasGroup>? ignoreCanvasGroups)
    {
        excludeRenderers.AddRange(ignoreRenderers ?? []);
        excludeCanvasGroups.AddRange(ignoreCanvasGroups ?? []);
        hiddenRenderers.AddRange(target.GetAllBelow<Renderer>().Except(excludeRenderers));
        hiddenCanvasGroups.AddRange(target.GetAllBelow<CanvasGroup>().Except(excludeCanvasGroups));
    }

    public override void DirtyUpdate() => Show(HasSomethingToShow);

    void IOnCreated.OnCreated() => TrackChildrenOfTarget(gameObject, null, null);

    void IOnActivated.OnActivated()
    {
        if (HasSomethingToShow)
            StartRoutine(ShowInNextFrame());
        Show(false);
    }

    private IEnumerator ShowInNextFrame()
    {
        yield return null;
        DirtyUpdate();
    }

    private void Show(bool shown)
    {
        foreach (var renderer in hiddenRenderers)
            renderer.OrNone()?.enabled = shown;
        foreach (var group in hiddenCanvasGroups)
            group.OrNone()?.Alpha = shown ? 1 : 0;
    }
}
