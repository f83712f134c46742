/*
 * Checks how the language of the device is turned into a system language and then a locale, and
 * what follows from changing the current locale. Each test starts a headless host of its own,
 * since the language is a fact of the host's device, and disposes it at the end.
 */
using System.Globalization;
using Stage;
using Stage.Drawing;
using zyv.core;
using static localization.TextLocalization;

namespace Tests.Settings.Texts;

public sealed class TextLocalizationTests
{
    /// <summary>
    /// A region without a locale of its own takes that of its language: Austrian German gives
    /// de_DE, and Traditional Chinese gives zh_CN. Czech has none, and the empty name is the
    /// invariant culture, so both end at en_US with a message.
    /// </summary>
    [TestCase("de-AT", Locale.de_DE, null)]
    [TestCase("nb-NO", Locale.no_NO, null)]
    [TestCase("zh-TW", Locale.zh_CN, null)]
    [TestCase("cs-CZ", Locale.en_US, "Unsupported SystemLanguage Czech, falling back to en_US")]
    [TestCase("", Locale.en_US, "SystemLanguage unknown, falling back to en_US")]
    public void The_language_of_the_device_gives_a_locale_or_English(string language, Locale locale, string? complaint)
    {
        using var host = HostIn(language);
        // The locale is asked for twice, and SingleOrDefault below throws on a second entry, so
        // the complaint may be logged only once.
        Assert.That((SystemLocale, SystemLocale), Is.EqualTo((locale, locale)));
        Assert.That(host.Logged.Select(entry => entry.Text).SingleOrDefault(), Is.EqualTo(complaint));
        Assert.That(host.Logged.Select(entry => entry.Type), Has.None.EqualTo(LogType.Error), "Such a device is no fault.");
    }

    [TestCase("zh-TW", SystemLanguage.ChineseTraditional)]
    [TestCase("zh-CN", SystemLanguage.ChineseSimplified)]
    [TestCase("zh", SystemLanguage.Chinese)]
    public void Chinese_is_told_apart_by_its_script(string language, SystemLanguage expected)
    {
        using var host = HostIn(language);
        Assert.That(ZYVApplication.systemLanguage, Is.EqualTo(expected));
    }

    [Test]
    public void The_culture_follows_the_locale_and_the_order_of_words_does_not()
    {
        using var host = new HeadlessHost();
        // Taken before the locale changes; afterwards the very same object is expected, so sorting
        // does not shift with the language.
        var order = CurrentCompareInfo;

        CurrentLocale = Locale.pt_BR;
        Assert.That(CurrentCultureInfo.Name, Is.EqualTo("pt-BR"));
        Assert.That(CurrentCompareInfo, Is.SameAs(order));
    }

    private static HeadlessHost HostIn(string language) => new(device: new DeviceFacts { Language = CultureInfo.GetCultureInfo(language) });
}
