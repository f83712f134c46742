namespace Tricks.Table;

/// <summary>What a player is called who ends the round with at least so many tricks, and fewer than the next band asks for.</summary>
internal readonly record struct ScoreBand(string Name, int FewestTricks);
