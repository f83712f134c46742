using Stage;
using Vesk.utils;
using vorn.src.preferences;
using zyv.core.data;
using zyv.core.settings.playerPrefs;
using zyv.core.settings.playerPrefs.definitions;

namespace marro;

/// <summary>
/// How loud the player wants music and effects. What is written here is heard at once, but stored only by <see cref="Save"/>,
/// so that a screen can still take it back.
/// </summary>
public sealed class AudioPreferencesModel : VersionedModel
{
    private readonly Editable<float> musicVolume;
    private readonly Editable<bool> musicMuted;
    private readonly Editable<float> sfxVolume;
    private readonly Editable<bool> sfxMuted;

    public AudioPreferencesModel()
    {
        musicVolume = new(Prefs.MusicVolume, markDirty);
        musicMuted = new(Prefs.MusicMuted, markDirty);
        sfxVolume = new(Prefs.SFXVolume, markDirty);
        sfxMuted = new(Prefs.SFXMuted, markDirty);
    }

    /// <summary>From 0 to 1.</summary>
    public float MusicVolume
    {
        get => musicVolume.Value;
        set => musicVolume.Value = Scalar.Clamp01(value);
    }

    public bool MusicMuted
    {
        get => musicMuted.Value;
        set => musicMuted.Value = value;
    }

    /// <summary>From 0 to 1.</summary>
    public float SFXVolume
    {
        get => sfxVolume.Value;
        set => sfxVolume.Value = Scalar.Clamp01(value);
    }

    public bool SFXMuted
    {
        get => sfxMuted.Value;
        set => sfxMuted.Value = value;
    }

    public bool UnsavedChanges => musicVolume.IsPending || musicMuted.IsPending || sfxVolume.IsPending || sfxMuted.IsPending;

    /// <summary>Also moves when somebody else stores one of the four.</summary>
    public override ulong Version =>
        base.Version + Prefs.MusicVolume.Version + Prefs.MusicMuted.Version + Prefs.SFXVolume.Version + Prefs.SFXMuted.Version;

    public void Save()
    {
        using (PrefStorage.InOneFlush())
        {
            musicVolume.Store();
            musicMuted.Store();
            sfxVolume.Store();
            sfxMuted.Store();
        }
        Revert();
    }

    public void Revert()
    {
        musicVolume.Forget();
        musicMuted.Forget();
        sfxVolume.Forget();
        sfxMuted.Forget();
    }

    /// <summary>A preference, and the edit that lies over it.</summary>
    private sealed class Editable<T>(PrefDefinition<T> stored, Action onDirty) where T : struct, IEquatable<T>
    {
        private readonly VersionedProperty<T?> pending = new(onDirty);

        public bool IsPending => pending.Value is not null;

        public T Value
        {
            get => pending.Value ?? stored.Get().Get();
            set
            {
                if (!value.Equals(Value))
                    pending.Value = value;
            }
        }

        public void Store()
        {
            if (pending.Value is { } value)
                stored.Set(value);
        }

        public void Forget() => pending.Value = null;
    }
}
