using System.Collections;
using ravirorade.match.commands;
using Stage;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>Takes the player from the menus to the table of an online game. If that fails, the player has read why by the end.</summary>
/// <param name="start">A <see cref="ZOVPlayTurnCommand"/>, or a <see cref="PlayVeskOnlineMatch"/>.</param>
public sealed class EnterOnlineGame(FailableCommand start) : Command
{
    protected override IEnumerator execute()
    {
        yield return start.UntilTableCurtain();
        if (start.Status().Failed)
            Log.Warning($"Couldn't connect to game. Error: {start.Status()}");
        yield return new ContinueGameFailed(start.Status());
    }
}
