/*
 * Puts the console together in code, for DiagnosticsOverlay to place over the game. Build makes
 * the two pages first, because the panel, its tabs and its input context are wired to parts that
 * the pages hand out: the field of the command line and the renderer of the object list. Toggles
 * then show and hide the pages, while the root around the panel holds the components that must go
 * on working when the panel is closed.
 */
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Diagnostics;

/// <summary>
/// The developer's console: the log with a command line, and the objects of the scene. F12 opens it over the upper half of the
/// window, so that the hand below can still be played with the mouse. All keys are its own.
/// </summary>
internal static class ConsoleTemplate
{
    /// <summary>
    /// Limits both the lines on the screen and the entries kept for copying, so that the two stay
    /// alike.
    /// </summary>
    private const int MostLines = 200;
    private const float Margin = 18;
    /// <summary>
    /// Room above both lists for the tabs and buttons: a button begins at 15 and is 42 high, so it
    /// ends at 57.
    /// </summary>
    private const float Head = 72;

    // Over the prompts, whose highest scope is 40.
    private const int Layer = 100;

    private static readonly PanelLook Ground = Paints.Lined(Palette.Night, 16, Paints.Line(Palette.Brass, 1.6f)) with { Shadows = [Paints.SoftShadow] };

    public static SceneObject Build()
    {
        var (log, objects) = (LogPage(out var commandLine), ObjectsPage(out var hierarchy));
        // The objects above the panel are still listed, but ShowRows locks their switches, as the
        // renderer sits below them.
        var panel = new SceneObject("Panel") { Place.AlongTop(452, y: 10, left: 10, right: 10), new Panel(Ground), hierarchy };
        var close = new Button().Calls(panel, static panel => panel.IsActive = false);
        var showLog = new Toggle { IsOn = true }.Calls(log, static (log, isOn) => log.IsActive = isOn);
        // The page and its renderer go on and off together. Enabling the renderer makes it read
        // the scene anew, so each opening of the tab starts with a fresh list.
        var showObjects = new Toggle()
            .Calls(objects, static (objects, isOn) => objects.IsActive = isOn)
            .Calls(hierarchy, static (hierarchy, isOn) => hierarchy.enabled = isOn);
        panel.With(
            log, objects,
            Tabs.Of(("console.log", showLog), ("console.objects", showObjects)).Localized().At(Margin, 15),
            Buttons.RoundOnTable("close", close).At(Place.TopRight(14, 12, 48, 48)));
        panel.Add(new CreateHeirarchicalInputContext
        {
            layer = Layer, suppressGlobalInput = true, initialSelectionPriority = [commandLine], inputActions = Frames.GoingBackBy(close),
        });

        // The watcher sits on the root and not on the panel: it switches the panel off at the
        // start, and must still get its frames to open it again. The order is one above the
        // overlay's base and one below the figures, which take int.MaxValue itself.
        return new SceneObject("Console")
        {
            Design.Canvas(DiagnosticsOverlay.SortingOrder + 1), new CanvasRayCaster(), new LogDispatcher(), new LogAutoOpenWithConfig(),
            new Animator { Controller = OpensOnErrors() },
            new ConsoleInputWatcher { keyboardKey = Key.F12, innerPanel = panel }, panel,
        };
    }

    private static SceneObject LogPage(out TextField commandLine)
    {
        // The line is the template, and lies in the list as its first child. ClearConsole counts
        // on that when it spares one child.
        var list = Lists.Scrolling(Line(out var line)).Its(out ScrollView view).Its(out ScrollBar bar);
        view.Content!.Get<VerticalLayout>()!.Spacing = 3;
        view.Content.gameObject.Add(new LogToGlxText { template = line, maxInstances = MostLines, maxMessageLength = 2000, maxTraceLines = 4 });
        bar.Navigation = new Navigation(NavigationMode.Horizontal);

        var copy = new CopyLogsToClipboard { historyCount = MostLines, errorsOnly = false };
        // Shares the copier, so that lines cleared from the screen can't be copied afterwards
        // either.
        var clear = new ClearConsole { ConsoleLogHistory = view.Content, CopyLog = copy };
        // Counted from the right, the close button ends at 14 + 48 = 62. Clear begins at 86 and
        // ends at 216, and one margin of 18 further Copy begins at 234. The list stops 68 above
        // the bottom, as the command line reaches up to 14 + 44 = 58.
        return new SceneObject("Log")
        {
            Place.Fill(), new CopyToClipboard(), copy, clear,
            Buttons.OnTable("console.copy", new Button().Calls(copy, static copy => copy.Copy())).Localized().At(Place.TopRight(234, 15, 130, 42)),
            Buttons.OnTable("console.clear", new Button().Calls(clear, static clear => clear.Clear())).Localized().At(Place.TopRight(86, 15, 130, 42)),
            list.At(Place.Fill(Margin - 8, Head, Margin - 10, 68)),
            CommandLine(out commandLine),
        };
    }

    private static SceneObject Line(out Label words)
    {
        words = new Label("", Letters.Text(14)) { IsRaw = true, BlocksRays = false };
        // Inactive, so that the template doesn't show as an empty line of its own.
        return new SceneObject("Line", active: false) { words };
    }

    private static SceneObject CommandLine(out TextField field)
    {
        // Sideways only: ConsoleBuffer reads Up and Down while the field is selected, and they
        // would otherwise move the selection away.
        field = new TextField { Navigation = new Navigation(NavigationMode.Horizontal) };
        var (history, submit) = (new ConsoleBuffer { textField = field }, new SubmitCheatButton { inputField = field });
        // The history must read the text before the run empties the field, or it would remember an
        // empty line.
        field.onSubmit.Call(history, static (history, _) => history.Event_OnSubmit());
        field.onEditEnded.Call(submit, static (submit, _) => submit.Event_RunCheatFromEndEdit());
        return new SceneObject("Command line")
        {
            Place.AlongBottom(44, y: 14, left: Margin, right: Margin), history, submit,
            Fields.OneLine("console.hint", field).Localized().At(Place.Fill(0, 0, 150, 0)).With(new FilterInputWithRegex()),
            Buttons.OnTable("console.run", new Button().Calls(submit, static submit => submit.Event_RunCheat())).Localized().At(Place.Right(0, 0, 130, 42)),
        };
    }

    /// <param name="hierarchy">Belongs on the console's panel: it leaves out all that is below it.</param>
    private static SceneObject ObjectsPage(out HierarchyInfoRenderer hierarchy)
    {
        var list = Lists.Scrolling(Row(out var row)).Its(out ScrollView view);
        // ShowRows reckons with RowHeight alone. A gap of 1 would already put the hundredth row
        // about 100 out of place.
        view.Content!.Get<VerticalLayout>()!.Spacing = 0;
        // Stays off until its tab is opened, as being enabled makes it walk through the whole
        // scene.
        hierarchy = new HierarchyInfoRenderer { itemTemplate = row, itemListParent = view.Content, enabled = false };
        view.onChanged.Call(hierarchy, static (hierarchy, _) => hierarchy.ShowRows());
        return new SceneObject("Objects", active: false)
        {
            Place.Fill(),
            Buttons.OnTable("console.refresh", new Button().Calls(hierarchy, static hierarchy => hierarchy.Refresh())).Localized().At(Place.TopRight(86, 15, 130, 42)),
            list.At(Place.Fill(Margin - 8, Head, Margin - 10, 14)),
        };
    }

    private static SceneObject Row(out HierarchyItemRenderer row)
    {
        row = new HierarchyItemRenderer
        {
            activeToggle = new Toggle(),
            canvasGroup = new CanvasGroup(),
            layoutGroup = new HorizontalLayout { Spacing = 10, Alignment = Alignment.Left },
            nameLabel = Texts.Fitted("", Letters.Text(15).In(Palette.Porcelain), Alignment.Left),
        };
        row.nameLabel.IsRaw = true;
        // Scaled by 0.7, the switch of 62 by 30 takes 43.4 by 21, which fits the room of 44 by 22
        // below and the row's height of 24.
        var lever = Toggles.Switch(row.activeToggle).At(Place.Centre(62, 30));
        lever.transform.LocalScale = Vector3.One * 0.7f;
        return new SceneObject("Row", active: false)
        {
            row, row.canvasGroup, row.layoutGroup, LayoutElement.Fixed(height: HierarchyInfoRenderer.RowHeight),
            new SceneObject("Room") { LayoutElement.Fixed(44, 22), lever },
            new SceneObject("Name") { row.nameLabel },
        };
    }

    /// <summary>The flag goes off by itself, so that the next error opens the console again.</summary>
    private static AnimatorController OpensOnErrors()
    {
        // A constant, since the static callbacks below can't capture a local variable.
        const string open = "Open";
        return new AnimatorController()
            .State("Waiting")
            .State("Opening", new Clip().At(0)
                .Call<ConsoleInputWatcher>(static console => console.Open())
                .Call<Animator>(static animator => animator.SetBool(open, false)))
            .Go("Waiting", "Opening", When.On(open))
            .Go("Opening", "Waiting", When.Off(open));
    }
}
