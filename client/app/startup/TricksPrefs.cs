using System.Runtime.CompilerServices;
using vorn.src.preferences;
using zyv.core.settings.config.definitions;
using zyv.core.settings.playerPrefs.definitions;

namespace tricks;

/// <summary>What this game keeps beside the shared <see cref="Prefs"/>.</summary>
public static class TricksPrefs
{
    private const bool PerDevice = false;
    private const int NothingChosen = -1;

    // The last choices of the set-up screen, each an index into its option's choices
    public static readonly IntPrefDefinition ConfigureGameDifficultyOption = new("ConfigureGameDifficultyOption", PerDevice, NothingChosen);
    public static readonly IntPrefDefinition ConfigureGameGameLengthOption = new("ConfigureGameGameLengthOption", PerDevice, NothingChosen);
    public static readonly IntPrefDefinition ConfigureGameChatOption = new("ConfigureGameChatOption", PerDevice, NothingChosen);
    public static readonly IntPrefDefinition ConfigureGameTurnTimerOption = new("ConfigureGameTurnTimerOption", PerDevice, NothingChosen);

    public static readonly StringPrefDefinition AnonymousClaimToken = new("AnonymousClaimToken", PerDevice, "");

    /// <summary>The server of the expansion file.</summary>
    public static readonly StringConfigDefinition ObbURL;

    static TricksPrefs()
    {
        // The shared catalogue names the file that every configuration definition reads.
        RuntimeHelpers.RunClassConstructor(typeof(Prefs).TypeHandle);
        ObbURL = new("ObbURL", "https://content.invalid/expansion");
    }

    /// <summary>Makes the definitions known to those who look them up by key. Any other use of this class does so too.</summary>
    public static void Register() => RuntimeHelpers.RunClassConstructor(typeof(TricksPrefs).TypeHandle);
}
