using marro;

namespace tricks.match;

/// <summary>Shows something of the card whose view it is on or below.</summary>
public abstract class CardObserver : Observer
{
    /// <summary>None while the view is unbound, or shows something else than a card.</summary>
    protected CardData? Card => parent?.data?.TryGetOne<CardData>();
}
