/*
 * Shows the gallery's table in a headless host and checks its words, their fit and its large card.
 * ShowTable loads the scene, Hover brings up the large card of a named card, and Keep stores a
 * picture. Words and CutOff search the scene anew whenever they are read, so they reflect the
 * latest frame that was run.
 */
using System.Globalization;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Gallery;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using vorn.src.preferences;
using static localization.TextLocalization;

namespace Tests;

/// <summary>The table takes its words from the texts. Leaves its pictures in artifacts/pictures.</summary>
public sealed class TableGalleryTests
{
    private static IEnumerable<string> Words => Scenes.FindAll<Label>().Select(label => label.Text);

    private static IEnumerable<string> CutOff => Scenes.FindAll<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text);

    /// <summary>
    /// The first case has neither a choice nor a foreign device; with xx_XX as the saved locale a
    /// French or Japanese device still gets English, and only the saved fr_FR brings French.
    /// </summary>
    [TestCase("en-US", Locale.xx_XX, "Trump", "Round 3", "Woodcutter")]
    [TestCase("en-US", Locale.fr_FR, "Atout", "Manche 3", "Bûcheron")]
    [TestCase("fr-CA", Locale.xx_XX, "Trump", "Round 3", "Woodcutter")]
    [TestCase("ja-JP", Locale.xx_XX, "Trump", "Round 3", "Woodcutter")]
    public void It_speaks_the_chosen_language_and_else_English_which_alone_is_offered(string device, Locale chosen, params string[] words)
    {
        using var host = new HeadlessHost(device: new DeviceFacts { Language = CultureInfo.GetCultureInfo(device) });
        // Set before the table is loaded, which is when its words are made.
        Prefs.SavedLocale.Set(chosen);
        ShowTable(host);
        Keep(host, $"table-{CurrentLocale}");
        Hover(host, "5 of Keys");
        Keep(host, $"table-{CurrentLocale}-large-card");

        // The points are expected in English in each case, the French one included.
        Assert.That(Words, Is.SupersetOf([.. words, "of 21 points"]));
        Assert.That(CutOff, Is.Empty);
        Assert.That(host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    [TestCase(1280, 800)]
    [TestCase(1280, 720, Description = "just large enough for the lines about a power")]
    public void No_power_and_no_prompt_is_cut_off(int width, int height)
    {
        using var host = new HeadlessHost();
        var table = ShowTable(host);
        host.Screen.Resize(width, height, fullScreen: false);
        host.RunFrames(2);

        var powers = TricksArchetypes.Instance.AllArchetypes().Select(kind => kind.GetAttribute(TricksAttributes.SpecialCardName).Value);
        // OfType drops the kinds that have no special card name.
        foreach (var power in powers.OfType<string>())
        {
            table.PlaceOf(TableSide.Opponent).Power.Text = TableWords.PowerInShort(power);
            host.RunFrames(1);
            Assert.That(CutOff, Is.Empty);
            // Fitting is not enough: a power may take two lines at most, and the failure names the
            // one that took more.
            Assert.That(table.PlaceOf(TableSide.Opponent).Power.Layout.Lines, Has.Count.AtMost(2), power);
        }

        List<string> prompts = [];
        L.Localizer.GetKeysWithPrefix("tricks.vesk.actions.", prompts);
        // Without this, a wrong prefix would leave the loop with nothing to check and the test
        // would pass.
        Assert.That(prompts, Is.Not.Empty);
        foreach (var key in prompts)
        {
            table.Prompt.Text = TableWords.Prompt(key, TricksSuits.Moons);
            host.RunFrames(1);
            Assert.That(CutOff, Is.Empty);
        }

        // The longest of the descriptions.
        Hover(host, "11 of Moons");
        Keep(host, "table-en_US-monarch");
        var description = Scenes.Find<LargeCard>()!.transform.Find("Plate/Text")!.Get<Label>()!;
        // The suit in the text has to appear as one icon, named after it.
        Assert.That(description.Layout.Icons.Single().Sprite.Name, Is.EqualTo("Moons"));
        // Half a pixel is allowed for rounding.
        Assert.That(description.Layout.Size.Y, Is.LessThanOrEqualTo(description.Rectangle.Height + 0.5f));
    }

    private static TableLook ShowTable(HeadlessHost host)
    {
        Showpieces.Load("table");
        host.RunSeconds(0.5f);
        return Scenes.Find<TableLook>()!;
    }

    /// <summary>
    /// The name must belong to exactly one card, or Single throws. The point is given in the card's
    /// own space, off its centre, and taken through the world to the screen; the second that
    /// follows lets the large card appear.
    /// </summary>
    private static void Hover(HeadlessHost host, string name)
    {
        var card = Scenes.FindAll<CardLook>().Single(card => card.Name == name);
        host.MoveMouse(Camera.Main!.WorldToScreenPoint(card.transform.PointToWorld(new Vector3(-50, 20, 0))).XY);
        host.RunSeconds(1);
    }

    private static void Keep(HeadlessHost host, string name)
    {
        Pictures.Keep(name, host);
    }
}
