using Vesk.utils;
using zyv.core.data;

namespace zyv.core.deck;

/// <summary>Chooses what a game's decks are made of.</summary>
public interface IDeckFactory
{
    DeckComponent Create(SerializableDeck deck);
}

/// <summary>Where a player's decks come from.</summary>
public interface IDeckSource : IDeckFactory, IAsyncData, IVersionedModel
{
    ReadOnlyDictionary<DeckID, DeckComponent> All { get; }
}
