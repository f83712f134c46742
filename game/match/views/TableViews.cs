/*
 * Lays pile views on the anchors of a table that is already built, and returns a separate "Views"
 * object with the controllers and text renderers that refer to them. Build does this for the deck
 * and the decree, Seat for what belongs to one side, and both go through Lay, which puts a pile
 * and its companions on the anchor's own object. The piles thus live in the table's tree and the
 * controllers in the returned one, linked by the references set here.
 */
using marro;
using Stage;
using Stage.Animation;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;

namespace Tricks.Matches;

/// <summary>Ties the table to the mirror: a pile on each of its anchors, and a renderer for each of its labels and animators.</summary>
internal static class TableViews
{
    /// <summary>The piles join the table, on the objects of its anchors. What comes back binds them, and has no look of its own.</summary>
    public static SceneObject Build(TableLook table)
    {
        // One instance serves both the controller and, further down, the player's own hand, so the
        // two refer to the same pile.
        var deck = Lay(new HiddenPile(), table.Deck.Anchor, new DeckCount());
        var seats = new TricksPlayersController
        {
            deckPileView = deck,
            decreePileView = Lay(new SlottedPileView { slots = OneSlot(table.Decree.Anchor) }, table.Decree.Anchor, Open(), new TrumpChip()),
            localPlayer = Seat(table, TableSide.You),
            opponentPlayer = Seat(table, TableSide.Opponent),
        };
        ((OwnHandView)seats.localPlayer.handView).Deck = deck;
        // Seat has already put each controller on an object of its own, so that object can be
        // fetched here and placed under "Seats".
        return new SceneObject("Views")
        {
            new SceneObject("Seats") { seats, seats.localPlayer.gameObject, seats.opponentPlayer.gameObject },
            new SceneObject("Scores") { new EntityView(), new PlaymatViewDataProvider(), new ScoreNotes { Table = table } },
        };
    }

    private static TricksPlayerController Seat(TableLook table, TableSide side)
    {
        var (place, plate, pips) = (table.PlaceOf(side), table.PlateOf(side), table.Ring.PipsOf(side));
        // Taken tricks have no single anchor on the table, so their pile gets an object of its own
        // under the ring, and its layout uses the anchors of the side's pips as slots.
        var tricks = table.Ring.gameObject.Add(new SceneObject($"Tricks of {side}")).transform;
        var seat = new TricksPlayerController
        {
            handView = side == TableSide.You
                ? Lay(HandView.Own(), table.HandOf(side), new PileManner { ShowsFaces = true, SortingOrder = TableLayers.OwnHand })
                : Lay(HandView.Opponents(), table.HandOf(side), new PileManner()),
            playAreaView = Lay(
                new SlottedPileView { slots = OneSlot(place.Anchor) }, place.Anchor,
                Open(), new PlaceOutline(), new LeadNote(), new PowerInShort { descriptionText = place.Power }),
            takenTricksPileView = Lay(
                new LayoutPileView(), tricks,
                Open(), new TakenTricksViewLayout { slots = [.. pips.Select(static pip => pip.Anchor)] }, TurnOn(plate.Glow)),
        };

        // The pointer rests at the player, and leaves only for the opponent's turn.
        if (side == TableSide.Opponent)
            tricks.gameObject.Add(TurnOn(table.Ring.Pointer));

        // Add hands back the component it is given, so the method returns the controller, while
        // the new object around it carries the renderers.
        return new SceneObject($"{side}")
        {
            new PlayerRenderer { playerNameText = plate.PlayerName },
            new PlayerMeterRenderer { pointsText = plate.Points }, new TreasureChime { Points = plate.Points },
            new TrickMeterPipRenderer { pipAnimators = [.. pips.Select(static pip => pip.Animator)] },
        }.Add(seat);
    }

    /// <summary>
    /// Returns the same pile, so that a caller can store it. Pile and companions must be new for
    /// each call, because a component sits on one object.
    /// </summary>
    private static ContainerView Lay(ContainerView pile, Transform anchor, params ReadOnlySpan<Component> beside)
    {
        pile.register = true;
        anchor.gameObject.With(pile).With(beside);
        return pile;
    }

    /// <summary>
    /// Each call adds another child to the anchor, so call it once per anchor.
    /// </summary>
    private static Transform[] OneSlot(Transform anchor) => [anchor.gameObject.Add(new SceneObject("Slot")).transform];

    private static PileManner Open() => new() { ShowsFaces = true };

    /// <summary>
    /// Each mark drives one animator. The opponent's tricks object therefore carries two: one for
    /// the plate's glow, one for the ring's pointer.
    /// </summary>
    private static TurnMark TurnOn(Animator animator) => new() { animator = animator };
}
