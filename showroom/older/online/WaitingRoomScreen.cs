/*
 * Builds the waiting room around one WaitingForPlayersDialog. Two seats are made first, then
 * wrapped as FigureSeat objects through which the dialog shows players, and the same seats go into
 * the layout. Title, description and button words start empty, for they depend on the game.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>The room of one lobby game: its two players before the clock, and a panel with the ways out.</summary>
internal static class WaitingRoomScreen
{
    private const float Margin = 40;

    public static SceneObject Build()
    {
        var room = new WaitingForPlayersDialog();
        room.Back = room.GoingBack();
        room.Leave = new Button().Calls(room, static room => room.LeaveButton());
        room.StartGameEarly = new Button().Calls(room, static room => room.StartGame());
        SceneObject[] seats = [Seat.Build(0), Seat.Build(1)];
        // The position in the array becomes the seat's number, and FigureSeat calls a player at
        // number 0 the host, so the order of the seats matters.
        room.uiSlots = [.. seats.Select(static (seat, number) => new FigureSeat(seat.Get<Seat>()!, number))];

        // The inner width is 548 - 2 * 40 = 468, just enough for two buttons of 224 with 20
        // between them. The buttons take the lowest 100, and the description stops 122 above the
        // edge.
        var panel = new SceneObject("Panel")
        {
            Place.TopLeft(676, 256, 548, 300), new Panel(Surfaces.Panel),
            Texts.Paragraph("", Letters.Text(20), Alignment.Centre).Its(out room.Description).At(Place.Fill(Margin, 34, Margin, 122)),
            new SceneObject("Ways")
            {
                Place.AlongBottom(60, y: 40, left: Margin, right: Margin), new HorizontalLayout { Spacing = 20, Alignment = Alignment.Centre },
                Buttons.Danger("", room.Leave, icon: "leave").Sized(224, 60), Buttons.Brass("", room.StartGameEarly).Sized(224, 60),
            },
        };
        var content = WaitingRoomTemplate.Layout(seats, Room.Title("", room.Back).Its(out room.GameTitle), panel);
        return Frames.Menu(content, first: room.Leave, room.Back).For(room);
    }
}
