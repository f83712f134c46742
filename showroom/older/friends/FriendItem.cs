/*
 * Makes a row for one friend, either with buttons for all that can be done or with a tick for
 * choosing. Both public builders create the item, wire controls to it and pass them to the private
 * Build, which hides them, adds the animators and lays out the row. From then on flags on the
 * animators decide what is seen: one animator for the online dot, another for the buttons or the
 * tick. The clips find their objects by name, so names and clips must change together.
 */
using ravirorade.ui;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Menus;
using Tricks.Skins;
using vorn.src.menus.friendList;

namespace Tricks.Older;

/// <summary>A row of the older friends lists. Its animator shows the buttons for what the player is to us.</summary>
internal sealed class FriendItem : FriendListMenuItem
{
    /// <summary>
    /// Wide enough for the widest pair, Invite and Remove: 220 + 40 = 260, which leaves 24 for
    /// gaps.
    /// </summary>
    private const float RoomForButtons = 284;

    [Authored] private Image face = null!;

    private static AnimatorController Presence => field ??= new AnimatorController()
        .State("Offline", new Clip().On("Dot").At(0).Active(false))
        .State("Online", new Clip().On("Dot").At(0).Active(true))
        .Go("Offline", "Online", When.On(OnlineStatusIndicator.IsOnline))
        .Go("Online", "Offline", When.Off(OnlineStatusIndicator.IsOnline));

    /// <summary>
    /// Each state names only what it shows, and "Asked" shows nothing. This relies on the animator
    /// putting everything else back as it was built, which is inactive. "Friend" needs all three
    /// flags off, so it can't compete with the others: with only DoesntOwnGame on, the row turns to
    /// "Newcomer" and offers Invite and Remove.
    /// </summary>
    private static AnimatorController Ways => field ??= new AnimatorController()
        .State("Friend", Showing("Challenge", "Remove"))
        .State("Newcomer", Showing("Invite", "Remove"))
        .State("Asking", Showing("Accept", "Decline"))
        .State("Asked")
        .GoFromAnywhere("Asked", When.On(SentInvitation))
        .GoFromAnywhere("Asking", When.On(Invitation))
        .GoFromAnywhere("Newcomer", When.On(DoesntOwnGame))
        .GoFromAnywhere("Friend", When.Off(SentInvitation), When.Off(Invitation), When.Off(DoesntOwnGame));

    private static AnimatorController Choice => field ??= new AnimatorController()
        .State("Offered")
        .State("Chosen", Showing("Chosen"))
        .Go("Offered", "Chosen", When.On(Highlighted))
        .Go("Chosen", "Offered", When.Off(Highlighted));

    /// <summary>With all that can be done with a friend.</summary>
    public static FriendItem Build()
    {
        // The item comes first because each button is bound to it. The row's own control is a bare
        // Selectable, as a click on the row itself has nothing to do here.
        var item = new FriendItem();

        // Keys go from button to button.
        return item.Build(Ways, new Selectable { Navigation = new Navigation(NavigationMode.None) },
            Buttons.Plain("friends.challenge", item.Way(static item => item.CreateGameWithFriend())).Localized().Named("Challenge").Sized(172, 40),
            Buttons.Plain("older.friends.invite", item.Way(static item => item.InviteToGame()), icon: "mail").Localized().Named("Invite").Sized(220, 40),
            Buttons.Round("trash", item.Way(static item => item.RemoveFriend())).Named("Remove").Sized(40, 40),
            Buttons.RoundBrass("tick", item.Way(static item => item.AcceptInvite())).Named("Accept").Sized(40, 40),
            Buttons.Round("close", item.Way(static item => item.DeclineInvite())).Named("Decline").Sized(40, 40));
    }

    /// <summary>To be chosen.</summary>
    public static FriendItem BuildForChoice()
    {
        var item = new FriendItem();
        // Here the whole row is the button, and the only thing at its end is the tick that the
        // Chosen state shows.
        return item.Build(Choice, item.Way(static item => item.Event_Select()), Marks.Icon("tick", 26).Named("Chosen"));
    }

    /// <summary>
    /// Needs the image that the private Build puts in face, so a row must be built before it gets a
    /// name.
    /// </summary>
    protected override void Portray(string name) => face.Sprite = Portraits.Small(name);

    /// <summary>
    /// Folds all names into one clip, each switched on at time 0. Showing("Accept", "Decline")
    /// gives a clip that turns on those two and mentions nothing else.
    /// </summary>
    private static Clip Showing(params string[] ways) =>
        ways.Aggregate(new Clip(), static (clip, way) => clip.On(way).At(0).Active(true));

    private FriendItem Build(AnimatorController motion, Selectable control, params SceneObject[] ways)
    {
        // Must be done for every control, since no clip of Ways or Choice ever switches one off.
        foreach (var way in ways)
            way.IsActive = false;
        statusIndicator = new OnlineStatusIndicator { animator = new Animator { Controller = Presence } };
        var presence = new SceneObject("Presence") { statusIndicator, statusIndicator.animator, PresenceDot.Build().Named("Dot") };
        animator = new Animator { Controller = motion };
        // The animator goes on the box that holds the controls, where the clips find them by name.
        // The item itself goes on the row, so its gameObject is the whole row.
        PlayerRow.Build(control, out face, out nameLabel, presence, [], RoomForButtons, PlayerRow.AtTheEnd(RoomForButtons, ways).With(animator)).With(this);
        return this;
    }

    private Button Way(Action<FriendItem> go) => new Button().Calls(this, go);
}
