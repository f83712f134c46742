using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;
using Vesk.utils.localization;
using zyv.core.input.context;

namespace Tricks.Gallery;

/// <summary>The rooms of the menus, with stand-ins for what the menus put into them.</summary>
internal static class RoomGallery
{
    public static SceneObject[] Menu() => Screen(Room.Menu(), Room.Frame(LandingTemplate.Wordmark()));

    public static SceneObject[] Seats()
    {
        // The sleepers stand behind the players.
        var seats = Room.Frame(
            Seat.Build(2).Its(out Seat third), Seat.Build(3).Its(out Seat fourth), Seat.Build(0).Its(out Seat first), Seat.Build(1).Its(out Seat second));
        first.ShowPlayer(TableSide.You, "Mira", L.LT("seats.host"), "MoonsMonarch");
        second.ShowPlayer(TableSide.Opponent, "Corvin", L.LT("seats.arrived"), "KeysWoodcutter");
        third.ShowEmpty(L.LT("seats.open"), isClosed: false);
        fourth.ShowEmpty(L.LT("seats.closed"), isClosed: true);
        var panel = new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            Texts.Heading("table.scorechart", "score").Localized().Sized(468).At(40, 38),
            ScoreChart.Build(TableGallery.Points).Sized(468).At(40, 84),
        };
        return Screen(Room.Beside(TowerClock.Build(scale: 0.7f), Room.RailAboveSeats), seats, Room.Frame(Room.Title(L.LT("seats.title", "Mira")), panel));
    }

    public static SceneObject[] Lock()
    {
        var password = Fields.Secret(L.LT("signin.password"), new TextField { Text = "clockwork" }).Its(out FieldError error);
        error.Message = L.LT("signin.mismatch");
        var panel = new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            Words("signin.heading", Letters.Display(34), y: 42),
            Words("signin.reason", Letters.Body.In(Palette.QuietInk), y: 80),
            Words("signin.name", Letters.Label, y: 132),
            Fields.OneLine(L.LT("signin.name.example")).Sized(460, 50).At(44, 172),
            Words("signin.password", Letters.Label, y: 226),
            password.Sized(460, 50).At(44, 266),
            Words("signin.remember", Letters.Label, y: 356),
            Toggles.Switch(new Toggle { IsOn = true }).At(442, 363),
            Buttons.Brass("signin.confirm").Localized().Sized(460, 60).At(44, 418),
            Buttons.Link("signin.forgot").Localized().At(144, 496),
            Buttons.Plain("signin.register").Localized().Sized(460, 52).At(44, 578),
        };
        var watcher = Figures.Standing("KeysQuorl", 592, Room.LowRail, 0.66f, isMirrored: true);
        return Screen(Room.Beside(Room.Lock(), Room.LowRail, watcher), Room.Frame(Room.Title("signin.title").Localized(), panel));
    }

    public static SceneObject[] Shutter()
    {
        var shutter = ShutterLook.Build().Its(out ShutterLook look);
        look.Show(seat: 1, "Corvin", "Mira", cards: 13);
        return Screen(shutter);
    }

    private static SceneObject Words(string key, TextStyle style, float y) => Texts.Line(key, style).Localized().At(Place.TopLeft(44, y, 460, 44));

    internal static SceneObject[] Screen(params SceneObject[] content) =>
        [new SceneObject("Screen") { Design.Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(), content }];
}
