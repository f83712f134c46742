namespace Stage.UI;

// Its part in the layout: what it would like to measure, and whom it tells about changes.
public sealed partial class RectangleTransform : IOnActivated, IOnDeactivated, IOnChildrenChanged, IOnParentChanged
{
    /// <summary>Waits in the <see cref="LayoutQueue"/>.</summary>
    internal bool IsQueued { get; set; }

    /// <summary>The size that its components would like it to have; the height is the one for its present width.</summary>
    public Vector2 PreferredSize => new(WishAlong(Axis.Horizontal).Preferred, WishAlong(Axis.Vertical).Preferred);

    /// <summary>What its components wish for, taken together; no number of it is unset.</summary>
    public SizeWish WishAlong(Axis axis) => SizeWish.Of(gameObject, axis);

    /// <summary>Lays out now what would be laid out at the end of the frame, so that sizes and places can be read.</summary>
    public void LayOutNow()
    {
        var queue = gameObject.World?.Layout ?? new LayoutQueue();
        queue.Run();
        queue.LayOutAllBelow(this);
    }

    /// <summary>To call when something has changed that sizes or places depend on.</summary>
    public void MarkLayoutStale()
    {
        if (Owner is { World: { } world, IsActiveInHierarchy: true })
            world.Layout.Add(this);
    }

    void IOnActivated.OnActivated() => MarkLayoutStale();

    void IOnDeactivated.OnDeactivated() => (Parent as RectangleTransform)?.MarkLayoutStale();

    void IOnChildrenChanged.OnChildrenChanged() => MarkLayoutStale();

    /// <summary>What lay hidden below its old parent was never painted, so its move alone asks for no picture.</summary>
    void IOnParentChanged.OnParentChanged()
    {
        if (gameObject.IsActiveInHierarchy && !CanvasGroup.Hides(this))
            Redraw.Request();
    }

    internal void TellResized()
    {
        var components = gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is IOnResized && components[i].Life.HasFlag(LifeFlags.Created))
                Callback.Run(components[i], static component => ((IOnResized)component).OnResized());
        }
    }

    private void AnnounceResize()
    {
        if (Owner?.World is not { } world)
            return;
        if (gameObject.IsActiveInHierarchy && Get<IVisible>() is not null && !CanvasGroup.Hides(this))
            Redraw.Request();
        world.Layout.NoteResize(this);
    }
}
