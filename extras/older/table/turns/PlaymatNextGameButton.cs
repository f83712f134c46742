using System.Globalization;
using marro.matchMaking.commands;
using marro.src.account;
using ravirorade.menus.commands;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.notifications;
using zyv.core.session;

namespace marro.match.hud;

/// <summary>At the table of an online game: counts the player's other games that wait for a move, and leads to the next of them.</summary>
public sealed class PlaymatNextGameButton : Component, IOnStarted, IEveryFrame, IOnDestroyed
{
    [Authored] internal Label GameCount = null!;

    /// <summary>Its object carries the button.</summary>
    [Authored] internal Animator animator = null!;

    /// <summary>The name by which the servers know the game.</summary>
    [Authored] internal string client = "";

    private SaveMetaData? next;
    private GameID? currentGameID;
    private NextGameProvider nextGameProvider = null!;
    private Notifications? notifications;
    private SessionProvider? session;
    private ulong cachedVersion;

    public void OnStarted()
    {
        var match = MatchModel.Find();
        nextGameProvider = Finder.FindOrThrow<NextGameProvider>();
        notifications = Finder.TryFind<Notifications>();
        session = Finder.TryFind<SessionProvider>();
        session?.AddListener<PBMTurnFinished>(Hint);
        currentGameID = match.GameID;
        if (currentGameID is not null)
            nextGameProvider.previouslyVisitedGames.Add(currentGameID);

        if (match.IsOfflineMatch)
            gameObject.Destroy();
        else
            UpdateCount();
    }

    /// <summary>A new notice may mean that another game waits.</summary>
    public void EveryFrame()
    {
        if (notifications is not { Initialized: true } || notifications.Version == cachedVersion)
            return;
        cachedVersion = notifications.Version;
        UpdateCount();
    }

    public void OnDestroyed() => session.OrNone()?.RemoveListener<PBMTurnFinished>(Hint);

    /// <summary>Asks the game service. Without an answer, all stays as it is.</summary>
    public void UpdateCount()
    {
        var request = new GetReconnectableGames(client);
        CommandUtil.Execute(request.ThenMaybe(() => Count(request.Games)));
    }

    /// <summary>Draws the player's eye to the button, as it does at the end of each turn.</summary>
    public void Hint() => animator.SetTrigger("Update");

    public void SetButtonActive(bool interactable) => animator.Get<Button>()?.Interactable = interactable;

    public void GotoNextGameProvider()
    {
        if (next is null)
            return;
        gameObject.IsActive = false;
        if (Finder.TryFind<SessionProvider>() is { Initialized: true } hub)
            hub.Write(new CancelPBMTurn(currentGameID));
        CommandUtil.Execute(new JumpToGame(next.gameID!));
    }

    private void Count(IReadOnlyList<SaveMetaData> games)
    {
        if (!this.IsLive())
            return;
        var player = AccountUtils.GetLocalAccountID();
        var waiting = games.Where(game => game.myTurn(player) && game.gameID != currentGameID).ToList();
        next = waiting.LastOrDefault(game => !nextGameProvider.previouslyVisitedGames.Contains(game.gameID!));
        if (next is null)
        {
            nextGameProvider.previouslyVisitedGames.Clear();
            next = waiting.LastOrDefault();
        }
        GameCount.Text = waiting.Count == 0 ? "" : waiting.Count.ToString(CultureInfo.InvariantCulture);
        animator.gameObject.IsActive = waiting.Count > 0;
    }
}
