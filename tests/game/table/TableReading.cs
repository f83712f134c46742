using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Table;

namespace Tests;

/// <summary>What a player reads off the table's pieces.</summary>
internal static class TableReading
{
    /// <summary>From the lowest socket up: * yours, or in brackets the points on it; ◆ the opponent's; else the points.</summary>
    public static string AsText(this TrickRing ring) => string.Concat(ring.Sockets.Select(socket =>
        PipOn(socket, ring.PipsOf(TableSide.You)) is { } own ? own.GetBelow<Label>() is { } points ? $"[{points.Text}]" : "*"
        : PipOn(socket, ring.PipsOf(TableSide.Opponent)) is not null ? "◆"
        : socket.Get<Label>()!.Text));

    public static string Standing(this PlayerPlate plate) => plate.transform.Find("Tricks")!.Get<Label>()!.Text;

    public static IEnumerable<string> Bands(this TrickRing ring) => BandLabels(ring).Select(name => name.Text);

    public static IEnumerable<string> LitBands(this TrickRing ring) =>
        BandLabels(ring).Where(name => name.Colour == Palette.BrassLight).Select(name => name.Text);

    public static bool IsLit(this PlayerPlate plate) => plate.Glow.Get<Panel>()!.Colour.A > 0.5f;

    private static IEnumerable<Label> BandLabels(TrickRing ring) => ring.GetBelow<BandNames>()!.gameObject.GetAllBelow<Label>().Where(label => label.Name != "Note");

    private static Pip? PipOn(Socket socket, IEnumerable<Pip> pips) =>
        pips.FirstOrDefault(pip => pip.transform.Position == socket.transform.Position && pip.GetBelow<Image>() is not null);
}
