/*
 * Tests that a cheat can change the table in the middle of a choice, and that suits are read by
 * name.
 */
using Networking.selection.messages.outgoing;
using tricks.vesk.cheats;
using tricks.vesk.enums;
using Vesk.actions;

namespace Tests.Cheats;

public class TricksCheatUtilsTests
{
    [Test]
    public void A_cheat_withdraws_the_question_changes_the_table_and_lets_the_game_go_on()
    {
        var table = new TricksTable(TricksTable.Deal("K2 K4 K6", "K8 K10 B2", "M6 K11")).Start().Play("K2").FromNowOn();
        var match = table.Match;
        // Made before the cheat, so it answers the question that the cheat withdraws.
        var lateAnswer = table.AnswerWith(table.Card("K8").EntityID);

        var cheat = TricksCheatUtils.ResettingSelections(new(match.Playmat), match, _ => [new Swap(table.Card("K10"), table.Card("K11"), match)]);
        match.Run("cheats", cheat.AsAction(match));

        Assert.That(table.Sent.Where(sent => sent.Message is SelectionFinished).Select(sent => sent.To), Is.EqualTo(new[] { table.Second.AccountID }));
        // Bob must follow Keys. His K10 has become K11 and B2 stays out, and the late K8 hasn't
        // been played.
        Assert.That(Cards.Text(table.Write(lateAnswer).Offered), Is.EqualTo("K8 K11"));
        // Taking the error also empties the log, which NoUnexpectedErrors checks after the test.
        Assert.That(LoggedErrors.Take(), Has.Count.EqualTo(1), "The late answer is refused.");
        Assert.That(table.PlayOn().Results, Is.Not.Null);
    }

    /// <summary>
    /// Enum parsing would accept a number such as "2", so that case makes sure only names count.
    /// </summary>
    [TestCase("Moons", TricksSuits.Moons)]
    [TestCase("moons", TricksSuits.Moons)]
    [TestCase("HAT", TricksSuits.Hat)]
    [TestCase("Moon", null)]
    [TestCase("2", null)]
    [TestCase("", null)]
    [TestCase(null, null)]
    public void A_suit_is_known_by_its_name_alone(string? text, TricksSuits? expected) =>
        Assert.That((TricksCheatUtils.TryGetSuit(text, out var suit), suit), Is.EqualTo((expected is not null, expected ?? TricksSuits.Invalid)));
}
