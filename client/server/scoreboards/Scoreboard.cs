using Vesk.json;

namespace platformCore.scoreboard;

/// <summary>A part of a product's rankings, in the service's order.</summary>
public sealed class Scoreboard
{
    [JsonName("game")] public string? game;
    [JsonName("scores")] public ScoreboardEntry[]? scores;

    public override string ToString() => $"Scoreboard(game: {game} scores: {string.Join<ScoreboardEntry>(", ", scores ?? [])}";
}

public sealed class ScoreboardEntry
{
    /// <summary>With the digits that tell players of one name apart: "Ada+1234".</summary>
    [JsonName("screenname")] public string? screenname;

    [JsonName("score")] public int score;
    [JsonName("rank")] public int rank;

    public override string ToString() => $"ScoreboardEntry(screenname: {screenname} score: {score} rank: {rank})";
}
