using System.Collections;
using marro;
using ravirorade.data;
using ravirorade.match.behaviours;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.vesk;

/// <summary>
/// The scene's host for a match whose rules run on this device. It saves under a small sign, and takes the player off the
/// table if the rules break.
/// </summary>
public abstract class ZOVVeskOfflineMatch : VeskMatch
{
    private const string RulesBroke = "match.rules.failure";

    protected ZOVMatchHub? matchHub;

    /// <summary>From a sound start until the rules break. A failure within the start is the starter's to report.</summary>
    private protected bool isUnderWay;

    /// <summary>Given back when the table is gone, whichever way the player has left it.</summary>
    internal BorrowedAccount? Account { get; set; }

    /// <summary>Makes the rules and starts them. Afterwards <see cref="VeskMatch.Failure"/> tells whether they broke at once.</summary>
    public abstract void Configure(MatchInitData mid);

    public override void SaveGame()
    {
        if (shouldSave())
            Save(UnderSaveIcon);
    }

    public override void DeleteSaveGame()
    {
        if (shouldSave())
            Delete(UnderSaveIcon);
    }

    public override void EveryFrame()
    {
        if (isUnderWay && Failure.Failed)
        {
            isUnderWay = false;
            CommandUtil.Execute(new ZOVLeaveMatchDueToError(RulesBroke));
        }
        base.EveryFrame();
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        Account?.Dispose();
    }

    /// <summary>None where several people share the device, or nobody plays.</summary>
    protected virtual AccountID? getLocalPlayerAccountId(MatchInitData mid) =>
        mid.gameType == ZOVMatchTypes.PassAndPlayType ? null : mid.players.Find(player => player.isHuman)?.accountID;

    /// <summary>Called after the start.</summary>
    protected virtual void SetupCheats() { }

    protected bool shouldSave() => matchHub?.MatchData?.TryGetOne<GameOptionsData>()?.ShouldCreateSave ?? false;

    private static Routine UnderSaveIcon(IEnumerator work) =>
        CommandUtil.Execute(work.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.SaveIcon)));
}
