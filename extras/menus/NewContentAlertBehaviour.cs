using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.settings.playerPrefs.definitions;

namespace ravirorade.menus;

/// <summary>Marks an item of a menu as new until the player has used it. To mark it again, raise its version.</summary>
public sealed class NewContentAlertBehaviour : Component, IOnStarted
{
    public const string Enable = "Enable";

    /// <summary>The key of the whole-number preference that keeps the version last seen.</summary>
    [Authored]
    public string contentVersionPrefName = "";

    [Authored]
    public int contentVersion;

    /// <summary>Shows the mark on the trigger <see cref="Enable"/>.</summary>
    [Authored]
    public Animator? animator;

    private IntPrefDefinition? SeenVersion => PrefsManager.FindConfig(contentVersionPrefName) as IntPrefDefinition;

    public void OnStarted()
    {
        if (SeenVersion is { } seen && seen.Get() < contentVersion)
            animator.OrNone()?.SetTrigger(Enable);
    }

    public void Event_OnContentInteracted() => SeenVersion?.Set(contentVersion);
}
