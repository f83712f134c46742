/*
 * Checks how the table shows tricks, scores and whose turn it is. Two tests set a state with
 * ShowTricks or GiveTurnTo and run frames so that the movement can finish before they compare; the
 * last builds a score chart straight from a list of points.
 */
using Stage;
using Stage.UI;
using Tricks.Table;

namespace Tests;

public sealed class TrickRingTests : TableTest
{
    /// <summary>
    /// In the second case 4 own tricks fill from the left and 2 of the opponent's from the right,
    /// leaving 7 of 13 sockets empty; the star moves to 4:1, the diamond stays at 0–3:6.
    /// </summary>
    [TestCase(0, 0, "-------------", "0–3:6◆* 4:1 5:2 6:3 7–9:6 10+:0")]
    [TestCase(4, 2, "****-------◆◆", "0–3:6◆ 4:1* 5:2 6:3 7–9:6 10+:0")]
    [TestCase(9, 4, "*********◆◆◆◆", "0–3:6 4:1◆ 5:2 6:3 7–9:6* 10+:0")]
    [TestCase(0, 13, "◆◆◆◆◆◆◆◆◆◆◆◆◆", "0–3:6* 4:1 5:2 6:3 7–9:6 10+:0◆")]
    public void Tricks_fill_the_sockets_from_both_ends_and_bring_each_players_mark_to_what_they_pay(int own, int opponents, string sockets, string scores)
    {
        ShowTricks(own, opponents);
        Host.RunSeconds(0.5f);

        Assert.That((Table.Ring.AsText(), Table.Scores.AsText()), Is.EqualTo((sockets, scores)));
    }

    [Test]
    public void The_pointer_and_the_glow_go_to_whoever_is_to_play()
    {
        var pointer = Table.Ring.transform.Find("Pointer")!;
        foreach (var side in new[] { TableSide.Opponent, TableSide.You })
        {
            GiveTurnTo(side);
            Host.RunSeconds(0.6f);

            // The pointer stands upright for you and upside down for the opponent.
            Assert.That(pointer.Up.Y, Is.EqualTo(side == TableSide.You ? 1 : -1).Within(0.001));
            Assert.That(Scenes.FindAll<PlayerPlate>().Single(plate => plate.IsLit()), Is.SameAs(Table.PlateOf(side)));
        }
    }

    /// <summary>
    /// The index is the number of tricks. Only neighbours join, so the sixes at 0–3 and 7–9 stay
    /// apart.
    /// </summary>
    [TestCase(new[] { 6, 6, 6, 6, 1, 2, 3, 6, 6, 6, 0, 0, 0, 0 }, "0–3 6 4 1 5 2 6 3 7–9 6 10+ 0")]
    [TestCase(new[] { 6, 1, 2, 6, 6, 0 }, "0 6 1 1 2 2 3–4 6 5 0")]
    public void The_score_chart_joins_neighbours_of_equal_worth(int[] points, string tricksAndPoints) =>
        Assert.That(string.Join(' ', ScoreChart.Build(points).GetAllBelow<Label>().Select(label => label.Text)), Is.EqualTo(tricksAndPoints));
}
