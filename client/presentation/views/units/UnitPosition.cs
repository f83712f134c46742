using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// Somebody's wish where a card should be. Borrow it from <see cref="PoolManager.positions"/> and give it back exactly once. After
/// changing it, call <see cref="UnitView.UpdatePosition"/>.
/// </summary>
public sealed class UnitPosition
{
    public object? Requester;

    /// <summary>Relative to <see cref="Parent"/>.</summary>
    public LocalTransform Position = LocalTransform.IdentityTransform;

    public Transform? Parent;

    /// <summary>Whether the card's object is active meanwhile.</summary>
    public bool Show = true;

    /// <summary>One of <see cref="MoveLayers"/>.</summary>
    public int MoveLayer;

    internal string Details => $"requester: {Requester}\nPosition {Position.position}\nParent:{Parent}\nMoveLayer: {MoveLayer} , Show:{Show}\n\n";

    public UnitPosition Init(object? requester, LocalTransform position, Transform? parent, int moveLayer, bool show = true)
    {
        (Requester, Position, Parent, MoveLayer, Show) = (requester, position, parent, moveLayer, show);
        return this;
    }

    public override string ToString() => $"[UnitPosition {Details}]";
}
