/*
 * Gives the rule book its pages: a list of names, title keys and builders, and below it one method
 * for the layout of each page. The list holds the builders as delegates, so that naming a page
 * builds nothing; its objects come into being when somebody calls Build. The layouts are put
 * together from the pieces of PageParts and Examples, and their words are given by keys. Apart
 * from the list there is no shared state, and the builders can run in any order.
 */
using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.enums;
using static Tricks.Menus.Examples;
using static Tricks.Menus.Face;
using static Tricks.Menus.PageParts;

namespace Tricks.Menus;

/// <param name="Name">What a text links to: <c>&lt;link=witch&gt;</c>.</param>
/// <param name="Emblem">The drawing beside its title in the contents.</param>
internal sealed record RulesPage(string Name, string TitleKey, Func<SceneObject> Build, string? Emblem = null);

/// <summary>The whole game for somebody who has never seen it. In English no page needs to scroll.</summary>
internal static class RulesPages
{
    /// <summary>
    /// Card width for the power pages that have a single plate or a single row of examples under
    /// the card.
    /// </summary>
    private const float LargePower = 212;
    /// <summary>
    /// The witch and the monarch have two rows of examples, so a narrower card leaves them the
    /// height.
    /// </summary>
    private const float SmallPower = 116;

    /// <summary>
    /// The order here is the order of the contents, of the page numbers and of turning, since the
    /// template goes by the index in this array. A name must be unique: it is part of the page's
    /// asset name, and a search by name stops at the first match. Pages without an emblem have
    /// their title further left in the contents.
    /// </summary>
    public static RulesPage[] All { get; } =
    [
        new("game", "rules.game.title", Game),
        new("deal", "rules.deal.title", Deal),
        new("follow", "lesson.trick", Follow),
        new("trick", "rules.trick.title", Taking),
        new("powers", "lesson.powers", Powers),
        new("swan", "cards.swan.name", Swan, "cards/medallions/BellsSwan"),
        new("quorl", "cards.quorl.name", Quorl, "cards/medallions/KeysQuorl"),
        new("woodcutter", "cards.woodcutter.name", Woodcutter, "cards/medallions/MoonsWoodcutter"),
        new("treasure", "cards.treasure.name", Treasure, "cards/medallions/BellsTreasure"),
        new("witch", "cards.witch.name", Witch, "cards/medallions/KeysWitch"),
        new("monarch", "cards.monarch.name", Monarch, "cards/medallions/MoonsMonarch"),
        new("scoring", "rules.scoring.title", Scoring),
        new("ring", "lesson.ring", Ring),
        new("end", "rules.end.title", End),
        new("controls", "rules.controls.title", Controls),
    ];

    /// <summary>
    /// Shows the three suits whole, one row of cards for each, in a plate without a caption.
    /// </summary>
    private static SceneObject Game() => Column(
        Text("rules.game.tricks"), Text("rules.game.aim"),
        Heading("rules.game.cards", "cards"), Text("rules.game.suits"),
        Plate(null, Column(WholeSuit(TricksSuits.Bells), WholeSuit(TricksSuits.Keys), WholeSuit(TricksSuits.Moons))));

    /// <summary>
    /// The second argument of Range is a count, not an end: from 1, eleven numbers give the ranks 1
    /// to 11.
    /// </summary>
    private static SceneObject WholeSuit(TricksSuits suit) => Cards(Enumerable.Range(1, 11).Select(rank => new Face(rank, suit)), width: 68, gap: 4);

    /// <summary>
    /// Both plates belong to one example deal: the decree beside the deck is Moons 6, so that card
    /// must not turn up in the hand below.
    /// </summary>
    private static SceneObject Deal()
    {
        // Thirteen cards, sorted by suit and then by rank: five Bells, four Keys, four Moons. The
        // negative gap below lets them overlap, or a hand of this size at the large width would
        // take far more room.
        Face[] hand = [Bells(1), Bells(4), Bells(6), Bells(8), Bells(10), Keys(2), Keys(5), Keys(9), Keys(11), Moons(2), Moons(3), Moons(7), Moons(10)];
        return Column(
            Points("rules.deal.hands", "rules.deal.decree", "rules.deal.trump", "rules.deal.first"),
            Plate("rules.deal.example", Captioned("rules.caption.deck", Back(Large)), Decree(Moons(6), Large)),
            Plate(null, Captioned("rules.caption.hand", Cards(hand, Large, gap: -47))));
    }

    /// <summary>
    /// Keys 6 is led in both examples. The first hand has Keys 2 and 10, so these are lit and the
    /// rest dimmed; the second has no Keys, so its five cards are all lit. Whoever changes a hand
    /// must set the lights by hand too, as they aren't worked out from the rules.
    /// </summary>
    private static SceneObject Follow() => Column(
        Points("rules.follow.lead", "rules.follow.must", "rules.follow.cannot", "rules.follow.last"),
        Following(Keys(6), [Keys(2).Lit, Keys(10).Lit, Bells(4).Dimmed, Bells(8).Dimmed, Moons(6).Dimmed], "rules.follow.must.example", Medium),
        Following(Keys(6), [Bells(2).Lit, Bells(4).Lit, Bells(8).Lit, Moons(6).Lit, Moons(10).Lit], "rules.follow.cannot.example", Medium));

    /// <summary>
    /// Four cases with Moons as trump, the winner lit: Keys 8 beats Keys 4 by rank; Keys 4 beats
    /// Bells 10, which didn't follow suit; Moons 2 beats Keys 10 as a trump; Moons 8 beats Moons 4,
    /// since between trumps rank decides again.
    /// </summary>
    private static SceneObject Taking() => Column(
        Points("rules.trick.trump", "rules.trick.suit", "rules.trick.next"),
        SideBySide(
            Trick(Moons(6), Keys(4), Keys(8).Lit, "rules.trick.example.higher", Medium),
            Trick(Moons(6), Keys(4).Lit, Bells(10), "rules.trick.example.other", Medium)),
        SideBySide(
            Trick(Moons(6), Keys(10), Moons(2).Lit, "rules.trick.example.trump", Medium),
            Trick(Moons(6), Moons(8).Lit, Moons(4), "rules.trick.example.trumps", Medium)));

    /// <summary>
    /// The six powers sit on the odd ranks, here from 1 to 11 in reading order. The suit of each
    /// card is the one in its page's emblem, so that both show the same drawing.
    /// </summary>
    private static SceneObject Powers() => Column(
        Text("rules.powers.intro"),
        SideBySide(
            InShort(Bells(1), "rules.powers.swan", "cards.swan.short"),
            InShort(Keys(3), "rules.powers.quorl", "cards.quorl.short"),
            InShort(Moons(5), "rules.powers.woodcutter", "cards.woodcutter.short")),
        SideBySide(
            InShort(Bells(7), "rules.powers.treasure", "cards.treasure.short"),
            InShort(Keys(9), "rules.powers.witch", "cards.witch.short"),
            InShort(Moons(11), "rules.powers.monarch", "rules.powers.monarch.short")));

    /// <summary>
    /// Mind the order: the link's key comes first here, but Plate takes the words of the power
    /// first.
    /// </summary>
    private static SceneObject InShort(Face card, string link, string power) => Plate(power, Linked(link, Card(card, Large)));

    /// <summary>
    /// The swan loses to Bells 4 in the first example, where its text applies, and wins in the
    /// second, where Moons 1 is a trump against Keys 8.
    /// </summary>
    private static SceneObject Swan() => Column(
        Power(Bells(1), LargePower, "cards.swan.description", "rules.swan.taken", "rules.swan.wins", "rules.swan.two", "rules.swan.monarch"),
        SideBySide(
            Trick(Moons(6), Bells(1), Bells(4).Lit, "rules.swan.example.loses"),
            Trick(Moons(6), Keys(8), Moons(1).Lit, "rules.swan.example.wins")));

    /// <summary>
    /// The same two cards are played twice. With Moons 6 as decree, Bells 10 wins; once Keys 2 is
    /// the decree, Keys is trump and the quorl's 3 wins. The decree is what has to differ between
    /// the examples.
    /// </summary>
    private static SceneObject Quorl() => Column(
        Power(Keys(3), LargePower, "cards.quorl.description", "rules.quorl.exchange", "rules.quorl.now", "rules.quorl.keep", "rules.quorl.last"),
        SideBySide(
            Trick(Moons(6), Bells(10).Lit, Keys(3), "rules.quorl.example.kept"),
            Trick(Keys(2), Bells(10), Keys(3).Lit, "rules.quorl.example.exchanged")));

    /// <summary>
    /// Reads from left to right as one turn: Moons 5 is played, Keys 10 drawn, Bells 2 put under
    /// the deck that stands beside it.
    /// </summary>
    private static SceneObject Woodcutter() => Column(
        Power(Moons(5), LargePower, "cards.woodcutter.description", "rules.woodcutter.must", "rules.woodcutter.any", "rules.woodcutter.secret", "rules.woodcutter.trick"),
        Plate("rules.woodcutter.example",
            Captioned("rules.caption.played", Card(Moons(5), Large)), Arrow(Large),
            Captioned("rules.caption.drawn", Card(Keys(10), Large)), Arrow(Large),
            Captioned("rules.caption.putunder", Card(Bells(2), Large)), Captioned("rules.caption.deck", Back(Large))));

    /// <summary>
    /// One seven in the first trick, which goes to Bells 10; two in the second, where Bells 7 wins
    /// because Keys 7 neither follows suit nor is a trump.
    /// </summary>
    private static SceneObject Treasure() => Column(
        Power(Bells(7), LargePower, "cards.treasure.description", "rules.treasure.whose", "rules.treasure.now", "rules.treasure.trick"),
        SideBySide(
            Trick(Moons(6), Bells(7), Bells(10).Lit, "rules.treasure.example.one"),
            Trick(Moons(6), Bells(7).Lit, Keys(7), "rules.treasure.example.two")));

    /// <summary>
    /// A lone nine counts as a trump: in the guise of Moons, Keys 9 beats Keys 10, yet a real Moons
    /// 10 beats it. With two nines neither changes suit, so Keys 9 wins by being led, and Moons 9
    /// wins as a true trump.
    /// </summary>
    private static SceneObject Witch() => Column(
        Power(Keys(9), SmallPower, "cards.witch.description", "rules.witch.rank", "rules.witch.follow", "rules.witch.two"),
        SideBySide(
            Trick(Moons(6), Keys(10), Keys(9).Lit with { Guise = TricksSuits.Moons }, "rules.witch.example.alone", Small),
            Trick(Moons(6), Keys(9), Moons(10).Lit, "rules.witch.example.beaten", Small)),
        SideBySide(
            Trick(Moons(6), Keys(9).Lit, Bells(9), "rules.witch.example.two", Small),
            Trick(Moons(6), Keys(9), Moons(9).Lit, "rules.witch.example.trump", Small)));

    /// <summary>
    /// In the hand, 8 is the highest of the Moons and 1 is the swan, so these two are lit. The
    /// tricks have Bells as decree, so that the monarch of Moons is no trump: it beats the swan,
    /// but loses to a nine in the guise of Bells.
    /// </summary>
    private static SceneObject Monarch() => Column(
        Power(Moons(11), SmallPower, "rules.monarch.description", "rules.monarch.none", "rules.monarch.follows", "rules.monarch.beaten"),
        Following(Moons(11), [Moons(1).Lit, Moons(4).Dimmed, Moons(6).Dimmed, Moons(8).Lit, Keys(10).Dimmed], "rules.monarch.example.hand"),
        SideBySide(
            Trick(Bells(6), Moons(11).Lit, Moons(1), "rules.monarch.example.swan", Small),
            Trick(Bells(6), Moons(11), Moons(9).Lit with { Guise = TricksSuits.Bells }, "rules.monarch.example.witch", Small)));

    /// <summary>
    /// The chart is reckoned from the standard scoring, whereas the points below it are fixed
    /// texts, which have to be kept in step with it.
    /// </summary>
    private static SceneObject Scoring() => Column(
        Text("rules.scoring.intro"),
        Chart(TricksScoreChart.Standard),
        Points("rules.scoring.humble", "rules.scoring.defeated", "rules.scoring.victorious", "rules.scoring.greedy"),
        Heading("lesson.greedy", "alert"), Text("rules.scoring.greed"),
        Heading("lesson.ring", "score"), Text("rules.scoring.ring"));

    /// <summary>
    /// The example fills its ring and scores itself when it starts, so building it is enough.
    /// </summary>
    private static SceneObject Ring() => Column(
        Points("rules.ring.sockets", "rules.ring.yours", "rules.ring.pointer"),
        Plate("rules.ring.example", RingExample.Build()));

    /// <summary>Its bands are named by keys: a page outlives a change of language.</summary>
    private static SceneObject Chart(TricksScoreChart chart)
    {
        // The index is the number of tricks, and zero tricks have points too, hence the + 1: if
        // the most were 13, there would be 14 entries.
        int[] points = [.. Enumerable.Range(0, TricksScoreChartUtils.MostTricks(chart) + 1).Select(tricks => TricksScoreChartUtils.PointsPerTricks(chart, tricks, isAI: false))];
        // Bands and numbers are built from the same array, so that they cover the same counts of
        // tricks.
        return new SceneObject("Chart")
        {
            new VerticalLayout { Spacing = 6, Padding = new Border(0, 6) },
            ScoreChart.Bands(points, tricks => TricksScoreChartUtils.ResultsDescriptionsPerTricks(chart, tricks)).Localized(), ScoreChart.Build(points),
        };
    }

    /// <summary>
    /// A row must have as many cells as the head has columns, here two. The parts share the width
    /// evenly, the subject or the empty corner taking the first third, and another count would
    /// shift the cells away from their heads.
    /// </summary>
    private static SceneObject End() => Column(
        Points("rules.end.again", "rules.end.goal", "rules.end.tie", "rules.end.length"),
        Heading("rules.end.example", "trophy"),
        TableHead("rules.end.example.you", "rules.end.example.opponent"),
        TableRow("rules.end.example.before", "rules.end.example.before.you", "rules.end.example.before.opponent"),
        TableRow("rules.end.example.tricks", "rules.end.example.tricks.you", "rules.end.example.tricks.opponent"),
        TableRow("rules.end.example.treasures", "rules.end.example.treasures.you", "rules.end.example.treasures.opponent"),
        TableRow("match.endofgame.total", "rules.end.example.total.you", "rules.end.example.total.opponent"),
        Heading("localplay.challenges", "cards"), Text("rules.end.challenges"));

    /// <summary>
    /// Three columns and the subject make quarters. Some rows share a text, such as the one for
    /// Escape or for the buttons at the table, so a change to such a key shows in more than one
    /// row.
    /// </summary>
    private static SceneObject Controls() => Column(
        Text("rules.controls.intro"),
        TableHead("rules.controls.mouse", "rules.controls.keys", "rules.controls.gamepad"),
        TableRow("rules.controls.play", "rules.controls.play.mouse", "rules.controls.play.keys", "rules.controls.play.gamepad"),
        TableRow("rules.controls.read", "rules.controls.read.mouse", "rules.controls.read.keys", "rules.controls.read.gamepad"),
        TableRow("table.keepdecree", "rules.controls.keep.mouse", "rules.controls.button.keys", "rules.controls.button.gamepad"),
        TableRow("table.scorechart", "rules.controls.chart.mouse", "rules.controls.button.keys", "rules.controls.button.gamepad"),
        TableRow("rules.controls.settings", "rules.controls.settings.mouse", "rules.controls.escape", "rules.controls.settings.gamepad"),
        TableRow("rules.controls.close", "rules.controls.close.mouse", "rules.controls.escape", "rules.controls.close.gamepad"),
        TableRow("rules.controls.scroll", "rules.controls.scroll.mouse", "rules.controls.scroll.keys", "rules.controls.scroll.gamepad"),
        TableRow("rules.controls.screen", "rules.controls.screen.settings", "rules.controls.screen.keys", "rules.controls.screen.settings"));
}
