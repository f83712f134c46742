/*
 * Checks how LogToText turns log entries into labels copied from a prototype, and that the list
 * stays scrolled to its end. One test compares the exact text of a single entry, the other the
 * position of the last of thirty.
 */
using Stage;
using Stage.UI;
using Tricks.Diagnostics;

namespace Tests;

public sealed class LogToTextTests : DiagnosticsTest
{
    private static readonly string Long = new('m', 1200);

    /// <summary>
    /// A trace is left out for a plain log or a warning unless full is set, but an assert shows it
    /// regardless. An empty trace adds no line, and a line break at its end is dropped. The limit
    /// counts message and trace together, without the prefix or the break between them: 900 of
    /// message leave 100 for the trace, and 1200 are cut to 1000 with no trace at all.
    /// </summary>
    private static IEnumerable<TestCaseData> Entries()
    {
        yield return new TestCaseData("hello", "", LogType.Log, true, "Log: hello");
        yield return new TestCaseData("hello", "at home\n", LogType.Log, true, "Log: hello\nat home");
        yield return new TestCaseData("hello", "at home", LogType.Warning, false, "Warning: hello");
        yield return new TestCaseData("hello", "at home", LogType.Assert, false, "Assert: hello\nat home");
        yield return new TestCaseData(Long, "at home", LogType.Error, true, $"Error: {Long[..1000]}... TRUNCATED").SetArgDisplayNames("a long message");
        yield return new TestCaseData(Long[..900], new string('t', 300), LogType.Error, true, $"Error: {Long[..900]}\n{new string('t', 100)}... TRUNCATED").SetArgDisplayNames("a long trace");
    }

    [TestCaseSource(nameof(Entries))]
    public void It_shows_a_thousand_characters_of_message_and_trace(string message, string trace, LogType type, bool full, string expected)
    {
        var prototype = new Label();
        var view = new LogToText { TextPrototype = prototype, fullStackLogsAndWarnings = full };
        // The prototype's object is inactive, so only the copied line is expected among the
        // labels.
        var list = new SceneObject("Lines") { new RectangleTransform(), view, new SceneObject("Line", active: false) { prototype } };
        Screen.Add(list);
        Host.RunFrames(1);

        Log.Write(message, trace, type);
        Host.RunFrames(1);
        Assert.That(list.GetAllBelow<Label>().Select(static label => label.Text), Is.EqualTo([expected]));
    }

    [Test]
    public void It_ends_at_its_newest_line()
    {
        var (prototype, window) = (new Label(), Place.TopLeft(0, 0, 300, 100));
        var list = new SceneObject("Lines")
        {
            Place.AlongTop(0), new VerticalLayout(), new ContentFitter { Height = Fit.Preferred },
            new LogToText { TextPrototype = prototype, scrollRectTransform = window }, new SceneObject("Line") { prototype },
        };
        Screen.Add(new SceneObject("Window") { window, list });
        for (var i = 0; i < 30; i++)
            Log.Info($"{i}");
        Host.RunFrames(3);

        var last = (RectangleTransform)list.transform.Children[^1];
        Assert.That(last.Get<Label>()!.Text, Is.EqualTo("Log: 29"));
        // The list grows with its lines, so its end meets the window's lower edge only if it was
        // scrolled there.
        Assert.That(last.ScreenArea.Bottom, Is.EqualTo(window.ScreenArea.Bottom).Within(0.5));
    }
}
