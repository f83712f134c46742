namespace Tricks.Table;

/// <summary>Neighbouring numbers of tricks that pay the same.</summary>
internal readonly record struct ScoreColumn(int Fewest, int Most, bool IsLast)
{
    /// <summary>"7–9", and "10+" at the end of the scale.</summary>
    public string Tricks => Fewest == Most ? $"{Fewest}" : IsLast ? $"{Fewest}+" : $"{Fewest}–{Most}";

    /// <summary>In shares: a range needs more room than a single number.</summary>
    public int Width => Fewest == Most ? 3 : 4;

    /// <param name="pays">For each number of tricks, from none on.</param>
    public static IEnumerable<ScoreColumn> Of<T>(IReadOnlyList<T> pays) where T : IEquatable<T>
    {
        for (var fewest = 0; fewest < pays.Count;)
        {
            var most = fewest;
            while (most + 1 < pays.Count && pays[most + 1].Equals(pays[fewest]))
                most++;
            yield return new ScoreColumn(fewest, most, most == pays.Count - 1);
            fewest = most + 1;
        }
    }
}
