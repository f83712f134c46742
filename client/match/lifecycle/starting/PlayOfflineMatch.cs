using System.Collections;
using ravirorade.data;
using ravirorade.match.vesk;
using ravirorade.menus.commands;
using Stage;
using Vesk;
using Vesk.utils.ids;
using vorn.analytics;
using vorn.analytics.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;

namespace ravirorade.match.commands;

/// <summary>Starts a match whose rules run on this device, or goes on with the saved one that the set-up carries.</summary>
public sealed class PlayOfflineMatch(MatchInitData originalMatchInitData) : PlayMatchCommand
{
    private readonly MatchInitData? overridenMatchData = originalMatchInitData.Finalize();

    /// <summary>Ours until the table takes it over.</summary>
    private BorrowedAccount? account;

    /// <summary>The rules read it when the table has been built.</summary>
    public MatchInitData Setup => matchInitData;

    public override GameID GameID => matchInitData.gameID!;

    /// <summary>There is no other copy of the game, and the fault may pass.</summary>
    protected override bool KeepsSaveAfterFailure => true;

    private MatchInitData matchInitData => overridenMatchData ?? originalMatchInitData;

    protected override IEnumerator execute()
    {
        try
        {
            yield return base.execute();
        }
        finally
        {
            account?.Dispose();
        }
    }

    protected override IEnumerator establishMatchContext()
    {
        // A login that came through during the match would change whose match it is. The landing menu tries again.
        CommandRegistry.GetRunningCommands().OfType<PlatformLogin>().FirstOrDefault()?.Interrupt();

        // A table that is still there would give its account back after this one has been borrowed.
        Scenes.Find<ZOVVeskOfflineMatch>()?.Account?.Dispose();
        account = new BorrowedAccount(ActingPerson());
        if (account.IsAnothers)
            CommandUtil.Execute(new RestoreAccountOnReturnToScene(SceneNames.Menus));
        if (matchInitData.isReported)
            AnalyticsManager.LogAnalyticsMessage(new AnalyticsOfflineGameStarted(matchInitData));
        yield break;
    }

    protected override string? GetChosenMap() => null;

    protected override DataComposition createGameData() =>
        new(new IDComponent<GameID>(GameID), new BasicName(matchInitData.scenarioName), new GameOptionsData(matchInitData));

    protected override IEnumerator setupSessionRelay()
    {
        var table = Scenes.Find<ZOVVeskOfflineMatch>() ?? throw new InvalidOperationException($"Could not find {nameof(ZOVVeskOfflineMatch)}");
        table.gameObject.Tag = Finder.TAG;
        (table.Account, account) = (account, null);
        table.Configure(matchInitData);
        errorInfo = table.Failure;
        yield break;
    }

    /// <summary>Of the people, the one who is asked; else the one whose turn it is; else the first.</summary>
    private AccountID? ActingPerson()
    {
        var people = matchInitData.players.Where(player => player.isHuman).Select(player => player.accountID).ToList();
        var asked = matchInitData.saveData?.selectionPlayers ?? [];
        return people.Find(asked.Contains) ?? people.Find(person => person == matchInitData.currentTurnPlayer) ?? people.FirstOrDefault();
    }
}
