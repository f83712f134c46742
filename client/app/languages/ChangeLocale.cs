using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using static localization.TextLocalization;

namespace localization;

/// <summary>
/// The choice of language for dialog screens, in two steps: a drop-down picks, a button confirms. The active scene is then built
/// anew, so that every label takes its new words.
/// </summary>
public sealed class ChangeLocale : Component, IOnActivated
{
    internal const string Unsupported =
        "Attempting to select a locale that is not supported. Please ensure selected locale is in the supported locales list.";

    /// <summary>In the order of the drop-down's options.</summary>
    [Authored]
    public List<Locale> supportedLocales = [Locale.en_US, Locale.fr_FR, Locale.it_IT, Locale.de_DE, Locale.es_ES];

    private Locale localeToConfirm;

    public void OnActivated()
    {
        localeToConfirm = Prefs.SavedLocale;
        Get<DropDown>()?.Value = supportedLocales.IndexOf(localeToConfirm);
    }

    public void SetLocaleToConfirm(int localeIndex)
    {
        // A drop-down that has no option for the saved language reports no choice.
        if (localeIndex >= supportedLocales.Count)
            Log.Error(Unsupported);
        else if (localeIndex >= 0)
            localeToConfirm = supportedLocales[localeIndex];
    }

    public void ConfirmLocaleChange()
    {
        if (localeToConfirm != Prefs.SavedLocale)
            CommandUtil.Execute(SwitchTo(localeToConfirm));
    }

    private static IEnumerator SwitchTo(Locale locale)
    {
        yield return new InitLocalization(locale);
        Prefs.SavedLocale.Set(locale);
        yield return MarroCameraFade.GetFadeToBlack();
        yield return new ChangeScene(Scenes.ActiveName);
        yield return MarroCameraFade.GetFadeFromBlack();
        if (Finder.TryFind<DefaultDialogRenderer>(out var home))
            yield return home.Show();
    }
}
