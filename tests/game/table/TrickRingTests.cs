using Stage;
using Stage.UI;
using Tricks.Table;
using tricks.vesk.enums;

namespace Tests;

public sealed class TrickRingTests : TableTest
{
    [TestCase(0, 0, "6661236660000", "Humble")]
    [TestCase(4, 2, "***[1]2366600◆◆", "Defeated")]
    [TestCase(9, 4, "********[6]◆◆◆◆", "Victorious")]
    [TestCase(13, 0, "************[0]", "Greedy")]
    [TestCase(0, 13, "◆◆◆◆◆◆◆◆◆◆◆◆◆", "Humble")]
    public void Tricks_fill_the_sockets_from_both_ends_and_light_the_band_that_is_reached(int own, int opponents, string sockets, string band)
    {
        ShowTricks(own, opponents);
        Host.RunSeconds(0.5f);

        Assert.That(Table.Ring.AsText(), Is.EqualTo(sockets));
        Assert.That(Table.Ring.LitBands(), Is.EqualTo(new[] { band }));
    }

    [TestCase(TricksScoreChart.Standard, 1, false, "1 trick would pay 6 points")]
    [TestCase(TricksScoreChart.DarkWoods, 4, false, "4 tricks would pay 6 points")]
    [TestCase(TricksScoreChart.OnlyVictorious, 10, false, "10 tricks would pay 0 points")]
    [TestCase(TricksScoreChart.OnlyVictorious, 10, true, "10 tricks would pay 12 points")]
    public void A_standing_goes_by_the_chart_and_by_who_is_paid(TricksScoreChart chart, int tricks, bool isAI, string words) =>
        Assert.That(TableWords.Standing(chart, tricks, isAI), Is.EqualTo(words));

    [Test]
    public void A_shorter_round_has_fewer_sockets_and_its_own_bands()
    {
        Table.Ring.ShowChart([6, 6, 2, 3, 6, 6, 0, 0], [new("Meek", 0), new("Bold", 2)]);

        Assert.That(Table.Ring.AsText(), Is.EqualTo("**[3]66◆◆"));
        Assert.That(Scenes.FindAll<Socket>(), Has.Count.EqualTo(7));
        Assert.That(Table.Ring.LitBands(), Is.EqualTo(new[] { "Bold" }));
    }

    [Test]
    public void The_pointer_and_the_glow_go_to_whoever_is_to_play()
    {
        var pointer = Table.Ring.transform.Find("Pointer")!;
        foreach (var side in new[] { TableSide.Opponent, TableSide.You })
        {
            GiveTurnTo(side);
            Host.RunSeconds(0.6f);

            Assert.That(pointer.Up.Y, Is.EqualTo(side == TableSide.You ? 1 : -1).Within(0.001));
            Assert.That(Scenes.FindAll<PlayerPlate>().Single(plate => plate.IsLit()), Is.SameAs(Table.PlateOf(side)));
        }
    }

    [TestCase(new[] { 6, 6, 6, 6, 1, 2, 3, 6, 6, 6, 0, 0, 0, 0 }, "0–3 6 4 1 5 2 6 3 7–9 6 10–13 0")]
    [TestCase(new[] { 6, 1, 2, 6, 6, 0 }, "0 6 1 1 2 2 3–4 6 5 0")]
    public void The_score_chart_joins_neighbours_of_equal_worth(int[] points, string tricksAndPoints) =>
        Assert.That(string.Join(' ', ScoreChart.Build(points).GetAllBelow<Label>().Select(label => label.Text)), Is.EqualTo(tricksAndPoints));
}
