using System.Collections;
using offlineChallenges;
using Stage;
using tricks.match;
using Vesk.attributes;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.networking.commands;
using zyv.core.platform.providers;

namespace vorn.src.challenges;

/// <summary>Joins the store to this client: which matches count, which challenges are open, and where progress is sent.</summary>
public class Challenges : OfflineChallenges
{
    /// <summary>The preference with the tray that the player has chosen. The server takes it for their level.</summary>
    public const string TrayKey = "SelectedTray";

    private const int NoLevel = -1;

    /// <summary>Nobody completes that many in one game.</summary>
    private const int UnseenOnANewDevice = 6;

    /// <summary>Not in matches that the player could win at will.</summary>
    public override bool ChallengesActive => MatchOptions.TryFind() is not ({ IsTutorial: true } or { IsFriend: true } or { IsPassAndPlay: true });

    public override WiredEvent ChallengeCompleted => challengeCompleted;

    /// <summary>So much is complete and unseen that it must have come from elsewhere. It isn't counted up on the screen then.</summary>
    public bool SwitchedDevices => Challenges.Count(challenge => challenge.Completed && !challenge.LastCheckedProgressCompleted) >= UnseenOnANewDevice;

    public override IEnumerable<ChallengeDefinition> ActiveChallenges
    {
        get
        {
            if (SwitchedDevices)
                MarkAllProgressAsChecked();

            var (count, hasSpecial) = (0, false);
            foreach (var challenge in Challenges)
            {
                if (count == NumberOfChallengesActive())
                    yield break;
                if (challenge.LastCheckedProgressCompleted || (hasSpecial && challenge.HasTag(Special)))
                    continue;

                hasSpecial |= challenge.HasTag(Special);
                count++;
                yield return challenge;
            }
        }
    }

    /// <summary>The server books what it gets for the token's account. A guest's progress has no owner, and goes nowhere.</summary>
    private static bool IsOwnerLoggedIn => Guid.TryParse(PlatformProvider.Token?.AccountID, out var account) && account.ToString() == LastAccount;

    public override int NumberOfChallengesActive() => 3;

    public override int GetLevel() => Prefs.GetLastAccountInt(TrayKey, NoLevel);

    public override int GetServerLevel() =>
        AccountProvider.Find() is { Initialized: true } provider ? provider.Account.GetAttribute(JYAttributes.Level).Value ?? NoLevel : NoLevel;

    /// <summary>For debugging: tells the server 0 for every challenge.</summary>
    public void CheatResetChallenges() => StartRoutine(ResetChallenges());

    /// <summary>For debugging: those before that one are complete and seen, the others untouched.</summary>
    public void CheatChallengeToActive(int targetChallengeId)
    {
        foreach (var challenge in Challenges)
            challenge.Load(0, 0, 0);
        CheatResetChallenges();
        foreach (var challenge in Challenges.TakeWhile(challenge => challenge.ChallengeID < targetChallengeId))
            challenge.Load(challenge.Required, challenge.Required, 0);
        TryToSyncProgressWithServer();
    }

    protected override IEnumerable<ComplexEvent> InitialComplexEvents() => [];

    protected override ChallengeDefinition[] Queue() => [];

    protected override void AttemptAchievementCompletion(ChallengeDefinition challenge) => ChallengeAchievements.UnlockAchievement(challenge);

    protected override IEnumerator SendSyncChallengesToServer(IReadOnlyDictionary<int, int> deltas, int level)
    {
        string service = Prefs.ChallengeURL;
        if (string.IsNullOrEmpty(service) || !IsOwnerLoggedIn)
            yield break;

        var request = new SubmitWWWPostingJSON(
            $"{service}progress?client={Uri.EscapeDataString(ClientVersion.Client)}",
            new SyncChallenges(deltas, level),
            TokenHeader.With(PlatformProvider.TokenString));
        yield return request;
        if (request.Success)
            SyncSucceeded();
    }

    private new IEnumerator ResetChallenges()
    {
        while (IsSyncing)
            yield return null;
        yield return Sync(Challenges.ToDictionary(challenge => challenge.ChallengeID, _ => 0));
    }
}
