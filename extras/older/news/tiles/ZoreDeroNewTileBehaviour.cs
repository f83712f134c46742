using Stage;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

/// <summary>Marks a tile as new until the player has looked at it.</summary>
public sealed class ZoreDeroNewTileBehaviour : VersionedSubscriber<ZoreDeroTileHashData>
{
    [Authored]
    public readonly WiredEvent<bool> isNewTile = new();

    public void Event_ZoreDeroTileSeen() => Model?.Seen = true;

    protected override void dirtyUpdate() => isNewTile.Raise(!Model.Seen);
}
