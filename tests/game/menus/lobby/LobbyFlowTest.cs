using ravirorade.menus.prompts;
using Services;

namespace Tests;

/// <summary>Mira plays the game, up to the online screen. Bobby is in the lobby too, and the test leads him by the hand.</summary>
public abstract class LobbyFlowTest : FriendshipTest
{
    protected PeerLobby Opposite { get; private set; } = null!;

    [TearDown]
    public void LeaveLobby() => Opposite?.Dispose();

    /// <param name="beforehand">What Bobby does there before she comes.</param>
    protected void EnterLobby(Action? beforehand = null)
    {
        LogIn();
        Opposite = Bobby.EnterLobby();
        beforehand?.Invoke();
        Press("Play online");
        Await<OnlineMatchesPrompt>();
    }
}
