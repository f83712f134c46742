/*
 * Holds one deck in memory and converts it from and to the SerializableDeck that travels to the
 * server. UpdateWith is the way in for server data: it passes name and lock through Change, which
 * notes only real differences, and hands piles and attributes to their own containers.
 * ToSerializableDeck is the way back.
 */
using System.Diagnostics.CodeAnalysis;
using Vesk.attributes;
using Vesk.utils;
using zyv.core.data;

namespace zyv.core.deck;

/// <summary>A player's deck. Its version follows its name, its lock and its piles, but not its attributes.</summary>
public class DeckComponent(DeckID deckID, string name, IDictionary<string, Pile> piles, string? deckLocked, MutableAttributes attributes)
    : DataComponent, IVersionedModel
{
    private readonly ChangeCount changes = new();
    private readonly VersionedMap<string, Pile> piles = new(piles);
    private readonly MutableAttributes attributes = attributes;

    public DeckComponent(SerializableDeck deck)
        : this(deck.DeckID, deck.Name, Pile.GetPiles(deck), deck.DeckLocked, (MutableAttributes)deck.Attributes!)
    {
    }

    public DeckID DeckID => deckID;

    /// <summary>
    /// The initializer writes the backing field directly, so building a deck notes no change; only
    /// later sets go through Change.
    /// </summary>
    public string Name { get; private set => Change(ref field, value); } = name;

    /// <inheritdoc cref="SerializableDeck.DeckLocked"/>
    public string? DeckLocked { get; private set => Change(ref field, value); } = deckLocked;

    public ReadOnlyVersionedMap<string, Pile> Piles => piles.AsReadOnly;

    /// <summary>
    /// Two counters are added, so that a change to either the fields or the piles shows in one
    /// number.
    /// </summary>
    public virtual ulong Version => changes.Version + piles.Version;

    [return: NotNullIfNotNull(nameof(deck))]
    public static implicit operator ReadOnlyAttributes?(DeckComponent? deck) => deck?.attributes.AsReadOnly;

    /// <summary>Takes over all that the server says of this deck.</summary>
    public void UpdateWith(SerializableDeck deck)
    {
        // Both checks come before the first assignment, so a null or foreign deck leaves this one
        // untouched.
        ArgumentNullException.ThrowIfNull(deck);
        if (deck.DeckID != DeckID)
            throw new InvalidOperationException("DeckIDs do not match.");

        Name = deck.Name;
        DeckLocked = deck.DeckLocked;
        piles.Set(Pile.GetPiles(deck));
        ReplaceAttributes(deck.Attributes);
    }

    /// <summary>Attributes that aren't among these lose their values.</summary>
    public void ReplaceAttributes(IEnumerable<IAttribute> newAttributes) => attributes.ReplaceWith(newAttributes);

    public void UpdateAttributes(IEnumerable<IAttribute> changed) => attributes.UpdateWith(changed);

    /// <summary>It shares the attributes.</summary>
    public override DataComponent Clone() => new DeckComponent(DeckID, Name, piles, DeckLocked, attributes);

    /// <summary>
    /// The arrays are fresh copies from Pile.ToArray, so editing the record's cards doesn't alter
    /// this deck's piles.
    /// </summary>
    public SerializableDeck ToSerializableDeck() => new()
    {
        DeckID = DeckID,
        Name = Name,
        DeckLocked = DeckLocked,
        Attributes = (SerializableAttributes)attributes!,
        Piles = piles.ToDictionary(pile => pile.Key, pile => pile.Value.ToArray()),
    };

    /// <summary>
    /// Setting "A" over "A" notes nothing, while "B" over "A" notes one change. A repeated server
    /// message therefore doesn't make the name or lock look changed.
    /// </summary>
    private void Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return;
        stored = value;
        changes.Note();
    }
}
