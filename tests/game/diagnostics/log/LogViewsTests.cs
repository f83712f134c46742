/*
 * Feeds entries through the log and checks what two consumers make of them: LogToGlxText, which
 * shows them as labels, and CopyLogsToClipboard, which collects errors for copying. Show must come
 * before Lines is read, as it creates the list that Lines searches.
 */
using Stage;
using Stage.UI;
using Tricks.Diagnostics;

namespace Tests;

public sealed class LogViewsTests : DiagnosticsTest
{
    private SceneObject list = null!;

    private IEnumerable<string> Lines => list.GetAllBelow<Label>().Select(label => label.Text);

    [Test]
    public void A_type_that_is_not_shown_leaves_the_rest_to_the_next_frame()
    {
        var view = Show(most: 50);
        view.SetLogLevels(LogType.Warning, LogType.Error);
        view.SetStackTraceLevels(LogType.Error);
        // "two" has a type that isn't shown and ends the work of the first frame, so "three" waits
        // for the second. Only errors bring their trace.
        foreach (var (text, type) in new[] { ("one", LogType.Warning), ("two", LogType.Log), ("three", LogType.Error) })
            Log.Write(text, $"trace of {text}", type);

        Host.RunFrames(1);
        Assert.That(Lines, Is.EqualTo(["Warning: one"]));
        Host.RunFrames(1);
        Assert.That(Lines, Is.EqualTo(["Warning: one", "Error: three\ntrace of three"]));

        view.CopyToClipboard();
        Assert.That(Host.Clipboard.Text, Is.EqualTo("Warning: one\nError: three\ntrace of three"));
    }

    [Test]
    public void A_hidden_view_keeps_no_more_than_it_can_show()
    {
        Show(most: 3).SetLogLevels(LogType.Error);
        list.IsActive = false;
        // With three entries kept, 98 and 99 use up a frame each and the third frame shows the
        // error. A longer backlog would not be done in the three frames below.
        for (var i = 0; i < 100; i++)
            Log.Info($"{i}");
        Log.Write("at last", "", LogType.Error);

        list.IsActive = true;
        Host.RunFrames(3);
        Assert.That(Lines, Is.EqualTo(["Error: at last"]));
    }

    [Test]
    public void Beyond_the_limit_the_oldest_line_is_used_again()
    {
        Show(most: 3);
        for (var i = 1; i <= 5; i++)
        {
            Log.Info($"{i}");
            Host.RunFrames(1);
        }
        Assert.That(Lines, Is.EqualTo(["Log: 3", "Log: 4", "Log: 5"]));
        // Three lines and the template make four: the label of the oldest line moves to the end
        // and takes the new text.
        Assert.That(list.transform.Children, Has.Count.EqualTo(4), "with the template, which stays the first");
    }

    [Test]
    public void A_long_entry_shows_its_beginning()
    {
        // "message" is cut to 5 characters, while "short" has just 5 and stays whole. The line
        // break that ends a trace doesn't count as a further line.
        var view = Show(most: 3);
        (view.maxMessageLength, view.maxTraceLines) = (5, 2);
        Log.Write("message", "first\nsecond\nthird\n", LogType.Error);
        Log.Write("short", "first\nsecond\n", LogType.Error);
        Host.RunFrames(1);
        Assert.That(Lines, Is.EqualTo(["Error: messa …\nfirst\nsecond …", "Error: short\nfirst\nsecond"]));
    }

    [Test]
    public void The_history_holds_the_last_ten_errors()
    {
        var history = new CopyLogsToClipboard();
        Screen.Add(new SceneObject("History") { new CopyToClipboard(), history });
        // Of 12 errors the last ten are 3 to 12. Warnings are left out, and only error 12 has a
        // trace, which follows its text.
        for (var i = 1; i <= 12; i++)
        {
            Log.Write($"error {i}", i == 12 ? "at home" : "", LogType.Error);
            Log.Write($"warning {i}", "", LogType.Warning);
        }
        Host.RunFrames(1);

        history.Copy();
        Assert.That(Host.Clipboard.Text, Is.EqualTo(string.Concat(Enumerable.Range(3, 10).Select(static i => $"error {i}\n")) + "at home\n"));
        history.Clear();
        // Copying an empty history must still replace what the clipboard held.
        history.Copy();
        Assert.That(Host.Clipboard.Text, Is.Empty);
    }

    private LogToGlxText Show(int most)
    {
        var template = new Label();
        var view = new LogToGlxText { template = template, maxInstances = most };
        Screen.Add(list = new SceneObject("Lines") { new RectangleTransform(), view, new SceneObject("Line", active: false) { template } });
        // Gives the view a first frame before the caller changes its settings or writes to the
        // log.
        Host.RunFrames(1);
        return view;
    }
}
