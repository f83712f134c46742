using Networking.selection.messages;
using Utils.commands;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace tricks.vesk;

// What happens when a person leaves: the game ends, or the computer takes the seat.
public partial class TricksMatch
{
    private const int LevelOfReplacement = 3;

    private readonly List<AccountID> disconnectedPlayers = [];

    /// <summary>Whose resignation ended the game. A seat that the computer took over plays on and can win.</summary>
    internal AccountID? EndedBy { get; private set; }

    /// <summary>Part of <see cref="Match.Resign"/>: the results follow right away.</summary>
    public override void HandleResignGame()
    {
        var accountID = ResigningAccountID ?? PersonInControl();
        // An idle player has been seen to already.
        if (resultsAreOut || accountID is null || accountID == EndedBy)
            return;

        logAnalyticsResign(accountID, wasTimeout: false);
        setPlayerDataForResignFromGame(accountID);
        // Even where the computer takes the seat it never gets to play, so leaving while ahead mustn't win.
        EndGame(accountID);
    }

    private AccountID? PersonInControl()
    {
        if (CurrentPlayer() is { IsAI: false } current)
            return current.AccountID;
        return Players.Find(player => !player.IsAI)?.AccountID ?? ActiveAccountID;
    }

    /// <summary>The player leaves. Where the computer takes the seat, it answers what the player was asked.</summary>
    public void HandleResignGame(AccountID accountID)
    {
        lock (RulesLock)
        {
            if (resultsAreOut)
                return;

            setPlayerDataForResignFromGame(accountID);
            if (!IsPassAndPlay && !forceGameOver && PendingRequestOf(accountID) is { } request)
                Runner.Execute(PlayersMap[accountID].SelectFrom(request, this));
        }
    }

    public override void HandleIdleResignFromGame(AccountID accountID)
    {
        if (resultsAreOut)
            return;

        DispatchMessage(accountID, new SequenceMessage(null, new IdleResignFromGame { GameID = GameID }), shouldStoreDisplayAction: true);
        logAnalyticsResign(accountID, wasTimeout: true);
        HandleResignGame(accountID);
        // Nobody will answer any more, so the rules can't come to the results by themselves.
        if (forceGameOver)
            Resign(accountID);
    }

    /// <summary>For a host whose player has left. The task ends when the player's seat has been seen to.</summary>
    public async Task HandleResignGameAsync(AccountID accountID)
    {
        if (Disconnect(accountID) is not { } request)
            return;

        await CommandUtil.RunRoutine(PlayersMap[accountID].SelectFrom(request, this));
        Runner.CatchUp();
    }

    /// <returns>The request that the computer has to answer for the player, if any.</returns>
    private SelectionMessage? Disconnect(AccountID accountID)
    {
        lock (RulesLock)
        {
            if (resultsAreOut || disconnectedPlayers.Contains(accountID))
                return null;
            disconnectedPlayers.Add(accountID);
            setPlayerDataForResignFromGame(accountID);
            if (SaveData is not null)
                SaveData.currentState = new SerializeGameState(Playmat, Accounts, this).GetState();

            if (!IsPassAndPlay && PendingRequestOf(accountID) is { } request)
                return request;
            if (SaveData is not null)
                SavePlayerTurn(null, ActiveAccountID, null, SaveData.turnNumber, false, true, false);
            return null;
        }
    }

    /// <summary>True for every computer player, whoever sat there before.</summary>
    public bool HasResigned(AccountID accountID) => GetPlayerEntity(accountID) is { IsAI: true };

    /// <summary>Nothing is left to do here for a player who comes back.</summary>
    public void FinishReconnect(AccountID accountID) { }

    /// <summary>It isn't always the player in control who is asked: a Gift asks both.</summary>
    private SelectionMessage? PendingRequestOf(AccountID accountID)
    {
        var request = ActiveSimultaneousAccounts.GetValueOrDefault(accountID) ?? LastSelectionMessageV2.GetValueOrDefault(accountID);
        return request is not null && HasPendingResponse(request.Counter) ? request : null;
    }

    private void setPlayerDataForResignFromGame(AccountID accountID)
    {
        if (GetPlayerEntity(accountID) is not { } player)
            throw new ArgumentException($"Nobody with the account {accountID} plays here.");

        player.SetAttribute(JYAttributes.Points, -1);
        if (IsSolo || IsTutorial || IsPassAndPlay)
        {
            EndGame(accountID);
            return;
        }

        player.SetAttribute(CoreAttributes.AILevel, LevelOfReplacement);
        ((TricksPlayer)player).aiProfile.AdoptLevel();
        player.SetAttribute(JYAttributes.IsAIPlayer, true);
        HumanAccountIDs = [.. HumanAccountIDs.Where(person => person != accountID)];
        SaveData?.playerStates?.Remove(accountID);
        if (SaveData is not null)
            SaveData.orderedPlayers = SaveData.orderedPlayers?.ConvertAll(seat => seat.AccountID == accountID ? AsComputer(seat) : seat);
        if (HumanAccountIDs.Length == 0)
            EndGame(accountID);
    }

    private void EndGame(AccountID accountID)
    {
        forceGameOver = true;
        EndedBy = accountID;
    }

    // A new entry, since writers may still hold the old one.
    private static PlayerInfoSaveData AsComputer(PlayerInfoSaveData seat) =>
        new() { AccountID = seat.AccountID, ScreenName = seat.ScreenName, IsHuman = false, AILevel = LevelOfReplacement };
}
