using ravirorade.match.behaviours;
using zyv.core;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.settings;

/// <summary>Where a template with tabs would open. Ours is one page, and puts the focus there instead.</summary>
public enum SettingsPromptTab { General, Gameplay, Video, Audio, Skins }

/// <summary>What the player has closed the settings for.</summary>
public enum SettingsPromptResult { Dismiss, Feedback, Resign, SaveAndExit, Account, Rules, Eula }

/// <summary>The settings, in the menus or at the table. What is set there holds at once; the result only says where to go next.</summary>
public class SettingsPrompt(SettingsPromptTab startingTab)
    : BasePrompt(PlaceFlavor, PromptFlavors.Android), IDismissablePrompt, IResolvablePrompt<SettingsPromptResult>, IYieldablePrompt
{
    /// <summary>The tag that tells the table from the menus.</summary>
    public static string PlaceFlavor => Finder.TryFind<ZOVMatchHub>() is null ? PromptFlavors.Frontend : PromptFlavors.Playmat;

    public SettingsPromptTab StartingTab => startingTab;

    public virtual SettingsPromptResult Result { get; private set; }

    public virtual bool DismissOnYield => false;

    public virtual void Dismiss() => Resolve(SettingsPromptResult.Dismiss);

    public virtual void Resolve(SettingsPromptResult result)
    {
        Result = result;
        Resolved = true;
    }

    public virtual bool YieldsTo(IPrompt? otherPrompt) => otherPrompt is ConfirmOrDenyPrompt;
}
