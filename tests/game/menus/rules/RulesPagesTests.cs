/*
 * Holds the example pictures of the rules pages against the rules themselves. Pictures builds the
 * pages under a headless host and reduces each example to its cards, each with a short face and
 * whether it is lit. Both tests then lay a table with those same cards and compare what the rules
 * decide with what Lit picks out. The order of the cards carries their roles, so a picture that is
 * laid out differently would be read wrongly.
 */
using Stage;
using Stage.Drawing;
using Tricks.Menus;
using tricks.vesk.actions.turn;

namespace Tests;

/// <summary>What the pictures light up is what the rules do with the same cards.</summary>
public sealed class RulesPagesTests
{
    [Test]
    public void The_lit_card_of_each_trick_takes_it()
    {
        foreach (var cards in Pictures("Trick"))
        {
            // From left to right a trick shows the decree, the led card and the card that
            // followed.
            var (decree, led, followed) = (cards[0].Face, cards[1].Face, cards[2].Face);
            var table = new TricksTable(TricksTable.Deal(led, followed, decree), listens: false).Start();
            var (winning, _) = AssignTrickWinner.DecideWinningAndLosingCard(table.Card(led), table.Card(followed), table.Card(decree));

            Assert.That(Lit(cards), Is.EqualTo([Cards.Text(winning!)]), $"{led} and {followed} under {decree}");
        }
    }

    [Test]
    public void The_lit_cards_of_each_hand_are_those_that_may_follow()
    {
        foreach (var cards in Pictures("Following"))
        {
            var (led, hand) = (cards[0].Face, string.Join(' ', cards.Skip(1).Select(card => card.Face)));
            // Once the pictured card is led from a hand of five, the table offers what the other
            // hand may answer with. The order does not matter to the comparison.
            var table = new TricksTable(TricksTable.Deal($"{led} B3 B5 K3 K5", hand, deck: "M3")).Start().Play(led);

            Assert.That(Lit(cards), Is.EquivalentTo(table.Offered.Select(Cards.Text)), $"{hand} after {led}");
        }
    }

    private static IEnumerable<string> Lit(List<(string Face, bool IsLit)> cards) => cards.Where(card => card.IsLit).Select(card => card.Face);

    /// <summary>The cards of every example of that kind, from left to right.</summary>
    private static List<List<(string Face, bool IsLit)>> Pictures(string kind)
    {
        using var host = new HeadlessHost();
        // The lists are filled here and below, because a lazy query would look at the pieces after
        // the host is disposed.
        var examples = RulesPages.All.SelectMany(page => Below(page.Build(), kind)).ToList();
        // Without this a kind that no page contains would leave both tests with nothing to check,
        // and they would pass.
        Assert.That(examples, Is.Not.Empty);
        // A card is the parent of its Face piece, and counts as lit if a Halo lies anywhere below
        // it, even an inactive one.
        return examples.ConvertAll(example => Below(example, "Face").Select(face => face.transform.Parent!.gameObject)
            .Select(card => (Short(card.Name.Split(' ')), Below(card, "Halo").Any())).ToList());

        // Puts the first letter of the third word before the first word, so "5 of Keys" becomes
        // "K5".
        static string Short(string[] words) => $"{words[2][0]}{words[0]}";
    }

    private static IEnumerable<SceneObject> Below(SceneObject root, string name) =>
        root.GetAllBelow<Transform>(includeInactive: true).Select(place => place.gameObject).Where(piece => piece.Name == name);
}
