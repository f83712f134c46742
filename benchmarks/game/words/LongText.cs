namespace Benchmarks.game;

/// <summary>What somebody may paste or send.</summary>
/// <param name="Kind">One of the <see cref="Kinds"/>.</param>
/// <param name="Length">In characters.</param>
internal sealed record LongText(string Kind, int Length)
{
    private const int DifferentWords = 2000;
    private const int LongestWord = 11;

    private static readonly Dictionary<string, Func<int, string>> writers = new()
    {
        ["without blanks"] = static length => Letters(length, seed: 1),
        ["with blanks"] = Words,
        ["blanks"] = static length => new string(' ', length - 1) + ".",
        ["line ends"] = static length => new string('\n', length - 1) + ".",
        ["accents on one letter"] = static length => "a" + new string('\u0301', length - 1),
        ["emoji"] = static length => Repeat("👩‍🚀", length),
        ["Arabic"] = static length => Repeat("السلام عليكم ", length),
    };

    public static IEnumerable<string> Kinds => writers.Keys;

    public string Text { get; } = writers[Kind](Length);

    /// <summary>An article may be made of it.</summary>
    public bool IsPlain => Kind is "without blanks" or "with blanks";

    private static string Letters(int length, int seed) => string.Concat(new Random(seed).GetItems<char>("abcdefghijklmnopqrstuvwxyz", length));

    /// <summary>With about as many different ones as a long article has.</summary>
    private static string Words(int length)
    {
        string[] known = [.. Enumerable.Range(1, DifferentWords).Select(static number => Letters(number % LongestWord + 1, seed: number))];
        return string.Join(' ', new Random(length).GetItems(known, length / 2))[..length];
    }

    private static string Repeat(string part, int length) => string.Concat(Enumerable.Repeat(part, length / part.Length));
}
