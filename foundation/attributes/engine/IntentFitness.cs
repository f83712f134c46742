using Vesk.json;

namespace Vesk.entities.ai;

/// <summary>How well something serves a computer player's intent.</summary>
public sealed class IntentFitness
{
    [JsonName("intent")] public string? intent;
    [JsonName("fitness")] public int fitness;

    public IntentFitness() { }

    public IntentFitness(string intent, int fitness)
    {
        this.intent = intent;
        this.fitness = fitness;
    }
}
