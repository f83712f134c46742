using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Arranges commands in time: one after another, side by side, later, no longer than. None of this looks at whether a command
/// succeeded; for that there is <c>DecoratorExtensions</c>, spelt almost alike.
/// </summary>
public static partial class DecoratorExtentions
{
    /// <summary>The enumerator itself when it is a command already.</summary>
    public static Command AsCommand(this IEnumerator enumerator) => enumerator as Command ?? new ExecuteEnumerator(enumerator);
}
