using ravirorade.data;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;

namespace ravirorade.menus.prompts;

/// <summary>
/// Lists the games that wait in the lobby, and leads to one of them, to a new one or back. Games that nobody can join keep a hidden
/// row, since a seat may become free again.
/// </summary>
public class OnlineMatchesPromptBehaviour : PromptBehaviour<OnlineMatchesPrompt>, IEveryFrame
{
    /// <summary>Copied for each game, beside itself.</summary>
    [Authored] internal SubscriptionProvider itemPrefab = null!;
    [Authored] internal SceneObject noGames = null!;

    /// <summary>Says that there are games, but none that the player wants to see.</summary>
    [Authored] internal SceneObject? hiddenGames;
    [Authored] internal SceneObject gameListSpinner = null!;
    [Authored] internal Selectable CreateGameButton = null!;
    [Authored] internal Toggle passwordGameToggle = null!;

    /// <summary>By identifier, so that a game keeps its place.</summary>
    private readonly SortedList<GameID, SubscriptionProvider> currentItems = [];

    private ZOVLobbyGameProvider lobbyGameProvider = null!;
    private LobbySessionProvider lobbySessionProvider = null!;

    /// <summary>At 0 the list is written anew.</summary>
    private ulong cachedLobbyProviderVersion;
    private bool showPasswordGames;
    private bool settingUpPasswordToggle;

    public void EveryFrame()
    {
        if (!lobbySessionProvider.Initialized)
            return;
        // While the lobby is out of touch, nobody knows whether an empty list is still true.
        if (!lobbyGameProvider.Initialized || (lobbySessionProvider.IsOutOfTouch && lobbyGameProvider.All.Count == 0))
        {
            (noGames.IsActive, gameListSpinner.IsActive, cachedLobbyProviderVersion) = (false, true, 0);
            return;
        }
        if (lobbyGameProvider.Version == cachedLobbyProviderVersion)
            return;

        UpdateRows();
        gameListSpinner.IsActive = false;
        orderLobbies();
        cachedLobbyProviderVersion = lobbyGameProvider.Version;
    }

    /// <summary>Opens the game's waiting room, where the player can take a seat. Whoever waits in another game may have a look too.</summary>
    /// <param name="data">The game's row.</param>
    public virtual void Event_JoinGame(DataComposition data)
    {
        if (Prompt.Resolved)
            return;
        Log.Info($"OnlineMatchesPromptBehavior {data.GetOne<PendingGameData>()}");
        CommandUtil.Execute(new RunWaitingForPlayersFlow(data.GetOne<IDComponent<GameID>>()));
    }

    public virtual void Event_CreateGame()
    {
        if (Prompt.Resolved)
            return;
        CommandUtil.Execute(new RunConfigureGameFlow());
        CreateGameButton.Interactable = false;
    }

    public void Event_Back()
    {
        if (!Prompt.Resolved)
            CommandUtil.Execute(new RunLandingFlow());
    }

    public void Event_ToggleShowPasswordGames()
    {
        if (settingUpPasswordToggle)
            return;
        showPasswordGames = !showPasswordGames;
        Prefs.ShowOnlinePasswordGames.Set(showPasswordGames);
        cachedLobbyProviderVersion = 0;
    }

    protected override void initialize()
    {
        showPasswordGames = Prefs.ShowOnlinePasswordGames;
        settingUpPasswordToggle = true;
        passwordGameToggle.IsOn = showPasswordGames;
        settingUpPasswordToggle = false;
        lobbyGameProvider = Finder.FindOrThrow<ZOVLobbyGameProvider>();
        lobbySessionProvider = Finder.FindOrThrow<LobbySessionProvider>();
    }

    /// <summary>The games in which the player has a seat come first.</summary>
    protected virtual void orderLobbies()
    {
        foreach (var row in currentItems.Values)
        {
            if (row.Data!.GetOne<PendingGameData>().AlreadyInGame)
                row.transform.MoveFirst();
        }
    }

    protected static void Refuse(string key) => CommandUtil.Execute(new ShowMessage(key));

    private void UpdateRows()
    {
        var games = lobbyGameProvider.All;
        foreach (var gone in currentItems.Keys.Where(gameID => !games.ContainsKey(gameID)).ToList())
        {
            currentItems[gone].gameObject.Destroy();
            currentItems.Remove(gone);
        }

        foreach (var (gameID, game) in games)
        {
            if (!currentItems.TryGetValue(gameID, out var row))
                currentItems.Add(gameID, row = itemPrefab.Copy(itemPrefab.transform.Parent));
            row.Data = game;
            row.gameObject.IsActive = IsOffered(game.GetOne<PendingGameData>());
        }
        foreach (var (place, row) in currentItems.Values.Index())
            row.transform.Index = place;

        var isAnyShown = currentItems.Values.Any(static row => row.gameObject.IsActive);
        if (isAnyShown)
            noGames.IsActive = false;
        else if (games.Count == 0)
            noGames.IsActive = true;
        // A full one is about to begin, and the switch wouldn't show it.
        hiddenGames.OrNone()?.IsActive = !isAnyShown && !noGames.IsActive && games.Values.Any(static game => !game.GetOne<PendingGameData>().IsFull);
    }

    /// <summary>Whoever waits in a game must get back to its room, if only to leave it.</summary>
    private bool IsOffered(PendingGameData game) => game.AlreadyInGame || (!game.IsFull && (showPasswordGames || !game.HasPassword));
}
