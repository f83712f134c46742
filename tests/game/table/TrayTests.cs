/*
 * Lays the table on each tray in Levels.All and judges from rendered pictures whether its words
 * can be read. The game must stand at a choice before LayOut changes the tray under it. Both
 * picture tests hide something and look again: FaintWords hides the letters to see their ground,
 * and the other test hides the drawings to see which labels had them behind. They gather findings
 * from all trays before asserting, so that one run names every label at fault. The theatre's
 * curtain is checked by its screen area alone.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Look;
using Tricks.Matches;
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
    [TestCase(1920, 1080)]
    public void On_each_the_words_stand_out(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Solo(seed: 3));
        // Plays the first playable card until the opponent's place holds a card and at least two
        // cards may be played, so that the pictures show a trick under way.
        while (Table.PlaceOf(TableSide.Opponent).gameObject.GetBelow<CardLook>() is null || Game.Playable.Count < 2)
        {
            Game.Answer(Game.Playable[0]);
            Game.RunToChoice();
        }

        List<string> faint = [];
        foreach (var level in Levels.All)
        {
            LayOut(level.Level);
            // Takes the pointer off the card of the tray before, so that no large card lies over
            // the words when they are measured.
            Host.MoveMouse(Vector2.Zero);
            Host.RunSeconds(1);
            Pictures.Keep($"tray-{level.Level}-{width}", Host);
            // FaintWords is lazy and hides letters while it runs. AddRange runs it to its end
            // here, so the letters are back before the next picture.
            faint.AddRange(FaintWords().Select(words => $"On tray {level.Level}: {words}"));
            Host.MoveMouse(InputPlayer.ControlOf(Game.Playable[^1]));
            Host.RunSeconds(1);
            Pictures.Keep($"tray-{level.Level}-large-card-{width}", Host);
        }
        Assert.That(faint, Is.Empty, string.Join('\n', faint));
    }

    /// <summary>At the worst moment: the last trick takes three lines to tell, and a friend asks for a game.</summary>
    [TestCase(1280, 800)]
    [TestCase(1024, 640)]
    [TestCase(1024, 768)]
    public void On_each_the_drawings_keep_clear_of_the_words(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Solo(seed: 3));
        // Once destroyed, it can't change words between the two pictures that are compared.
        Scenes.Find<Commentary>()!.Destroy();
        (Table.PreviousTrick.Heading, Table.PreviousTrick.Words) = ("Previous trick", "Computer took it:<br>Bells led, no trump played<br>Swan: Computer leads");
        Table.gameObject.Add(new SceneObject("Sign") { TableLook.BelowOwnPlate(PlayerPlate.Size.X, 52), new Label("Bobby\nasks you to play") });

        List<string> covered = [];
        foreach (var level in Levels.All)
        {
            LayOut(level.Level);
            Host.RunSeconds(1);
            using var place = SKBitmap.Decode(Host.TakePicture());
            foreach (var drawing in Drawings())
                drawing.enabled = false;
            Host.RunFrames();
            using var bare = SKBitmap.Decode(Host.TakePicture());
            // A label is covered if a single pixel behind its letters changes in lightness by more
            // than 0.02 when the drawings go, say from 0.10 to 0.13. Labels that are disabled or
            // empty are left out.
            covered.AddRange(
                from label in Table.gameObject.GetAllBelow<Label>()
                where label.enabled && label.Text.Length > 0
                where PixelsBehind(label, bare).Any(pixel => Math.Abs(LightOf(bare.GetPixel(pixel.X, pixel.Y)) - LightOf(place.GetPixel(pixel.X, pixel.Y))) > 0.02)
                select $"On tray {level.Level}: {label.Text}");
        }
        Assert.That(covered, Is.Empty, string.Join('\n', covered));
    }

    [Test]
    public void The_theatre_s_curtain_hangs_from_the_top_of_a_high_window_too()
    {
        Host.Screen.Resize(1024, 768, fullScreen: false);
        StartAtChoice(Solo(seed: 3));
        // Single throws unless exactly one level has this tray.
        LayOut(Levels.All.Single(static level => Levels.TrayOf(level) == Tray.Theatre).Level);
        Host.RunFrames(2);
        Pictures.Keep("tray-high", Host);
        // Screen heights count upwards from the bottom edge, so the top of a window 768 high is at
        // 768.
        Assert.That(Drawings().Max(static drawing => drawing.Rectangle.ScreenArea.Top), Is.EqualTo(768).Within(1));
    }

    /// <summary>
    /// The sprite is tested first, so that the texture's name is read only from a live one.
    /// </summary>
    private static IEnumerable<Image> Drawings() =>
        Table.gameObject.GetAllBelow<Image>().Where(static image => image.Sprite.IsLive() && image.Sprite.Texture.Name.Contains("places/"));

    /// <summary>
    /// Stores the tray, then lowers MatchInitialized for two frames and raises it again, so that
    /// the table meets the change and takes up the stored tray. No frame runs after the raising, so
    /// callers must run some before they look.
    /// </summary>
    private void LayOut(int tray)
    {
        Prefs.SetLastAccountInt(Challenges.TrayKey, tray);
        MatchModel.Find().MatchInitialized = false;
        Host.RunFrames(2);
        MatchModel.Find().MatchInitialized = true;
    }

    private static IEnumerable<SKPointI> PixelsBehind(Label label, SKBitmap picture)
    {
        var letters = label.Layout.Bounds.MovedBy(label.Origin);
        // Two opposite corners of the letters' bounds go from the label's space to the screen. Min
        // and Abs below make it irrelevant which of them ends up left or lower.
        var (a, b) = (label.Rectangle.LocalToScreen(new Vector2(letters.Left, letters.Bottom)), label.Rectangle.LocalToScreen(new Vector2(letters.Right, letters.Top)));
        // Pixels outside the picture are dropped. The picture's rows count downwards and the
        // screen's upwards, so in a picture 800 high screen height 0 is row 799.
        return
            from x in Enumerable.Range((int)Math.Min(a.X, b.X), (int)Math.Abs(b.X - a.X))
            from y in Enumerable.Range((int)Math.Min(a.Y, b.Y), (int)Math.Abs(b.Y - a.Y))
            where x >= 0 && y >= 0 && x < picture.Width && y < picture.Height
            select new SKPointI(x, picture.Height - 1 - y);
    }

    /// <summary>Those of the quiet ones whose letters are less than 5.3 times as light as what lies behind them.</summary>
    private IEnumerable<string> FaintWords()
    {
        var labels = Table.gameObject.GetAllBelow<Label>()
            .Where(static label => label is { enabled: true, Text.Length: > 0 } && label.Style.Colour == Palette.QuietOnLacquer).ToList();
        // Only the letters vanish, so the picture shows what lies behind them. The same list
        // brings them back, which is why it was fixed with ToList.
        labels.ForEach(static label => label.Alpha = 0);
        Host.RunFrames();
        using var behind = SKBitmap.Decode(Host.TakePicture());
        labels.ForEach(static label => label.Alpha = 1);
        var letters = LightOf(Palette.QuietOnLacquer);
        foreach (var label in labels)
        {
            var area = label.Rectangle.ScreenArea;
            // The lightness of each pixel in the label's rectangle. Sorted, the value nine tenths
            // of the way up counts as the ground: with 1000 pixels that is index 900, and the 99
            // above it are ignored. A rectangle less than one pixel wide or high leaves nothing to
            // pick from and throws.
            var grounds =
                from x in Enumerable.Range((int)area.Left, (int)area.Width)
                from y in Enumerable.Range((int)area.Bottom, (int)area.Height)
                select LightOf(behind.GetPixel(x, behind.Height - 1 - y));

            // The thin lines of the engraving may run through.
            var ground = grounds.Order().ElementAt((int)area.Width * (int)area.Height * 9 / 10);
            // Letters of lightness 0.5 on a ground of 0.05 give 0.55 / 0.10 = 5.5 and pass; on
            // 0.06 they give 5.0 and are reported.
            var contrast = (letters + 0.05) / (ground + 0.05);
            if (contrast < 5.3)
                yield return $"{label.Text} ({contrast:0.0})";
        }
    }

    private static double LightOf(SKColor colour) => LightOf(new Colour(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f));

    /// <summary>
    /// Relative luminance: the weights add up to 1, so black gives 0 and white 1.
    /// </summary>
    private static double LightOf(Colour colour)
    {
        return 0.2126 * Linear(colour.R) + 0.7152 * Linear(colour.G) + 0.0722 * Linear(colour.B);

        // Undoes the sRGB curve, since only linear parts may be weighted and added; 0.5 becomes
        // about 0.214.
        static double Linear(float part) => part <= 0.04045 ? part / 12.92 : Math.Pow((part + 0.055) / 1.055, 2.4);
    }
}
