/*
 * Keeps two lists: the commands as they came, which the searches read, and the edited one, which
 * enumerating, ToString and Execute use. Each edit takes effect at once, so the order of calls in
 * a chain matters. WrapFirst and WrapLast replace a single place through WrapOne, while the other
 * edits build a whole new list and store it through Become. Execute walks the edited list through
 * OneByOne, so edits belong before it.
 */
using System.Collections;
using Stage;
using zyv.core.commands;

namespace vorn.src.match.sequences.vornCommands;

/// <summary>
/// Lets a sequence edit the list of its commands before they run. Edits chain; enumerating gives the edited list, while
/// <see cref="First{T}"/> and <see cref="All{T}"/> search the list as it came.
/// </summary>
/// <remarks>
/// Bookends are routines before and behind the commands that pass a test, or that are a T. A builder that returns none inserts nothing.
/// </remarks>
public sealed class SequenceBuilder : IEnumerable<Command>
{
    /// <summary>
    /// Never changed after the constructor, so a search gives the same answer at any point of a
    /// chain.
    /// </summary>
    private readonly List<Command> originalSequence;
    /// <summary>
    /// Has to be a list of its own: WrapOne writes into it in place, which would otherwise show up
    /// in First and All.
    /// </summary>
    private List<Command> sequence;

    public SequenceBuilder(IEnumerable<Command> commands)
    {
        originalSequence = [.. commands];
        sequence = [.. originalSequence];
    }

    /// <summary>
    /// None if the sequence came without a T, even if an edit has added one since.
    /// </summary>
    public T? First<T>() where T : Command => All<T>().FirstOrDefault();

    public IEnumerable<T> All<T>() where T : Command => originalSequence.OfType<T>();

    /// <summary>
    /// Later calls land further in front: Prepend(a).Prepend(b) gives b, a and then the rest.
    /// </summary>
    public SequenceBuilder Prepend(IEnumerator routine) => Become([routine.AsCommand(), .. sequence]);
    public SequenceBuilder Prepend(Action action) => Prepend(new AtomicAction(action));

    public SequenceBuilder Append(IEnumerator routine) => Become([.. sequence, routine.AsCommand()]);
    public SequenceBuilder Append(Action action) => Append(new AtomicAction(action));

    /// <summary>
    /// The wrapper gets the current list itself, not a copy. It may read it later, as Become puts a
    /// new list in its place and further edits leave the old one alone. It is called for an empty
    /// list too, so one command always comes out.
    /// </summary>
    public SequenceBuilder WrapEverything(Func<List<Command>, IEnumerator> wrapperBuilder) => Become([wrapperBuilder(sequence).AsCommand()]);

    /// <summary>
    /// One command comes out for each that goes in, so the length and the places stay.
    /// </summary>
    public SequenceBuilder WrapAll(Func<Command, IEnumerator> replaceWith) => Become(sequence.Select(command => replaceWith(command).AsCommand()));
    public SequenceBuilder WrapAll<T>(Func<T, IEnumerator> replaceWith) where T : Command => WrapAll(OnlyFor(replaceWith));

    /// <summary>Offers the commands until the function returns something else than it was given.</summary>
    public SequenceBuilder WrapFirst(Func<Command, IEnumerator> replaceWith) => WrapOne(Enumerable.Range(0, sequence.Count), replaceWith);
    /// <summary>
    /// If the function hands a T back unchanged, that counts as a refusal, and the next T is
    /// offered.
    /// </summary>
    public SequenceBuilder WrapFirst<T>(Func<T, IEnumerator> replaceWith) where T : Command => WrapFirst(OnlyFor(replaceWith));

    /// <summary>As <see cref="WrapFirst"/>, from the end.</summary>
    public SequenceBuilder WrapLast(Func<Command, IEnumerator> replaceWith) => WrapOne(Enumerable.Range(0, sequence.Count).Reverse(), replaceWith);
    public SequenceBuilder WrapLast<T>(Func<T, IEnumerator> replaceWith) where T : Command => WrapLast(OnlyFor(replaceWith));

    /// <summary>Commands with equal keys keep their order.</summary>
    public SequenceBuilder SortBy(Func<Command, int> key) => Become(sequence.OrderBy(key));

    /// <inheritdoc cref="SortBy"/>
    public SequenceBuilder SortByDescending(Func<Command, int> key) => Become(sequence.OrderByDescending(key));

    /// <summary>
    /// Both builders are called anew for each match, so two matches get two pairs of routines.
    /// </summary>
    public SequenceBuilder BookendAll(Func<IEnumerator?> before, Predicate<Command> predicate, Func<IEnumerator?> after) =>
        Bookend(_ => before(), predicate, _ => after());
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

    public SequenceBuilder AddAfterFirst(Predicate<Command> predicate, Func<Command, IEnumerator?> after) => AddAfterAll(Once(predicate), after);
    /// <summary>
    /// Wraps the test itself, since it goes straight to AddAfterAll. The typed forms come through
    /// AddAfterFirst and must not add a Once of their own.
    /// </summary>
    public SequenceBuilder AddAfterFirst(Predicate<Command> predicate, Func<IEnumerator?> after) => AddAfterAll(Once(predicate), after);
    public SequenceBuilder AddAfterFirst<T>(Func<T, IEnumerator?> after) where T : Command => AddAfterFirst(Is<T>, Taking(after));
    public SequenceBuilder AddAfterFirst<T>(Func<IEnumerator?> after) where T : Command => AddAfterFirst(Is<T>, after);

    public SequenceBuilder AddBeforeAll(Func<Command, IEnumerator?> before, Predicate<Command> predicate) => Bookend(before, predicate, Nothing);
    public SequenceBuilder AddBeforeAll(Func<IEnumerator?> before, Predicate<Command> predicate) => AddBeforeAll(_ => before(), predicate);
    public SequenceBuilder AddBeforeAll<T>(Func<T, IEnumerator?> before) where T : Command => AddBeforeAll(Taking(before), Is<T>);
    public SequenceBuilder AddBeforeAll<T>(Func<IEnumerator?> before) where T : Command => AddBeforeAll(before, Is<T>);

    /// <summary>Starts the commands one after another. One that fails is logged, and the next has its turn.</summary>
    public Routine Execute() => CommandUtil.Execute(OneByOne());

    /// <summary>
    /// Walks the list of this moment. Edits through Become leave a running enumeration on the old
    /// list, but a replacement by WrapOne makes its next step throw.
    /// </summary>
    public IEnumerator<Command> GetEnumerator() => sequence.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => string.Join(", ", sequence.Select(command => command.GetType().Name));

    /// <summary>
    /// Handing back the very command means "not concerned": WrapAll thereby keeps it, and WrapOne
    /// moves on to the next place.
    /// </summary>
    private static Func<Command, IEnumerator> OnlyFor<T>(Func<T, IEnumerator> replaceWith) where T : Command =>
        command => command is T concerned ? replaceWith(concerned) : command;

    /// <summary>
    /// Tries the places in the given order and replaces one at most. For A, B, C and a function
    /// that wraps only B, place 0 is passed over, place 1 is replaced and C is never offered. If
    /// nothing is replaced, the list stays as it is.
    /// </summary>
    private SequenceBuilder WrapOne(IEnumerable<int> places, Func<Command, IEnumerator> replaceWith)
    {
        foreach (var place in places)
        {
            var replacement = replaceWith(sequence[place]).AsCommand();
            // Relies on AsCommand returning a command as itself; a new wrapper would look like a
            // replacement and end the search at the first place.
            if (replacement == sequence[place])
                continue;
            sequence[place] = replacement;
            break;
        }
        return this;
    }

    private static bool Is<T>(Command command) => command is T;

    /// <summary>
    /// Stands for the side that AddAfterAll and AddBeforeAll leave empty; Bookend drops the null.
    /// </summary>
    private static IEnumerator? Nothing(Command command) => null;

    /// <summary>
    /// Call it only behind a test for the same T, as the cast throws for other commands.
    /// </summary>
    private static Func<Command, IEnumerator?> Taking<T>(Func<T, IEnumerator?> builder) where T : Command => command => builder((T)command);

    /// <summary>A test that is no longer asked after a command has passed it.</summary>
    private static Predicate<Command> Once(Predicate<Command> predicate)
    {
        // Belongs to one call of Once, so each First edit in a chain finds its own first match.
        var hasPassed = false;
        return command => !hasPassed && (hasPassed = predicate(command));
    }

    /// <summary>
    /// For X, Y with only X passing, the list becomes before, X, after, Y, less whatever a builder
    /// returned as null.
    /// </summary>
    private SequenceBuilder Bookend(Func<Command, IEnumerator?> before, Predicate<Command> predicate, Func<Command, IEnumerator?> after) =>
        Become(sequence
            .SelectMany<Command, IEnumerator?>(command => predicate(command) ? [before(command), command, after(command)] : [command])
            .OfType<IEnumerator>()
            .Select(routine => routine.AsCommand()));

    /// <summary>
    /// Copies at once, because the edits arrive as lazy queries: tests and builders run exactly
    /// once, which Once needs, as its spent flag would find no match in a second pass. If one of
    /// them throws, the assignment isn't reached and the former list stays.
    /// </summary>
    private SequenceBuilder Become(IEnumerable<Command> edited)
    {
        sequence = [.. edited];
        return this;
    }

    private IEnumerator OneByOne()
    {
        // The list is picked up at the first step, not when the iterator is made. Each command is
        // started only when the iterator is stepped again after the one before.
        foreach (var command in sequence)
            yield return CommandUtil.Execute(command);
    }
}
