using System.Collections;
using zyv.core.commands;

namespace vorn.src.match.sequences.vornCommands;

/// <summary>The executor outlives the match's scene, so what a sequence hands to it must end with that sequence.</summary>
internal static class Delegation
{
    /// <summary>Starts the command and waits for it, but not for a frame if it ends at once. Its error is only logged.</summary>
    public static IEnumerator OnTheExecutor(this Command command)
    {
        using (command)
        {
            if (CommandUtil.Execute(command) is { IsDone: false } running)
                yield return running;
        }
    }
}
