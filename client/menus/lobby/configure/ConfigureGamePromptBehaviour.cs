using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.settings.playerPrefs;
using zyv.core.settings.playerPrefs.definitions;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>
/// What the set-up screen of any game does, online and offline: it keeps named options, which are remembered as soon as they are
/// chosen, and it leads back. A game derives its own, with the control that creates the match.
/// </summary>
public class ConfigureGamePromptBehaviour : PromptBehaviour<ConfigureGamePrompt>
{
    [Authored] internal ConfigureGameOption[] gameOptions = [];
    [Authored] internal SceneObject[] DisableForOnlineGames = [];
    [Authored] internal SceneObject[] DisableForOfflineGames = [];

    private static ZOVLobbyGameProvider lobbyGameProvider => Finder.FindOrThrow<ZOVLobbyGameProvider>();

    public bool IsConfiguringOfflineGame() => Prompt is ConfigureOfflineGamePrompt;

    public ConfigureGameOption? GetGameOption(string optionName) => Array.Find(gameOptions, option => option.name == optionName);

    public void SelectOption(string optionName, string choiceName)
    {
        if (GetGameOption(optionName) is { } option)
            SelectOptionByValue(optionName, Array.FindIndex(option.possibleChoices, choice => choice.choiceName == choiceName));
    }

    /// <summary>An index that is no choice changes nothing.</summary>
    public void SelectOptionByValue(string optionName, int index)
    {
        if (GetGameOption(optionName) is not { } option || !option.HasChoice(index))
            return;
        option.value = index;
        option.SaveToPref();
    }

    public string? GetOptionSelected(string optionName) => GetGameOption(optionName)?.Selected?.choiceName;

    public int GetOptionValueSelected(string optionName) => GetGameOption(optionName)?.value ?? ConfigureGameOption.INVALID_OPTION;

    public string GetOptionNameLocalizedText(string optionName) => TextOf(GetGameOption(optionName)?.optionNameLocKey);

    public string GetOptionSelectedLocalizedText(string optionName) => TextOf(GetGameOption(optionName)?.Selected?.choiceLocKey);

    /// <summary>A player may wait in one game of a kind. If there is one already, it says so.</summary>
    /// <param name="matchType">None if the kind doesn't matter.</param>
    public virtual bool CheckCanCreateGame(string? matchType)
    {
        var refusal = matchType switch
        {
            ZOVMatchTypes.CasualType when lobbyGameProvider.HasAlreadyPendingCasualGame() => "playonline.error.cannotcreateasyncgame",
            ZOVMatchTypes.LiveType when lobbyGameProvider.HasAlreadyPendingLiveGame() => "playonline.error.cannotcreatelivegame",
            _ => null,
        };
        if (refusal is not null)
            CommandUtil.Execute(new ShowMessage(refusal));
        return refusal is null;
    }

    public virtual void Event_Back()
    {
        if (Prompt.Resolved)
            return;
        if (IsConfiguringOfflineGame())
            CommandUtil.Execute(new RunLocalPlayFlow());
        Prompt.Leave();
    }

    protected override void initialize()
    {
        foreach (var option in gameOptions)
            option.LoadFromPref();
        foreach (var unwanted in IsConfiguringOfflineGame() ? DisableForOfflineGames : DisableForOnlineGames)
            unwanted.IsActive = false;
    }

    private static string TextOf(string? key) => key is null ? "" : L.LT(key) ?? "";

    /// <summary>One thing to be chosen on the screen, and where the choice is remembered.</summary>
    public sealed class ConfigureGameOption
    {
        /// <summary>What a preference holds until something has been chosen.</summary>
        public const int INVALID_OPTION = -1;

        /// <summary>By which code finds it.</summary>
        public string name = "";
        public string optionNameLocKey = "";
        public ConfigureGameOptionChoice[] possibleChoices = [];

        /// <summary>The key of a whole-number preference. Without one the choice is not remembered.</summary>
        public string optionPrefName = "";

        /// <summary>The index of the choice. The template's is the default.</summary>
        public int value;

        public ConfigureGameOptionChoice? Selected => possibleChoices.ElementAtOrDefault(value);

        public bool HasChoice(int index) => index >= 0 && index < possibleChoices.Length;

        /// <summary>The default stays if nothing is stored, or something that is no choice.</summary>
        public void LoadFromPref()
        {
            if (FindPref("loading") is { } stored && HasChoice(stored))
                value = stored;
        }

        public void SaveToPref()
        {
            using (PrefStorage.WithoutFlush())
                FindPref("saving")?.Set(value);
        }

        private IntPrefDefinition? FindPref(string occasion)
        {
            if (optionPrefName == "")
                return null;
            if (PrefsManager.HasConfig(optionPrefName))
                return PrefsManager.GetConfig<IntPrefDefinition>(optionPrefName);

            Log.Error($"ConfigureGameOption couldn't find pref {optionPrefName} when {occasion} option {name}");
            return null;
        }
    }

    public sealed class ConfigureGameOptionChoice
    {
        /// <summary>What code reads.</summary>
        public string choiceName = "";
        public string choiceLocKey = "";
    }
}
