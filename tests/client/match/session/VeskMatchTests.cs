/*
 * Runs a match binding together with its rules and watches three outlets: the messages delivered
 * to the client, the messages written to the rules, and the saved games. MakeServices builds fresh
 * services and a fresh binding for each test, and Bind then seats two players and configures both
 * sides. After rules.Start, time passes only through Host.RunFrames, so a test decides how long
 * the computer players may act. Hear collects each delivered message in the shared list, which
 * HeardInFrames empties before it counts.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using tricks.vesk;
using Vesk.json.events;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.messages;
using zyv.core.session;
using MatchType = zyv.core.match.MatchType;
using RulesRoutines = Utils.commands.CommandUtil;

namespace Tests;

public class VeskMatchTests : ClientTest
{
    private readonly List<ZYVEvent> heard = [];
    private SaveMetaDataProvider saves = null!;
    private MatchModel model = null!;
    private Binding binding = null!;
    private Rules rules = null!;

    [SetUp]
    public void MakeServices()
    {
        // The list belongs to the fixture, which NUnit by default reuses for its tests, so
        // messages of the previous test have to go.
        heard.Clear();
        (saves, model, binding, rules) = (new(), new(), new(), new());
        new SceneObject("Services", Finder.TAG) { new SessionProvider(), saves, model }.EnterScene();
        new SceneObject("Match") { binding }.EnterScene();
        saves.Init();
        binding.AddListener<NetworkMessageEvent>(Hear);
    }

    /// <summary>
    /// Both seats are human here. A null seat addresses nobody in particular and is delivered; a
    /// message for seat 1 is withheld in Solo but delivered in PassAndPlay, where both people share
    /// the device.
    /// </summary>
    [TestCase("Solo", null, true)]
    [TestCase("Solo", 0, true)]
    [TestCase("Solo", 1, false)]
    [TestCase("PassAndPlay", 1, true)]
    public void Only_what_the_people_at_the_device_may_see_is_delivered(string kind, int? seat, bool isDelivered)
    {
        var setup = Bind(people: 2, kind);
        rules.DispatchMessage(seat is null ? null : setup.players[seat.Value].accountID, new SequenceMessage(null, new GameEnded()), shouldStoreDisplayAction: false);

        Assert.That(heard, Has.Count.EqualTo(isDelivered ? 1 : 0));
    }

    [Test]
    public void The_rules_get_what_a_wire_would_bring()
    {
        Bind(people: 1);
        var (message, sender) = (new GameEnded { GameID = new GameID() }, new AccountID());

        binding.WriteFromAccount(message, sender);
        // The rules receive a different object with an equal GameID, so they cannot share state
        // with the sender's message.
        Assert.That(rules.Written.Message, Is.Not.SameAs(message).And.Property("GameID").EqualTo(message.GameID));
        Assert.That(rules.Written.Sender, Is.EqualTo(sender));

        binding.WriteSimpleMessage("Ping");
        Assert.That(Vesk.json.JSON.ToJSON(rules.Written.Message), Does.Contain("Ping").And.Contain("counter"));
    }

    [Test]
    public void Computer_players_think_by_frames_but_not_while_a_save_is_written_nor_after_the_table_is_gone()
    {
        // With no people both seats are computers, so messages keep coming without any input.
        Bind(people: 0);
        rules.Start();
        Assert.That(HeardInFrames(10), Is.Positive);

        RulesRoutines.Paused = true;
        Assert.That(HeardInFrames(10), Is.Zero);

        RulesRoutines.Paused = false;
        Assert.That(HeardInFrames(10), Is.Positive);

        binding.gameObject.DestroyNow();
        Assert.That((HeardInFrames(10), rules.MatchDisposed), Is.EqualTo((0, true)));
    }

    [TestCase(MatchType.Solo, 1)]
    [TestCase(MatchType.Friend, 0)]
    public void Only_an_offline_match_is_saved(MatchType type, int games)
    {
        // The type set on the model decides about saving here; the options that Bind passes say
        // "Solo" in both cases.
        model.ConfigureMatch(new GameID(), type);
        Bind(people: 2);
        rules.Start();
        Host.RunFrames(5);

        Assert.That(saves.GetGames(), Has.Count.EqualTo(games));
    }

    [Test]
    public void The_save_key_stores_what_was_only_handed_over_but_brings_no_deleted_save_back()
    {
        Bind(people: 2);
        rules.Start();
        model.ConfigureMatch(new GameID(), MatchType.Solo);

        Host.Hold(Key.F5);
        Host.RunFrames(5);
        Assert.That((saves.GetGames().Count, binding.Saved), Is.EqualTo((1, true)));

        // F5 is still held during the next frames, so this also shows that the pressed key does
        // not write the deleted save again.
        binding.DeleteSaveGame();
        Host.RunFrames(5);
        Assert.That(saves.GetGames(), Is.Empty);
    }

    /// <summary>
    /// Seats are filled with people first: people = 1 makes seat 0 human and seat 1 a computer.
    /// Each player goes into both lists of the setup, and the fixed seed keeps runs repeatable. The
    /// binding is configured before the rules and looks from seat 0.
    /// </summary>
    private TricksMatchInitData Bind(int people, string kind = "Solo")
    {
        var setup = new TricksMatchInitData(new GameID()) { randomSeed = 1, options = new() { ["matchType"] = kind } };
        for (var seat = 0; seat < 2; seat++)
        {
            var player = new TricksPlayerMatchInitData("Ann") { isHuman = seat < people };
            setup.AddPlayer(player);
            setup.AddTricksPlayer(player);
        }
        binding.Configure(rules, setup.players[0].accountID);
        rules.Configure(setup);
        return setup;
    }

    private int HeardInFrames(int frames)
    {
        heard.Clear();
        Host.RunFrames(frames);
        return heard.Count;
    }

    private void Hear(NetworkMessageEvent message) => heard.Add(message);

    private sealed class Binding : VeskMatch;

    private sealed class Rules : TricksMatch
    {
        public (object Message, AccountID? Sender) Written { get; private set; }

        /// <summary>
        /// Keeps the last message before passing it on, so a test can inspect it even when no
        /// router is set and the base method is skipped.
        /// </summary>
        public override void Write(object message, AccountID? accountID)
        {
            Written = (message, accountID);
            if (MessageRouter is not null)
                base.Write(message, accountID);
        }
    }
}
