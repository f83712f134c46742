/*
 * Builds the screens around the friends list: the list itself, the picker for a game, the form for
 * adding, and the questions before removing or inviting. Each method creates the menu or dialog
 * that does the work, binds buttons to it and wraps the panel in a frame. List and Picker share
 * RowsOf and differ in the row they pass; the two questions share Question. InviteNewcomer builds
 * nothing, but leads through the login form to a question that must already exist.
 */
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;
using vorn.src.menus.friendList;
using zyv.core;
using zyv.core.platform.providers;

namespace Tricks.Older;

/// <summary>The friends list, and what is asked on the way from there.</summary>
internal static class FriendScreens
{
    private const float Width = 940;
    /// <summary>
    /// 940 - 48 = 892.
    /// </summary>
    private const float ListWidth = Width - 48;
    private const float ButtonWidth = 206;

    public static SceneObject List()
    {
        var friends = new FriendListMenu { client = ZOVConstants.PlatformClient, returnToLoginForm = false };
        var close = friends.GoingBack();
        var add = new Button().Calls(friends, static friends => friends.AddFriend());
        var copy = new Button().Calls(friends, static friends => friends.CopyUsernameToClipboard());
        // The name leaves 96 free on the right for the copy button, which is 84 wide, so 12 remain
        // between them.
        var ownName = new SceneObject("Own name")
        {
            FriendsPanel.OwnName(out friends.fullUsername).At(Place.Fill(0, 0, 96, 0)), Buttons.Plain("older.friends.copy", copy).Localized().At(Place.Right(0, 0, 84, 42)),
        };
        var panel = FriendsPanel.Build(Width, close, RowsOf(friends, FriendItem.Build(), "friends.none.title", "friends.none"), ListWidth, add, ownName);
        return Frames.Panel(panel, first: add, back: close).For(friends);
    }

    /// <summary>From which a friend is chosen for a game.</summary>
    public static SceneObject Picker()
    {
        var friends = new FriendSelectMenu();
        var close = friends.GoingBack();
        // The list keeps 24 from both sides and runs from 100 below the top to 34 above the
        // bottom, so it gets 552 by 486 of the 600 by 620.
        var panel = Panels.Titled("older.friends.choose", close).Localized().Sized(600, 620)
            .With(RowsOf(friends, FriendItem.BuildForChoice(), "older.friends.nobody", "older.friends.nobody.note").At(Place.Fill(24, 100, 24, 34)));
        return Frames.Panel(panel, back: close).For(friends);
    }

    public static SceneObject Add()
    {
        var form = new AddFriendDialog { emailOrScreenname = new TextField() };
        form.addFriend = new Button().Calls(form, static form => form.AddFriend());
        var close = new Button().Calls(form, static form => form.Back());
        // The text field is both the first to be selected and the one that EscapeFromEmptyForm
        // watches, so the two must stay the same field.
        return Frames.Panel(AddFriendTemplate.Form(form.emailOrScreenname, form.addFriend, close), first: form.emailOrScreenname, back: close)
            .With(new EscapeFromEmptyForm { Field = form.emailOrScreenname, Back = close }).For(form);
    }

    public static SceneObject Remove()
    {
        var question = new RemoveFriendConfirmation();
        var remove = new Button().Calls(question, static question => question.RemoveFriend());
        var keep = question.GoingBack();
        var panel = Question(out question.title, "friends.areyousure",
            Buttons.Plain("friends.remove.no", keep).Localized().Sized(ButtonWidth, 54),
            Buttons.Danger("friends.remove.yes", remove).Localized().Sized(ButtonWidth, 54));
        // Keeping the friend is both the first choice and the way back, so a hasty key press
        // removes nobody.
        return Frames.Panel(panel, first: keep, back: keep).For(question);
    }

    public static SceneObject InviteToGame()
    {
        var question = new InviteToGameConfirmation { client = ZOVConstants.PlatformClient };
        var invite = new Button().Calls(question, static question => question.InviteToGame());
        var back = question.GoingBack();
        var panel = Question(out question.title, "older.friends.invite.message",
            Buttons.Plain("friends.game.back", back).Localized().Sized(ButtonWidth, 54),
            Buttons.Brass("older.friends.invite.send", invite).Localized().Sized(ButtonWidth, 54));
        // Unlike the question about removal, this one starts on the button that goes ahead, as
        // nothing is lost by it.
        return Frames.Panel(panel, first: invite, back: back).For(question);
    }

    /// <summary>No screen asks that question. It is about the first friend who doesn't have this game yet.</summary>
    public static void InviteNewcomer(DialogRenderer from)
    {
        // Looked up before leaving the current screen, so a missing dialog throws here and not
        // halfway through the login.
        var question = Finder.FindOrThrow<InviteToGameConfirmation>();
        from.Goto<LoginForm>().ThenContinueTo(question, () =>
        {
            // Read inside the callback, so the friends are those known when it runs and not those
            // from before the login.
            var friends = Finder.FindOrThrow<PlatformProvider>().Friends.All;
            // Falls back to the first friend if all of them play. If Ann plays and Ben doesn't,
            // Ben is asked about; if both play, Ann is. The ?. covers a list without friends.
            question.ForAccount((friends.FirstOrDefault(static friend => !friend.PlaysThisGame) ?? friends.FirstOrDefault())?.AccountID ?? "");
        });
    }

    /// <summary>
    /// The title is handed out for the dialog to fill, while the message is fixed here: its key is
    /// set as the text, and Localized is applied to that.
    /// </summary>
    private static SceneObject Question(out Label title, string messageKey, params SceneObject[] buttons)
    {
        var box = PromptWords.Box(out title, out var message, buttons);
        message.Text = messageKey;
        message.gameObject.Localized();
        return box;
    }

    /// <summary>
    /// Gives the renderer its row template, the place for its rows and the note for an empty list.
    /// The template lies under an inactive object, so it isn't seen itself. One scroll step is the
    /// template's height plus the gap, which is exactly one row, so the row must have its size
    /// before it gets here.
    /// </summary>
    private static SceneObject RowsOf(FriendListRenderer friends, FriendItem row, string noneKey, string noneNoteKey)
    {
        var list = Lists.Scrolling().Its(out ScrollView view);
        (friends.friendPrefab, friends.friendsList) = (row, view.Content!);
        friends.emptyList = EmptyList.Build("MoonsTreasure", noneKey, noneNoteKey);
        return new SceneObject("Friends")
        {
            list.At(Place.Fill(0, 0, 0, 10)).With(new ScrollRectElementSnap { content = view.Content!, stepSize = ((RectangleTransform)row.transform).Height + Lists.Gap }),
            friends.emptyList, new SceneObject("Templates", active: false) { row.gameObject },
        };
    }
}
