using System.Collections;
using ravirorade.menus.commands;
using Stage;
using vorn.src.preferences;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.platform.providers;

namespace ravirorade.menus;

/// <summary>Shows a button only while the player has online games to continue. Until the service has said so, the last login decides.</summary>
public sealed class ContinueGameVisibility : VersionedView<AccountProvider>, IOnDestroyed
{
    [Authored] internal SceneObject? continueButton;
    [Authored] internal string client = "";

    /// <summary>In seconds, between an answer and the next question.</summary>
    [Authored] internal float recheckTime = 5;

    // A command, since the button may be this very object, whose routines would end when it hides.
    private InterruptableCommand? requestUserGamesCommand;

    private static bool HasToken => PlatformProvider.Token is not null;

    public override void OnActivated()
    {
        Model ??= AccountProvider.Find();
        base.OnActivated();
    }

    public void OnDestroyed() => InterruptGamesCommand();

    protected override void dirtyUpdate()
    {
        InterruptGamesCommand();
        if (!Model!.Initialized && HasToken && continueButton.IsLive())
        {
            ShowAsAtLastLogin();
            return;
        }
        requestUserGamesCommand = MonitorReconnectableGames().WithInterrupt();
        CommandUtil.Execute(requestUserGamesCommand);
    }

    private void InterruptGamesCommand()
    {
        requestUserGamesCommand?.Interrupt();
        requestUserGamesCommand = null;
    }

    private IEnumerator MonitorReconnectableGames()
    {
        if (!HasToken)
        {
            Show(false);
            while (!HasToken)
                yield return null;
            ShowAsAtLastLogin();
        }

        for (var isFailing = false; ;)
        {
            var request = new GetReconnectableGames(client) { LogsErrors = !isFailing };
            yield return request;
            isFailing = request.Status().Failed;
            if (!isFailing)
            {
                Prefs.LastLoginHadGamesToContinue.Set(request.Games.Count > 0);
                ShowAsAtLastLogin();
            }
            yield return Stage.Wait.RealSeconds(recheckTime);
        }
    }

    private void ShowAsAtLastLogin() => Show(Prefs.LastLoginHadGamesToContinue);

    private void Show(bool isVisible) => continueButton.OrNone()?.IsActive = isVisible;
}
