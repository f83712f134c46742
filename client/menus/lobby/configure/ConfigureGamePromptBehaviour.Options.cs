using Stage;
using zyv.core;
using zyv.core.settings.playerPrefs.definitions;

namespace ravirorade.menus.prompts.behaviours;

// The options that a template lists.
public partial class ConfigureGamePromptBehaviour
{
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

        public void SaveToPref() => FindPref("saving")?.Set(value);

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
