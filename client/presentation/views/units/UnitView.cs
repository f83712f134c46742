using zyv.core;
using zyv.core.match;

namespace marro;

/// <summary>
/// A card, which its pile, a flight and the player's hand may all want to place at once. None of them touches its transform: each
/// files a <see cref="UnitPosition"/>, and the dirty pass shows the one on the highest layer, the earliest of equals.
/// </summary>
public class UnitView : EntityView
{
    /// <summary>Its listeners are dropped when the view is despawned.</summary>
    public readonly OnPositionRequestedEvent OnPositionRequested = new();

    /// <summary>Its listeners stay when the view is despawned.</summary>
    public readonly OnPositionRequestedEvent OnPositionRemoved = new();

    private readonly List<UnitPosition> requests = [];

    /// <summary>Its own request, shown while there is no other.</summary>
    private UnitPosition? up;

    /// <summary>In the order in which they were filed.</summary>
    public IReadOnlyList<UnitPosition> positions => requests;

    /// <summary>The request that wins. None before the view is bound and after it is despawned.</summary>
    public UnitPosition? currentPosition { get; private set; }

    /// <summary>Whether an effect may place it the moment it begins, before its animation has had a frame.</summary>
    public virtual bool AllowPositionReinitialization => true;

    public override void Init(EntityComponent? entity, EntityView? parent)
    {
        base.Init(entity, parent);
        if (up is not null)
            return;
        up = PositionPool.Get().Init(this, LocalTransform.IdentityTransform, t.Parent, MoveLayers.None);
        AddPosition(up);
    }

    /// <summary>Binds it again to what it shows. Its requests stay.</summary>
    public void Regenerate() => Init(data, parent);

    public void AddPosition(UnitPosition position)
    {
        if (requests.Contains(position))
            return;
        requests.Add(position);
        ChooseRequest();
        OnPositionRequested.Raise(this, position);
    }

    /// <summary>Withdraws the request. Whoever borrowed it gives it back to the pool.</summary>
    public void RemovePosition(UnitPosition position)
    {
        requests.Remove(position);
        ChooseRequest();
        OnPositionRemoved.Raise(this, position);
    }

    /// <summary>Withdraws that requester's first request, and gives it back to the pool.</summary>
    public void RemovePositionForRequester(object requester)
    {
        if (requests.Find(request => ReferenceEquals(request.Requester, requester)) is not { } position)
            return;
        RemovePosition(position);
        PositionPool.Release(position);
    }

    /// <summary>To call after changing a request. It allocates nothing, so flights call it in every frame.</summary>
    public void UpdatePosition(UnitPosition position)
    {
        if (position != currentPosition)
            return;

        // If the view has had its turn in the running sweep, this gives it another.
        um?.RemoveDirty(this);
        markDirty();
    }

    public override void DirtyUpdate()
    {
        if (currentPosition is not { } shown)
            return;

        if (shown.Parent is not { IsDestroyed: true })
            t.SetParent(shown.Parent, keepWorldPose: false);
        shown.Position.ApplyToTransform(t);
        gameObject.IsActive = shown.Show;
    }

    public void UnparentAndDespawn()
    {
        (parent as ContainerView)?.RemoveView(this);
        poolable.Despawn();
    }

    /// <summary>The requests of others are only forgotten: those who filed them give them back.</summary>
    public override void OnDespawn(PoolableItem poolable)
    {
        base.OnDespawn(poolable);
        OnPositionRequested.RemoveAll();
        if (up is not null)
            PositionPool.Release(up);
        requests.Clear();
        up = currentPosition = null;
    }

    /// <summary>Why the card is where it is, for the log.</summary>
    public string GetPositionInfo() =>
        $"Current Position:\n{currentPosition?.Details}\nAll Positions:"
        + string.Concat(requests.OrderByDescending(request => request.MoveLayer).Select(request => request.Details + "\n"));

    /// <summary>Ahead of the dirty pass, and without moving: a card that is left below a rig would be destroyed with it.</summary>
    internal void MoveBelowShownParent()
    {
        if (currentPosition is { Parent: null or { IsDestroyed: false } } shown)
            t.SetParent(shown.Parent);
    }

    private void ChooseRequest()
    {
        UnitPosition? winner = null;
        foreach (var request in requests)
        {
            if (winner is null || request.MoveLayer > winner.MoveLayer)
                winner = request;
        }

        if (winner == currentPosition)
            return;
        currentPosition = winner;
        markDirty();
    }
}
