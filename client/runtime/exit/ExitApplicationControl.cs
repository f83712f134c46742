using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core;

/// <summary>Offered to the endorser before the program ends.</summary>
public class ExitApplicationRequest : Request;

/// <summary>
/// Ends the program in good order. The first wish to quit is refused; then everybody concerned is asked, may finish what
/// runs, and hears of the end, and at last the program quits by itself. There is no time limit: a command that never
/// ends keeps the program open.
/// </summary>
public sealed class ExitApplicationControl : Component, IOnActivated, IOnDeactivated
{
    private bool quitting;
    private bool isFinishing;
    private bool quitApproved;

    /// <summary>Ends the program from anywhere, without asking. Where no control is in the scene, it ends at once.</summary>
    public static void GlobalForceQuit()
    {
        if (Finder.TryFind<ExitApplicationControl>(out var control))
            control.ForceQuit();
        else
            Host.Current.Quit();
    }

    public void OnActivated() => Host.Current.QuitWished += wantsToQuit;

    public void OnDeactivated() => Host.Current.QuitWished -= wantsToQuit;

    /// <summary>As if the player had closed the window.</summary>
    public void RequestQuit()
    {
        quitting = true;
        StartRoutine(requestQuit());
    }

    /// <summary>Ends the program without asking whether it may.</summary>
    public void ForceQuit() => StartRoutine(safeQuit());

    private bool wantsToQuit()
    {
        if (!quitApproved && !quitting)
            RequestQuit();
        return quitApproved;
    }

    private IEnumerator requestQuit()
    {
        var request = new ExitApplicationRequest();
        yield return Ask(request);
        if (request.Denied)
        {
            quitting = false;
            yield break;
        }

        // The host may still be waiting for the answer to its wish, and must not be told to quit from within that.
        yield return null;
        yield return safeQuit();
    }

    // An enumerator of its own, so that an endorser that fails ends only the question.
    private static IEnumerator Ask(ExitApplicationRequest request)
    {
        if (Finder.TryFind<IEndorser<ExitApplicationRequest>>(out var endorser))
            yield return endorser.Endorse(request);
    }

    private IEnumerator safeQuit()
    {
        // The window's button and a menu's may be pressed within a few frames. The handlers hear of the end once.
        if (isFinishing)
            yield break;
        isFinishing = quitting = true;
        yield return dispatchBlockingQuit();
        dispatchQuit();
        quitApproved = true;
        Host.Current.Quit();
    }

    /// <summary>All commands run side by side. Nobody who fails may keep the player in the program.</summary>
    private static IEnumerator dispatchBlockingQuit()
    {
        List<Routine> running = [];
        foreach (var handler in Scenes.FindAll<IBlockingApplicationQuitHandler>())
            Callback.Run(() => running.Add(CommandUtil.Execute(handler.HandleBlockingApplicationQuit())));
        foreach (var command in running)
            yield return command;
    }

    private static void dispatchQuit()
    {
        foreach (var handler in Scenes.FindAll<IApplicationQuitHandler>())
            Callback.Run(handler.HandleApplicationQuit);
    }
}
