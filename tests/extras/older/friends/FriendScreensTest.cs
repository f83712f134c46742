/*
 * Prepares what tests of friend screens share: a service with a login, entries for friends and
 * invitations, and lists that are wired up. LogIn runs before each test and sets Service, to which
 * the tests then hand the entries made here. AddList gives a list its prototype from Row, and Rows
 * finds the rows that can be seen.
 */
using ravirorade.ui;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tests.ui.dialogs;
using vorn.src.menus.friendList;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace Tests.older.friends;

/// <summary>Ada is logged in, and the friends service has told what a test says.</summary>
public abstract class FriendScreensTest : DialogTest
{
    /// <summary>
    /// Row teaches these names to the animator of each row, and tests read them back with GetBool.
    /// A flag missing here would be unknown to the animator.
    /// </summary>
    protected static readonly string[] Flags = ["Online", "DoesntOwnGame", "Invitation", "SentInvitation", "Highlighted"];

    private const string Ada = "ada";

    protected PlatformProvider Service { get; private set; } = null!;

    /// <summary>
    /// Inactive rows do not count, so a row that a list has merely put away is left out. Sorting by
    /// index gives the order on the screen.
    /// </summary>
    protected static IEnumerable<FriendListMenuItem> Rows => Scenes.FindAll<FriendListMenuItem>().Where(row => row.gameObject.IsActiveInHierarchy).OrderBy(row => row.transform.Index);

    [SetUp]
    public void LogIn()
    {
        Service = Managers.Add<PlatformProvider>();
        PlatformProvider.SetToken(new PlatformToken { AccountID = Ada, Username = "ada@example.org", Signature = "signed" });
    }

    /// <summary>
    /// The name serves as the account too: "Bo" has the account Bo and the user name Bo+1234, so
    /// tests can compare the short form.
    /// </summary>
    protected static RosterEntry Friend(string name, bool isOnline = false, bool playsThisGame = true) =>
        new() { AccountID = name, Username = $"{name}+1234", Online = isOnline, PlaysThisGame = playsThisGame };

    /// <summary>
    /// Ada's place gives the direction: here she is the receiver, in To the sender. Only the other
    /// person's user name is filled in.
    /// </summary>
    protected static InvitationEntry From(string name) => new() { From = name, FromUsername = $"{name}+1234", To = Ada };

    protected static InvitationEntry To(string name) => new() { From = Ada, To = name, ToUsername = $"{name}+1234" };

    protected T AddList<T>(string name, T list) where T : FriendListRenderer
    {
        // The list has to be added first, since the notice and the parent of the rows are hung
        // below the object of its animator.
        var look = Add(name, list).animator.gameObject;
        (list.friendPrefab, list.emptyList, list.friendsList) = (Row(), look.Add(new SceneObject("Nobody")), look.Add(new SceneObject("Rows")).transform);
        return list;
    }

    /// <summary>
    /// Builds the prototype for rows. Each flag leads back to the one state Still, so flags can be
    /// set and read without any movement.
    /// </summary>
    private static FriendListMenuItem Row()
    {
        // An animator only knows flags that lead somewhere.
        var still = Flags.Aggregate(new AnimatorController().State("Still"), static (motion, flag) => motion.GoFromAnywhere("Still", When.On(flag)));
        var row = new FriendListMenuItem
        {
            animator = new Animator { Controller = still }, nameLabel = new Label(),
            statusIndicator = new OnlineStatusIndicator { animator = new Animator { Controller = new AnimatorController().State("Still") } },
        };
        // The object need not be kept: building it ties the components together, and row leads
        // back to it.
        _ = new SceneObject("Row")
        {
            row, row.animator, new SceneObject("Name") { row.nameLabel }, new SceneObject("Status") { row.statusIndicator, row.statusIndicator.animator },
        };
        return row;
    }
}
