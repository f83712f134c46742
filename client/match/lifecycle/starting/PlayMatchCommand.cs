using System.Collections;
using ravirorade.match.behaviours;
using ravirorade.menus.commands;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// The one road into a match: the curtain falls, the table is loaded and joined to its session, and the curtain lifts before the
/// first message is played. If anything goes wrong on the way, it lifts on the menus and a message.
/// </summary>
public abstract class PlayMatchCommand : FailableCommand, ILeadsToTable
{
    public const int StartFailed = 999;

    /// <summary>A scene's components start in its first frame. This is for the one that never does.</summary>
    private const int FramesForTheTable = 60;

    /// <summary>A step that fails says so here.</summary>
    protected ErrorInfo errorInfo;

    private ZOVMatchMessageConsumer? consumer;
    private bool wasRefused;
    private bool hasStarted;

    public abstract GameID GameID { get; }

    protected override ErrorInfo Outcome => errorInfo;

    /// <summary>What the player reads when the start has failed behind the curtain.</summary>
    protected virtual LocalizedString FailureText => "match.start.failure";

    /// <summary>The first state of the match has arrived.</summary>
    protected static bool IsTableSet => Finder.TryFind<EntitiesProvider>() is { Initialized: true };

    /// <summary>Whether a save of this game on the device is still worth having after its start has failed.</summary>
    protected virtual bool KeepsSaveAfterFailure => false;

    protected override IEnumerator execute()
    {
        var context = new ExceptionHandledCommand(establishMatchContext());
        yield return context;
        if (errorInfo.Failed)
            yield break;

        var curtain = new FlavoredSpinner(PromptFlavors.GameStart);
        var display = new DisplayGenericPrompt(ModalScopes.Find().Curtain, curtain);
        marro.AudioUtil.MatchStartAudioSkip = true;
        try
        {
            CommandUtil.Execute(display);
            while (!curtain.TheySeenMe && !display.Completed)
                yield return null;

            if (context.Status().Succeeded)
                yield return new ExceptionHandledCommand(SetTheTable());
            if (!hasStarted)
                yield return Fail();

            curtain.Stop();
            while (!display.Completed)
                yield return null;
            if (hasStarted)
                consumer!.Resume();
        }
        finally
        {
            curtain.Stop();
            marro.AudioUtil.MatchStartAudioSkip = false;
        }
    }

    /// <summary>All that must happen before the curtain. If it sets a failure, the player stays where they are and is told nothing.</summary>
    protected abstract IEnumerator establishMatchContext();

    protected abstract string? GetChosenMap();

    /// <summary>For a start that has failed behind the curtain. The player reads why.</summary>
    protected virtual Command NewWayToMenus() => new StartMatchFailed(GameID, FailureText) { KeepsSave = KeepsSaveAfterFailure };

    /// <summary>Joins the table's match object to its session. By its end the first state has arrived, or the start has failed.</summary>
    protected abstract IEnumerator setupSessionRelay();

    /// <summary>What the table knows of the match: at least its id and its options.</summary>
    protected abstract DataComposition createGameData();

    private IEnumerator SetTheTable()
    {
        var change = new ChangeScene(SceneNames.Playmat);
        yield return change;
        wasRefused = change.WasRefused;
        if (wasRefused)
            yield break;

        Finder.FindOrThrow<ZOVMatchHub>().SetGameData(createGameData());
        consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        for (var frame = 0; !consumer.Initialized; frame++)
        {
            if (frame == FramesForTheTable)
                throw new TimeoutException($"The {nameof(ZOVMatchMessageConsumer)} did not start.");
            yield return null;
        }
        consumer.Suspend();
        yield return null;

        yield return setupSessionRelay();
        hasStarted = errorInfo.Succeeded && IsTableSet;
    }

    private IEnumerator Fail()
    {
        var wayToMenus = NewWayToMenus();
        errorInfo = new ErrorInfo { Code = StartFailed, Exception = new InvalidOperationException(FailureText.Key) };

        // Whoever refused the change of scene has other plans for the player.
        if (wasRefused)
            yield break;
        Log.Error(errorInfo.ToString());
        yield return wayToMenus;
    }
}
