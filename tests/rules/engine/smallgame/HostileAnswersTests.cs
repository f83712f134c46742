/*
 * Plays one game with valid answers only and a second one with the same seed, in which each
 * request first gets a series of wrong answers. HostileAnswersTo makes up the answers from the
 * current request, and AssertRefused writes one and checks that the request is still open, nothing
 * was sent and an error was logged. Then the valid answer moves the game on and is tried once more
 * as a stale one. In the end both logs must be equal.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.messages.timer;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Tests.SmallGame;

/// <summary>Whatever comes in from outside, the game neither breaks nor moves nor stops.</summary>
public class HostileAnswersTests
{
    [Test]
    public void Hostile_answers_never_touch_the_game()
    {
        var peaceful = new HighCardTable(HighCardTable.Setup(5, 2, 1)).Start().PlayOn();
        var harassed = new HighCardTable(HighCardTable.Setup(5, 2, 1)).Start();

        while (harassed.Request is { } request && !harassed.Game.IsOver)
        {
            // The answers are made one by one as the loop asks for them, from a request that must
            // stay open throughout.
            foreach (var (answer, account) in HostileAnswersTo(request, harassed))
                AssertRefused(harassed, request, answer, account);

            var valid = HighCardTable.FixedAnswer(request);
            harassed.Answer(valid);
            if (!harassed.Game.IsOver)
                AssertRefused(harassed, harassed.Request!, valid, null);
        }

        Assert.That(harassed.Game.IsOver);
        Assert.That(harassed.Log, Is.EqualTo(peaceful.Log));
    }

    private static void AssertRefused(HighCardTable table, SelectionMessage request, object answer, AccountID? account)
    {
        var rules = table.Game.GetThread("match");
        var (stack, sent) = (rules.DebugInfo(), table.Log.Count);
        // Drops errors logged earlier, so that the check below counts only what this answer
        // causes.
        LoggedErrors.Take();

        table.Answer(answer, account);

        // The counter identifies the request; if it is no longer pending, the answer was accepted.
        Assert.That(rules.HasPendingResponse(request.Counter), $"{answer} was taken");
        Assert.That((rules.DebugInfo(), table.Log.Count), Is.EqualTo((stack, sent)), $"{answer} moved the rules");
        Assert.That(LoggedErrors.Take(), Is.Not.Empty, $"Nobody heard of {answer}");
    }

    private static IEnumerable<(object Answer, AccountID? Account)> HostileAnswersTo(SelectionMessage request, HighCardTable table)
    {
        var counter = request.Counter;
        var stranger = new AccountID();
        // A real player of this game who isn't the one asked. With two people seated first, this
        // is the other person and not the computer player.
        var other = table.Game.Players.First(player => player != table.Game.GetThread("match").GetPlayerEntityForCounter(counter));

        yield return (null!, null);
        yield return ("text", null);
        yield return (new Dictionary<string, object?>(), null);
        yield return (Map(("name", null), ("counter", counter)), null);
        yield return (Map(("name", "X"), ("counter", "many")), null);
        yield return (Map(("name", "X"), ("value", 3)), null);
        // The counter is right here, so only the unknown name can lead to a refusal.
        yield return (Map(("name", "X"), ("counter", counter)), null);
        yield return (Map(("name", "ResignPBMGame")), stranger);
        yield return (new ClearTimer(), other.AccountID);
        yield return (new SetTimer(), other.AccountID);
        yield return (Map(("name", "SetTimer")), null);
        // The content of these two is valid; only the sender is wrong.
        yield return (HighCardTable.FixedAnswer(request), stranger);
        yield return (HighCardTable.FixedAnswer(request), other.AccountID);
        // With a choice of 1 inside the range, the counter alone is wrong for a number request. At
        // counter 1 the first and the third value are both 0.
        foreach (var wrong in new[] { counter - 1, counter + 1, 0, int.MinValue })
            yield return (new GameCustomChoice(request.GameID, 1, wrong), null);
        // 0 and 4 lie just outside the range of 1 to 3, and the extreme values would show an
        // overflow. A request for cards must refuse them for their type already.
        foreach (var choice in new[] { -1, 0, 4, int.MinValue, int.MaxValue })
            yield return (new GameCustomChoice(request.GameID, choice, counter), null);

        // The rest needs a list of valid cards, so a request for a number ends here.
        if (request is not SelectionWithTargetsRequired { TargetMap: var map })
            yield break;
        var source = map.Keys.Single();
        var valid = ((EntityListTargetInformation)map[source][0]).ValidTargets!;
        // This identifier exists in the game but belongs to a player, so it can't be among the
        // valid cards.
        var foreign = other.EntityID;
        yield return (Cards(null), null);
        yield return (Cards(foreign, valid[0]), null);
        yield return (Cards(source), null);
        yield return (Cards(source, foreign), null);
        yield return (Cards(source, new EntityID()), null);
        // The cast makes an array with one null in it. A bare null would be passed as the array
        // itself.
        yield return (Cards(source, (EntityID)null!), null);
        yield return (Cards(source, valid[0], valid[0]), null);
        yield return (Cards(source, valid[0], foreign), null);
        yield return (new SelectionWithTargets(request, source, [new IntTargetResponse(1)]), null);
        yield return (new SelectionWithTargets(request, source, [null!]), null);
        // Two responses, each valid alone, for a request that has a single target.
        yield return (new SelectionWithTargets(request, source, [Response(valid[0]), Response(valid[0])]), null);

        SelectionWithTargets Cards(EntityID? chooser, params EntityID[] cards) => new(request, chooser, [Response(cards)]);
        static EntityListTargetResponse Response(params EntityID[] cards) => new(cards);
    }

    private static Dictionary<string, object?> Map(params (string Key, object? Value)[] entries) =>
        entries.ToDictionary(entry => entry.Key, entry => entry.Value);
}
