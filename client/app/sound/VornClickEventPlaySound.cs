using Stage;

namespace marro;

/// <summary>The sounds of something that is clicked or dragged. Whoever handles the input plays them; an unset one is silent.</summary>
public sealed class VornClickEventPlaySound : Component
{
    [Authored] public string? Click;
    [Authored] public string? StartDrag;
    [Authored] public string? StopDrag;

    public void PlayClick() => Play(Click);

    public void PlayStartDrag() => Play(StartDrag);

    public void PlayStopDrag() => Play(StopDrag);

    private static void Play(string? sound) => zyv.core.audio.AudioUtil.Play(sound);
}
