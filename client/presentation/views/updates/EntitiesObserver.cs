using Stage;
using zyv.core;
using zyv.core.match;

namespace marro;

/// <summary>
/// Watches entities on behalf of one view, and runs all its notifiers when any of them is reported changed. So the behaviours of a
/// pooled view join once, and follow whatever it is bound to.
/// </summary>
public sealed class EntitiesObserver : IAmDirty
{
    private readonly HashSet<EntityComponent> observedDatum = [];
    private readonly HashSet<EntityComponent> parents = [];
    private HashSet<EntityComponent> children = [];
    private HashSet<EntityComponent> children2 = [];

    // Replaced, never changed: a notifier may add or remove others while it runs.
    private IAmDirty[] notifiers = [];

    public EntitiesObserver() => DirtyNode = new(this);

    public LinkedListNode<IAmDirty> DirtyNode { get; }

    /// <summary>That of the view's object, for diagnostics.</summary>
    public string name { get; set; } = "";

    private UpdateManager um
    {
        get => field ??= Finder.FindOrThrow<UpdateManager>();
        set;
    }

    public void Init() => um = Finder.FindOrThrow<UpdateManager>();

    /// <summary>The notifiers also run once in the next pass, to see it for the first time.</summary>
    public void ObserveEntity(EntityComponent? entity)
    {
        if (entity is null)
            return;
        observedDatum.Add(entity);
        um.UpdateMeWhenThisIsDirty(this, entity);
        um.MarkDirty(this);
    }

    public void UnobserveEntity(EntityComponent entity)
    {
        observedDatum.Remove(entity);
        LetGoUnlessWatched(entity);
    }

    /// <summary>Children that come and go are noticed when the parent is reported changed.</summary>
    public void ObserveParentAndChildren(EntityComponent parent)
    {
        parents.Add(parent);
        um.UpdateMeWhenThisIsDirty(this, parent);
        FollowChildren();
    }

    public void AddNotifier(IAmDirty obj)
    {
        if (!notifiers.Contains(obj))
            notifiers = [.. notifiers.Where(notifier => notifier.IsLive()), obj];
    }

    public void RemoveNotifier(IAmDirty obj) => notifiers = Array.FindAll(notifiers, notifier => notifier != obj);

    public void DirtyUpdate()
    {
        FollowChildren();
        foreach (var notifier in notifiers)
            UpdateManager.Run(notifier);
    }

    /// <summary>Watches nothing any more. The notifiers stay.</summary>
    public void Reset()
    {
        LetGo(observedDatum);
        LetGo(parents);
        LetGo(children);
    }

    public override string ToString() => $"EntitiesObserver:{name}";

    private void FollowChildren()
    {
        if (parents.Count == 0)
            return;

        (children, children2) = (children2, children);
        foreach (var parent in parents)
        {
            for (var i = 0; i < parent.Children.Count; i++)
            {
                var child = parent.Children[i];
                if (!children2.Remove(child))
                    um.UpdateMeWhenThisIsDirty(this, child);
                children.Add(child);
            }
        }

        foreach (var gone in children2)
            LetGoUnlessWatched(gone);
        children2.Clear();
    }

    /// <summary>One registration serves all the reasons for watching an entity.</summary>
    private void LetGoUnlessWatched(EntityComponent entity)
    {
        if (!observedDatum.Contains(entity) && !parents.Contains(entity) && !children.Contains(entity))
            um.DontUpdateMeWhenThisIsDirty(this, entity);
    }

    private void LetGo(HashSet<EntityComponent> entities)
    {
        foreach (var entity in entities)
            um.DontUpdateMeWhenThisIsDirty(this, entity);
        entities.Clear();
    }
}
