/*
 * Lays out the panel for a game against a friend and wires its buttons to a CreateFriendGame. The
 * player's own seat is only a label that LoggedInUserLabel fills, while the friend's seat is a row
 * that is itself the button for choosing. Build makes the buttons first, since the seats and the
 * frame both need them.
 */
using marro;
using ravirorade.menus;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus.friendList;

namespace Tricks.Older;

/// <summary>Who shall play: the player, and a friend in the one other seat that our game has.</summary>
internal static class FriendGameScreen
{
    private const float Margin = FriendGameTemplate.Margin;

    public static SceneObject Build()
    {
        var game = new CreateFriendGame { Client = ZOVConstants.PlatformClient, createGameButton = new Button() };
        game.createGameButton.Calls(game, static game => game.SendChallenge());
        var back = new Button().Calls(game, static game => game.Back());
        // The 0 is the index of the friend's seat. Choosing and removing must name the same one.
        var choose = new Button().Calls(game, static game => game.Event_SelectFriend(0));
        var remove = new Button().Calls(game, static game => game.Event_RemoveFriend(0));
        var panel = FriendGameTemplate.Panel(370, game.createGameButton, back,
            Texts.Line("older.friends.game", Letters.Display(30), Alignment.Centre).Localized().At(Place.AlongTop(44, y: 36, left: Margin, right: Margin)),
            OwnSeat().At(Place.AlongTop(58, y: 100, left: Margin, right: Margin)),
            FriendsSeat(choose, remove).At(Place.AlongTop(58, y: 168, left: Margin, right: Margin)));
        return Frames.Panel(panel, first: choose, back: back).For(game).With(new ManagedDataProvider());
    }

    private static SceneObject OwnSeat()
    {
        // The object and its label are both kept, because LoggedInUserLabel below takes the one
        // and the other. The name starts at 60, clear of the icon that ends at 14 + 30 = 44.
        var name = Texts.Name("", Letters.Name).Its(out Label label).At(Place.Fill(60, 0, 12, 0));
        return new SceneObject("Own seat")
        {
            Marks.Icon("you", 30).At(Place.Left(14, 0, 30, 30)), name, new LoggedInUserLabel { usernameObject = name, usernameField = label, loggedInAsLoc = "friends.ownname" },
        };
    }

    private static SceneObject FriendsSeat(Button choose, Button remove)
    {
        // The slot must exist before the row is laid out, as the row's name label is written
        // straight into it. The name stops 60 from the right edge, because the remove button takes
        // 10 + 40 = 50 of that.
        var seat = new CreateFriendGameSlot
        {
            emptyNameText = "older.friends.choose", screenNameColor = Palette.Ink, emptyColor = Palette.QuietInk,
            removeButton = Buttons.Round("close", remove).Named("Remove").At(Place.Right(10, 0, 40, 40)),
        };
        return Lists.Row(choose,
            Marks.Icon("opponent", 30).At(Place.Left(14, 0, 30, 30)), Texts.Name("", Letters.Name).Its(out seat.nameLabel).At(Place.Fill(60, 0, 60, 0)),
            seat.removeButton).With(seat);
    }
}
