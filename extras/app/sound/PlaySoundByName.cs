using Stage;

namespace marro;

/// <summary>Something in a scene that sounds, but not while a match is laid out behind the curtain.</summary>
public abstract class SceneSound : Component
{
    [Authored] public bool conditionallySkipMatchStartAudio = true;

    protected void PlayUnlessSkipped(string? sound)
    {
        if (!(conditionallySkipMatchStartAudio && AudioUtil.MatchStartAudioSkip))
            AudioUtil.Play(sound);
    }
}

/// <summary>For wired events, which bring the name.</summary>
public sealed class PlaySoundByName : SceneSound
{
    public void PlaySound(string? name) => PlayUnlessSkipped(name);
}

/// <summary>For a clip that several objects share, each with sounds of its own. An index that it has no sound for is silent.</summary>
public sealed class AnimationPlaySoundByIndex : SceneSound
{
    [Authored] public string[] sounds = [];

    public void PlaySound(int index) => PlayUnlessSkipped(sounds.ElementAtOrDefault(index));
}
