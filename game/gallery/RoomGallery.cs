/*
 * Builds the scenes that Showpieces offers as "room", "seats", "lock" and "shutter". Each method
 * fills a real piece of the menus or the match with sample names, texts and controls, then passes
 * it to Screen, which wraps it in one root with canvas, ray caster and input context. Nothing here
 * starts a match or signs anyone in.
 */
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

    /// <summary>
    /// The seats are built in the order 2, 3, 0, 1, but the variables follow their numbers: first
    /// is seat 0, fourth is seat 3. Its hands out each Seat while the frame is put together, so
    /// they can be filled afterwards: two with players, one open, one closed.
    /// </summary>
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

    /// <summary>
    /// The panel gets bare fields and buttons, enough to show its layout; no action is attached to
    /// them here.
    /// </summary>
    public static SceneObject[] Lock()
    {
        var form = LoginTemplate.Panel(new TextField(), new TextField(), Buttons.Brass("signin.confirm"), new Button(), new Button());
        return Screen(SignInRoom.Build("signin.title", new Button(), form));
    }

    public static SceneObject[] Shutter()
    {
        var shutter = ShutterLook.Build().Its(out ShutterLook look);
        look.Show(seat: 1, "Corvin", "Mira", cards: 13);
        return Screen(shutter);
    }

    internal static SceneObject[] Screen(params SceneObject[] content) =>
        [new SceneObject("Screen") { Design.Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(), content }];
}
