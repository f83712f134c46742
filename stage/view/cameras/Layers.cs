namespace Stage;

/// <summary>Sets of layers, one bit for each: what a camera sees and what a ray can hit.</summary>
public static class Layers
{
    /// <summary>Objects on this layer are seen, but pointers go through them.</summary>
    public const int IgnoredByPointers = 2;

    public const int All = -1;

    public const int HitByPointers = All & ~(1 << IgnoredByPointers);

    private static readonly Dictionary<string, int> Named = [];

    static Layers() => Host.Made += Named.Clear;

    /// <summary>Lets tools find a layer without knowing its number. The name lasts as long as the host.</summary>
    public static void SetName(int layer, string name) => Named[name] = layer;

    public static int? Find(string name) => Named.TryGetValue(name, out var layer) ? layer : null;

    public static bool Contains(int mask, int layer) => (mask & (1 << layer)) != 0;
}
