using System.Text;
using Stage;
using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>Who a tile is, and in which shape it is shown.</summary>
public sealed class ZoreDeroTileBaseData(string? id, string? internalName, string layout, int priority) : DataComponent
{
    public string? ID { get; } = id;

    /// <summary>The tile's name in analytics; players never read it.</summary>
    public string? InternalName { get; } = internalName;

    /// <summary>"Horizontal", "Vertical" or "Rectangle".</summary>
    public string Layout { get; set; } = layout;

    public int Priority { get; } = priority;

    /// <summary>Identifies the tile in the player's preferences, so it is the same in every run and every version.</summary>
    public int GetTileHash()
    {
        if (InternalName is not null)
            return HashOf(ID) ^ (HashOf(InternalName) << 1);

        Log.Error("DuzaRozuv tile internal name is null. Ensure that data is properly constructed. Inserting placeholder value to continue.");
        return HashOf(ID);
    }

    public override string ToString() => $"ZoreDeroTileBaseData - {ID} ({InternalName}), {Layout}, priority {Priority}";

    /// <summary>FNV-1a, since .NET's own hash of a text differs in every run.</summary>
    private static int HashOf(string? text)
    {
        var hash = 2166136261;
        foreach (var part in Encoding.UTF8.GetBytes(text ?? ""))
            hash = unchecked((hash ^ part) * 16777619);
        return unchecked((int)hash);
    }
}
