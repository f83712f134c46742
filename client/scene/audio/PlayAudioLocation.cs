namespace zyv.core.audio;

/// <summary>Where the sound of an animated object plays.</summary>
public enum PlayAudioLocation
{
    /// <summary>Nowhere in particular.</summary>
    Default = 0,

    /// <summary>Where the object is, and stays there.</summary>
    StartAtTransform = 1,

    FollowTransform = 2,
}
