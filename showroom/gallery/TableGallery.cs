/*
 * Composes a still picture of a match without any match behind it. Build first creates the table,
 * the score chart and an overlay with the shared large view, then fills the table in three steps:
 * scores and prompt, the cards lying on it, and both hands. The hands come after the overlay
 * because every card of the player needs the large view. The suit led, the prompt and the playable
 * cards are set separately and have to agree.
 */
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Vesk.utils.localization;
using zyv.core.input.context;
using static tricks.vesk.enums.TricksSuits;

namespace Tricks.Gallery;

/// <summary>A moment of a match, set by hand: the opponent has led, and the player has to follow with Moons.</summary>
internal static class TableGallery
{
    /// <summary>
    /// The index is the number of tricks taken, from 0 to 13, which makes 14 entries.
    /// </summary>
    public static readonly int[] Points = [.. Enumerable.Range(0, 14).Select(TricksScoreChartUtils.StandardPointsPerTricks)];

    // More than anybody holds after five tricks: the picture shall show a full hand and a ring in use at once.
    private static readonly (TricksSuits Suit, int Rank)[] Hand =
    [
        (Bells, 2), (Bells, 4), (Bells, 5), (Bells, 10), (Bells, 11), (Keys, 1), (Keys, 5), (Keys, 8), (Keys, 9),
        (Moons, 3), (Moons, 6), (Moons, 9), (Moons, 11),
    ];

    public static SceneObject[] Build()
    {
        var lacquer = TableLook.Build().Its(out TableLook table);
        var chart = ScoreChart.Build(Points).Sized(440).At(20, 82).With(Parts.Coat(Surfaces.Seat));
        // Starts hidden; the score button below turns it on and off.
        chart.IsActive = false;
        var overlay = new SceneObject("Overlay")
        {
            Design.Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(),
            Buttons.RoundOnTable("settings").At(20, 20),
            Buttons.RoundOnTable("score").At(78, 20).Its(out Button chartButton),
            chart,
            ShownCard.BuildLargeView(out var largeView),
        };
        // The chart is passed in as an argument, so the static lambda captures nothing.
        chartButton.onClick.Call(chart, static chart => chart.IsActive = !chart.IsActive);

        WriteScores(table);
        LayCards(table);
        DealHands(table, largeView);
        return [TableCamera.Build(), lacquer, overlay];
    }

    private static void WriteScores(TableLook table)
    {
        table.Scores.ShowChart(Points, Points);
        table.Round = TableWords.Round(3);
        table.PlateOf(TableSide.You).Glow.SetBool(TrickMeterCurrentPlayerRotationRenderer.PlayerTurnActive, true);
        // Moons here must match the card the opponent leads in LayCards and the suit tested in
        // DealHands, or the prompt would contradict the table.
        table.Prompt.Text = TableWords.Prompt(TricksPrompts.PickFollowCard, Moons);
        // The tricks add up to 3 + 2 = 5, the five that the note on the hand speaks of.
        foreach (var (side, name, points, tricks) in new[] { (TableSide.You, "Mira", 12, 3), (TableSide.Opponent, "Corvin", 9, 2) })
        {
            var plate = table.PlateOf(side);
            (plate.PlayerName.Text, plate.Points.Text, plate.Goal) = (name, $"{points}", TableWords.GoalInPoints(21));
            plate.Tricks = TableWords.Tricks(tricks);
            table.Scores.ShowTricks(side, tricks);
            // Lights only the first pips of a side, three for the player and two for the opponent;
            // the others keep the state they were built with.
            foreach (var pip in table.Ring.PipsOf(side).Take(tricks))
                pip.Animator.SetBool(TrickMeterPipRenderer.Show, true);
        }
    }

    private static void LayCards(TableLook table)
    {
        table.Deck.Show(6, TableWords.Cards(6));
        table.Decree.Show(Bells, L.LT("table.trump"));
        table.Decree.Anchor.gameObject.Add(CardLook.Build(CardPictures.Face(Bells, 7)));

        // The opponent's place holds the led card and is marked as taken, while the player's own
        // place is made a target with an invitation, since the next card is expected there.
        var (led, own) = (table.PlaceOf(TableSide.Opponent), table.PlaceOf(TableSide.You));
        led.Anchor.gameObject.Add(CardLook.Build(CardPictures.Face(Moons, 5)));
        (led.IsTaken, led.Power.Text) = (true, TableWords.PowerInShort(nameof(Woodcutter)));
        (own.State, own.Invitation) = (PlaceState.Target, L.LT("table.yourcard"));
    }

    private static void DealHands(TableLook table, LargeCard largeView)
    {
        var (own, opponents) = (table.HandOf(TableSide.You), table.HandOf(TableSide.Opponent));
        // Of the 13 cards the four Moons become playable and the nine others do not. The state is
        // set here because ShownCard reads it to decide whether a click may choose the card.
        foreach (var (suit, rank) in Hand)
            own.gameObject.Add(ShownCard.Build(suit, rank, largeView)).Get<CardLook>()!.State = suit == Moons ? CardState.Playable : CardState.NotPlayable;
        // Counting from 1 gives the opponent 12 cards, one fewer than the player, as one already
        // lies on the table.
        for (var card = 1; card < Hand.Length; card++)
            opponents.gameObject.Add(CardLook.Build());
        // The fan depends on how many cards there are, so both hands are spread only when they are
        // complete.
        Spread(own, HandView.Own());
        Spread(opponents, HandView.Opponents());
    }

    /// <summary>Without a match the cards have no views that a pile could place, so they only borrow its geometry.</summary>
    private static void Spread(Transform hand, HandView fan)
    {
        // Every child of the hand is counted and placed, so anything else added to it would take
        // up a position in the fan.
        foreach (var (index, card) in hand.Children.Index())
            fan.getFanTransform(index, hand.Children.Count).ApplyToTransform(card);
    }
}
