/*
 * Holds the choices for a new lobby game and sends them off as one request. The button methods
 * pass through Choose or ChooseType, which store the choice and disable its button, so that a
 * disabled button marks what is chosen. Choosing one count lowers the other where needed, to keep
 * people and computers together at four or fewer. CreateGame needs a connected socket from
 * SetSocket, then runs one LobbyGameCreation at a time, which hands the new game to GameCreated.
 */
using System.Collections;
using Networking.game;
using Networking.lobby;
using platform.websocket;
using ravirorade.vesk.data;
using Stage;
using Stage.Events;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.input.compositeModule;

namespace ravirorade.menus;

/// <summary>Sets up a game for the lobby by buttons: one for each number of people, of computers, and each type.</summary>
public sealed class ConfigureGameDialog : DialogRenderer
{
    private const int MostSeats = 4;
    private const int FewestPlayers = 2;

    /// <summary>For two, three and four people. A scene may leave them out.</summary>
    [Authored] internal Button[] PlayerButtons = [];

    /// <summary>For none, one and two.</summary>
    [Authored] internal Button[] AIPlayerButtons = [];

    [Authored] internal Button CasualButton = null!;
    [Authored] internal Button LiveButton = null!;
    [Authored] internal TextField password = null!;
    [Authored] internal Button CreateGameButton = null!;
    [Authored] internal int numberOfPlayers = MostSeats;
    [Authored] internal int numberOfAIPlayers;

    private string matchType = ZOVMatchTypes.LiveType;
    /// <summary>
    /// Kept after it ends, since its Completed state decides whether CreateGame may start another.
    /// </summary>
    private LobbyGameCreation? creation;
    /// <summary>
    /// Serves only as a check for a connection; LobbyGameCreation sends the request through the
    /// session instead.
    /// </summary>
    private ZYVWebSocket? socket;

    private static RankedGameSelect Lobby => Finder.FindOrThrow<RankedGameSelect>();

    private static bool IsGamepad => EventSystem.Current.GetCurrentModuleType() == InputTypes.Gamepad;

    public void SetSocket(ZYVWebSocket? lobbySocket) => socket = lobbySocket;

    public override IEnumerator Show()
    {
        yield return base.Show();
        ShowCounts();
        // Live is preselected except on a mobile platform where no casual game is pending, since a
        // second casual game would be refused.
        ChooseType(Lobby.HasAlreadyPendingCasualGame() || !ZYVApplication.isMobilePlatform ? ZOVMatchTypes.LiveType : ZOVMatchTypes.CasualType);
        CreateGameButton.Interactable = true;
    }

    public void SetTwoPlayers() => Choose(2, numberOfAIPlayers, PlayerButtons);

    /// <summary>
    /// With two computers chosen, a third person leaves room for one: Math.Min(2, 4 - 3) is 1.
    /// </summary>
    public void SetThreePlayers() => Choose(3, Math.Min(numberOfAIPlayers, MostSeats - 3), PlayerButtons);

    public void SetFourPlayers() => Choose(4, 0, PlayerButtons);

    public void SetZeroAIPlayers() => Choose(numberOfPlayers, 0, AIPlayerButtons);

    /// <summary>
    /// With four people chosen, the computer takes a seat from them: Math.Min(4, 4 - 1) leaves
    /// three.
    /// </summary>
    public void SetOneAIPlayers() => Choose(Math.Min(numberOfPlayers, MostSeats - 1), 1, AIPlayerButtons);

    public void SetTwoAIPlayers() => Choose(2, 2, AIPlayerButtons);

    public void SetLiveMatchType()
    {
        ChooseType(ZOVMatchTypes.LiveType);
        Reselect(LiveButton);
    }

    /// <summary>A player waits in one casual game at a time.</summary>
    public void SetCasualMatchType()
    {
        if (Lobby.HasAlreadyPendingCasualGame())
        {
            Push<ErrorDialog>().WithMessage(L.LT("playonline.casual.error.alreadycreatedone"));
            return;
        }
        ChooseType(ZOVMatchTypes.CasualType);
        Reselect(CasualButton);
    }

    public void CreateGame()
    {
        // Showing the dialog again enables the button even while a creation runs, so the button
        // alone doesn't keep out a second request.
        if (creation is { Completed: false })
            return;
        if (socket is not { IsConnected: true })
        {
            Push<ErrorDialog>().WithMessage(L.LT("dialogmessages.login.errors.no.internet"));
            Log.Error("Socket isn't connected, cannot create game!");
            return;
        }
        creation = new LobbyGameCreation(this, new CreateLobbyGame
        {
            MatchType = matchType,
            Name = LobbyGameCreation.NameOfGame,
            NumberOfAIPlayers = numberOfAIPlayers,
            NumberOfPlayers = numberOfPlayers,
            Password = password.Text,
        }, GameCreated);
        CreateGameButton.Interactable = false;
        CommandUtil.Execute(creation.Then(() => CreateGameButton.Interactable = true));
    }

    public void GameCreated(ZYVPendingGameMetadata game) => Lobby.GotoWaitingRoom(game, skipOnReturn: true);

    private void Choose(int people, int computers, Button[] group)
    {
        (numberOfPlayers, numberOfAIPlayers) = (people, computers);
        ShowCounts();
        // PlayerButtons starts at two people, so three people are index 1, while a number of
        // computers is its own index. ElementAtOrDefault gives null where the scene has left the
        // buttons out, and Reselect then does nothing.
        Reselect(group.ElementAtOrDefault(group == PlayerButtons ? people - FewestPlayers : computers));
    }

    private void ShowCounts()
    {
        ShowChoice(PlayerButtons, numberOfPlayers - FewestPlayers);
        ShowChoice(AIPlayerButtons, numberOfAIPlayers);
    }

    private static void ShowChoice(Button[] group, int chosen)
    {
        foreach (var (index, button) in group.Index())
            button.Interactable = index != chosen;
    }

    private void ChooseType(string type)
    {
        matchType = type;
        (LiveButton.Interactable, CasualButton.Interactable) = (type != ZOVMatchTypes.LiveType, type != ZOVMatchTypes.CasualType);
    }

    /// <summary>A chosen button takes no presses, and so would lose the focus.</summary>
    private void Reselect(Button? button)
    {
        if (IsGamepad && button is not null)
            StartRoutine(SelectInNextFrame(button));
    }

    private static IEnumerator SelectInNextFrame(Button button)
    {
        // The focus moves one frame after the press, not in the middle of its handling.
        yield return null;
        EventSystem.Current.SelectIfAllowed(button);
    }
}
