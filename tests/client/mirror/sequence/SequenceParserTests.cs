/*
 * Tests the way from a flat stream of messages to a tree of sequence elements and on to commands.
 * Parse makes a message of each word, enqueues them in turn and takes out what is complete;
 * CommandOf hands a single result to the factory. The two Text methods write elements and commands
 * in brackets for comparison. The IDs are kept by name in ids, so that start, content and stop of
 * a sequence match.
 */
using System.Collections;
using marro;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.match.sequence;
using zyv.core.match.sequence.commands;

namespace Tests;

/// <summary>In the streams, "A(" starts a sequence and "A)" stops it; "A.x" is a message of it, and "x" one that names no sequence.</summary>
public sealed class SequenceParserTests : ClientTest
{
    /// <summary>
    /// SequenceID.Empty is handled as if no sequence were named: Empty.z joins the open A, and
    /// Empty.w stands alone.
    /// </summary>
    private readonly Dictionary<string, SequenceID> ids = new() { ["Empty"] = SequenceID.Empty };

    /// <summary>
    /// In the last case A never stops, so only the x before it is handed out, without an error.
    /// </summary>
    [TestCase("A( A.x B( B.y B) A.z A)", "A[x B[y] z]")]
    [TestCase("x A( y Empty.z A) Empty.w", "x A[y z] w")]
    [TestCase("x A( A.y", "x")]
    public void Messages_become_trees_that_are_handed_out_when_complete(string stream, string expected)
    {
        Assert.That(Text(Parse(stream, out var errors)), Is.EqualTo(expected));
        Assert.That(errors, Is.Empty);
    }

    /// <summary>
    /// Only the innermost open sequence may receive or stop. In the second case A) arrives while B
    /// is open and is dropped, after which B still takes its x; in the third A.x is refused because
    /// B is open, although A has started.
    /// </summary>
    [TestCase("A) x", "x", "but no sequences in progress.")]
    [TestCase("A( B( A) B.x B) A)", "A[B[x]]", "Unexpected StopSequence")]
    [TestCase("A( B( A.x B) A)", "A[B[]]", "received before StartSequence")]
    [TestCase("A.x y", "y", "received before StartSequence")]
    public void A_message_that_does_not_fit_is_dropped_and_nothing_else(string stream, string expected, string error)
    {
        Assert.That(Text(Parse(stream, out var errors)), Is.EqualTo(expected));
        Assert.That(errors.Single().Code, Is.EqualTo(MatchErrors.SEQUENCE_COULD_NOT_BE_PARSED));
        Assert.That(errors.Single().Exception!.Message, Does.Contain(error));
        Assert.That(Logged.Single(), Does.Contain(error));
    }

    /// <summary>
    /// An exclamation mark stands for a KnownSequence. B is not registered, so its y moves up into
    /// A, while Known keeps its z. The lower-case known is dissolved too, so case matters. A
    /// message outside a sequence is wrapped in one called Generic.
    /// </summary>
    [TestCase("x", "Generic[x]")]
    [TestCase("A( x B( y B) Known( z Known) A)", "A[x y Known![z]]")]
    [TestCase("Known( known( x known) Known)", "Known![x]")]
    public void Only_a_registered_name_keeps_an_inner_sequence_together(string stream, string expected) =>
        Assert.That(Text(CommandOf(stream)), Is.EqualTo(expected));

    [Test]
    public void A_sequence_knows_its_attributes_and_loses_no_frame_between_its_children()
    {
        var command = (SequenceCommand)CommandOf("A( x y z A)");

        // Each word yields once, so x, y and z give three successful moves and the count ends at
        // 4. An idle frame between children would raise it.
        var steps = 1;
        while (command.MoveNext())
            steps++;

        Assert.That(steps, Is.EqualTo(4));
        // The 7 was put on the StartSequence by Message.
        Assert.That(command.GetAttribute(JYAttributes.Level).Value, Is.EqualTo(7));
    }

    [Test]
    public void An_effect_that_comes_without_its_wrapping_is_played_all_the_same()
    {
        // Neither a sequence ID nor an EffectPlayed surrounds the effect, and it goes through JSON
        // and back before it is parsed.
        var bare = new SequenceMessage(null, new AIDelayEffect { GameID = new GameID() });
        var parser = new SequenceParser();
        parser.Enqueue((SequenceMessage)JSON.Deserialize(JSON.ToJSON(bare))!);

        var played = (SequenceCommand)Factory().GetCommand(parser.Dequeue());

        Assert.That(played.Sequence.Single(), Is.TypeOf<Delay>());
    }

    private static SequenceCommandFactory Factory() => new(new SequenceCommands(), new MessageCommands(_ => false));

    private static string Text(IEnumerable<SequenceElement> elements) => string.Join(' ', elements.Select(element =>
        element.IsSequence ? $"{element.AsSequence.Name}[{Text(element.AsSequence)}]" : element.AsMessage!.ToString()));

    private static string Text(Command command) => command is SequenceCommand sequence
        ? $"{sequence.Name}{(sequence is KnownSequence ? "!" : "")}[{string.Join(' ', sequence.Sequence.Select(Text))}]"
        : command.ToString();

    /// <summary>
    /// Single throws if the stream gives no element or several; parse errors are not looked at
    /// here.
    /// </summary>
    private Command CommandOf(string stream) => Factory().GetCommand(Parse(stream, out _).Single());

    private List<SequenceElement> Parse(string stream, out List<ErrorInfo> errors)
    {
        var parser = new SequenceParser();
        errors = [];
        foreach (var word in stream.Split(' '))
        {
            // The loop goes on after an error, so a test also sees what becomes of the messages
            // behind the bad one.
            parser.Enqueue(Message(word), out var error);
            if (error.Failed)
                errors.Add(error);
        }
        // Range takes Count once, before the first Dequeue, so the shrinking queue doesn't cut the
        // result short.
        return [.. Enumerable.Range(0, parser.Count).Select(_ => parser.Dequeue())];
    }

    private SequenceMessage Message(string word)
    {
        // "A(" splits into "A" and an empty text, "A.x" into "A" and "x". A plain "x" stays in one
        // part and gets no sequence ID.
        if (word.Split('(', ')', '.') is not [var name, var text])
            return new(null, new Word(word));

        // The first use of a name creates its ID and later words reuse it.
        var id = ids.TryGetValue(name, out var known) ? known : ids[name] = new SequenceID();
        var attributes = new MutableAttributes();
        attributes.GetAttribute(JYAttributes.Level).Value = 7;
        return new(id, word[^1] switch
        {
            '(' => new StartSequence { SequenceID = id, Name = name, Attributes = attributes },
            ')' => new StopSequence { SequenceID = id, Name = name },
            _ => new Word(text),
        });
    }

    public sealed class Word(string text) : GameMessage
    {
        public override string ToString() => text;
    }

    [method: MessageCommandConstructor]
    public sealed class SayWord(Word word) : Command
    {
        public override string ToString() => word.ToString();

        protected override IEnumerator execute()
        {
            // One yield for each word, on which the count of steps rests.
            yield return null;
        }
    }

    [method: SequenceCommandConstructor("Known")]
    public sealed class KnownSequence(SequenceID id, string name, List<Command> sequence) : SerialSequence(id, name, sequence);
}
