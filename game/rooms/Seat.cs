using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;

namespace Tricks.Rooms;

/// <summary>One of the two places in a waiting room: a figure on the rail and its name below. While nobody is there, the figure sleeps above an empty plate.</summary>
internal sealed class Seat : Component
{
    private const float Width = 278;

    private static readonly (float X, float Scale, string Sleeper)[] Places = [(177, 1.1f, "Monarch"), (459, 1.04f, "Woodcutter")];

    [Authored] private string sleeper = "";
    [Authored] private float scale;
    [Authored] private Image figure = null!;
    [Authored] private SceneObject taken = null!;
    [Authored] private Image mark = null!;
    [Authored] private Label playerName = null!;
    [Authored] private Label note = null!;
    [Authored] private SceneObject empty = null!;
    [Authored] private Image sign = null!;
    [Authored] private Label reason = null!;

    /// <summary>For a <see cref="Room.Frame"/> before a room whose rail is at <see cref="Room.RailAboveSeats"/>.</summary>
    /// <param name="number">0 or 1.</param>
    public static SceneObject Build(int number)
    {
        var (x, scale, sleeper) = Places[number];
        var quiet = Letters.Text(15).In(Palette.QuietOnLacquer);
        var seat = new Seat
        {
            sleeper = $"Asleep{sleeper}",
            scale = scale,
            mark = new Image { BlocksRays = false },
            playerName = Texts.Fitted("", Letters.Display(19).In(Palette.Porcelain), Alignment.Left),
            note = Texts.Fitted("", quiet),
            sign = Parts.Icon("waiting", Palette.QuietOnLacquer),
            reason = Texts.Fitted("", quiet with { Size = 13.5f }),
        };
        seat.playerName.IsRaw = true;
        seat.taken = new SceneObject("Taken", active: false)
        {
            Place.Fill(),
            new SceneObject("Player")
            {
                Place.AlongTop(32, y: 10, left: 2, right: 2), new HorizontalLayout { Spacing = 7, Alignment = Alignment.Centre },
                new SceneObject("Mark") { LayoutElement.Fixed(26, 26), seat.mark },
                new SceneObject("Name") { seat.playerName },
            },
            new SceneObject("Note") { Place.AlongTop(30, y: 37, left: 4, right: 4), seat.note },
        };
        seat.empty = new SceneObject("Empty")
        {
            // Narrower than the longest name: that would touch its neighbour's plate.
            Place.Fill(12, 0, 12, 0), Parts.Coat(Surfaces.ClosedSeat),
            new SceneObject("Sign") { Place.Top(0, 12, 22, 22), seat.sign },
            new SceneObject("Reason") { Place.AlongTop(30, y: 37, left: 6, right: 6), seat.reason },
        };
        return new SceneObject("Seat")
        {
            Place.Fill(), seat,
            // Its feet end at the rail's ink line, which lies half above the rail.
            Figures.Standing(seat.sleeper, x, Room.RailAboveSeats - 1, scale).Its(out seat.figure),
            new SceneObject("Plate") { Place.TopLeft(x - Width / 2, Room.RailAboveSeats + 44, Width, 74), seat.taken, seat.empty },
        };
    }

    /// <param name="name">Shown as it is written, never read as markup.</param>
    /// <param name="figureName">As for <see cref="Figures.Standing"/>.</param>
    public void ShowPlayer(TableSide side, string name, string words, string figureName)
    {
        (mark.Sprite, playerName.Text, note.Text) = (side.Mark(), name, words);
        Show(figureName, isTaken: true);
    }

    /// <param name="isClosed">Nobody can come; otherwise somebody is waited for.</param>
    public void ShowEmpty(string words, bool isClosed)
    {
        (sign.Sprite, reason.Text) = (Art.Icon(isClosed ? "lock" : "waiting"), words);
        Show(sleeper, isTaken: false);
    }

    /// <summary>A name stands without a ground: on one, it would look like a button.</summary>
    private void Show(string figureName, bool isTaken)
    {
        figure.Sprite = Art.Of($"cards/figures/{figureName}");
        ((RectangleTransform)figure.transform).SizeDelta = figure.NativeSize * scale;
        (taken.IsActive, empty.IsActive) = (isTaken, !isTaken);
    }
}
