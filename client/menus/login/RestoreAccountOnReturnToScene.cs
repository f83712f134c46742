using System.Collections;
using marro.src.account;
using Stage;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace ravirorade.menus.commands;

/// <summary>
/// After a match that was played in another name: once the menus are back, the remembered player is logged in again. Whoever
/// was never logged out stays as they are, with their friends.
/// </summary>
/// <param name="requiredLoadedScene">Any scene whose name contains this will do.</param>
public sealed class RestoreAccountOnReturnToScene(string requiredLoadedScene) : Command
{
    private bool isMatchComplete;

    private static bool IsRememberedPlayerLoggedIn =>
        AccountUtils.IsLoggedIn() && string.Equals(PlatformProvider.Token?.Username, Prefs.RememberedUser, StringComparison.OrdinalIgnoreCase);

    protected override IEnumerator execute()
    {
        Scenes.Loaded += OnSceneLoaded;
        try
        {
            while (!isMatchComplete)
                yield return null;
        }
        finally
        {
            Scenes.Loaded -= OnSceneLoaded;
        }

        if (Prefs.RememberedUser == "" || AccountUtils.RememberedPassword == "" || IsRememberedPlayerLoggedIn)
            yield break;
        AccountUtils.ClearProviders();
        yield return new LoginIfNeeded(onlyAuto: true);
    }

    private void OnSceneLoaded(string scene) => isMatchComplete |= scene.Contains(requiredLoadedScene);
}
