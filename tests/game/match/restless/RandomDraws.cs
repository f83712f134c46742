namespace Tests;

/// <summary>What random games, moves and presses are drawn with.</summary>
public static class RandomDraws
{
    public static T OneOf<T>(this Random random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    public static T OneOf<T>(this Random random) where T : struct, Enum => random.OneOf(Enum.GetValues<T>());

    public static bool OnceIn(this Random random, int times) => random.Next(times) == 0;
}
