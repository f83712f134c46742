using marro.src.account;
using ravirorade.menus;
using ravirorade.menus.prompts;
using Services;
using vorn.src.preferences;
using zyv.core;

namespace Tests;

/// <summary>Mira plays the game, up to the online screen. Bobby is in the lobby too, and the test leads him by the hand.</summary>
public abstract class LobbyFlowTest : FriendshipTest
{
    protected PeerLobby Opposite { get; private set; } = null!;

    [TearDown]
    public void LeaveLobby()
    {
        Opposite?.Dispose();
        Opposite = null!;
    }

    /// <summary>The way back to the first menu ends the lobby and with it the login, which the game then repeats by itself.</summary>
    protected void LogInForGood()
    {
        LogIn();
        AccountUtils.SaveCredentials(Email, Password, Mirabelle.ScreenName, Mirabelle.ScreenNameID);
        Prefs.AcceptedEULA.Set(true);
    }

    /// <param name="beforehand">What Bobby does there before she comes.</param>
    protected void EnterLobby(Action? beforehand = null)
    {
        LogInForGood();
        Opposite = Bobby.EnterLobby();
        beforehand?.Invoke();
        Press("Play online");
        Await<OnlineMatchesPrompt>();

        // What a test puts into the list must not be cleared by the lobby's own first answer.
        Game.RunUntil(() => Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
    }

    /// <summary>From the settings, up to a new login. The lobby is left with the old one.</summary>
    protected void GoOnAsCorvin()
    {
        Services.AddAccount("corvin@example.org", Password, "Corvin");
        Press("Use another account");
        Await<LoginPrompt>();
        FillIn("corvin@example.org", Password);
        Press("I accept the terms of use");
        Press("Continue");
    }
}
