using Stage;
using Stage.Sound;

namespace marro;

/// <summary>What to give <see cref="MarroAudioController.Duck"/> for a category of sounds. One without an entry takes its parent's.</summary>
public sealed class AudioCategoryDuckingDictionary : Component
{
    /// <summary>Read at the first request. They replace the built-in entries for "SFX" and "VO".</summary>
    [Authored] public List<AudioDuckingConfiguration> duckingConfigs = [];

    private readonly Dictionary<string, AudioDuckingConfiguration> dict = [];

    public AudioDuckingConfiguration? GetConfiguration(SoundCategory category)
    {
        if (dict.Count == 0)
        {
            foreach (var configuration in duckingConfigs.Prepend(BuiltIn("VO")).Prepend(BuiltIn("SFX")))
                dict[configuration.CategoryName] = configuration;
        }

        for (var asked = category; asked is not null; asked = asked.Parent)
        {
            if (dict.TryGetValue(asked.Name, out var found))
                return found;
        }
        Log.Error($"Audio Ducking Configuration cannot be found for {category.Name} or any of its ancestors", this);
        return null;
    }

    private static AudioDuckingConfiguration BuiltIn(string category) =>
        new() { CategoryName = category, DuckPercent = 0.25f, DuckDownDuration = 0.4f, DuckUpDuration = 0.2f };
}
