/*
 * Collects the topmost rectangle above each change and lays it out together with the groups nested
 * in it. Add climbs to that top and queues it once; Run empties the queue in rounds, while
 * LayOutAllBelow walks a tree without the queue. Both end in LayOut, and while that sets sizes,
 * topAtWork makes NoteResize hold listeners back.
 */
namespace Stage.UI;

/// <summary>
/// Remembers where the layout is stale, and puts it right once a frame or on demand. Groups that lie directly in each
/// other depend on each other, so they are laid out together from the topmost one: all widths, then all heights.
/// </summary>
internal sealed class LayoutQueue
{
    /// <summary>
    /// Tops that keep making each other stale stop here; what is left stays queued for the next
    /// Run.
    /// </summary>
    private const int MostRounds = 32;

    private readonly List<Canvas> canvases = [];
    private readonly List<RectangleTransform> resized = [];
    private readonly Stillness sinceFitting = new();
    private List<RectangleTransform> stale = [];
    private List<RectangleTransform> batch = [];
    private RectangleTransform? topAtWork;
    private bool isRunning;

    public void Add(Canvas canvas) => canvases.Add(canvas);

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    public void Add(RectangleTransform rectangle)
    {
        var top = TopOf(rectangle);
        // Sizes set during a layout come back here through NoteResize; without the check on
        // topAtWork the top would queue itself again each time.
        if (top.IsQueued || top == topAtWork || (LayoutPart.On<LayoutGroup>(top) is null && LayoutPart.On<ContentFitter>(top) is null))
            return;
        top.IsQueued = true;
        stale.Add(top);
    }

    /// <summary>Listeners hear of it when the layout is whole again: what they change in between would be overlooked.</summary>
    public void NoteResize(RectangleTransform rectangle)
    {
        rectangle.MarkLayoutStale();
        if (topAtWork is null)
            rectangle.TellResized();
        else if (rectangle.Get<IOnResized>() is not null && !resized.Contains(rectangle))
            resized.Add(rectangle);
    }

    public void FitCanvases()
    {
        if (canvases.Count == 0 || !sinceFitting.WasDisturbed())
            return;
        for (var i = 0; i < canvases.Count; i++)
            canvases[i].FitToScreen();
    }

    public void Run()
    {
        // Listeners run between two tops, when topAtWork is null again; a nested Run would swap
        // and clear the batch being walked.
        if (isRunning || topAtWork is not null)
            return;
        isRunning = true;
        FitCanvases();
        for (var round = 0; stale.Count > 0 && round < MostRounds; round++)
        {
            (batch, stale) = (stale, batch);
            foreach (var top in batch)
            {
                // Cleared before the layout, so that a listener can queue this top again for the
                // next round.
                top.IsQueued = false;
                // An inactive top can be dropped, as activation marks it stale again. The top is
                // looked up anew because parents may have changed while it waited.
                if (top is { IsDestroyed: false, gameObject.IsActiveInHierarchy: true })
                    LayOut(TopOf(top));
            }
            batch.Clear();
        }
        isRunning = false;
    }

    /// <summary>For trees that nobody watches for changes: inactive ones and templates.</summary>
    public void LayOutAllBelow(Transform place)
    {
        if (topAtWork is not null)
            return;
        if (place is RectangleTransform rectangle)
            LayOut(TopOf(rectangle));
        LayOutTopsBelow(place);
    }

    private void LayOutTopsBelow(Transform place)
    {
        for (var i = 0; i < place.ChildList.Count; i++)
        {
            var child = place.ChildList[i];
            if (!child.gameObject.IsActive)
                continue;
            // Members of a group are skipped, as Arrange reaches them from their top.
            if (child is RectangleTransform rectangle && LayoutGroup.Above(rectangle) is null)
                LayOut(rectangle);
            LayOutTopsBelow(child);
        }
    }

    private static RectangleTransform TopOf(RectangleTransform rectangle)
    {
        // An inactive rectangle counts as its own top, even below a group.
        while (rectangle.gameObject.IsActive && LayoutGroup.Above(rectangle) is { } group)
            rectangle = group.Rectangle;
        return rectangle;
    }

    private void LayOut(RectangleTransform top)
    {
        topAtWork = top;
        Callback.Run(top, static top =>
        {
            foreach (var axis in (ReadOnlySpan<Axis>)[Axis.Horizontal, Axis.Vertical])
            {
                LayoutPart.On<ContentFitter>(top.transform)?.Apply(axis);
                Arrange(top.transform, axis);
            }
        });
        // Must be null before listeners are told, or their changes to this tree would be ignored
        // by Add.
        topAtWork = null;

        // A listener may resize more or start another layout, so each entry is removed before its
        // call and the count read afresh.
        while (resized.Count > 0)
        {
            var rectangle = resized[^1];
            resized.RemoveAt(resized.Count - 1);
            rectangle.TellResized();
        }
    }

    private static void Arrange(Transform place, Axis axis)
    {
        if (LayoutPart.On<LayoutGroup>(place) is not { } group)
            return;
        // The group goes first, so that nested groups divide the size they have just been given.
        group.Apply(axis);
        foreach (var child in place.ChildList)
        {
            if (child is RectangleTransform { gameObject.IsActive: true } member && LayoutGroup.Above(member) is not null)
                Arrange(member, axis);
        }
    }
}
