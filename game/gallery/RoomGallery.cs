using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;

namespace Tricks.Gallery;

/// <summary>The rooms of the menus, with stand-ins for what the menus put into them.</summary>
internal static class RoomGallery
{
    private static readonly string[] CornerIcons = ["settings", "news", "leaderboard", "friends"];

    public static SceneObject[] Menu() => Screen(
        Room.Menu(),
        Room.Frame(
            new SceneObject("Name") { Place.TopLeft(66, 50, 360, 186), Parts.Picture("wordmark") },
            new SceneObject("Motto")
            {
                Place.TopLeft(66, 241, 360, 32), Texts.Fitted("A duel of bells, keys and moons", Letters.Display(18).In(Palette.Hex(0xc9dcd8)), Alignment.Left),
            },
            Large(Buttons.Plain("Tutorial"), y: 300),
            Large(Buttons.Brass("Solo"), y: 375),
            Large(Buttons.Plain("Multiplayer"), y: 450),
            Buttons.OnTable("Quit").Sized(292, 48).At(66, 526),
            Footnote("Version 1.0", Palette.QuietOnLacquer, Alignment.Left),
            Footnote("English        Rules        Credits", Palette.Porcelain, Alignment.Right)),
        new SceneObject("Corner") { Place.Fill(), CornerIcons.Select(static (icon, row) => Buttons.RoundOnTable(icon).At(Place.TopRight(20, 20 + 60 * row, 48, 48))) });

    public static SceneObject[] Seats()
    {
        // The sleepers stand behind the players.
        var seats = Room.Frame(
            Seat.Build(2).Its(out Seat third), Seat.Build(3).Its(out Seat fourth), Seat.Build(0).Its(out Seat first), Seat.Build(1).Its(out Seat second));
        first.ShowPlayer(TableSide.You, "Mira", "Host", "MoonsMonarch");
        second.ShowPlayer(TableSide.Opponent, "Corvin", "Just arrived", "KeysWoodcutter");
        third.ShowEmpty("Open", isClosed: false);
        fourth.ShowEmpty("Closed", isClosed: true);
        var panel = new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            Texts.Heading("Score chart", "score").Sized(468).At(40, 38),
            ScoreChart.Build(TableGallery.Points).Sized(468).At(40, 84),
        };
        return Screen(Room.Beside(TowerClock.Build(scale: 0.7f), Room.RailAboveSeats), seats, Room.Frame(Room.Title("Mira's game"), panel));
    }

    public static SceneObject[] Lock()
    {
        var password = Fields.Secret("Password", new TextField { Text = "clockwork" }).Its(out FieldError error);
        error.Message = "Name and password do not match. Try again.";
        var panel = new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            Words("Play with others", Letters.Display(34), y: 42),
            Words("An account keeps your games, friends and points.", Letters.Body.In(Palette.QuietInk), y: 80),
            Words("E-mail or name", Letters.Label, y: 132),
            Fields.OneLine("mira@example.org").Sized(460, 50).At(44, 172),
            Words("Password", Letters.Label, y: 226),
            password.Sized(460, 50).At(44, 266),
            Words("Stay signed in", Letters.Label, y: 356),
            Toggles.Switch(new Toggle { IsOn = true }).At(442, 363),
            Buttons.Brass("Sign in").Sized(460, 60).At(44, 418),
            Buttons.Link("Forgot your password?").At(144, 496),
            Buttons.Plain("Create an account").Sized(460, 52).At(44, 578),
        };
        var watcher = Figures.Standing("KeysQuorl", 592, Room.LowRail, 0.66f, isMirrored: true);
        return Screen(Room.Beside(Room.Lock(), Room.LowRail, watcher), Room.Frame(Room.Title("Sign in"), panel));
    }

    public static SceneObject[] Shutter() => Screen(
        Room.Shutter(Art.Of("cards/medallions/KeysWoodcutter")),
        Room.Frame(
            Texts.Ribbon("Over to Corvin").At(Place.Top(0, 474, 0, 76)),
            Buttons.Brass("I am Corvin").At(Place.Top(0, 568, 300, 58)),
            Texts.Line("Mira, pass the game on. All cards stay covered until Corvin is here.", Letters.Body.In(Palette.Porcelain), Alignment.Centre)
                .At(Place.Top(0, 642, 800, 28))));

    private static SceneObject Words(string words, TextStyle style, float y) => Texts.Line(words, style).At(Place.TopLeft(44, y, 460, 44));

    private static SceneObject Large(SceneObject button, float y)
    {
        button.GetBelow<Label>()!.FontSize = 24;
        return button.Sized(292, 56).At(66, y);
    }

    private static SceneObject Footnote(string words, Colour colour, Alignment side) =>
        new("Footnote") { Place.AlongBottom(28, y: 10, left: 66, right: 66), Texts.Fitted(words, Letters.Note.In(colour), side) };

    private static SceneObject[] Screen(params SceneObject[] content) =>
        [Showpieces.Input(), new SceneObject("Screen") { Design.Canvas(), new CanvasRayCaster(), content }];
}
