using tricks.vesk.actions;
using tricks.vesk.enums;
using Vesk;
using Vesk.attributes;
using Vesk.messageRouters;
using Vesk.utils.ids;

namespace tricks.vesk;

// How a game begins, new or saved.
public partial class TricksMatch
{
    /// <summary>Whether this goes on with a saved game.</summary>
    public bool IsRestart => matchInitData.gameState is not null;

    /// <summary>Refuses a set-up that would fail in the middle of the game.</summary>
    public override void Configure(MatchInitData mid)
    {
        TricksMatchInitData = (TricksMatchInitData)mid;
        if (mid.gameState is null)
            SetupCheck.ThrowIfUnplayable(TricksMatchInitData);
        base.Configure(mid);
    }

    public override void Start()
    {
        MessageRouter = new MainMessageRouter(this);
        MessageRouter.InstallSubrouter(ResignMatchRouter.RESIGN_MSG_NAME, new ResignMatchRouter(this));
        var timers = new TimerMessageRouter(this);
        MessageRouter.InstallSubrouter(TimerMessageRouter.SET_TIMER_MSG_NAME, timers);
        MessageRouter.InstallSubrouter(TimerMessageRouter.CLEAR_TIMER_MSG_NAME, timers);
        MessageRouter.InstallSubrouter(TimerMessageRouter.SET_SIMULTANEOUS_TIMER_MSG_NAME, timers);
        MessageRouter.InstallSubrouter(TimerMessageRouter.CLEAR_SIMULTANEOUS_TIMER_MSG_NAME, timers);

        if ((IsRestart ? Resume() : BeginNewGame()) is { } game)
            Run(MatchThread.MAIN_THREAD, game);
    }

    private MatchAction BeginNewGame()
    {
        Playmat = new TricksPlaymat(this);
        SeatPlayers();
        TricksPlaymat.initialize();

        var scenarioAction = TricksChallengeNamesUtils.ActionFor(this);
        AnalyticsGameID = scenarioAction is null ? GameID : new GameID();
        logAnalyticsGameStart();
        return new MatchAction(this, scenarioAction ?? Nothing);
    }

    private void SeatPlayers()
    {
        foreach (var seat in TricksMatchInitData.tricksPlayers!)
        {
            var player = new TricksPlayer(this, seat.accountID, seat);
            player.MoveTo(Playmat);
            AddPlayer(player);
        }
        // Drawn before the deck is shuffled, or every seed would deal other cards.
        ActiveAccountID = Players[Random.Next(Players.Count)].AccountID;
    }

    /// <summary>None when the save can't be read.</summary>
    private MatchAction? Resume()
    {
        try
        {
            var saved = matchInitData.gameState!.Entities ?? throw new ArgumentException("The saved game holds no entities.");
            TricksMatchInitData = saved.Attributes?.GetAttributeValue(TricksAttributes.MatchInitData, null) ?? TricksMatchInitData;
            Playmat = new TricksPlaymat(saved, this, null);
            Playmat.SetAttribute(TricksAttributes.MatchInitData, TricksMatchInitData);
            SeatComputers();
            ActiveAccountID = matchInitData.currentTurnPlayer;
            if (matchInitData.createdAt > 0)
                startTime = matchInitData.createdAt;
            // A script passes over the steps that the playmat remembers.
            return new MatchAction(this, TricksChallengeNamesUtils.ActionFor(this));
        }
        catch (Exception exception)
        {
            Logging.Debug.LogError($"Caught an error deserializing the match! {exception}");
            ReportFailure(exception);
            GameOverCleanup([.. matchInitData.players.Select(player => player.accountID)], null);
            return null;
        }
    }

    /// <summary>Where people sat before, too: the result of a game between two of them is shown as one against the computer.</summary>
    private void SeatComputers()
    {
        foreach (var player in Players.Where(player => matchInitData.players.Exists(seat => seat.accountID == player.AccountID && !seat.isHuman)))
            player.SetAttribute(JYAttributes.IsAIPlayer, true);
    }
}
