using System.Text.RegularExpressions;
using Stage.UI;
using Tricks.Table;

namespace Tests;

/// <summary>What a player reads off the table's pieces.</summary>
internal static class TableReading
{
    /// <summary>From the lowest socket up: * yours, ◆ the opponent's, - nobody's.</summary>
    public static string AsText(this TrickRing ring) => string.Concat(ring.Sockets.Select(socket =>
        IsCovered(socket, ring.PipsOf(TableSide.You)) ? "*" : IsCovered(socket, ring.PipsOf(TableSide.Opponent)) ? "◆" : "-"));

    /// <summary>Each column as "7–9:6", with ◆ behind it where the opponent's mark hangs, and * where the player's stands.</summary>
    public static string AsText(this ScoreTable table)
    {
        var numbers = table.transform.Find("Numbers")!.gameObject.GetAllBelow<Label>();
        return string.Join(' ', numbers.Chunk(2).Select(column =>
            $"{column[0].Text}:{Regex.Replace(column[1].Text, " <[^>]*> ", "/")}{(IsOver(column[0], TableSide.Opponent) ? "◆" : "")}{(IsOver(column[0], TableSide.You) ? "*" : "")}"));

        bool IsOver(Label column, TableSide mark) => MathF.Abs(table.transform.Find($"{mark}")!.Position.X - column.transform.Position.X) < 1;
    }

    public static bool IsLit(this PlayerPlate plate) => plate.Glow.Get<Panel>()!.Colour.A > 0.5f;

    private static bool IsCovered(Socket socket, IEnumerable<Pip> pips) =>
        pips.Any(pip => pip.transform.Position == socket.transform.Position && pip.GetBelow<Image>() is not null);
}
