/*
 * Checks the catalogue of offline matches: how it loads its assets and names its players, how a
 * menu's choice of seats becomes a match, and how a save finds its setup again. The resuming tests
 * play a little, leave, change something such as the account, and go on through GoOn, which asks
 * the catalogue for a setup that carries the saved state. The catalogue hands out its own entries,
 * so Challenge clones one before a test changes it.
 */
using marro.src.account;
using offlineChallenges;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.menus;
using Stage;
using tricks.vesk;
using Vesk;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.challenges;
using zyv.core;
using zyv.core.account;

namespace Tests;

public sealed class OfflineMatchesTests : MatchTest
{
    private static OfflineMatchesManager Catalogue => Finder.FindOrThrow<OfflineMatchesManager>();

    [Test]
    public void Catalogues_are_loaded_when_first_asked_and_a_missing_one_costs_only_itself()
    {
        var loads = 0;
        Register("First", "A", "B");
        Register("Second", "B", "C");
        // Missing is not registered, and stands between two that are, to show that loading goes on
        // after a failure.
        var manager = new TricksOfflineMatchesManager { assetPaths = ["First", "Missing", "Second"] };
        new SceneObject("Catalogue") { manager }.EnterScene();
        Host.RunFrames(2);
        // Two frames in the scene load nothing; the first question below does.
        Assert.That(loads, Is.Zero);

        var all = manager.GetOfflineMatchesOfType("Challenge");
        var ids = all.Select(setup => setup.gameID).ToList();

        // B is in both assets and is kept twice, in the order of the paths.
        Assert.That(all.Select(setup => setup.options!["scenario"]), Is.EqualTo(["A", "B", "B", "C"]));
        // Even the two entries named B have ids of their own, and a second question gives the same
        // ids again.
        Assert.That(ids, Is.Unique.And.EqualTo(manager.GetOfflineMatchesOfType("Challenge").Select(setup => setup.gameID)));
        // Of two entries with one name the earlier is found, here all[1] from First. Case counts,
        // so b finds nothing.
        Assert.That((manager.GetMatchInitData("B"), manager.GetMatchInitData("b")), Is.EqualTo((all[1], (MatchInitData?)null)));
        Assert.That(Game.TakeErrors(), Has.One.Items.And.One.Contains("Failed to load OfflineMatches on path Missing"));

        void Register(string path, params string[] names) => Assets.Register(path, () =>
        {
            loads++;
            return new TricksOfflineMatches { matches = new(names.Select(name => new TricksMatchInitData { scenarioName = name, gameType = "Challenge" })) };
        });
    }

    [Test]
    public void A_game_goes_on_after_a_login_or_a_logout_and_gives_the_account_back([Values] bool logsIn)
    {
        // The logout case has to begin with an account, or there would be nothing to clear.
        if (!logsIn)
            LogIn();
        StartAtChoice(Challenge(1));
        var entry = PlayAndLeave(out var cards);

        if (logsIn)
            LogIn();
        else
            AccountProvider.Find().Clear();
        // Read after the switch and before the game goes on, so the check after leaving compares
        // with the account of the moment and not with the one the game began under.
        var account = AccountUtils.GetLocalAccountID();

        GoOn(entry);
        Assert.That(Game.Playable, Is.EquivalentTo(cards));
        Game.Leave();
        Assert.That(AccountUtils.GetLocalAccountID(), Is.EqualTo(account));
        // The saved state must go into a copy, or the next new game from this entry would begin in
        // the middle of the old one.
        Assert.That(Catalogue.GetMatchInitData("Challenge01")!.gameState, Is.Null, "the catalogue's own entry");
    }

    [Test]
    public void A_challenge_that_a_guest_began_is_won_for_whoever_has_logged_in_since()
    {
        var challenge = Challenge(1);
        // One point short of the 1000 that win, so that seat 0 gets there as soon as it scores.
        challenge.tricksPlayers![0].startingPoints = 999;
        challenge.victoryScore = 1000;
        StartAtChoice(challenge);
        var entry = PlayAndLeave(out _);

        // LogIn runs first, as the argument, and puts the new account in the provider; the
        // challenges are then switched to the same one.
        Finder.FindOrThrow<OfflineChallenges>().SwitchAccount(LogIn());
        GoOn(entry);
        Game.Play();
        Game.ConfirmResults();

        Assert.That(ChallengeUtil.HasCompletedChallenge("Challenge01"));
    }

    [Test]
    public void A_challenge_goes_on_after_a_restart_with_its_rules_and_all_that_counts_towards_winning([ValueSource(typeof(ChallengesTest), nameof(ChallengesTest.All))] int number)
    {
        StartAtChoice(Challenge(number));
        // Plays into the second round, so that Standing has a finished round to compare. The
        // assert ends the loop if a choice can't be played.
        while (Game.Rules.RoundNumber() == 1)
            Assert.That(Game.Play(choices: 1), Is.EqualTo(1));
        // Both are taken from the running table, before the restart does away with it.
        var (id, before) = (Game.Rules.GameID!, Standing());

        Game.Restart();
        GoOn(Game.Saves.GetSaveForGame(id)!);
        Assert.That(Standing(), Is.EqualTo(before));

        Game.Play();
        Assert.That(Game.Rules.IsGameOver());
    }

    [Test]
    public void The_rules_seat_whom_the_menu_has_seated()
    {
        var chosen = new SerializedMatchComponent(Catalogue.GetMatchInitData("PassAndPlay")!);
        // A level of -1 seats a human and 2 seats a computer, whose empty name becomes Player 2 at
        // the table.
        chosen.ConfigurePlayer(0, aiLevel: -1, "Bo");
        chosen.ConfigurePlayer(1, aiLevel: 2, name: "");

        Game.Run(new PlayOfflineMatch(chosen.Match));

        Assert.That(Game.Rules.Players.Select(player => (player.PlayerName, player.IsAI)), Is.EqualTo([("Bo", false), ("Player 2", true)]));
    }

    [Test]
    public void A_save_that_names_no_scenario_goes_by_its_id_and_one_that_names_a_strange_one_is_not_resumed()
    {
        var early = Solo();
        // Without this option the save has an empty scenarioKey, and only its id can lead back to
        // the setup.
        early.options!.Remove("scenario");
        StartAtChoice(early);
        var entry = PlayAndLeave(out var cards);
        Assert.That(entry.scenarioKey, Is.Empty);

        GoOn(entry);
        Assert.That(Game.Playable, Is.EquivalentTo(cards));

        // The id would still fit, but a name that the catalogue doesn't know is not passed over in
        // favour of it.
        entry.scenarioKey = "Challenge99";
        Assert.That(Catalogue.GetSavedGameMatchInitData(entry, Game.Saves.LoadDataFromMeta(entry)!), Is.Null);
    }

    [Test]
    public void Seats_are_chosen_on_a_clone()
    {
        var solo = Catalogue.GetMatchInitData("Solo")!;
        var chosen = new SerializedMatchComponent(solo);

        chosen.ConfigurePlayer(1, aiLevel: -1, "Bo");
        // Solo has two seats, so asking for seat 3 makes four. Seat 2, which was not configured,
        // is filled with a nameless human, and the null name of seat 3 becomes an empty one.
        chosen.ConfigurePlayer(3, aiLevel: 2, name: null);

        // The -1 is not kept as a level: Bo is human and has level 1.
        Assert.That(chosen.Match.players.Select(seat => (seat.name, seat.isHuman, seat.aiLevel)),
            Is.EqualTo([("Player", true, 0), ("Bo", true, 1), (null, true, 0), ("", false, 2)]));
        Assert.That(chosen.Match.players.Select(seat => seat.accountID), Is.Unique);
        Assert.That(solo.players.Select(seat => seat.isHuman), Is.EqualTo([true, false]));
    }

    [TestCase("Challenge01")]
    [TestCase("Solo")]
    public void A_player_without_a_name_of_their_own_has_one_in_the_language_of_the_moment(string scenario)
    {
        Assert.That(Catalogue.GetMatchInitData(scenario)!.players[0].name, Is.EqualTo("Player"));

        // The name is looked up when the entry is asked for, so an entry that was handed out
        // before follows the new language too.
        L.Localizer.SetPairs([new("players.alone", "Joueur")]);
        Assert.That(Catalogue.GetMatchInitData(scenario)!.players[0].name, Is.EqualTo("Joueur"));
    }

    private static TricksMatchInitData Challenge(int number)
    {
        // The number is padded to two digits, so 1 asks for Challenge01. The clone can be changed
        // freely, and the fixed seed deals the same cards on each run.
        var challenge = (TricksMatchInitData)Catalogue.GetMatchInitData($"Challenge{number:00}")!.Clone();
        challenge.randomSeed = 1;
        return challenge;
    }

    private static AccountID LogIn()
    {
        var account = new AccountID(Guid.NewGuid());
        AccountProvider.Find().Initialize(new SerializableAccount { AccountID = account });
        return account;
    }

    private List<object> Standing()
    {
        var (rules, players) = (Game.Rules.TricksMatchInitData, Game.Rules.Players);
        // The list is filled at once with plain values, so one taken before a restart can be
        // compared with one taken after it. A missing rule set counts as an empty one.
        return
        [
            (rules.victoryScore, rules.scoreChart, rules.DeckType, rules.numCardsToDeal), .. rules.RuleSet ?? [],
            .. players.Select(player => (player.Points(), player.playerInitData!.winCondition, player.aiProfile.getConstants())),
            .. players.SelectMany(player => player.EachRoundResults().Values).Select(round => (round.tricksWon, round.treasuresTaken)),
        ];
    }

    private SaveMetaData PlayAndLeave(out List<EntityID> playable)
    {
        // Two choices in, the cards that can be played tell whether a resumed game stands where
        // this one was left. They and the id are read before leaving, and the save is then found
        // by that id.
        Game.Play(choices: 2);
        playable = Game.Playable;
        var id = Game.Rules.GameID!;
        Game.Leave();
        return Game.Saves.GetSaveForGame(id)!;
    }

    private void GoOn(SaveMetaData entry)
    {
        // The catalogue gives null for a save that can't be resumed, so callers pass only saves
        // that must go on.
        Game.Run(new PlayOfflineMatch(Catalogue.GetSavedGameMatchInitData(entry, Game.Saves.LoadDataFromMeta(entry)!)!));
        Assert.That(Game.RunToChoice());
    }
}
