/*
 * Checks when the end of a turn brings up a popup that offers another game. SitDown prepares the
 * services with two games between the same accounts, signs in as the first and configures the
 * match for one of them. Play feeds a new observer one table after another, and Popup notes each
 * opening in Happened. The last test runs the query command itself, with the service broken and
 * then mended.
 */
using marro;
using marro.match.hud;
using marro.matchMaking.commands;
using marro.src.account;
using ravirorade.menus;
using Services;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.platform.providers;
using zyv.core.session;

namespace Tests.older.table.turns;

/// <summary>Ada sits at one online game, and another waits for her.</summary>
public sealed class AsyncMatchTurnObserverTests : ServicesTest
{
    /// <summary>
    /// Made on its own and not taken from Bobby's account; the tests need it just as a player who
    /// is not Ada.
    /// </summary>
    private readonly AccountID bob = new();
    private AccountID ada = null!;

    [SetUp]
    public void SitDown()
    {
        var (player, other) = (Services.AddAccount("ada@example.org", "abc123", "Adamine"), Services.AddAccount("bob@example.org", "abc123", "Bobby"));
        var current = Services.BeginGame(player, other, seed: 7).GameID!;
        // The second game is the one that can be offered, since the first is the match being
        // played.
        Services.BeginGame(player, other, seed: 7);
        PlatformProvider.SetToken(Services.TokenOf(player));
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(PlatformProvider.Token!.ToSerializableAccount());
        ada = AccountUtils.GetLocalAccountID();

        Managers.Add<UpdateManager>();
        Managers.Add(new SessionProvider());
        Managers.Add(new MatchModel()).ConfigureMatch(current, zyv.core.match.MatchType.PBM);
        var popup = new Popup(Happened) { body = new Label(), animator = new Animator { Controller = AnimatorController.ShownAndHidden(new Clip(), new Clip()) } };
        new SceneObject("Popup", Finder.TAG) { popup, new SceneObject("Look", active: false) { popup.animator } }.EnterScene();
    }

    /// <summary>
    /// An offer needs Ada's turn to be seen both coming and going. "bob ada bob" has that once and
    /// the longer row twice. In "ada bob" the turn was hers from the first table on, and in "bob
    /// cleo bob" it never was.
    /// </summary>
    [TestCase("bob ada bob", 1)]
    [TestCase("bob ada bob ada bob", 2)]
    [TestCase("ada bob", 0)]
    [TestCase("bob cleo bob", 0)]
    public void Whoever_has_moved_is_offered_the_next_game(string turns, int offers)
    {
        new SceneObject("Match", Finder.TAG) { new VeskOnlineMatch() }.EnterScene();
        Play(turns);
        Assert.That(Happened, Has.Count.EqualTo(offers));
    }

    [Test]
    public void At_a_table_without_a_server_nobody_is_asked()
    {
        // The same turns give one offer above; the difference is that no online match is in the
        // scene.
        Play("bob ada bob");
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void Without_an_answer_nothing_is_offered()
    {
        // A garbled reply must end the query without a popup. The same query after Mend shows one,
        // so the silence came from the reply and not from a lack of games.
        Services.Break(Fault.Garbled, "getgames");
        Run(new QueryForMatchTurn(ada));
        Assert.That(Happened, Is.Empty);
        Services.Mend();
        Run(new QueryForMatchTurn(ada));
        Assert.That(Happened, Is.EqualTo(["shown"]));
    }

    private void Play(string turns)
    {
        var view = new SceneObject("Table") { new AsyncMatchTurnObserver() }.EnterScene().Add<EntityView>();
        foreach (var turn in turns.Split(' '))
        {
            var table = new MutableAttributes();
            // Any name other than ada or bob becomes a newly made account.
            table.GetAttribute(JYAttributes.CurrentTurnPlayer).Value = turn switch { "ada" => ada, "bob" => bob, _ => new AccountID() };
            view.Init(new DataComposition().Add(new EntityComponent(new EntityID(), null, table)), null);
            // Gives the observer time to ask the services and open the popup before the turn
            // changes again.
            Host.RunSeconds(1);
        }
    }

    private void Run(Command command)
    {
        base.Run(command);
        // Leaves a few frames after the command for a popup to start.
        Host.RunFrames(3);
    }

    private sealed class Popup(List<string> happened) : NotificationPopupDialog
    {
        protected override System.Collections.IEnumerator show()
        {
            // As an iterator, this runs once the routine is advanced, not when show is called, so
            // "shown" means that the popup really started. It then ends without waiting for a
            // button.
            happened.Add("shown");
            yield break;
        }
    }
}
