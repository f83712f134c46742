using System.Collections;
using marro;
using ravirorade.match.commands;
using ravirorade.utils;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Gives up an online game, or clears one that has ended from the player's list: the game service takes both as one.</summary>
/// <param name="notifyOnFailure">The player waits for the answer, and reads if it was no. Otherwise nothing shows.</param>
public sealed class ResignCasualGame(GameID gameID, bool notifyOnFailure) : FailableCommand
{
    /// <summary>The name by which the servers know the game.</summary>
    public string Client { get; init; } = ZOVConstants.PlatformClient;

    protected override IEnumerator execute()
    {
        var resign = new GameServiceRequest($"resignfromgame?gameID={gameID}&client={Uri.EscapeDataString(Client)}");
        yield return notifyOnFailure ? resign.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer)) : resign;
        resign.LogAs(nameof(ResignCasualGame));
        Outcome = resign.Status();
        if (notifyOnFailure && Outcome.Failed)
            yield return new ShowMessage("dialogmessages.resignfromgame.failure");
    }
}
