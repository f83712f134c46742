namespace Benchmarks.game;

/// <summary>What somebody may paste or send, in any length.</summary>
internal readonly record struct LongText(string Name, Func<int, string> Write)
{
    private const int WordLength = 6;

    /// <summary>What an article may be made of.</summary>
    public static IReadOnlyList<LongText> Plain { get; } =
    [
        new("without blanks", static length => Letters(length, hasBlanks: false)),
        new("with blanks", static length => Letters(length, hasBlanks: true)),
    ];

    public static IReadOnlyList<LongText> All { get; } =
    [
        .. Plain,
        new("blanks", static length => new string(' ', length - 1) + "."),
        new("line ends", static length => new string('\n', length - 1) + "."),
        new("accents on one letter", static length => "a" + new string('\u0301', length - 1)),
        new("emoji", static length => Repeat("👩‍🚀", length)),
        new("Arabic", static length => Repeat("السلام عليكم ", length)),
    ];

    private static string Letters(int length, bool hasBlanks) => string.Create(length, hasBlanks, static (text, hasBlanks) =>
    {
        var random = new Random(text.Length);
        foreach (ref var letter in text)
            letter = hasBlanks && random.Next(WordLength) == 0 ? ' ' : (char)random.Next('a', 'z' + 1);
    });

    private static string Repeat(string part, int length) => string.Concat(Enumerable.Repeat(part, length / part.Length));
}
