/*
 * Narrows every public call down to one private pass, Bookend, which rebuilds the current list
 * with up to two more commands around each match. The typed forms make their test with Is<T>, and
 * the First forms wrap it in Once, so that one match at most counts. Builders are called during
 * the edit, in list order, not when the commands run. The result goes through Become, so a later
 * edit in the chain also sees what earlier ones inserted.
 */
using System.Collections;
using zyv.core.commands;

namespace vorn.src.match.sequences.vornCommands;

// Putting routines before and behind the commands that pass a test, or that are a T. A builder that returns none inserts nothing.
public sealed partial class SequenceBuilder
{
    public SequenceBuilder BookendAll(Func<IEnumerator?> before, Predicate<Command> predicate, Func<IEnumerator?> after) =>
        Bookend(_ => before(), predicate, _ => after());
    /// <summary>
    /// The builders get the match as a plain Command, so they need no cast through Taking.
    /// </summary>
    public SequenceBuilder BookendAll<T>(Func<Command, IEnumerator?> before, Func<Command, IEnumerator?> after) where T : Command =>
        Bookend(before, Is<T>, after);
    public SequenceBuilder BookendAll<T>(Func<IEnumerator?> before, Func<IEnumerator?> after) where T : Command =>
        BookendAll(before, Is<T>, after);

    public SequenceBuilder BookendFirst(Func<IEnumerator?> before, Predicate<Command> predicate, Func<IEnumerator?> after) =>
        BookendAll(before, Once(predicate), after);
    public SequenceBuilder BookendFirst<T>(Func<T, IEnumerator?> before, Func<T, IEnumerator?> after) where T : Command =>
        Bookend(Taking(before), Once(Is<T>), Taking(after));
    public SequenceBuilder BookendFirst<T>(Func<IEnumerator?> before, Func<IEnumerator?> after) where T : Command =>
        BookendFirst(before, Is<T>, after);

    public SequenceBuilder AddAfterAll(Predicate<Command> predicate, Func<Command, IEnumerator?> after) => Bookend(Nothing, predicate, after);
    public SequenceBuilder AddAfterAll(Predicate<Command> predicate, Func<IEnumerator?> after) => AddAfterAll(predicate, _ => after());
    public SequenceBuilder AddAfterAll<T>(Func<T, IEnumerator?> after) where T : Command => AddAfterAll(Is<T>, Taking(after));
    public SequenceBuilder AddAfterAll<T>(Func<IEnumerator?> after) where T : Command => AddAfterAll(Is<T>, after);

    /// <summary>
    /// The first match uses up the test even if its builder returns none: no later match is tried
    /// instead.
    /// </summary>
    public SequenceBuilder AddAfterFirst(Predicate<Command> predicate, Func<Command, IEnumerator?> after) => AddAfterAll(Once(predicate), after);
    public SequenceBuilder AddAfterFirst(Predicate<Command> predicate, Func<IEnumerator?> after) => AddAfterAll(Once(predicate), after);
    public SequenceBuilder AddAfterFirst<T>(Func<T, IEnumerator?> after) where T : Command => AddAfterFirst(Is<T>, Taking(after));
    public SequenceBuilder AddAfterFirst<T>(Func<IEnumerator?> after) where T : Command => AddAfterFirst(Is<T>, after);

    public SequenceBuilder AddBeforeAll(Func<Command, IEnumerator?> before, Predicate<Command> predicate) => Bookend(before, predicate, Nothing);
    public SequenceBuilder AddBeforeAll(Func<IEnumerator?> before, Predicate<Command> predicate) => AddBeforeAll(_ => before(), predicate);
    public SequenceBuilder AddBeforeAll<T>(Func<T, IEnumerator?> before) where T : Command => AddBeforeAll(Taking(before), Is<T>);
    public SequenceBuilder AddBeforeAll<T>(Func<IEnumerator?> before) where T : Command => AddBeforeAll(before, Is<T>);

    private static bool Is<T>(Command command) => command is T;

    private static IEnumerator? Nothing(Command command) => null;

    /// <summary>
    /// The cast throws for a command that is no T, so this has to be paired with a test that lets
    /// only a T pass.
    /// </summary>
    private static Func<Command, IEnumerator?> Taking<T>(Func<T, IEnumerator?> builder) where T : Command => command => builder((T)command);

    /// <summary>A test that is no longer asked after a command has passed it.</summary>
    private static Predicate<Command> Once(Predicate<Command> predicate)
    {
        var hasPassed = false;
        // With A1, B, A2 and a test for A, A1 sets the flag, and && then stops before the test for
        // B and A2.
        return command => !hasPassed && (hasPassed = predicate(command));
    }

    /// <summary>
    /// OfType drops the nulls: if before gives none, a match X becomes X, after. Inserted routines
    /// are not tested in the same pass, which walks the old list.
    /// </summary>
    private SequenceBuilder Bookend(Func<Command, IEnumerator?> before, Predicate<Command> predicate, Func<Command, IEnumerator?> after) =>
        Become(sequence
            .SelectMany<Command, IEnumerator?>(command => predicate(command) ? [before(command), command, after(command)] : [command])
            .OfType<IEnumerator>()
            .Select(routine => routine.AsCommand()));
}
