using System.Text;
using Vesk.json;
using Vesk.json.events;
using Vesk.json.exceptions;

namespace Tests.json;

/// <summary>Whatever a peer sends or a disk garbles ends as "unreadable", quickly, and never as the end of the program.</summary>
public class HostileTextsTests
{
    private static readonly string good = JSON.ToJSON(JSON.Deserialize(
        """
        {"name":"HouseVisited","value":{"gameID":"0f8fad5b-d9cb-469f-a165-70867728950e",
        "pets":[{"words":["hello"],"legs":2,"name":"Parrot"}],"moods":{"Calm":1},"route":[[1,"door"]],"at":-1500,
        "anything":{"a":[1,"two",null,3.5,true]},"next":{"name":"EffectMessage","value":{}}}}
        """));

    [Test]
    public void A_text_cut_off_anywhere_is_unreadable()
    {
        for (var length = 1; length < good.Length; length++)
            Assert.That(JSON.TryDeserialize(good[..length], out _), Is.False, good[..length]);
    }

    [Test]
    public void Garbled_texts_do_no_harm()
    {
        string[] pieces = ["{", "}", "[", "]", ",", ":", "\"", "\\", "\\ud800", "null", "-", "1e999", "99999999999999999999", "\"name\":", "\"value\":", "\0", "💥"];
        var random = new Random(20);
        for (var attempt = 0; attempt < 20_000; attempt++)
        {
            var text = new StringBuilder(good);
            for (var changes = random.Next(1, 4); changes > 0; changes--)
            {
                var start = random.Next(text.Length);
                text.Remove(start, Math.Min(random.Next(8), text.Length - start));
                text.Insert(start, pieces[random.Next(pieces.Length)]);
            }
            JSON.Deserialize(text.ToString());
            JSON.Deserialize<NetworkMessageEvent>(text.ToString());
        }
    }

    /// <summary>Every value of a good message is replaced in turn by one of every other sort.</summary>
    [Test]
    public void Values_of_the_wrong_sort_do_no_harm()
    {
        string[] wrong = ["null", "7", "-0.5", "\"text\"", "true", "{}", "[]", "[[]]", "[1,2,3]", "{\"name\":\"HouseVisited\"}", "{\"name\":\"Parrot\",\"value\":3}"];
        foreach (var member in new[] { "gameID", "pets", "moods", "visitors", "route", "at", "next", "anything" })
        {
            foreach (var value in wrong)
                JSON.Deserialize($$$"""{"name":"HouseVisited","value":{"{{{member}}}":{{{value}}}}}""");
        }
    }

    [TestCase("[", "", "]")]
    [TestCase("""{"a":""", "1", "}")]
    [TestCase("""{"name":"HouseVisited","value":{"next":""", "null", "}}")]
    public void Nesting_has_a_limit(string open, string innermost, string close)
    {
        var deepest = JSON.MaxDepth / open.Count(character => character is '{' or '[');
        List<bool> readable = [];

        // Sockets read on threads with small stacks.
        var reading = new Thread(() =>
        {
            foreach (var depth in new[] { deepest, deepest + 1, 1_000_000 })
                readable.Add(JSON.TryDeserialize(Nested(depth), out _));
        }, maxStackSize: 512 * 1024);
        reading.Start();
        reading.Join();

        Assert.That(readable, Is.EqualTo(new[] { true, false, false }));

        string Nested(int depth) =>
            string.Concat(Enumerable.Repeat(open, depth)) + innermost + string.Concat(Enumerable.Repeat(close, depth));
    }

    [Test]
    public void A_failure_says_where()
    {
        var failure = Assert.Throws<DeserializationException>(() => JSON.Deserialize(new StringReader("{\n  \"é\": 1,\n  \"b\": oops\n}")));

        Assert.That((failure!.Line, failure.Column), Is.EqualTo((3, 8)));
    }
}
