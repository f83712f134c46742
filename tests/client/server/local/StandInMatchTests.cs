/*
 * Plays online matches between two peers over real connections, and checks that they reach the
 * same results, withstand nonsense and end when nobody answers. A test begins a game, lets peers
 * play at its table, and waits until the tables hold results. WaitUntil waits while the game's
 * clock stands. The live match needs Host.RunUntil instead, because only passing game time can end
 * it.
 */
using Networking.selection.messages.outgoing;
using Networking.service;
using Services;
using Vesk.json;
using Vesk.messages.timer;
using Vesk.utils.ids;

namespace Tests;

/// <summary>The host of online matches against players who say what no game would.</summary>
public sealed class StandInMatchTests : ServicesTest
{
    private Peer ada = null!;
    private Peer bob = null!;

    [SetUp]
    public void AddPlayers() => (ada, bob) = (Services.AddPeer("Adamine"), Services.AddPeer("Bobby"));

    [Test]
    public void Two_players_play_a_match_to_its_results()
    {
        var game = Begin();
        using var adasTable = ada.Play(game);
        using var bobsTable = bob.Play(game);
        WaitUntil(() => adasTable.Results is not null && bobsTable.Results is not null);

        // Begin sets the victory score to 16, which just one of the players has to reach, hence
        // the maximum.
        Assert.That(adasTable.Results!.results!.Max(entry => entry.finalScore), Is.GreaterThanOrEqualTo(16));
        Assert.That(adasTable.Results.saveData, Is.Not.Null);
        Assert.That(JSON.ToJSON(bobsTable.Results), Is.EqualTo(JSON.ToJSON(adasTable.Results)));
    }

    [Test]
    public void Hostile_frames_neither_stop_nor_move_a_match()
    {
        var game = Begin();
        using var adasTable = ada.Play(game, answersAtOnce: false);
        using var bobsTable = bob.Play(game, answersAtOnce: false);
        // Either player may be asked first, so the roles are dealt by who holds a request. Since
        // nobody answers at once, the question stays open while the frames arrive.
        WaitUntil(() => (adasTable.Request ?? bobsTable.Request) is not null);
        var (asked, other) = adasTable.Request is null ? (bobsTable, adasTable) : (adasTable, bobsTable);
        var question = asked.Request!;
        // The table as JSON is the measure: it has to read the same after all the frames.
        var before = JSON.ToJSON(Services.TableOf(game));

        var answer = new SelectionWithTargets(question, question.TargetMap.Keys.Single(), []);
        foreach (var frame in (string[])
        [
            "", "7", "00000001", "00000001{", "99999999999{}", "-0000001{}", "00900000" + JSON.ToJSON(answer), "[[[[", "{\"name\":3}",
            JSON.ToJSON(answer), JSON.ToJSON(new ClearTimer { TimerID = new TimerID() }), JSON.ToJSON(new ServerResign { AccountID = new AccountID(ada.Account.ID) }),
            JSON.ToJSON(new AckMsg { Counter = "-1" }), JSON.ToJSON(new JoinGameSession { Token = "{}" }),
        ])
        {
            // Say takes the text as it is, so broken counters, cut JSON and messages without a
            // counter reach the host unchanged.
            other.Say(frame);
        }
        // The same answer now goes out as a message, but from the player who wasn't asked.
        other.Write(answer);
        using (var stranger = Services.AddPeer("Evelyn").Intrude(asked))
            WaitUntil(() => stranger.Heard.Any(text => text.Contains(nameof(JoinGameError))));
        Assert.That(JSON.ToJSON(Services.TableOf(game)), Is.EqualTo(before));

        // Both tables have held back their answers until now. Reaching results from here shows
        // that the match itself survived.
        adasTable.PlayOn();
        bobsTable.PlayOn();
        WaitUntil(() => adasTable.Results is not null && bobsTable.Results is not null);
    }

    [Test]
    public void A_live_match_goes_on_when_nobody_answers()
    {
        // Bob never comes to the table and Ada gives no answers, so the timers alone must bring
        // the match to its end, within 400 seconds of game time.
        var game = Services.BeginGame(ada.Account, bob.Account, new() { ["matchType"] = "Live", ["Timers"] = "20" }, seed: 7).GameID!;
        using var table = ada.Play(game, answersAtOnce: false);
        Host.RunUntil(() => table.Results is not null, seconds: 400);

        Assert.That(table.Heard, Has.Some.Contains("IdleResignFromGame"));
    }

    private GameID Begin() => Services.BeginGame(ada.Account, bob.Account, new() { ["victoryScore"] = "16" }, seed: 7).GameID!;
}
