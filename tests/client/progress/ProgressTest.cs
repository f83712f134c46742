/*
 * Gives each test an account provider and a fresh challenge store in the scene. Derived tests
 * cause progress by firing events through Praise and Win, and read it through Store and Wins.
 * Restart replaces the store object, so whatever a test sees afterwards has come from the
 * preferences.
 */
using marro.src.account;
using offlineChallenges;
using Stage;
using tricks.client.achievements;
using Vesk.utils.ids;
using vorn.src.challenges;
using vorn.src.challenges.events;
using zyv.core;
using zyv.core.account;

namespace Tests.Progress;

/// <summary>The card game's store on a device where nobody has logged in yet.</summary>
public abstract class ProgressTest : ServerTest
{
    protected const int WonGames = 1013;

    protected static readonly AccountID Ann = new("00000000-0000-0000-0000-00000000000a");
    protected static readonly AccountID Bob = new("00000000-0000-0000-0000-00000000000b");
    protected static readonly GameID SomeGame = new("00000000-0000-0000-0000-000000000001");

    protected Challenges Store { get; private set; } = null!;

    protected int Wins => Store.ChallengesByID[WonGames].Progress;

    [SetUp]
    public void OpenStore()
    {
        // Ann is the provider's account, but the store goes on counting for the guest until a test
        // calls SwitchAccount.
        var accounts = new SceneObject("Accounts", Finder.TAG) { new AccountProvider() }.EnterScene().Get<AccountProvider>()!;
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(new SerializableAccount { AccountID = Ann });
        Restart();
    }

    /// <summary>Only the preferences stay.</summary>
    protected void Restart(Challenges? store = null)
    {
        // OrNone lets the first call through, when Store is still null. The old store goes before
        // the new one enters.
        Store.OrNone()?.gameObject.DestroyNow();
        new SceneObject("Progress", Finder.TAG) { (Store = store ?? new TricksAchievements { Scenarios = 16 }) }.EnterScene();
    }

    protected static void Praise(string tag) => new GeneralEvent(tag, Ann).Fire();

    protected static void Win(int games = 1)
    {
        for (var game = 0; game < games; game++)
            Praise("win_any_game");
        new SaveProgressEvent().Fire();
    }
}
