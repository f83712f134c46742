using System.Text;
using Networking.selection.messages;
using Vesk.context;

namespace Vesk.entities.ai;

/// <summary>What one decision of a computer player is about, and what the player has come to think of it.</summary>
public class AIChoiceContext(Match match, SelectionMessage selection)
{
    // Most decisions form no intents, so these wait for the first.
    private Dictionary<string, IntentFitness>? intents;
    private List<IntentFitness>? rankedIntents;

    public Context? offlineContext { get; set; }
    public Match match { get; } = match;
    public SelectionMessage selection { get; } = selection;
    public List<IntentFitness> RankedIntents => rankedIntents ??= [];

    /// <summary>The fitness of an intent, which starts at 0.</summary>
    public int IntentFor(string intent) => fitnessFor(intent).fitness;

    public IntentFitness fitnessFor(string intent)
    {
        intents ??= [];
        if (!intents.TryGetValue(intent, out var fitness))
            intents.Add(intent, fitness = new IntentFitness(intent, 0));
        return fitness;
    }

    public void IncrementFitnessFor(string intent, int amount) => fitnessFor(intent).fitness += amount;

    public IntentFitness? RankedIntentFor(string intent) => rankedIntents?.Find(ranked => ranked.intent == intent);

    public override string ToString()
    {
        var text = new StringBuilder("[AIChoiceContext fits:");
        foreach (var ranked in rankedIntents ?? [])
            text.Append($"{ranked.intent}={ranked.fitness},");
        return text.Append(']').ToString();
    }
}
