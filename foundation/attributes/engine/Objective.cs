using Vesk.json;

namespace Vesk.tutorialScripts;

/// <summary>Something a scenario asks of the player, with the progress made.</summary>
public sealed class Objective
{
    [JsonName("id")] public int id;

    /// <summary>The text key of what is to be done.</summary>
    [JsonName("locStr")] public string? locStr;
    [JsonName("current")] public int current;

    /// <summary>The objective is complete here.</summary>
    [JsonName("max")] public int max;

    public override string ToString() => FormattableString.Invariant($"Objective({id},{locStr},{current}/{max})");
}
