using System.Collections;
using Stage;
using Stage.Sound;
using zyv.core.data;

namespace marro;

/// <summary>Keeps the categories of the <see cref="SoundController"/> as loud as the player wants them, and lowers the music on request.</summary>
public sealed class MarroAudioController : DataProvider, IOnActivated, IEveryFrame
{
    private static readonly string[] musicCategories = ["Music", "2DAmbience"];
    private static readonly string[] sfxCategories = ["UI", "WinLoseLevelUpChallenge"];

    private float duckMultiplier = 1;
    private (ulong Version, float Multiplier)? applied;
    private bool shouldBeDucked;

    public AudioPreferencesModel Model { get; } = new();

    /// <summary>Lowers the music to a share of its volume, from 0 to 1, until <see cref="Unduck"/>.</summary>
    public Routine Duck(float duckPercent, float duration) => StartRoutine(Ramp(1, Scalar.Clamp01(duckPercent), duration, ducks: true));

    public Routine Unduck(float duration) => StartRoutine(Ramp(duckMultiplier, 1, duration, ducks: false));

    // Before the first frame already, or a muted player would hear what starts in it.
    void IOnActivated.OnActivated() => ApplyIfChanged();

    void IEveryFrame.EveryFrame() => ApplyIfChanged();

    private void ApplyIfChanged()
    {
        var wanted = (Model.Version, duckMultiplier);
        if (applied == wanted || SoundController.Current is not { } sounds)
            return;

        applied = wanted;
        foreach (var category in musicCategories)
            sounds.SetVolume(category, Model.MusicMuted ? 0 : Model.MusicVolume * duckMultiplier);
        foreach (var category in sfxCategories)
            sounds.SetVolume(category, Model.SFXMuted ? 0 : Model.SFXVolume);
    }

    /// <summary>
    /// Ramps of one direction may overlap, and the one that is further along counts. One of the other direction ends them: a slow
    /// duck would otherwise outlast a quick unduck, and leave the music low for good.
    /// </summary>
    private IEnumerator Ramp(float start, float end, float duration, bool ducks)
    {
        shouldBeDucked = ducks;
        for (var elapsed = 0f; start != end && elapsed < duration; elapsed += Clock.FrameTime)
        {
            var next = float.Lerp(start, end, elapsed / duration);
            duckMultiplier = ducks ? Math.Min(duckMultiplier, next) : Math.Max(duckMultiplier, next);
            yield return null;
            if (shouldBeDucked != ducks)
                yield break;
        }
        duckMultiplier = end;
    }
}
