using Stage;
using Tricks.Look;

namespace Tricks.Menus;

/// <summary>The figure that stands for an online player, from the friends list to the results. It goes by the name alone, so everybody sees the same one.</summary>
internal static class Portraits
{
    private static readonly string[] Suits = ["Bells", "Keys", "Moons"];
    private static readonly string[] Powers = ["Monarch", "Witch", "Swan", "Woodcutter", "Quorl", "Treasure"];

    /// <summary>For up to 80 units.</summary>
    public static Sprite Small(string name) => Art.Of($"cards/portraits/{FigureOf(name)}");

    /// <summary>In a toothed wheel.</summary>
    public static Sprite Large(string name) => Art.Of($"cards/medallions/{FigureOf(name)}");

    /// <summary>A suit and a power: "KeysWitch".</summary>
    /// <param name="name">Without the number behind it.</param>
    public static string FigureOf(string name)
    {
        // Strings have another hash in each run.
        var number = name.Aggregate(2166136261, static (hash, letter) => unchecked((hash ^ letter) * 16777619)) >> 8;
        return Suits[number % Suits.Length] + Powers[number / Suits.Length % Powers.Length];
    }
}
