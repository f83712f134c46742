using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>
/// Runs ever new commands. At most one is made in a frame, or a step could go on for ever.
/// </summary>
public static class HigherOrder
{
    /// <summary>Until somebody stops it.</summary>
    public static IEnumerator Repeat(Func<Command> generator) =>
        RepeatWhile<Command, object?>(generator, static _ => true, inBetweenGen: null);

    /// <param name="generator">Makes the next command.</param>
    /// <param name="shouldContinue">Asked after each command.</param>
    /// <param name="inBetweenGen">Makes what to wait for between two commands; none when they follow at once.</param>
    public static IEnumerator RepeatWhile<T, TOther>(
        Func<T> generator, Func<T, bool> shouldContinue, Func<T, TOther>? inBetweenGen) where T : Command
    {
        while (true)
        {
            var frameOfStart = Clock.FrameNumber;
            var command = generator();
            foreach (var wait in command)
                yield return wait;

            if (!shouldContinue(command))
                yield break;
            if (inBetweenGen is not null)
                yield return inBetweenGen(command);
            // Not every yield is a wait: a command that ends at once is none.
            if (Clock.FrameNumber == frameOfStart)
                yield return null;
        }
    }
}
