/*
 * Checks that PlayPBMTurnCommand fetches the state of a game from the service and opens the table
 * with it, or leaves the player in the menus if that fails. EnterMenus creates two accounts and a
 * game, signs in the first account, builds the scene objects and enters Menus. The nested Table
 * takes the place of the match provider and keeps what it is given.
 */
using marro.matchMaking.commands;
using marro.src.account;
using Services;
using Stage;
using tricks.client.achievements;
using Vesk;
using Vesk.utils.ids;
using vorn.match;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>A game of turns that is laid out on this device. This game doesn't take that road itself.</summary>
public sealed class PlayPBMTurnCommandTests : ServicesTest
{
    private Table table = null!;
    private MatchModel match = null!;
    private GameID gameID = null!;

    [SetUp]
    public void EnterMenus()
    {
        var (ada, bob) = (Services.AddAccount("ada@example.org", "abc123", "Adamine"), Services.AddAccount("bob@example.org", "abc123", "Bobby"));
        gameID = Services.BeginGame(ada, bob).GameID!;
        PlatformProvider.SetToken(Services.TokenOf(ada));
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        // Reads the token, so it has to come after SetToken.
        accounts.Initialize(PlatformProvider.Token!.ToSerializableAccount());

        match = new MatchModel { Initialized = true };
        // The match and the table are read after the change to Playmat, so they must survive it.
        new SceneObject("Scenes", Finder.TAG) { new SceneChangeModel(), new SceneChangeEndorser(), match, new TricksAchievements(), new SimpleGameMessageQueue(), (table = new Table()) }
            .EnterScene().SurviveSceneChanges();
        Managers.SurviveSceneChanges();
        // Both scenes are empty, since the tests look only at the name of the active one.
        foreach (var name in new[] { SceneNames.Menus, SceneNames.Playmat })
            Scenes.Register(name, static () => []);
        Run(new ChangeScene(SceneNames.Menus));
    }

    [Test]
    public void The_table_gets_the_state_that_the_service_keeps()
    {
        Run(new PlayPBMTurnCommand(gameID));
        // EnteringMatch must be false again once the table is open.
        Assert.That((Scenes.ActiveName, match.GameID, match.EnteringMatch), Is.EqualTo((SceneNames.Playmat, gameID, false)));
        // The names come from the accounts of the service, in the order in which BeginGame got
        // them.
        Assert.That(table.Setup!.players.Select(player => player.name), Is.EqualTo(["Adamine", "Bobby"]));
        Assert.That((table.Setup.gameState is not null, table.Setup.currentTurnPlayer), Is.EqualTo((true, AccountUtils.GetLocalAccountID())));
    }

    /// <summary>
    /// Values without arguments runs this once for each member of the Fault enum.
    /// </summary>
    [Test]
    public void Without_that_state_the_player_stays_and_can_enter_another_match([Values] Fault fault)
    {
        Services.Break(fault, "gamestate");
        Run(new PlayPBMTurnCommand(gameID));
        // A flag left set would mark the player as still entering this match.
        Assert.That((Scenes.ActiveName, match.EnteringMatch), Is.EqualTo((SceneNames.Menus, false)));
    }

    private sealed class Table : VornOfflineMatchProvider
    {
        public MatchInitData? Setup { get; private set; }

        /// <summary>
        /// Keeps the data without laying out a match, so a test can look at it through Setup.
        /// </summary>
        public override void CreateMatch(MatchInitData matchInitData) => Setup = matchInitData;
    }
}
