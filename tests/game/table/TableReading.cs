using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Table;

namespace Tests;

/// <summary>What a player reads off the table's pieces.</summary>
internal static class TableReading
{
    /// <summary>From the lowest socket up: * yours, ◆ the opponent's, else the points, in brackets where your next trick goes.</summary>
    public static string AsText(this TrickRing ring) => string.Concat(ring.Sockets.Select(socket =>
        IsCovered(socket, ring.PipsOf(TableSide.You)) ? "*"
        : IsCovered(socket, ring.PipsOf(TableSide.Opponent)) ? "◆"
        : socket.IsNext ? $"[{socket.Get<Label>()!.Text}]"
        : socket.Get<Label>()!.Text));

    public static IEnumerable<string> Bands(this TrickRing ring) => BandLabels(ring).Select(name => name.Text);

    public static IEnumerable<string> LitBands(this TrickRing ring) =>
        BandLabels(ring).Where(name => name.Colour == Palette.BrassLight).Select(name => name.Text);

    public static bool IsLit(this PlayerPlate plate) => plate.Glow.Get<Panel>()!.Colour.A > 0.5f;

    private static IEnumerable<Label> BandLabels(TrickRing ring) => ring.GetBelow<BandNames>()!.gameObject.GetAllBelow<Label>();

    private static bool IsCovered(Socket socket, IEnumerable<Pip> pips) =>
        pips.Any(pip => pip.transform.Position == socket.transform.Position && pip.GetBelow<Image>() is not null);
}
