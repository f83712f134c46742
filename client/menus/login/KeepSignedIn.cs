using System.Collections;
using marro.src.account;
using ravirorade.menus.commands;
using ravirorade.utils;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>
/// Signs the remembered player in again while the first menu is open: the network is back, or the services have ended the login. Friends
/// would see the player offline, who would hear of no challenge.
/// </summary>
public sealed class KeepSignedIn : Component, IOnStartedRoutine
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>A service that refuses fresh logins would otherwise get one after another.</summary>
    private const float SecondsBetweenTries = 60;

    private static bool IsPlayerMissing => Prefs.RememberAutoLogin && ZYVApplication.NetworkAvailable && !AccountUtils.IsLoggedIn();

    /// <summary>A match that begins would lose its player, and whoever closes a form with "Not now" isn't signed in the moment after.</summary>
    private static bool IsInTheWay => LobbySessionProvider.IsMatchStarting
        || CommandRegistry.GetRunningCommands().Any(static command => command is LoginIfNeeded or PlatformLogin or RunLoginPromptFlow or SignInAgain);

    private static float InAMinute => Clock.UnscaledTime + SecondsBetweenTries;

    public IEnumerator OnStarted()
    {
        if (PlatformLogin.LacksProgress && !IsInTheWay)
            StartRoutine(PlatformLogin.FetchProgress(ZOVConstants.PlatformClient));

        // The flow that has opened the menu has just tried.
        var nextTry = IsPlayerMissing ? InAMinute : 0;
        while (RunLoginPromptFlow.HasService)
        {
            yield return Stage.Wait.RealSeconds(SecondsBetweenLooks);
            if (!IsPlayerMissing)
                continue;
            if (IsInTheWay)
            {
                nextTry = InAMinute;
            }
            else if (Clock.HasReached(nextTry, Clock.UnscaledTime))
            {
                nextTry = InAMinute;
                CommandUtil.Execute(new LoginIfNeeded(onlyAuto: true));
            }
        }
    }
}
