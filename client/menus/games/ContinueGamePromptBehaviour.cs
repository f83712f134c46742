using System.Collections;
using ravirorade.commands;
using ravirorade.data;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.utils;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.notifications;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>
/// Lists the player's own online games, and leads back to one, gives it up or shows how it has ended. The list keeps itself up to
/// date, and the player can ask for it anew.
/// </summary>
public class ContinueGamePromptBehaviour : PromptBehaviour<OnlineMatchesPrompt>, IEveryFrame
{
    private const float SecondsBetweenLooks = 10;

    /// <summary>Mostly the network was gone for a moment.</summary>
    private const float SecondsAfterFailure = 3;

    /// <summary>Copied for each game, beside itself.</summary>
    [Authored] internal SubscriptionProvider itemPrefab = null!;
    [Authored] internal SceneObject noGames = null!;
    [Authored] internal SceneObject gameListSpinner = null!;

    /// <summary>Comes before its siblings once, if a game waits for the player.</summary>
    [Authored] internal RectangleTransform activeGamesPane = null!;

    /// <summary>Asks for the games anew.</summary>
    [Authored] internal Selectable browserButton = null!;

    /// <summary>Says that the games could not be fetched. What was listed before stays.</summary>
    [Authored] internal SceneObject couldNotLoad = null!;

    private readonly List<OrderedGameEntry> gameEntries = [];
    private ReconnectableGamesData gamesData = null!;
    private ulong cachedDataVersion;
    private bool canShowOurTurnActiveGames;
    private bool isRefreshing;
    private EnterOnlineGame? entering;

    public void EveryFrame()
    {
        if (gamesData.Version == cachedDataVersion)
            return;
        cachedDataVersion = gamesData.Version;
        UpdateRows();
    }

    public void Event_Refresh()
    {
        if (isRefreshing)
            return;
        CommandUtil.Execute(Refresh());
        CommandUtil.Execute(new ZOVCheckForReconnectableLiveGameCommand());
    }

    /// <param name="data">The game's row.</param>
    public void Event_ReconnectToGame(DataComposition data)
    {
        if (entering is { Completed: false })
            return;
        var start = new ZOVPlayTurnCommand(data.GetOne<IDComponent<GameID>>(), 0, ZOVMatchTypes.CasualType);
        entering = new EnterOnlineGame(start);
        CommandUtil.Execute(entering);
        StartRoutine(LookAgainIfOver(start, entering));
    }

    /// <inheritdoc cref="Event_ReconnectToGame"/>
    public void Event_Resign(DataComposition data) => CommandUtil.Execute(Resign(data));

    /// <summary>A game whose results the player has seen leaves the list.</summary>
    /// <inheritdoc cref="Event_ReconnectToGame"/>
    public virtual void Event_ViewResults(DataComposition data)
    {
        if (JSON.Deserialize<ZOVGameResults>(data.GetOne<ReconnectableGameData>().GameResults) is { } results)
            CommandUtil.Execute(new GameResultsCommand(results));
        CommandUtil.Execute(new ResignCasualGame(data.GetOne<IDComponent<GameID>>(), notifyOnFailure: false).ThenMaybe(() => Remove(data)));
    }

    protected override void initialize()
    {
        gamesData = Prompt.PromptData.GetOne<ReconnectableGamesData>();
        canShowOurTurnActiveGames = true;
        Event_Refresh();
        StartRoutine(KeepUpToDate());
    }

    /// <param name="isFirstTrick">It hasn't ended yet.</param>
    protected virtual ConfirmOrDenyPrompt QuestionToResign(DataComposition game, bool isFirstTrick) =>
        new ConfirmOrDenyPrompt(PromptTexts.AsData("lobby.resign.confirmation", title: "settings.resign.title")).WithFlavor(PromptFlavors.Resign);

    protected void Remove(DataComposition game) => gamesData.Remove(game);

    /// <summary>By the settings, where the player may sign out: then the list is that of nobody.</summary>
    private static bool IsCovered => GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Settings, fallbackToNoScope: false) is { IsPrompting: true };

    /// <summary>By the way home, which ends lobby and login before the next menu has taken this one's place.</summary>
    private static bool IsLeft => !Finder.FindOrThrow<LobbySessionProvider>().Initialized;

    private static bool IsOurTurn(DataComposition game) => game.GetOne<CurrentTurnPlayerData>().Current;

    /// <summary>At once when there is a new notice, or it would speak of a game that the list lacks.</summary>
    private IEnumerator KeepUpToDate()
    {
        var notices = Finder.FindOrThrow<Notifications>();
        while (true)
        {
            var (known, nextLook) = (notices.Version, Clock.UnscaledTime + (couldNotLoad.IsActive ? SecondsAfterFailure : SecondsBetweenLooks));
            while (isRefreshing || IsCovered || (notices.Version == known && !Clock.HasReached(nextLook, Clock.UnscaledTime)))
                yield return null;
            yield return Fetch(logsErrors: !couldNotLoad.IsActive);
        }
    }

    private IEnumerator Refresh()
    {
        isRefreshing = true;
        (noGames.IsActive, couldNotLoad.IsActive, browserButton.Interactable, gameListSpinner.IsActive) = (false, false, false, true);
        yield return Fetch(logsErrors: true);
        if (IsDestroyed)
            yield break;
        (browserButton.Interactable, gameListSpinner.IsActive) = (true, false);
        isRefreshing = false;
    }

    private IEnumerator Fetch(bool logsErrors)
    {
        if (IsLeft)
            yield break;
        var request = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = logsErrors };
        yield return request;
        if (IsDestroyed)
            yield break;

        var isLoginOver = request.EndLoginIfRefused();
        if (isLoginOver)
            CommandUtil.Execute(new SignInAgain("login.over") { LeadsOnline = true });
        couldNotLoad.IsActive = request.Status().Failed;
        if (request.Status().Succeeded)
            gamesData.UpdateWith(request.Games);
        if (canShowOurTurnActiveGames && gamesData.Games.Any(IsOurTurn))
        {
            activeGamesPane.MoveLast();
            canShowOurTurnActiveGames = false;
        }
    }

    /// <summary>The player knows by then that the game has ended, and the list should too.</summary>
    private IEnumerator LookAgainIfOver(ZOVPlayTurnCommand start, EnterOnlineGame way)
    {
        while (!way.Completed)
            yield return null;
        if (OnlineStartErrors.IsOver(start.Status()))
            yield return Fetch(logsErrors: false);
    }

    private IEnumerator Resign(DataComposition game)
    {
        var id = game.GetOne<IDComponent<GameID>>().ID;
        var asking = new AskToGiveUp(
            id, TricksGameResults.IsFirstTrick(game.GetOne<ReconnectableGameData>().TurnNumber), isFirstTrick => QuestionToResign(game, isFirstTrick),
            static question => new DisplayGenericPrompt(ModalScopes.Find().Modal, question));
        yield return asking;
        if (asking.Games is { } games)
            gamesData.UpdateWith(games);

        if (asking.IsAgreed)
            yield return new ResignCasualGame(id, notifyOnFailure: true).ThenMaybe(() => Remove(game));
        else if (asking.IsUndecided)
            yield return new ShowMessage("dialogmessages.resignfromgame.failure");
        else if (asking.IsTooLate && !IsDestroyed)
            Event_ViewResults(game);
    }

    private void UpdateRows()
    {
        foreach (var game in gamesData.Games.Where(game => !gameEntries.Exists(entry => entry.Data == game)))
            gameEntries.Add(new OrderedGameEntry(game, NewRow(game)));
        foreach (var gone in gameEntries.FindAll(entry => !gamesData.Games.Contains(entry.Data)))
        {
            gone.Provider.gameObject.Destroy();
            gameEntries.Remove(gone);
        }

        foreach (var (place, entry) in gameEntries.Order(Comparer<OrderedGameEntry>.Create(OrderedGameEntry.Compare)).Index())
            entry.Provider.transform.Index = place;
        noGames.IsActive = gamesData.Games.Count == 0 && !isRefreshing;
    }

    private SubscriptionProvider NewRow(DataComposition game)
    {
        var row = itemPrefab.Copy(itemPrefab.transform.Parent);
        row.Data = game;
        row.gameObject.IsActive = true;
        return row;
    }

    /// <summary>A game and its row.</summary>
    private sealed record OrderedGameEntry(DataComposition Data, SubscriptionProvider Provider)
    {
        /// <summary>First those that wait for the player, and then the newest.</summary>
        public static int Compare(OrderedGameEntry one, OrderedGameEntry other) => (IsOurTurn(one.Data), IsOurTurn(other.Data)) switch
        {
            (true, false) => -1,
            (false, true) => 1,
            _ => other.Data.GetOne<ReconnectableGameData>().CreatedAt.CompareTo(one.Data.GetOne<ReconnectableGameData>().CreatedAt),
        };
    }
}
