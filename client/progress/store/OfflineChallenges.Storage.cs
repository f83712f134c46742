using System.Diagnostics.CodeAnalysis;
using Vesk.utils.ids;
using zyv.core;

namespace offlineChallenges;

// The way to and from the preferences, where each account has two texts.
public abstract partial class OfflineChallenges
{
    public const string ProgressPrefKey = ".ChallengeProgress";

    /// <summary>Names whose progress this is. It is empty, for a guest, until the first login on this device.</summary>
    public const string LastAccountKey = "LastAccount";

    private const string EventsPrefKey = ".ChallengeEventsV1";

    private readonly ComplexEventTables complexEvents;

    /// <summary>Shares its records with the definitions.</summary>
    private ChallengesModel model = new();
    private GameID? currentGame;

    protected OfflineChallenges() => complexEvents = new(InitialComplexEvents);

    protected static string LastAccount => ZYVPlayerPrefs.GetString(LastAccountKey);

    /// <summary>It is on the disk when this returns.</summary>
    public void SaveProgress()
    {
        EnsureLoaded();
        ZYVPlayerPrefs.SetString(LastAccount + EventsPrefKey, complexEvents.ToText());
        model.Write(LastAccount + ProgressPrefKey);
        ZYVPlayerPrefs.Save();
    }

    /// <summary>Goes back to what was saved last. The definitions get new records, and keep their turn progress.</summary>
    public void LoadProgress()
    {
        if (table is null)
            ResetChallenges();
        LoadComplexEvents();
        LoadChallenges();
    }

    /// <summary>Starts every challenge from nothing, without saving that.</summary>
    [MemberNotNull(nameof(table))]
    public void ResetChallenges()
    {
        table = Queue();
        tableByID = table.ToDictionary(challenge => challenge.ChallengeID);
        foreach (var challenge in table)
            challenge.Reset();
        initModel();
    }

    /// <summary>What an unfinished game has left uncommitted is dropped, also before a match that doesn't count.</summary>
    public void MatchStarted(GameID gameID)
    {
        SwitchToMatch(gameID);
        complexEvents.Open(gameID);
        foreach (var challenge in Challenges)
            challenge.Revert();
    }

    public void SwitchToMatch(GameID gameID)
    {
        currentGame = gameID;
        LoadProgress();
    }

    /// <summary>
    /// From now on the progress is that account's. The first one to log in on this device inherits the guest's, with what the game at
    /// the table has brought so far.
    /// </summary>
    public void SwitchAccount(AccountID accountID)
    {
        SaveProgress();
        var (before, account) = (LastAccount, accountID.ToString());
        var guests = before == "" ? Challenges.Select(challenge => (challenge.GetModel(), challenge.TurnProgress)).ToList() : null;
        if (before != account)
            ResetChallenges();
        if (guests is not null)
            ZYVPlayerPrefs.SetString(ProgressPrefKey, "");
        else if (before != account)
            WipeChallengeRelatedAccountIndependentPrefs();

        ZYVPlayerPrefs.SetString(LastAccountKey, account);
        LoadProgress();
        if (guests is not null)
            Inherit(guests);
    }

    private void Inherit(List<(ChallengeModel Record, int TurnProgress)> guests)
    {
        foreach (var (guest, turnProgress) in guests)
        {
            var challenge = tableByID[guest.ChallengeID];
            challenge.CombineProgress(guest.Progress);
            challenge.TurnProgress = turnProgress;

            // Only checked progress opens the next challenge, and the login that would check it may fail half way.
            challenge.GetModel().LastCheckedProgress = Math.Min(challenge.Progress, challenge.LastCheckedProgress + guest.LastCheckedProgress);
        }
        SaveProgress();
    }

    [MemberNotNull(nameof(table))]
    private void EnsureLoaded()
    {
        if (table is not null)
            return;
        ResetChallenges();
        LoadProgress();
    }

    private void LoadComplexEvents() => complexEvents.Read(ZYVPlayerPrefs.GetString(LastAccount + EventsPrefKey));

    private void LoadChallenges()
    {
        if (ChallengesModel.Read(LastAccount + ProgressPrefKey) is not { } stored)
        {
            initModel();
            return;
        }

        model = stored;
        foreach (var challenge in Challenges)
            model.ShareRecordWith(challenge);
    }

    private void initModel() => model = new ChallengesModel { challenges = [.. Challenges.Select(challenge => challenge.GetModel())] };
}
