using marro.src.account;
using Vesk.utils;
using zyv.core.data;
using zyv.core.match.messages;

namespace zyv.core.match;

/// <summary>What the end of a game means to the person at this device.</summary>
public sealed class MatchEndModel : VersionedModel
{
    /// <summary>The reason for which everybody loses when the server breaks down.</summary>
    public const string CRASH = "ServerCrash";

    private readonly VersionedProperty<GameEnded?> _GameEndedMessage;
    private Outcomes? outcome;
    private ulong outcomeVersion;

    public MatchEndModel() => _GameEndedMessage = new(markDirty);

    public enum Outcomes { Draw, Lose, Win, CRASH }

    public GameEnded? GameEndedMessage
    {
        get => _GameEndedMessage.Value;
        set => _GameEndedMessage.Value = value;
    }

    public bool Ready => GameEndedMessage is not null;

    /// <summary>The version for which rewards were last looked at.</summary>
    public ulong rewardsVersion { get; private set; }

    /// <summary>None until the game has ended.</summary>
    public Outcomes? Outcome
    {
        get
        {
            if (outcomeVersion != Version)
                (outcome, outcomeVersion) = (OutcomeOf(GameEndedMessage), Version);
            return outcome;
        }
    }

    public void updateRewards() => rewardsVersion = Version;

    private static Outcomes? OutcomeOf(GameEnded? ended) => ended switch
    {
        null => null,
        { Draw: true } => ended.LoserMap?.Values.Contains(CRASH) ?? false ? Outcomes.CRASH : Outcomes.Draw,
        _ => ended.DidPlayerWin(AccountUtils.GetLocalAccountID()) ? Outcomes.Win : Outcomes.Lose,
    };
}
