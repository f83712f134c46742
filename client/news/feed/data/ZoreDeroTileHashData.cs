using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>Whether the player has looked at a tile since the feed came. What earlier runs have shown is in <see cref="SeenTiles"/>.</summary>
public sealed class ZoreDeroTileHashData(int tileHash) : VersionedDataComponent
{
    public int TileHash { get; } = tileHash;

    public bool Seen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            markDirty();
        }
    }

    public override string ToString() => $"ZoreDeroTileHashData - {TileHash}";
}
