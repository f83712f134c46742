namespace vorn.src.menus;

/// <summary>The few options that need no account.</summary>
public sealed class OfflineOptionsMenu : DialogRenderer
{
    public void OpenSoundOptions() => Goto<SoundOptionsRenderer>();
}
