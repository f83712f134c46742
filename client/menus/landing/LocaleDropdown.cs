using localization;
using ravirorade.menus.commands;
using ravirorade.utils;
using Stage;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.commands;
using static localization.TextLocalization;

namespace ravirorade.menus;

/// <summary>Offers the supported languages, each by its own name. While there is nothing to choose from, its object hides.</summary>
public sealed class LocaleDropdown : Component, IOnActivated
{
    [Authored]
    public DropDown localeDropdown = null!;

    /// <summary>When a change has begun.</summary>
    [Authored]
    public readonly WiredEvent onLocaleChanged = new();

    private bool isFilling;

    public void OnActivated()
    {
        List<Locale> locales = [.. ZOVConstants.SupportedLocales];
        if (locales.Count < 2)
        {
            gameObject.IsActive = false;
            return;
        }

        // What is saved may be no language of the list. The player then reads English.
        var spoken = locales.Contains(Prefs.SavedLocale) ? Prefs.SavedLocale : Locale.en_US;
        isFilling = true;
        localeDropdown.Options = locales.ConvertAll(LanguageFiles.NameOf);
        localeDropdown.Value = locales.IndexOf(spoken);
        isFilling = false;
    }

    public void Event_SetLocale(int localeIndex)
    {
        if (isFilling)
            return;
        var locales = ZOVConstants.SupportedLocales;
        if (localeIndex < 0 || localeIndex >= locales.Count)
        {
            Log.Error(ChangeLocale.Unsupported);
            return;
        }
        if (locales[localeIndex] == Prefs.SavedLocale)
            return;

        CommandUtil.Execute(new RunChangeLocale(locales[localeIndex]));
        onLocaleChanged.Raise();
    }
}
