namespace Tests.Killed;

/// <summary>What one <see cref="Player"/> has printed, from its start to its end.</summary>
internal sealed class Life
{
    private readonly List<(string Word, string About)> lines = [];

    public bool WasKilled { get; set; }

    public string? Failure => Has(Player.Fails) ? First(Player.Fails) : WasKilled || Has(Player.Ends) ? null : "The player died by itself, or hung.";

    public void Add(string line) => lines.Add(line.Split(' ', 2) is [var word, var about] ? (word, about) : (line, ""));

    public bool Has(string word) => lines.Exists(line => line.Word == word);

    /// <summary>
    /// The next player must find the game at the last choice that was stored, or at a question that the rules have asked since.
    /// Only the answer to that one choice lies between them.
    /// </summary>
    public string? WhyNotContinuedBy(Life next)
    {
        if (next.Has(Player.Begins))
            return Has(Player.Won) ? null : "The game was lost.";

        var found = next.First(Player.Stands);
        var sinceStored = lines[lines.FindLastIndex(line => line.Word == Player.Stored)..]
            .Where(line => line.Word is Player.Stored or Player.Stands).Select(line => line.About).ToList();
        return sinceStored.Contains(found) ? null : $"The game went on at\n  {found}\nand not at one of\n  {string.Join("\n  ", sinceStored)}";
    }

    private string First(string word) => lines.Find(line => line.Word == word).About;
}
