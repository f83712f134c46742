/*
 * Checks that a laid table shows the expected language's words and that no label it finds is
 * truncated. Words and CutOff query the scenes anew at each use, so they reflect the frames run so
 * far. The first test makes a host for a device language and saves a locale before the table is
 * laid. The second resizes the table and puts each power and prompt into its live labels in turn.
 * Both use Hover to open a large card.
 */
using System.Globalization;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.localization;
using vorn.src.preferences;
using static localization.TextLocalization;

namespace Tests;

/// <summary>The table takes its words from the texts. Leaves its pictures in artifacts/pictures.</summary>
public sealed class TableWordsTests : TableTest
{
    private static IEnumerable<string> Words => Scenes.FindAll<Label>().Select(label => label.Text);

    private static IEnumerable<string> CutOff => Scenes.FindAll<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text);

    /// <summary>
    /// With xx_XX saved, even a fr-CA device gets English; French comes only with fr_FR saved, here
    /// on an en-US device.
    /// </summary>
    [TestCase("en-US", Locale.xx_XX, "Trump", "Round 3", "Woodcutter")]
    [TestCase("en-US", Locale.fr_FR, "Atout", "Manche 3", "Bûcheron")]
    [TestCase("fr-CA", Locale.xx_XX, "Trump", "Round 3", "Woodcutter")]
    [TestCase("ja-JP", Locale.xx_XX, "Trump", "Round 3", "Woodcutter")]
    public void It_speaks_the_chosen_language_and_else_English_which_alone_is_offered(string device, Locale chosen, params string[] words)
    {
        MakeHost(new DeviceFacts { Language = CultureInfo.GetCultureInfo(device) });
        Prefs.SavedLocale.Set(chosen);
        LayTable();
        Pictures.Keep($"table-{CurrentLocale}", Host);
        Hover("5 of Keys");
        Pictures.Keep($"table-{CurrentLocale}-large-card", Host);

        Assert.That(Words, Is.SupersetOf([.. words, "of 21 points"]));
        Assert.That(CutOff, Is.Empty);
    }

    [TestCase(1280, 800)]
    [TestCase(1280, 720, Description = "just large enough for the lines about a power")]
    public void No_power_and_no_prompt_is_cut_off(int width, int height)
    {
        Resize(width, height);

        var shown = Table.PlaceOf(TableSide.Opponent).Power;
        var powers = TricksArchetypes.Instance.AllArchetypes().Select(kind => kind.GetAttribute(TricksAttributes.SpecialCardName).Value);
        // OfType passes over the archetypes whose name is null.
        foreach (var power in powers.OfType<string>())
        {
            shown.Text = TableWords.PowerInShort(power);
            Host.RunFrames(1);
            Assert.That(CutOff, Is.Empty);
            Assert.That(shown.Layout.Lines, Has.Count.AtMost(2), power);
        }

        List<string> prompts = [];
        L.Localizer.GetKeysWithPrefix("tricks.vesk.actions.", prompts);
        // With no keys the loop below would pass without having checked a prompt.
        Assert.That(prompts, Is.Not.Empty);
        foreach (var key in prompts)
        {
            Table.Prompt.Text = TableWords.Prompt(key, TricksSuits.Moons);
            Host.RunFrames(1);
            Assert.That(CutOff, Is.Empty);
        }

        // The longest of the descriptions.
        Hover("11 of Moons");
        Pictures.Keep("table-en_US-monarch", Host);
        var description = Scenes.Find<LargeCard>()!.transform.Find("Plate/Text")!.Get<Label>()!;
        // Single also fails the test when the description holds no icon, or more than one.
        Assert.That(description.Layout.Icons.Single().Sprite.Name, Is.EqualTo("Moons"));
        Assert.That(description.Layout.Size.Y, Is.LessThanOrEqualTo(description.Rectangle.Height + 0.5f));
    }

    private void Hover(string card)
    {
        Host.MoveMouse(On(Card(card), -50, 20));
        // The second of frames gives the large card time to open, since callers look at it
        // straight afterwards.
        Host.RunSeconds(1);
    }
}
