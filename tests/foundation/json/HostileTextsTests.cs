/*
 * Feeds the JSON reader cut, garbled, mistyped and very deep texts, and checks that it answers
 * false or null or throws its own failure. One rich sample message is the base for the cutting and
 * garbling tests, while the message samples on disk feed the replacement test. Both bulk tests end
 * in one shared check, which also writes an accepted value and reads it again. Further tests cover
 * broken surrogates, raw UTF-8 frames and the position that a failure reports.
 */
using System.Text;
using System.Text.Json.Nodes;
using Tests.messages;
using Vesk.json;
using Vesk.json.events;
using Vesk.json.exceptions;
using Vesk.utils.localization;

namespace Tests.json;

/// <summary>Whatever a peer sends or a disk garbles ends as "unreadable", quickly, and never as the end of the program.</summary>
public class HostileTextsTests
{
    /// <summary>
    /// Reading and writing the sample once gives it the writer's own compact form, so it has no
    /// trailing blanks and its last character is the closing brace. Without that, a text cut only
    /// in its trailing blanks would still be readable.
    /// </summary>
    private static readonly string good = JSON.ToJSON(JSON.Deserialize(
        """
        {"name":"HouseVisited","value":{"gameID":"0f8fad5b-d9cb-469f-a165-70867728950e",
        "pets":[{"words":["\"hello\"","a\nb","\u00e9\t"],"legs":2,"name":"Parrot"}],"moods":{"Calm":1},"route":[[1,"door"]],"at":-1500,
        "anything":{"a":[1,"two",null,3.5,true]},"next":{"name":"EffectMessage","value":{}}}}
        """));

    [Test]
    public void A_text_cut_off_anywhere_is_unreadable()
    {
        for (var length = 1; length < good.Length; length++)
            Assert.That(JSON.TryDeserialize(good[..length], out _), Is.False, good[..length]);
    }

    [Test]
    public void A_text_holds_exactly_one_whole_value([Values(" ", "tru", "-", "\"cut", "1 2", "{}{", "[],", "[] \"", "{} /")] string text) =>
        Assert.That(JSON.TryDeserialize(text, out _), Is.False);

    /// <summary>
    /// A surrogate escape without its partner becomes U+FFFD and its neighbours survive. In the
    /// third case the first half stands alone, the middle two join into one emoji and the last
    /// stands alone again. In the fifth, an escaped backslash followed by ud83d is plain text and
    /// no escape.
    /// </summary>
    [TestCase(@"cut \ud83d", "cut \uFFFD")]
    [TestCase(@"\uDE00\uD83D\n", "\uFFFD\uFFFD\n")]
    [TestCase(@"\ud83d\ud83d\ude00\ude00", "\uFFFD😀\uFFFD")]
    [TestCase(@"\ud83d\u00e9", "\uFFFDé")]
    [TestCase(@"\\ud83d\\\ud83d", "\\ud83d\\\uFFFD")]
    public void Half_a_character_costs_only_itself(string escaped, string line) =>
        Assert.That(JSON.Deserialize<string[]>($"""["before","{escaped}","after"]"""), Is.EqualTo(["before", line, "after"]));

    /// <summary>
    /// Raw UTF-8 as it would arrive: a lone surrogate escape, a lead byte 0xC3 without its second
    /// byte, a cut string and an empty frame.
    /// </summary>
    private static readonly byte[][] frames =
    [
        [.. """["é \ud83d\ude00 \n","\ud83d"]"""u8],
        [.. "[\"half an é: "u8, 0xC3, .. "\\n\"]"u8],
        [.. "[\"cut"u8],
        [],
    ];

    [TestCaseSource(nameof(frames))]
    public void A_frame_reads_like_its_text_and_can_be_read_again(byte[] frame)
    {
        var isReadable = JSON.TryDeserialize(Encoding.UTF8.GetString(frame), out var expected);

        // The second pass reads the same array again, so it fails if the first one changed the
        // bytes, for instance by resolving escapes in place.
        for (var time = 0; time < 2; time++)
        {
            Assert.That(JSON.TryDeserialize(frame, out var value), Is.EqualTo(isReadable));
            Assert.That(value, Is.EqualTo(expected));
        }
    }

    /// <summary>
    /// The emoji takes two chars, so dropping the last one leaves a lone high surrogate at the end.
    /// </summary>
    [Test]
    public void Half_a_character_can_be_written_too() =>
        Assert.That(JSON.Deserialize<string>(JSON.ToJSON("cut 😀"[..^1])), Is.EqualTo("cut \uFFFD"));

    [Test]
    public void Garbled_texts_do_no_harm()
    {
        string[] pieces = ["{", "}", "[", "]", ",", ":", "\"", "\\", "\\ud800", "null", "-", "1e999", "99999999999999999999", "\"name\":", "\"value\":", "\0", "💥"];
        // The fixed seed makes a failing attempt repeatable.
        var random = new Random(20);
        for (var attempt = 0; attempt < 20_000; attempt++)
        {
            var text = new StringBuilder(good);
            for (var changes = random.Next(1, 4); changes > 0; changes--)
            {
                var start = random.Next(text.Length);
                // Removes up to 7 characters but not beyond the end. The start then still lies
                // within the text or right at its end, so the insertion below is valid.
                text.Remove(start, Math.Min(random.Next(8), text.Length - start));
                text.Insert(start, pieces[random.Next(pieces.Length)]);
            }
            // Both entries are tried, since without a type the text itself chooses the class,
            // while with one the result has to fit it.
            AssertUnreadableOrSound(text.ToString(), null);
            AssertUnreadableOrSound(text.ToString(), typeof(NetworkMessageEvent));
        }
    }

    /// <summary>Every value of every sample message is replaced in turn by one of every other sort.</summary>
    [Test]
    public void Values_of_the_wrong_sort_do_no_harm()
    {
        string[] wrong = ["null", "7", "-0.5", "\"a\\nb\"", "true", "{}", "[]", "[[]]", "[null,1]", """{"name":"PingMsg","value":3}"""];
        var texts = MessageSamplesTests.SampleFiles()
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!.AsArray())
            .SelectMany(sample => wrong.SelectMany(value => WithOneValueReplaced(sample!, value)))
            .ToList();

        // Guards against passing on nothing when the sample files are missing or nearly empty.
        Assert.That(texts, Has.Count.GreaterThan(5000));
        foreach (var text in texts)
            AssertUnreadableOrSound(text, null);
    }

    /// <summary>
    /// Walks the tree depth first and yields the whole message once for each value in it, with that
    /// value replaced. The node is changed in place and restored, so the tree is intact again
    /// whenever a text is handed out.
    /// </summary>
    private static IEnumerable<string> WithOneValueReplaced(JsonNode node, string wrong)
    {
        var count = node switch { JsonObject members => members.Count, JsonArray items => items.Count, _ => 0 };
        for (var index = 0; index < count; index++)
        {
            var value = node[index]!;
            node[index] = JsonNode.Parse(wrong);
            var text = Message(node).ToJsonString();
            // Must come before the descent: it gives the value its parent back, and the inner
            // calls need that chain to find the message around them.
            node[index] = value;

            foreach (var changed in WithOneValueReplaced(value, wrong).Prepend(text))
                yield return changed;
        }

        // Climbs to the node directly below the root. The root is the file's array, so that node
        // is one sample message.
        static JsonNode Message(JsonNode part) => part.Parent == part.Root ? part : Message(part.Parent!);
    }

    /// <summary>What does get through must not break whoever saves it or sends it on.</summary>
    private static void AssertUnreadableOrSound(string text, Type? type)
    {
        // A value that was accepted must survive writing and reading as the same type; a refused
        // text must leave null behind.
        if (JSON.TryDeserialize(text, out var value, type))
            Assert.That(JSON.TryDeserialize(JSON.ToJSON(value), out _, type), text);
        else
            Assert.That(value, Is.Null);
    }

    [Test]
    public async Task Texts_within_messages_within_texts_are_read_once_each()
    {
        var text = "null";
        // Each round wraps the text in a message and in two texts with variables. If a level read
        // its content twice, the work would double with each of the 60 text levels and never end
        // in practice.
        for (var depth = 0; depth < 30; depth++)
        {
            var message = $$$"""{"name":"IntChoiceRequired","value":{"prompt":{{{text}}}}}""";
            text = WithVariable(WithVariable(message));
        }

        // Reading is synchronous, so it runs on another thread for the time limit to be able to
        // end the wait.
        var read = await Task.Run(() => JSON.Deserialize<LocalizableTextVariables>(text)).WaitAsync(TimeSpan.FromSeconds(30));

        Assert.That(read!.DisplayText, Is.EqualTo("[x]"));

        static string WithVariable(string value) => """{"id":"[x]","textVars":{"varMap":{"[x]":""" + value + "}}}";
    }

    [TestCase("[", "", "]")]
    [TestCase("""{"a":""", "1", "}")]
    [TestCase("""{"name":"HouseVisited","value":{"next":""", "null", "}}")]
    public void Nesting_has_a_limit(string open, string innermost, string close)
    {
        // The depth counts brackets, not repetitions. The message form opens two braces each time,
        // so it reaches the limit after half as many repetitions.
        var deepest = JSON.MaxDepth / open.Count(character => character is '{' or '[');
        List<bool> readable = [];

        // Sockets read on threads with small stacks.
        var reading = new Thread(() =>
        {
            // The limit itself is allowed and one more is refused. The million would exhaust this
            // small stack if the reader simply recursed, and .NET can't catch a stack overflow:
            // the whole test run would end.
            foreach (var depth in new[] { deepest, deepest + 1, 1_000_000 })
                readable.Add(JSON.TryDeserialize(Nested(depth), out _));
        }, maxStackSize: 512 * 1024);
        reading.Start();
        // Waiting here also makes it right to read the list, which the other thread has filled
        // without a lock.
        reading.Join();

        Assert.That(readable, Is.EqualTo(new[] { true, false, false }));

        string Nested(int depth) =>
            string.Concat(Enumerable.Repeat(open, depth)) + innermost + string.Concat(Enumerable.Repeat(close, depth));
    }

    [TestCase("{\n  'é': 1,\n  'b': oops\n}", 3, 8, "")]
    [TestCase("{'name':'AckMsg','value':{'a':'\\n',\n'counter':[],'\\n':1}}", 2, 12, "Unexpected token (StartArray)")]
    [TestCase("{'a':[1,2", 1, 10, "Unterminated array")]
    [TestCase("{'a':[1,2],'b':'cut", 1, 16, "Unterminated object")]
    public void A_failure_says_where_and_why(string text, int line, int column, string why)
    {
        var failure = Assert.Throws<DeserializationException>(() => JSON.Deserialize(new StringReader(text.Replace('\'', '"'))));

        Assert.That((failure!.Line, failure.Column), Is.EqualTo((line, column)));
        Assert.That(failure.Message, Does.Contain(why));
    }

    /// <summary>
    /// Given a string, Deserialize answers null for an unreadable text, whereas the overload with a
    /// reader, used above, throws.
    /// </summary>
    [Test]
    public void A_failure_among_escaped_texts_is_a_failure_like_any_other() =>
        Assert.That(JSON.Deserialize<int[]>("""["\n","\n"]"""), Is.Null);
}
