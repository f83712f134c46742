/*
 * Common ground for the lobby's tests. Before each test it logs Mira in, remembers a screen name
 * and sets the few texts that seats and timers need; afterwards it drops those texts again.
 * Derived tests make game records with Record and set data before views with Show, which enters a
 * scene and runs two frames before the views are looked at.
 */
using marro.src.account;
using Networking.game;
using Stage;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core.account;
using zyv.core.data;

namespace Tests;

/// <summary>Mira is logged in, and looks at games in the lobby.</summary>
public abstract class LobbyTest : ClientTest
{
    protected static readonly AccountIDUsernameMetadata Mira = new() { accountID = new AccountID(), username = "Mira" };
    /// <summary>
    /// The open tag shows whether a name gets through unaltered: expected texts contain it just as
    /// it stands here.
    /// </summary>
    protected static readonly AccountIDUsernameMetadata Corvin = new() { accountID = new AccountID(), username = "<b>Corvin" };

    [SetUp]
    public void LogIn()
    {
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(new SerializableAccount { AccountID = Mira.accountID });
        // It differs from Mira's username, so a seat's text tells whether its name came from a
        // record or from this preference.
        Prefs.RememberedScreenname.Set("Me");
        // Null throws the old texts away. The next statement already calls the localizer again, so
        // reading it has to yield a fresh one.
        L.Localizer = null;
        L.Localizer.SetPairs(
        [
            new("playonline.joinedplayer.label", "{0}"), new("playonline.waitingplayer.label", "Open"), new("playonline.cpuplayer.label", "Computer"),
            new("lobby.timerdisplay.daysformat", "{0} days"), new("lobby.timerdisplay.hoursformat", "{0} hours"), new("lobby.timerdisplay.minsformat", "{0} min"),
        ]);
    }

    [TearDown]
    public void ForgetTexts() => L.Localizer = null;

    /// <summary>
    /// The creator is a new ID that belongs to none of those who joined. GameID, match type and the
    /// count of current players are left unset, so a test that needs them sets them itself.
    /// </summary>
    protected static ZYVPendingGameMetadata Record(int people, int computers, params AccountIDUsernameMetadata[] joined) =>
        new() { CreatorID = new AccountID(), MaximumPlayerSessionCount = people, AIPlayerCount = computers, PlayersInGame = [.. joined] };

    /// <summary>A row with that data.</summary>
    protected void Show(DataComponent data, params SceneObject[] views)
    {
        new SceneObject("Game") { new SubscriptionProvider { Data = new DataComposition(data) }, views }.EnterScene();
        Host.RunFrames(2);
    }
}
