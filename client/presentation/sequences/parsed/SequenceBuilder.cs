using System.Collections;
using Stage;
using zyv.core.commands;

namespace vorn.src.match.sequences.vornCommands;

/// <summary>
/// Lets a sequence edit the list of its commands before they run. Edits chain; enumerating gives the edited list, while
/// <see cref="First{T}"/> and <see cref="All{T}"/> search the list as it came.
/// </summary>
public sealed partial class SequenceBuilder : IEnumerable<Command>
{
    private readonly List<Command> originalSequence;
    private List<Command> sequence;

    public SequenceBuilder(IEnumerable<Command> commands)
    {
        originalSequence = [.. commands];
        sequence = [.. originalSequence];
    }

    public T? First<T>() where T : Command => All<T>().FirstOrDefault();

    public IEnumerable<T> All<T>() where T : Command => originalSequence.OfType<T>();

    public SequenceBuilder Prepend(IEnumerator routine) => Become([routine.AsCommand(), .. sequence]);
    public SequenceBuilder Prepend(Action action) => Prepend(new AtomicAction(action));

    public SequenceBuilder Append(IEnumerator routine) => Become([.. sequence, routine.AsCommand()]);
    public SequenceBuilder Append(Action action) => Append(new AtomicAction(action));

    public SequenceBuilder WrapEverything(Func<List<Command>, IEnumerator> wrapperBuilder) => Become([wrapperBuilder(sequence).AsCommand()]);

    public SequenceBuilder WrapAll(Func<Command, IEnumerator> replaceWith) => Become(sequence.Select(command => replaceWith(command).AsCommand()));
    public SequenceBuilder WrapAll<T>(Func<T, IEnumerator> replaceWith) where T : Command => WrapAll(OnlyFor(replaceWith));

    /// <summary>Offers the commands until the function returns something else than it was given.</summary>
    public SequenceBuilder WrapFirst(Func<Command, IEnumerator> replaceWith) => WrapOne(Enumerable.Range(0, sequence.Count), replaceWith);
    public SequenceBuilder WrapFirst<T>(Func<T, IEnumerator> replaceWith) where T : Command => WrapFirst(OnlyFor(replaceWith));

    /// <summary>As <see cref="WrapFirst"/>, from the end.</summary>
    public SequenceBuilder WrapLast(Func<Command, IEnumerator> replaceWith) => WrapOne(Enumerable.Range(0, sequence.Count).Reverse(), replaceWith);
    public SequenceBuilder WrapLast<T>(Func<T, IEnumerator> replaceWith) where T : Command => WrapLast(OnlyFor(replaceWith));

    /// <summary>Commands with equal keys keep their order.</summary>
    public SequenceBuilder SortBy(Func<Command, int> key) => Become(sequence.OrderBy(key));

    /// <inheritdoc cref="SortBy"/>
    public SequenceBuilder SortByDescending(Func<Command, int> key) => Become(sequence.OrderByDescending(key));

    /// <summary>Starts the commands one after another. One that fails is logged, and the next has its turn.</summary>
    public Routine Execute() => CommandUtil.Execute(OneByOne());

    public IEnumerator<Command> GetEnumerator() => sequence.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => string.Join(", ", sequence.Select(command => command.GetType().Name));

    private static Func<Command, IEnumerator> OnlyFor<T>(Func<T, IEnumerator> replaceWith) where T : Command =>
        command => command is T concerned ? replaceWith(concerned) : command;

    private SequenceBuilder WrapOne(IEnumerable<int> places, Func<Command, IEnumerator> replaceWith)
    {
        foreach (var place in places)
        {
            var replacement = replaceWith(sequence[place]).AsCommand();
            if (replacement == sequence[place])
                continue;
            sequence[place] = replacement;
            break;
        }
        return this;
    }

    private SequenceBuilder Become(IEnumerable<Command> edited)
    {
        sequence = [.. edited];
        return this;
    }

    private IEnumerator OneByOne()
    {
        foreach (var command in sequence)
            yield return CommandUtil.Execute(command);
    }
}
