/*
 * Watches the game's PendingGameData each frame, and sets the buttons anew only when its Version
 * has changed. The button events either resolve the prompt, which ends the room, or run a join
 * that leaves it open. Beside that, a game that stays full too long starts a search for its match;
 * once that has completed, the game is marked overdue, which lets a seated player leave after all.
 */
using marro.src.account;
using ravirorade.data;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Offers in a game's room what can be done there just now, and ends it when there is nothing left to wait for.</summary>
public sealed class WaitingForPlayersPromptBehaviour : PromptBehaviour<WaitingForPlayersPrompt>, IEveryFrame
{
    /// <summary>In seconds. A full game begins at once, unless the lobby's word is lost or the start fails.</summary>
    private const float LongestStart = 30;

    [Authored] internal Button backButton = null!;
    [Authored] internal Button startEarlyButton = null!;
    [Authored] internal Button joinButton = null!;
    [Authored] internal Button leaveButton = null!;
    [Authored] internal SubscriptionProvider[] playerSlots = [];

    private PendingGameData gameData = null!;
    private ulong cachedGameDataVersion;
    private JoinExistingGame? joining;
    private EnterMissedGame? search;

    public void EveryFrame()
    {
        // Comes before the version check because the clock alone can make it act; after it, a full
        // game without further changes would never be looked into.
        LookForTable();
        if (gameData.Version == cachedGameDataVersion)
            return;
        cachedGameDataVersion = gameData.Version;
        ShowControls();
        // A full game removes only those without a seat; whoever has one stays for the start.
        if (gameData.MatchIsEmpty || (gameData.IsFull && !gameData.AlreadyInGame))
            Prompt.Resolve(WaitingForPlayersResult.Removed);
    }

    /// <summary>The room stays open, and shows how it went.</summary>
    public void Event_JoinGame()
    {
        // A join that has completed no longer blocks, so the player can try again.
        if (Prompt.Resolved || joining is { Completed: false })
            return;
        joining = new JoinExistingGame(Prompt.PromptData.GetOne<IDComponent<GameID>>(), metadata: []);
        CommandUtil.Execute(joining);
    }

    public void Event_LeaveGame() => Prompt.Resolve(WaitingForPlayersResult.Leave);

    public void Event_StartEarly() => Prompt.Resolve(WaitingForPlayersResult.StartEarly);

    public void Event_Back()
    {
        // Keeps the event to the same rule as the button that ShowControls hides.
        if (backButton.gameObject.IsActive)
            Prompt.Leave();
    }

    protected override void initialize()
    {
        Get<SubscriptionProvider>()!.Data = Prompt.PromptData;
        gameData = Prompt.PromptData.GetOne<PendingGameData>();
        // Zip stops at the shorter side: four views and two slots leave two views without data.
        foreach (var (view, slot) in playerSlots.Zip(Prompt.PlayerSlots))
            view.Data = slot;
        ShowControls();
    }

    private void LookForTable()
    {
        // A game full since second 100 is searched for from second 130 on. If it loses a player or
        // the seat is given up, the search is forgotten, and the next full spell begins with a new
        // one.
        if (gameData is not { AlreadyInGame: true, FullSince: { } since } || !Clock.HasReached(since + LongestStart, Clock.ExactUnscaledTime))
            search = null;
        else if (search is null)
            CommandUtil.Execute(search = new EnterMissedGame(Prompt.PromptData.GetOne<IDComponent<GameID>>(), isWanted: () => this.IsLive() && !Prompt.Resolved));
        else if (search.Completed)
            gameData.SetOverdue();
    }

    private void ShowControls()
    {
        var (isIn, isFull, isHost) = (gameData.AlreadyInGame, gameData.IsFull, gameData.CreatorID == AccountUtils.GetLocalAccountID());
        // In a full game that isn't overdue, a seated player gets neither the leave nor the back
        // button.
        var mayLeave = !isFull || gameData.IsOverdue;
        startEarlyButton.gameObject.IsActive = isHost;
        startEarlyButton.Interactable = isHost && !isFull && gameData.PlayersInGame.Count > 1;
        // Onlookers can go back at any time; the match type matters only for those with a seat.
        backButton.gameObject.IsActive = !isIn || (mayLeave && gameData.MatchType is ZOVMatchTypes.CasualType or ZOVMatchTypes.LiveType);
        joinButton.gameObject.IsActive = !isIn && !isFull;
        leaveButton.gameObject.IsActive = isIn && mayLeave;
    }
}
