using System.Collections;
using localization;
using marro;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Goes over to another language, for this run and the next. The menus' scene is built anew, so that every label takes its new words.</summary>
public sealed class RunChangeLocale(TextLocalization.Locale locale) : Command
{
    protected override IEnumerator execute()
    {
        yield return new InitLocalization(locale, debugMode: false);
        Prefs.SavedLocale.Set(locale);
        yield return new ChangeScene(SceneNames.EmptyScene).Then(new ChangeScene(SceneNames.Menus))
            .WhileRidingDirty(new FlavoredSpinner(PromptFlavors.MobileLoading));
        yield return new RunLandingFlow();
    }
}
