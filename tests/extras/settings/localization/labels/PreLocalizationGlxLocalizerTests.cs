/*
 * Checks the label text that is chosen from a localizer's own translations, with no text table
 * installed. The host carries the device language, so it is created before the template is copied.
 */
using System.Globalization;
using localization;
using Stage;
using Stage.Drawing;
using Stage.UI;
using static localization.TextLocalization;

namespace Tests.Settings.Texts;

public sealed class PreLocalizationGlxLocalizerTests
{
    /// <summary>
    /// Canadian French finds the fr_FR text. Japanese ends at English, while German takes the first
    /// entry, which is Spanish.
    /// </summary>
    [TestCase("fr-CA", "Patientez")]
    [TestCase("ja-JP", "Wait")]
    [TestCase("de-DE", "Espere")]
    public void A_label_before_all_texts_goes_by_the_device_and_else_takes_its_first(string language, string text)
    {
        using var host = HostIn(language);
        var template = new SceneObject("Words")
        {
            new Label(),
            new PreLocalizationGlxLocalizer { translations = [new(Locale.es_ES, "Espere"), new(Locale.en_US, "Wait"), new(Locale.fr_FR, "Patientez")] },
        };
        Assert.That(template.Copy().Get<Label>()!.Text, Is.EqualTo(text));
    }

    private static HeadlessHost HostIn(string language) => new(device: new DeviceFacts { Language = CultureInfo.GetCultureInfo(language) });
}
