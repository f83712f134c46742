/*
 * Checks which of several translations the boot behaviour picks, given the device's language and
 * the saved locale.
 */
using Stage.Drawing;
using vorn.src.preferences;
using zyv.core.obb;
using static localization.PreLocalizationGlxLocalizer;
using static localization.TextLocalization;

namespace Tests;

public sealed class BootWordsTests
{
    private static readonly List<LocPair> words = [new(Locale.en_US, "One moment"), new(Locale.de_DE, "Einen Augenblick"), new(Locale.fr_FR, "Un instant")];

    /// <summary>
    /// German is in the list and wins over the saved French. For "nl" the saved locale decides, and
    /// English steps in when that has no words. For "es" the result is English, although French is
    /// saved and in the list.
    /// </summary>
    [TestCase("de", Locale.fr_FR, "Einen Augenblick")]
    [TestCase("nl", Locale.fr_FR, "Un instant")]
    [TestCase("nl", Locale.xx_XX, "One moment")]
    [TestCase("es", Locale.fr_FR, "One moment")]
    public void They_are_in_the_language_of_the_device_or_else_in_the_one_that_was_chosen(string device, Locale chosen, string expected)
    {
        using var host = new HeadlessHost(device: new() { Language = new(device) });
        Prefs.SavedLocale.Set(chosen);
        var boot = new RaviroradeObbBehaviour();

        // An empty list gives an empty text and no exception.
        Assert.That((boot.getLocalizedValue(words), boot.getLocalizedValue([])), Is.EqualTo((expected, "")));
    }
}
