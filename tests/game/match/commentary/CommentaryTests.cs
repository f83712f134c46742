using System.Text.RegularExpressions;
using SkiaSharp;
using Stage.Drawing;
using Tricks.Motion;
using Tricks.Table;
using tricks.vesk;

namespace Tests;

/// <summary>In game time. Moons are trump.</summary>
public sealed class CommentaryTests : WatchedTableTest
{
    private static string Said => Regex.Replace(Table.Prompt.Text, "<sprite[^>]*> |</?style[^>]*>", "");

    [TestCase("B10", "B4 K8 K10", "You take it: higher Bell")]
    [TestCase("B10", "M2 M4 M8", "Bob takes it: Moons are trump")]
    [TestCase("B2", "K6 K8 K10", "You take it: Bells led, no trump played")]
    [TestCase("B9", "B10 K8 K10", "You take it: a lone Witch is trump")]
    [TestCase("B9", "M10 M11", "Bob takes it: a higher trump than the Witch")]
    [TestCase("M9", "B9 K9", "You take it: Moons are trump")]
    [TestCase("B1", "B7 K8 K10", "Bob takes it: higher Bell. Treasure: 1 point. Swan: you lead")]
    [TestCase("M1", "B4 K8 K10", "You take it: Moons are trump")]
    [TestCase("M7", "B7 K7", "You take it: Moons are trump. Treasures: 2 points")]
    public void A_resting_trick_is_explained_and_only_its_takers_plate_is_lit(string lead, string computers, string verdict)
    {
        BeginWith(Dealt(computers.Count(' ') == 1 ? $"{lead} K2" : $"{lead} K2 K4", computers));
        Play(lead);
        TimeUntil(() => Said.Contains(" it: "));
        Host.RunSeconds(0.5f);

        var isYours = verdict.StartsWith("You");
        Assert.That((Said, Table.PlateOf(TableSide.You).IsLit(), Table.PlateOf(TableSide.Opponent).IsLit()), Is.EqualTo((verdict, isYours, !isYours)));
        var rest = verdict.Contains(". ") || verdict.Contains("Witch") ? Timing.NotableTrickRests : Timing.TrickRests;
        Assert.That(0.5 + TimeUntil(() => IsAnyCardMoving), Is.EqualTo(rest).Within(0.1));
    }

    [Test]
    public void Two_people_are_called_by_their_names_as_typed()
    {
        var setup = TricksTable.Deal("B1 K2 K4", "B7 K8 K10", "M6", people: 2, matchType: "PassAndPlay");
        (setup.tricksPlayers![0].name, setup.tricksPlayers[1].name) = ("<b>{0}", "Ben");
        BeginWith(setup);
        Play("B1");
        Game.RunToChoice();
        Play("B7");
        TimeUntil(() => Said.Contains(" it: "));

        Assert.That(Said, Is.EqualTo("Ben takes it: higher Bell. Treasure: 1 point. Swan: <lt>b>{0} leads"));
    }

    [TestCase("B3", "Your opponent may exchange a card for the decree")]
    [TestCase("B5", "Your opponent is putting a card under the deck")]
    public void The_computers_power_is_told_while_it_chooses(string answer, string remark)
    {
        BeginWith(Dealt("B10 K2 K4", $"{answer} K8 K10", deck: "M6 K6"));
        Play("B10");

        Assert.That(TimesOfAllSaidUntil(() => Game.Choice is not null), Does.ContainKey(remark));
    }

    [Test]
    public void The_last_trick_is_announced_and_given_its_time_and_its_swan_leads_nothing()
    {
        BeginWith(Dealt("B10 K8", "B4 K1"));
        Play("B10");

        var times = TimesOfAllSaidUntil(() => Game.Prompts.Any());

        Assert.That(times["Last trick: the cards play themselves"], Is.GreaterThan(1.3));
        Assert.That(times["You take it: higher Key"], Is.GreaterThan(Timing.NotableTrickRests));
    }

    [TestCase(1024, 640)]
    [TestCase(1280, 800)]
    [Explicit("Only makes pictures.")]
    public void Picture_a_verdict(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        BeginWith(Dealt("B10 B1 K2 K4 M2 M4 M5", "B4 B7 K8 K10 M8 M10 M11"));
        Play("B10");
        Game.RunToChoice();
        Play("B1");
        TimeUntil(() => Said.Contains("Swan"));
        Host.RunSeconds(0.6f);
        using var picture = SKBitmap.Decode(Host.TakePicture());
        Pictures.Keep($"verdict-{width}x{height}", picture);
    }

    private Dictionary<string, float> TimesOfAllSaidUntil(Func<bool> condition)
    {
        Dictionary<string, float> times = [];
        Game.RunUntil(() =>
        {
            times[Said] = times.GetValueOrDefault(Said) + Host.FrameLength;
            return condition();
        });
        return times;
    }

    private void BeginWith(TricksMatchInitData setup)
    {
        StartAtChoice(setup);
        Settle();
        Animate();
    }
}
