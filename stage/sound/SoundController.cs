namespace Stage.Sound;

/// <summary>
/// Plays the sounds of its bank by name: <c>SoundController.Current?.Play("bell")</c>. They end with it, so let its object
/// survive scene changes.
/// </summary>
public sealed class SoundController : Component, IOnActivated, IEveryFrame, IOnDeactivated
{
    private const double SecondsHeardAsOne = 0.2;

    private readonly List<PlayingSound> sounds = [];

    // The same choices in every run, so that tests can rely on them. No ear could tell.
    private readonly Random random = new(1);

    /// <summary>None while no scene has an active one.</summary>
    public static SoundController? Current { get; private set; }

    [Authored]
    public SoundBank Bank { get; set; } = new();

    /// <summary>Oldest first, with those that are fading out.</summary>
    public IReadOnlyList<PlayingSound> Sounds => sounds;

    /// <summary>None, with a warning, when there is no such item or its clip is missing.</summary>
    public PlayingSound? Play(string name) => Play(name, Vector3.Zero);

    /// <summary>On a transform, which it follows. A loop ends with that; any other sound plays to its end.</summary>
    public PlayingSound? Play(string name, Transform? parent) => Play(name, parent.OrNone()?.Position ?? Vector3.Zero, parent);

    /// <summary>At a point of the world, from where it follows the parent if it has one.</summary>
    public PlayingSound? Play(string name, Vector3 position, Transform? parent = null)
    {
        if (Bank.Item(name) is not { } item)
        {
            Log.Warning($"There is no sound named \"{name}\".", this);
            return null;
        }
        if (!IsActiveAndEnabled || HasJustBegun(item.YieldsTo) || ClipFor(item) is not { } clip)
            return null;

        MakeRoomFor(item);
        var sound = new PlayingSound(item, clip, parent.OrNone()) { Position = position };
        sounds.Add(sound);
        sound.Step();
        return sound;
    }

    /// <summary>From 0 to 1. An unknown category gives a warning.</summary>
    public void SetVolume(string category, float volume)
    {
        if (Bank.Category(category) is { } found)
            found.Volume = volume;
        else
            Log.Warning($"There is no sound category named \"{category}\".", this);
    }

    /// <summary>Lets go of all clips; each is looked up anew when it is next played. What is playing plays on.</summary>
    public void UnloadAll()
    {
        foreach (var variant in Bank.Items.SelectMany(item => item.Variants))
            variant.Clip = null;
    }

    void IOnActivated.OnActivated() => Current = this;

    void IEveryFrame.EveryFrame()
    {
        foreach (var sound in sounds)
            sound.Step();
        sounds.RemoveAll(static sound => sound.IsOver);
    }

    void IOnDeactivated.OnDeactivated()
    {
        foreach (var sound in sounds)
            sound.Stop(fadeSeconds: 0);
        sounds.Clear();
        if (Current == this)
            Current = Scenes.FindAll<SoundController>().FirstOrDefault(other => other.IsActiveAndEnabled);
    }

    private SoundClip? ClipFor(SoundItem item)
    {
        if (item.Choose(random) is not { } variant)
            return null;
        if (variant.Clip.IsLive())
            return variant.Clip;

        if (Get<IClipResolver>() is { } resolver)
            resolver.Resolve(variant, this);
        else if ((variant.Clip = Assets.Load<SoundClip>(variant.ClipReference)) is null)
            Log.Warning($"The clip \"{variant.ClipReference}\" of the sound \"{item.Name}\" is missing.", this);
        return variant.Clip.OrNone();
    }

    private bool HasJustBegun(string? name) => name is not null && sounds.Exists(sound => sound.Item.Name == name && sound.Seconds < SecondsHeardAsOne);

    private void MakeRoomFor(SoundItem item)
    {
        var copies = sounds.FindAll(sound => sound.Item == item && sound.IsPlaying);
        foreach (var oldest in copies.SkipLast(item.MostAtOnce - 1))
            oldest.Stop();
    }
}
