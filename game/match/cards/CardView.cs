using marro;
using Stage;
using Tricks.Table;

namespace Tricks.Matches;

/// <summary>
/// A card of the match. Whenever it is moved or hinted at, it works out from its pile, its request and its hints whether it is
/// covered, which signs it wears, and what it lies above.
/// </summary>
internal sealed class CardView : UnitView
{
    private bool wasFlying;

    /// <summary>The pile in which its face was seen last, until it lies covered.</summary>
    private ContainerView? seenIn;

    /// <summary>It has worked out its look anew, changed or not. A flying card does so in every frame.</summary>
    public event Action? Refreshed;

    [Authored]
    public CardLook Look { get; init; } = null!;

    [Authored]
    public CardHints Hints { get; init; } = null!;

    /// <summary>It belongs to its new pile already. A shift within a hand is no flight.</summary>
    public bool IsFlying => currentPosition?.MoveLayer == MoveLayers.Moving;

    private ContainerView? Pile => parent as ContainerView;

    public override void DirtyUpdate()
    {
        base.DirtyUpdate();
        Refresh();

        // A pile tells its observers when a card sets out for it. Those of the table also wait for the landing.
        if (wasFlying != IsFlying && Pile is { } pile)
            um?.Add(pile);
        wasFlying = IsFlying;
    }

    /// <summary>For a change that no request tells of: in the hints, the focus, or what its pile shows.</summary>
    public void Refresh()
    {
        var manner = Pile?.Get<PileManner>();
        if (manner is { ShowsFaces: true })
            Uncover();
        else
            Cover();

        Look.LiesFlat = Pile is not HandView;
        Look.State = Look.IsCovered ? CardState.AtRest : Hints.State;
        Look.Picture.SortingOrder = SortingOrderIn(manner?.SortingOrder ?? TableLayers.Cards);
        Refreshed?.Invoke();
    }

    public override void OnDespawn(PoolableItem poolable)
    {
        base.OnDespawn(poolable);
        (Look.IsHovered, Look.HasFocus, wasFlying) = (false, false, false);
        Refresh();
    }

    private void Uncover()
    {
        seenIn = Pile;
        if (IsFlying)
            Look.TurnOver();
        else
            Look.IsCovered = false;
    }

    /// <summary>Only a card that all could see, and that flies elsewhere, takes its time. A taken trick lay out of sight.</summary>
    private void Cover()
    {
        if (IsFlying && seenIn is HandView or SlottedPileView && seenIn != Pile)
            Look.TurnFaceDown();
        else
            (Look.IsCovered, seenIn) = (true, null);
    }

    private int SortingOrderIn(int pileOrder) => currentPosition switch
    {
        { MoveLayer: MoveLayers.ClickAndDrag } => TableLayers.Dragged,
        { Requester: PathObel path } when path.Get<SlidesUnder>() is { IsUnderNow: true } => TableLayers.UnderCards,
        _ when Pile?.Get<PileManner>() is { IsAboveVeil: true } => TableLayers.Hinted,
        // The player's hand lies above the table anyway. On its layer a card slips between its neighbours, and doesn't drop behind them.
        _ when IsFlying && pileOrder != TableLayers.OwnHand => TableLayers.Flying,
        _ when Hints.IsPointedAt => TableLayers.Hinted,
        // The decree's halo would drown the ring of the focus.
        _ when Look is { HasFocus: true, LiesFlat: true } => TableLayers.Flying,
        _ => pileOrder,
    };
}
