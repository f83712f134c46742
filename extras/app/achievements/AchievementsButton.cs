using Stage;

namespace zyv.core.social;

/// <summary>Opens the platform's own list of achievements. It shows only where there is one, and the player is signed in.</summary>
public sealed class AchievementsButton : Component, IOnCreated, IEveryFrame
{
    [Authored] internal List<RuntimePlatform> platforms = [];
    [Authored] internal SceneObject enabledObject = null!;

    private TamsaSocialProvider? provider;

    public void Event_ViewAchievements() => Finder.FindOrThrow<TamsaSocialProvider>().ShowAchievementUI();

    public void OnCreated()
    {
        provider = Finder.TryFind<TamsaSocialProvider>();
        EveryFrame();
    }

    /// <summary>Until the games service has answered.</summary>
    public void EveryFrame()
    {
        var isKnown = provider is { Initialized: true };
        enabledObject.IsActive = isKnown && provider!.UserLoggedIn && platforms.Contains(ZYVApplication.platform);
        enabled = !isKnown;
    }
}
