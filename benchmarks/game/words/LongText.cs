namespace Benchmarks.game;

/// <summary>What somebody may paste or send. All have the same length, in characters.</summary>
internal readonly record struct LongText(string Name, Func<int, string> Write)
{
    private const int WordLength = 6;

    public static IReadOnlyList<LongText> All { get; } =
    [
        new("without blanks", static length => Letters(length, hasBlanks: false)),
        new("with blanks", static length => Letters(length, hasBlanks: true)),
        new("blanks", static length => new string(' ', length - 1) + "."),
        new("line ends", static length => new string('\n', length - 1) + "."),
        new("accents on one letter", static length => "a" + new string('\u0301', length - 1)),
        new("emoji", static length => Repeat("👩‍🚀", length)),
        new("Arabic", static length => Repeat("السلام عليكم ", length)),
    ];

    private static string Letters(int length, bool hasBlanks)
    {
        var random = new Random(length);
        return string.Create(length, random, (text, random) =>
        {
            foreach (ref var letter in text)
                letter = hasBlanks && random.Next(WordLength) == 0 ? ' ' : (char)random.Next('a', 'z' + 1);
        });
    }

    private static string Repeat(string part, int length) => string.Concat(Enumerable.Repeat(part, length / part.Length));
}
