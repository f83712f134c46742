using System.Collections;
using Stage;
using Stage.UI;
using Vesk.attributes;
using Vesk.gameLogs;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;

namespace coreactionlog.actionlog;

/// <summary>
/// A panel that lists what has happened in a match. It opens at the latest entries, and brings back older ones, a few at a time, as
/// the player scrolls up. A game derives its own, and gives it the entries that are written while it plays: <see cref="addLog"/>.
/// </summary>
/// <remarks>
/// Whoever builds it wires three things: the button that opens it to <see cref="Event_ToggleExpanded"/>, the scroll view's
/// <c>onChanged</c> to <see cref="handleDragOrScroll"/>, and a change of the content's size to <see cref="Event_ScrollToBottom"/>.
/// Let the content hang by its lower edge, and older rows push none away that the player reads. The panel must be lower than the rows
/// with which it opens: a list that fits doesn't scroll.
/// </remarks>
public abstract class AttributeActionLog : Component, IOnStartedRoutine, IEveryFrame
{
    private const float FORCE_SCROLL_THRESHOLD = 0.01f;
    private const float END_OF_LOG_THRESHOLD = 0.001f;

    [Authored] public ActionLogEntry entryTemplate = null!;
    [Authored] public RectangleTransform logContainer = null!;
    [Authored] public ScrollBar scrollbar = null!;

    /// <summary>With how many rows it opens.</summary>
    [Authored] public int logsToPopulate = 5;

    /// <summary>How far each load goes back beyond the first older row.</summary>
    [Authored] public int historyLogsToLoad = 2;

    /// <summary>Shown while the view is at the top and there are older entries. Content that hangs by its lower edge needs none: it moves on at once.</summary>
    [Authored] public SceneObject? logsAvailableIndicator;

    /// <summary>Otherwise the game calls <see cref="initialize"/>.</summary>
    [Authored] public bool initializeOnStart = true;

    private readonly Dictionary<int, ActionLogEntry> instantiatedLogEntries = [];
    private readonly List<SerializedGameLog> gameLogs = [];
    private bool expanded;
    private bool initialized;
    private int lastAddedLogIndex = -1;
    private bool shouldScrollToBottom = true;
    private bool disableScrollLoad;

    /// <summary>The entries that the match had written before are known.</summary>
    public bool Initialized => initialized;

    private int EarliestLogNotShown => gameLogs.Count - instantiatedLogEntries.Count - 1;

    private bool IsAtTop => scrollbar.Value >= 1 - END_OF_LOG_THRESHOLD;

    public IEnumerator OnStarted()
    {
        if (!initializeOnStart)
            yield break;

        // A match gets its log with the first entry.
        EntityComponent? holder;
        while ((holder = FindLogHolder()) is null)
            yield return null;
        initialize(holder.GetAttribute(JYAttributes.GameLogs).Value ?? []);
    }

    public void EveryFrame() => ShowWhetherThereIsMore();

    public void initialize(IEnumerable<SerializedGameLog> logs)
    {
        AddLogs(logs);
        initialized = true;
        if (expanded)
            ShowLatest();
    }

    public void AddLogs(IEnumerable<SerializedGameLog> logs)
    {
        foreach (var log in logs)
            addLog(log);
    }

    public virtual void addLog(SerializedGameLog log)
    {
        // A panel that opens late has heard the latest entries before it reads those of the match, which may hold them too.
        var place = gameLogs.FindLastIndex(known => IndexOf(known) <= IndexOf(log)) + 1;
        if (place > 0 && IndexOf(gameLogs[place - 1]) == IndexOf(log))
            return;
        gameLogs.Insert(place, log);
        if (!expanded || !initialized)
            return;
        if (place <= lastAddedLogIndex)
        {
            // It belongs among the rows that are there: they are made anew, and it with them.
            lastAddedLogIndex = EarliestLogNotShown - 1;
            DropRows();
        }
        instantiateLogs(lastAddedLogIndex + 1, 0, history: false);
    }

    public virtual void Event_ToggleExpanded()
    {
        expanded = !expanded;
        gameObject.IsActive = expanded;
        if (expanded)
            ShowLatest();
        else
            DropRows();
        ShowWhetherThereIsMore();
    }

    /// <summary>Follows the newest row, unless the player has scrolled away from it.</summary>
    public void Event_ScrollToBottom()
    {
        if (shouldScrollToBottom)
            StartRoutine(ScrollToBottom());
    }

    /// <summary>Brings back older rows when the player has come to the top.</summary>
    public void handleDragOrScroll()
    {
        if (expanded && initialized && IsAtTop && !disableScrollLoad)
            StartRoutine(LoadHistory());
    }

    /// <summary>The name of the entity that has the entries.</summary>
    protected virtual string logEntityName() => "LogHolder";

    /// <param name="start">The first entry that gets a row. Without <paramref name="history"/>, so do all newer ones.</param>
    /// <param name="count">With it: how many older ones do too, or 0 for all.</param>
    /// <param name="history">Goes back in time, and puts the rows above those that are there.</param>
    protected virtual void instantiateLogs(int start, int count, bool history)
    {
        shouldScrollToBottom = scrollbar.Value <= FORCE_SCROLL_THRESHOLD;
        if (history)
        {
            var last = count == 0 ? 0 : Math.Clamp(start - count, 0, gameLogs.Count);
            for (var i = start; i >= last; i--)
                AddRow(i).transform.MoveFirst();
            return;
        }
        for (var i = start; i < gameLogs.Count; i++)
            AddRow(i);
        lastAddedLogIndex = gameLogs.Count - 1;
    }

    protected virtual void initializeLog(ActionLogEntry entry, int i) => entry.Init(gameLogs[i]);

    private static int IndexOf(SerializedGameLog log) => log.attributes?.GetAttributeValue(JYAttributes.LogIndex, 0) ?? 0;

    private EntityComponent? FindLogHolder() => Finder.TryFind<EntitiesProvider>() is { Initialized: true } provider
        ? provider.Entities.Playmat!.Children.SingleOrDefault(entity => entity.EntityName == logEntityName())
        : null;

    private ActionLogEntry AddRow(int i)
    {
        var row = entryTemplate.Copy(logContainer);
        initializeLog(row, i);
        row.gameObject.IsActive = true;
        return instantiatedLogEntries[IndexOf(gameLogs[i])] = row;
    }

    private void DropRows()
    {
        foreach (var row in instantiatedLogEntries.Values)
        {
            // It is destroyed only at the end of the frame, but must give up its room now.
            row.gameObject.IsActive = false;
            row.gameObject.Destroy();
        }
        instantiatedLogEntries.Clear();
    }

    private void ShowLatest()
    {
        DropRows();
        instantiateLogs(Math.Max(0, gameLogs.Count - logsToPopulate), 0, history: false);
        StartRoutine(ScrollToBottom());
    }

    private IEnumerator ScrollToBottom()
    {
        yield return null;
        yield return null;
        do
        {
            // The layout of new rows may move the view once more.
            scrollbar.Value = 0;
            yield return null;
        }
        while (scrollbar.Value > FORCE_SCROLL_THRESHOLD);
    }

    private IEnumerator LoadHistory()
    {
        disableScrollLoad = true;
        try
        {
            var position = scrollbar.Value;
            yield return null;
            if (!expanded || scrollbar.Value < position)
                yield break;
            instantiateLogs(EarliestLogNotShown, historyLogsToLoad, history: true);
            logContainer.LayOutNow();
        }
        finally
        {
            disableScrollLoad = false;
        }
    }

    private void ShowWhetherThereIsMore() =>
        logsAvailableIndicator.OrNone()?.IsActive = expanded && IsAtTop && EarliestLogNotShown >= 0;
}
