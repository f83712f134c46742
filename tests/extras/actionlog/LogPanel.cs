/*
 * Builds the sheet that shows the action log: a titled panel around a scrolling list, with the log
 * wired to its row template, scrollbar and container. The title's button, the changes of the
 * scroll view and a resize of the content then call back into the log. Rows reads the texts back
 * out of the container.
 */
using coreactionlog.actionlog;
using localization;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tests.actionlog;

/// <summary>What a game makes of the log: a small sheet with a few rows.</summary>
internal sealed class LogPanel : AttributeActionLog
{
    private static readonly PanelLook Paper = Paints.Inked(Paints.Paper, 12, 1.5f);

    public IEnumerable<string> Rows => logContainer.gameObject.GetAllBelow<ActionLogEntry>().Select(row => row.body.Label.Text);

    /// <summary>It is closed, as a game would place it.</summary>
    public static LogPanel Build()
    {
        var log = new LogPanel { entryTemplate = Row() };
        var list = Lists.Scrolling(log.entryTemplate.gameObject).Its(out ScrollView view).Its(out log.scrollbar);
        view.Content = log.logContainer = view.Content!.gameObject.Add(Place.AlongBottom(0));
        // Sits on the content itself, so when its size changes the log scrolls to the bottom.
        view.Content.gameObject.Add(new Resized { Log = log });
        view.onChanged.Call(log, static log => log.handleDragOrScroll());

        var panel = Panels.Titled("What happened", new Button().Calls(log, static log => log.Event_ToggleExpanded())).At(Place.Fill(20)).With(
            list.At(Place.Fill(24, 108, 16, 36)));
        panel.IsActive = false;
        return panel.Add(log);
    }

    private static ActionLogEntry Row()
    {
        // The localizer made here is also put on the text line below, which is why Rows can read
        // the text through body.Label.
        var row = new ActionLogEntry { body = new GlxLocalizer() };
        _ = new SceneObject("Row", active: false)
        {
            LayoutElement.Fixed(height: 44), Parts.Coat(Paper), row,
            Texts.Line("", Letters.Label).At(Place.Fill(16, 0, 16, 0)).With(row.body),
        };
        return row;
    }

    private sealed class Resized : Component, IOnResized
    {
        [Authored] public LogPanel Log { get; init; } = null!;

        public void OnResized() => Log.Event_ScrollToBottom();
    }
}
