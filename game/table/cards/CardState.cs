namespace Tricks.Table;

/// <summary>What a card tells the player about the choice at hand.</summary>
internal enum CardState
{
    /// <summary>Also for every card of a hand in which all are playable: halos everywhere would say nothing.</summary>
    AtRest,
    Playable,
    Chosen,
    NotPlayable,

    /// <summary>Shines where it lies: the lesson speaks of it.</summary>
    Lit,
}
