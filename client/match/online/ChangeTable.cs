using System.Collections;
using marro;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>Leaves a table for that of another online match, without the menus in between. Only a failure leads there, with a message.</summary>
/// <param name="play">Enters the match. See <see cref="ContinueGameFailed"/>.</param>
public sealed class ChangeTable(FailableCommand play) : Command
{
    private readonly FlavoredSpinner curtain = new(PromptFlavors.FadeOutIn);

    /// <inheritdoc cref="ContinueGameFailed.OfferedAgain"/>
    public GameID? OfferedAgain { get; init; }

    protected override IEnumerator execute()
    {
        LeavingTable.StopPlay();
        yield return Change().WhileRidingDirty(curtain, rimsOnBackOrder: true);
    }

    private IEnumerator Change()
    {
        var leaving = new ChangeScene(SceneNames.EmptyScene);
        yield return leaving;
        if (leaving.WasRefused)
            yield break;

        CommandUtil.Execute(play);
        while (!play.Completed)
        {
            // From here on the start has a curtain of its own, and two would lift one after the other.
            if (Scenes.ActiveName == SceneNames.Playmat)
                curtain.Stop();
            yield return null;
        }

        var status = play.Status();
        if (ContinueGameFailed.IsSettled(status))
            yield break;
        Log.Info("PlayCommand failed, returning to Menu.");
        Log.Error($"Could not reload match returning to Game Select Menu. {status.Exception?.Message}");
        yield return new ContinueGameFailed(status) { LeadsToMenus = true, OfferedAgain = OfferedAgain };
    }
}
