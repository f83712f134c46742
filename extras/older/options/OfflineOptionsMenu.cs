namespace vorn.src.menus;

/// <summary>The few options that need no account.</summary>
public sealed class OfflineOptionsMenu : DialogRenderer
{
    public void OpenFeedback() => Goto<FeedBackDialog>();

    public void OpenSoundOptions() => Goto<SoundOptionsRenderer>();
}
