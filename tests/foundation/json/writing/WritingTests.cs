/*
 * Pins the exact text that JSON.ToJSON writes for small sample classes and, where it matters, what
 * JSON.Deserialize makes of it again. The nested classes supply the shapes: Save and GameSaved can
 * hold each other and so form a circle, while Letter runs the serializer inside one of its own
 * properties. Several tests write a second text right after the first, because a call must leave
 * nothing behind that alters the next one.
 */
using Vesk.json;
using Vesk.json.events;

namespace Tests.json.writing;

public class WritingTests
{
    public class GameSaved : NetworkMessageEvent
    {
        [JsonName("save")] public Save? Save;
    }

    public class Save
    {
        [JsonName("actions")] public List<ZYVEvent> Actions = [];
        [JsonName("copies")] public Save?[]? Copies;
        [JsonName("score")] public float Score;
    }

    public class Letter
    {
        [JsonName("before")] public int Before = 1;

        [JsonName("enclosed")]
        public string Enclosed
        {
            // Runs while the outer Letter is being written, and the setter while it is being read,
            // so both directions are nested calls. With Text "[]" the inner text is ["[]"].
            get => JSON.ToJSON(new[] { Text });
            set => Text = JSON.Deserialize<string[]>(value)![0];
        }

        [JsonName("sealed")] public bool Sealed { get; set; } = true;

        public string Text = "";
    }

    /// <summary>The message that ends a game holds the save in which it is kept itself.</summary>
    [Test]
    public void What_holds_itself_is_null_the_second_time()
    {
        var save = new Save();
        save.Actions.Add(new GameSaved { Save = save });

        // The inner save is still being written when it is met again, so it becomes null. Copies
        // is null and left out altogether, whereas the zero score is kept.
        Assert.That(JSON.ToJSON(save), Is.EqualTo("""{"actions":[{"name":"GameSaved","value":{"save":null}}],"score":0}"""));
    }

    [Test]
    public void The_same_object_side_by_side_is_no_circle()
    {
        var copy = new Save();

        Assert.That(
            JSON.ToJSON(new Save { Copies = [copy, copy] }),
            Is.EqualTo("""{"actions":[],"copies":[{"actions":[],"score":0},{"actions":[],"score":0}],"score":0}"""));
    }

    [Test]
    public void What_lies_too_deep_to_be_read_again_is_an_error_and_the_next_text_is_sound()
    {
        var save = new Save();
        // Each round wraps the save in one more object and one more array, so the nesting ends up
        // beyond MaxDepth.
        for (var depth = 0; depth < JSON.MaxDepth; depth++)
            save = new Save { Copies = [save] };

        Assert.That(() => JSON.ToJSON(save), Throws.InvalidOperationException);
        Assert.That(JSON.ToJSON(new Save()), Is.EqualTo("""{"actions":[],"score":0}"""));
    }

    [Test]
    public void Pretty_texts_are_indented_by_tabs_and_do_not_spoil_the_next()
    {
        Assert.That(JSON.ToJSON(new[] { 1 }, prettyPrint: true), Is.EqualTo($"[{Environment.NewLine}\t1{Environment.NewLine}]"));
        Assert.That(JSON.ToJSON(new[] { 1 }), Is.EqualTo("[1]"));
    }

    /// <summary>
    /// NaN can be tested this way because NUnit's EqualTo takes NaN as equal to NaN.
    /// </summary>
    [TestCase(float.NaN)]
    [TestCase(float.NegativeInfinity)]
    [TestCase(0.1f)]
    public void Every_number_comes_back(float score) =>
        Assert.That(JSON.Deserialize<Save>(JSON.ToJSON(new Save { Score = score }))!.Score, Is.EqualTo(score));

    [Test]
    public void Texts_stay_legible() =>
        Assert.That(JSON.ToJSON("Jürgen's <card> 牌\n"), Is.EqualTo("""
            "Jürgen's <card> 牌\n"
            """));

    [Test]
    public void A_text_may_be_written_and_read_within_another()
    {
        var copy = JSON.Deserialize<Letter>(JSON.ToJSON(new Letter { Text = "[]", Before = 2 }))!;

        Assert.That((copy.Text, copy.Before, copy.Sealed), Is.EqualTo(("[]", 2, true)));
    }
}
