using System.Collections;
using marro.src.account;
using Networking.game;
using ravirorade.data;
using ravirorade.utils;
using Stage;
using Vesk.data;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Takes the player to the table of a match that runs on a server.</summary>
/// <remarks>
/// If the player gets no seat, it fails at once, shows nothing and leaves the player where they are: see
/// <see cref="ContinueGameFailed"/>. All later failures end in the menus with one message.
/// </remarks>
public sealed class PlayVeskOnlineMatch : PlayMatchCommand
{
    /// <summary>The host may have forgotten a seat, so a refusal is worth asking for another; but not for ever.</summary>
    private const int MostReloads = 3;

    /// <summary>In seconds, from the first word of the host to the table.</summary>
    private const float Patience = 30;

    private readonly string matchType;
    private readonly int retries;
    private ZYVGameSession gameSession;
    private ZYVPlayerSession? playerSession;
    private bool isRejoin;

    /// <param name="isRejoin">The player has sat at this table before.</param>
    /// <param name="matchType">One of <see cref="vesk.data.ZOVMatchTypes"/>.</param>
    /// <param name="retries">How often this has just been tried in vain.</param>
    public PlayVeskOnlineMatch(ZYVGameSession gameSession, bool isRejoin, string matchType, int retries) =>
        (this.gameSession, this.isRejoin, this.matchType, this.retries) = (gameSession, isRejoin, matchType, retries);

    /// <param name="playerSession">A seat that the player has already.</param>
    /// <param name="matchType">One of <see cref="vesk.data.ZOVMatchTypes"/>.</param>
    public PlayVeskOnlineMatch(ZYVPlayerSession playerSession, string matchType)
        : this(playerSession.GameSession!, isRejoin: true, matchType, retries: 0) => this.playerSession = playerSession;

    /// <summary>The answer that was lost with the table whose place this one takes.</summary>
    internal VeskOnlineMatch.Answer? UnheardAnswer { get; init; }

    public override GameID GameID => gameSession.GameID!;

    protected override LocalizedString FailureText => errorInfo.Failed ? OnlineStartErrors.MessageFor(errorInfo) : base.FailureText;

    protected override Command NewWayToMenus() =>
        errorInfo.Failed ? new ContinueGameFailed(errorInfo) { LeadsToMenus = true, OfferedAgain = GameID } : base.NewWayToMenus();

    protected override IEnumerator establishMatchContext()
    {
        if (playerSession is not null)
            yield break;

        GameServiceRequest request = null!;
        yield return ShortBreak.Outlast(
            () => request = new GameServiceRequest($"createplayersession?gameSessionID={Uri.EscapeDataString(gameSession.GameSessionID ?? "")}"),
            isBroken: () => request.Response.IsUnanswered);
        request.LogAs("CreatePlayerSession");
        if (request.Status().Succeeded)
            playerSession = JSON.Deserialize<ZYVPlayerSession>(request.Response.Text);

        // The service knows better where the match is than whoever has named it, which may have been a link.
        if (playerSession?.GameSession is { GameID: not null } session)
            gameSession = session;
        if (playerSession?.PlayerSessionId is not null && GameID is not null)
            yield break;
        var isLoginOver = request.EndLoginIfRefused();
        errorInfo = isLoginOver ? OnlineStartErrors.LoginOver : OnlineStartErrors.NoSeat(request.Status().Exception);
        Log.Error($"{errorInfo}");
        yield return LookForResult();
    }

    protected override string? GetChosenMap() => null;

    protected override DataComposition createGameData()
    {
        var options = new Dictionary<string, string>();
        foreach (var property in gameSession.GameProperties ?? [])
            options[property.Key ?? ""] = property.Value ?? "";

        // Only the service knows for sure, but a link may have named the session.
        var kind = new GameOptionsData(options.GetValueOrDefault(JYGameOptions.MatchType, matchType), options);
        return new DataComposition(new IDComponent<GameID>(GameID), kind.IsOfflineMatch ? new GameOptionsData(matchType, options) : kind);
    }

    protected override IEnumerator setupSessionRelay()
    {
        var table = Scenes.Find<VeskOnlineMatch>() ?? throw new InvalidOperationException($"Could not find {nameof(VeskOnlineMatch)}");
        table.LeavesByItself = false;
        if (UnheardAnswer is not null)
            table.Inherit(UnheardAnswer);
        yield return Join(table);
        for (var reloads = retries; errorInfo.Equals(OnlineStartErrors.SeatLost) && reloads < MostReloads; reloads++)
        {
            (playerSession, isRejoin, errorInfo) = (null, true, ErrorInfo.NONE);
            yield return establishMatchContext();
            if (errorInfo.Succeeded)
                yield return Join(table);
        }

        if (errorInfo.Succeeded)
            table.LeavesByItself = true;
        else
            table.enabled = false;
    }

    /// <summary>Connects, hands the connection over as soon as the host has said anything, and waits for the first state.</summary>
    private IEnumerator Join(VeskOnlineMatch table)
    {
        var (seat, aboutUs) = (playerSession!.PlayerSessionId!, GameSessionDoor.AboutThisClient());
        var opening = new OpenGameSession(gameSession, ZOVConstants.PlatformClientFirstUpper, isRejoin
            ? GameSessionDoor.ReJoin(gameSession, seat, aboutUs, fastReconnect: false)
            : GameSessionDoor.Join(gameSession, seat, aboutUs));
        yield return opening;
        errorInfo = opening.Status();
        if (errorInfo.Failed)
            yield break;

        table.Configure(gameSession, seat, AccountUtils.GetLocalAccountID(), opening.Socket!, sgs: null);

        // A match that is refused at once isn't there yet for anybody who wants to write to it.
        if (table.LeftBecauseOf == ReconnectBehaviour.None)
            table.gameObject.Tag = Finder.TAG;

        yield return WhileExpected().WithInterruptOnAction(() => IsTableSet || table.LeftBecauseOf != ReconnectBehaviour.None).InterruptAfter(Patience);
        errorInfo = (IsTableSet, table.LeftBecauseOf) switch
        {
            (true, _) => ErrorInfo.NONE,
            (_, ReconnectBehaviour.ReturnToMainMenu) => OnlineStartErrors.NoConnection,
            (_, ReconnectBehaviour.ReloadPlaymat) when table.IsSeatTaken => OnlineStartErrors.SeatTaken,
            (_, ReconnectBehaviour.ReloadPlaymat) => OnlineStartErrors.SeatLost,
            _ when errorInfo.Succeeded => OnlineStartErrors.NoTable,
            _ => errorInfo,
        };

        // The player may have lost the seat since the service was last asked.
        if (errorInfo.Equals(OnlineStartErrors.NoTable))
            yield return CheckIfExpected();
    }

    /// <summary>Ends when the service says that the player has no part in the game any more.</summary>
    private IEnumerator WhileExpected()
    {
        const float firstCheckAfter = 10;
        const float pause = 5;

        yield return new zyv.core.commands.Wait(firstCheckAfter);
        yield return CheckIfExpected();
        while (errorInfo.Succeeded)
        {
            yield return new zyv.core.commands.Wait(pause);
            yield return CheckIfExpected();
        }
    }

    private IEnumerator CheckIfExpected()
    {
        var check = new CheckActiveInGame(GameID);
        yield return check;
        if (check.ActiveInGame)
            yield break;
        var isLoginOver = check.EndLoginIfRefused();
        errorInfo = check switch
        {
            _ when isLoginOver => OnlineStartErrors.LoginOver,
            { IsUndecided: false } => OnlineStartErrors.NotInGame,

            // The host may still lay the table.
            _ when errorInfo.Succeeded => ErrorInfo.NONE,
            _ => OnlineStartErrors.NoConnection,
        };
        yield return LookForResult();
    }

    private IEnumerator LookForResult()
    {
        var search = new FindMissedResult(GameID, errorInfo);
        yield return search;
        errorInfo = search.Status();
    }
}
