using System.Collections;
using marro;
using ravirorade.match.behaviours;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.networking.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>Leaves the table and enters the same online match anew, since the table has lost touch with it.</summary>
public sealed class ZOVReloadMatch : Command
{
    private readonly FlavoredSpinner curtain = new(PromptFlavors.FadeOutIn);

    protected override IEnumerator execute()
    {
        Finder.TryFind<VeskOnlineMatch>()?.IsWatched = true;
        Finder.FindOrThrow<ZOVMatchMessageConsumer>().TerminateEarly();
        var gameID = Finder.FindOrThrow<ZOVMatchHub>().MatchData!.GetOne<IDComponent<GameID>>().ID;
        yield return Reload(gameID).WhileRidingDirty(curtain, rimsOnBackOrder: true);
    }

    private IEnumerator Reload(GameID gameID)
    {
        var leaving = new ChangeScene(SceneNames.EmptyScene);
        yield return leaving;
        if (leaving.WasRefused)
            yield break;

        var play = new ZOVPlayTurnCommand(gameID, 0, ZOVMatchTypes.CasualType);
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
        Log.Error($"Could not reload match returning to Game Select Menu. {status.Exception?.Message}");
        yield return new StartMatchFailed(
            gameID, status.Code == ZyvWebRequestCommand.ErrorCodes.NetworkError ? new("disconnect.defaultReason") : ContinueGameFailed.MessageFor(status));
    }
}
