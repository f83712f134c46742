using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.reactions;

/// <summary>An ability of a player that answers the opponent's play.</summary>
public sealed class OpponentReaction
{
    [JsonName("ability")] public EntityID? Ability;
    [JsonName("source")] public EntityID? Source;
    [JsonName("amount")] public int Amount;

    // The capital letter is part of the format.
    [JsonName("Card")] public EntityID? Card;

    public OpponentReaction() { }

    public OpponentReaction(EntityID a, EntityID s, int am, EntityID card)
    {
        Ability = a;
        Source = s;
        Amount = am;
        Card = card;
    }

    public override string ToString() => $"[OpponentReaction ability={Ability}]";
}
