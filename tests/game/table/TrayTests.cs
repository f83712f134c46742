using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Look;
using Tricks.Solo;
using Tricks.Table;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core.match;

namespace Tests;

public sealed class TrayTests : WatchedTableTest
{
    /// <summary>It leaves a picture of each, with a hand, a trick and a large card.</summary>
    [TestCase(1280, 800)]
    [TestCase(1024, 640)]
    [TestCase(2560, 1440)]
    public void On_each_the_words_stand_out(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Solo(seed: 3));
        while (Table.PlaceOf(TableSide.Opponent).gameObject.GetBelow<CardLook>() is null || Game.Playable.Count < 2)
        {
            Game.Answer(Game.Playable[0]);
            Game.RunToChoice();
        }

        List<string> faint = [];
        foreach (var level in Levels.All)
        {
            Prefs.SetLastAccountInt(Challenges.TrayKey, level.Level);
            MatchModel.Find().MatchInitialized = false;
            Host.RunFrames(2);
            MatchModel.Find().MatchInitialized = true;
            Host.MoveMouse(Vector2.Zero);
            Host.RunSeconds(1);
            Pictures.Keep($"tray-{level.Level}-{width}", Host);
            faint.AddRange(FaintWords().Select(words => $"On tray {level.Level}: {words}"));
            Host.MoveMouse(InputPlayer.ControlOf(Game.Playable[^1]));
            Host.RunSeconds(1);
            Pictures.Keep($"tray-{level.Level}-large-card-{width}", Host);
        }
        Assert.That(faint, Is.Empty, string.Join('\n', faint));
    }

    /// <summary>Those of the quiet ones whose letters are less than 4.5 times as light as what lies behind them.</summary>
    private IEnumerable<string> FaintWords()
    {
        var labels = Table.gameObject.GetAllBelow<Label>()
            .Where(static label => label is { enabled: true, Text.Length: > 0 } && label.Style.Colour == Palette.QuietOnLacquer).ToList();
        labels.ForEach(static label => label.Alpha = 0);
        Host.RunFrames();
        using var behind = SKBitmap.Decode(Host.TakePicture());
        labels.ForEach(static label => label.Alpha = 1);
        var letters = LightOf(Palette.QuietOnLacquer);
        foreach (var label in labels)
        {
            var area = label.Rectangle.ScreenArea;
            var grounds =
                from x in Enumerable.Range((int)area.Left, (int)area.Width)
                from y in Enumerable.Range((int)area.Bottom, (int)area.Height)
                select LightOf(behind.GetPixel(x, behind.Height - 1 - y));

            // The thin lines of the engraving may run through.
            var ground = grounds.Order().ElementAt((int)area.Width * (int)area.Height * 9 / 10);
            var contrast = (letters + 0.05) / (ground + 0.05);
            if (contrast < 4.5)
                yield return $"{label.Text} ({contrast:0.0})";
        }
    }

    private static double LightOf(SKColor colour) => LightOf(new Colour(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f));

    private static double LightOf(Colour colour)
    {
        return 0.2126 * Linear(colour.R) + 0.7152 * Linear(colour.G) + 0.0722 * Linear(colour.B);

        static double Linear(float part) => part <= 0.04045 ? part / 12.92 : Math.Pow((part + 0.055) / 1.055, 2.4);
    }
}
