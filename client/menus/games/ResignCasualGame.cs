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
/// <param name="notifyOnFailure">The player waits for the answer, and reads if the game stays. Otherwise nothing shows.</param>
public sealed class ResignCasualGame(GameID gameID, bool notifyOnFailure) : FailableCommand
{
    private const int NoSuchGame = 404;

    /// <summary>The name by which the servers know the game.</summary>
    public string Client { get; init; } = ZOVConstants.PlatformClient;

    /// <inheritdoc cref="GameServiceRequest.LogsErrors"/>
    public bool LogsErrors { get; init; } = true;

    protected override IEnumerator execute()
    {
        var resign = new GameServiceRequest($"resignfromgame?gameID={gameID}&client={Uri.EscapeDataString(Client)}") { LogsErrors = LogsErrors };
        yield return notifyOnFailure ? resign.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer)) : resign;
        resign.LogAs(nameof(ResignCasualGame));
        Outcome = resign.Status();
        if (notifyOnFailure && Outcome.Failed && resign.Response.Code != NoSuchGame)
            yield return new ShowMessage("dialogmessages.resignfromgame.failure");
    }
}
