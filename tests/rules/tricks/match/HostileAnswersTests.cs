using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using tricks.vesk.enums;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;

namespace Tests.Matches;

public class HostileAnswersTests
{
    private static IEnumerable<(string What, object Message, AccountID? From)> Attacks(TricksTable table)
    {
        var asked = table.Asked!;
        var valid = table.Offer.ValidTargets!;
        EntityID[] elsewhere = [.. table.Match.Entities.Keys.Except(valid)];

        foreach (var id in elsewhere)
            yield return ($"{table.Name(id)}, which isn't offered", table.AnswerWith(id), asked.AccountID);
        yield return ("an unknown card", table.AnswerWith(new EntityID()), null);
        yield return ("no identifier", table.AnswerWith([null!]), null);
        yield return ("two cards", table.AnswerWith(valid[0], valid[^1]), null);
        yield return ("a good card and a bad one", table.AnswerWith(valid[0], elsewhere[^1]), null);
        yield return ("a number", new SelectionWithTargets(table.Request!, asked.EntityID, [new IntTargetResponse(0)]), null);
        yield return ("the other's turn", table.AnswerWith(valid[0]), asked.Opponent!.AccountID);
        yield return ("a stranger's resignation", new ResignPBMGame(table.Match.GameID), new AccountID());

        var early = table.AnswerWith(valid[0]);
        early.counter++;
        yield return ("the next counter", early, null);

        if (!table.Offer.Forced)
            yield break;
        yield return ("no card", table.AnswerWith(), null);
        yield return ("no selection", new SelectionWithTargets(table.Request!, null, null), null);
    }

    [Test]
    public void Nothing_but_an_offered_card_moves_the_game_at_any_kind_of_request()
    {
        var setup = TricksTable.Deal("K3 K7 B2 B4 B6", "K5 K8 M2 M4 M8", deckType: TricksDeckType.GiftsReplaceTreasures);
        var table = new TricksTable(setup, saves: true).Start();
        List<string?> kinds = [];

        foreach (var card in "K3 - K5 M8 K8 K7 M2 B2".Split())
        {
            var request = table.Request!;
            var before = StateOf(table);
            kinds.Add(request.TargetType);
            foreach (var (what, message, from) in Attacks(table))
            {
                table.Write(message, from);
                Assert.That(table.Request, Is.SameAs(request), what);
                Assert.That(LoggedErrors.Take(), Is.Not.Empty, what);
            }
            Assert.That(StateOf(table), Is.EqualTo(before));
            table.Play(card);
        }

        Assert.That(kinds.Distinct().Count(), Is.EqualTo(5));
        Assert.That(table.PlayOn().Results, Is.Not.Null);
    }

    [Test]
    public void An_answer_counts_once()
    {
        var table = new TricksTable(TricksTable.Deal("K2 K4", "K6 K8")).Start();
        var answer = table.AnswerWith(table.Card("K2").EntityID);
        var before = StateOf(table.Write(answer));

        Assert.That(StateOf(table.Write(answer)), Is.EqualTo(before));
        Assert.That(LoggedErrors.Take(), Has.Count.EqualTo(1));
    }

    /// <summary>With the text that tells the other player to wait, which only a good answer takes away.</summary>
    private static (string, int, int) StateOf(TricksTable table) => (JSON.ToJSON(table.Match.Playmat.Serialize()), table.Sent.Count, table.Saves.Count);
}
