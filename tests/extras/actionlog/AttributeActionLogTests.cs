/*
 * Tests the action log panel with a match whose log is stored in an attribute of an entity.
 * StartMatch supplies the entries known at the start, addLog brings single ones later, and Toggle
 * and ScrollUp play the part of the player. The panel opens with the newest five rows and fetches
 * older ones on scrolling up. Rows begin with their number, which Shown extracts, so one string
 * shows order, gaps and duplicates.
 */
using coreactionlog.actionlog;
using Stage;
using Stage.Drawing;
using Vesk.attributes;
using Vesk.gameLogs;
using zyv.core;
using zyv.core.match.data;

namespace Tests.actionlog;

public sealed class AttributeActionLogTests : SkinTest
{
    private static readonly string[] suits = ["Keys", "Moons", "Bells"];

    private EntitiesProvider match = null!;
    private LogPanel log = null!;

    [SetUp]
    public void PlacePanel()
    {
        Screen.Add(new SceneObject("Log") { Stage.UI.Place.Fill(), (log = LogPanel.Build()).gameObject! });
        new SceneObject("Match", Finder.TAG) { (match = new EntitiesProvider()) }.EnterScene();
    }

    [Test]
    public void The_wheel_brings_back_all_that_has_happened_each_row_once_and_in_order()
    {
        StartMatch(entries: 12);
        Toggle();
        // Of the entries 0 to 11 only the last five get rows at first.
        Assert.That(Shown, Is.EqualTo("7 8 9 10 11"));

        ScrollUp(notches: 2);
        Assert.That(Shown, Is.EqualTo("4 5 6 7 8 9 10 11"));
        // More notches than there are entries left: the rows stop at 0 and none is repeated.
        ScrollUp(notches: 20);
        Assert.That(Shown, Is.EqualTo("0 1 2 3 4 5 6 7 8 9 10 11"));
    }

    [Test]
    public void A_sign_at_the_top_tells_of_older_entries()
    {
        var sign = log.logsAvailableIndicator = new SceneObject("More", active: false).EnterScene();
        StartMatch(entries: 6);
        Toggle();
        // Entry 0 is not loaded yet, but the sign stays off while the panel stands at the newest
        // rows.
        Assert.That(sign.IsActive, Is.False);

        // The value 1 is the upper end of the log and 0 the lower, where the newest entries are.
        log.scrollbar.Value = 1;
        Host.RunFrames();
        Assert.That(sign.IsActive);

        ScrollUp(notches: 5);
        Assert.That((sign.IsActive, Shown), Is.EqualTo((false, "0 1 2 3 4 5")));
    }

    [Test]
    public void The_panel_follows_new_entries_until_the_player_scrolls_back()
    {
        StartMatch(entries: 12);
        Toggle();
        log.addLog(Entry(12));
        Settle();
        Assert.That((Shown, log.scrollbar.Value), Is.EqualTo(("7 8 9 10 11 12", 0)));

        ScrollUp(notches: 1);
        log.addLog(Entry(13));
        Settle();
        // The new row is added, but the view stays where the player has put it, above the lower
        // end.
        Assert.That((Shown, log.scrollbar.Value > 0.1f), Is.EqualTo(("7 8 9 10 11 12 13", true)));
    }

    [Test]
    public void An_entry_that_comes_late_gets_its_place_among_the_others()
    {
        StartMatch(entries: 3);
        Toggle();
        // Entry 4 comes before 3, so adding rows in the order of arrival would give 4 3 5.
        foreach (var number in new[] { 4, 3, 5 })
            log.addLog(Entry(number));
        Settle();
        Assert.That(Shown, Is.EqualTo("0 1 2 3 4 5"));
    }

    [Test]
    public void A_panel_that_is_open_before_the_match_has_a_log_shows_it_when_it_comes()
    {
        Toggle();
        log.addLog(Entry(3));
        log.addLog(Entry(4));
        StartMatch(entries: 4);
        Settle();
        // Entry 3 comes twice, through addLog and in the log of the match, which holds 0 to 3, yet
        // it gets one row.
        Assert.That(Shown, Is.EqualTo("0 1 2 3 4"));
    }

    [Test]
    public void A_closed_panel_gets_no_rows_even_if_older_ones_were_on_their_way()
    {
        StartMatch(entries: 12);
        Toggle();
        // Going to the top asks for older rows just before the panel is closed.
        log.scrollbar.Value = 1;
        Toggle();
        log.addLog(Entry(12));
        Assert.That(log.logContainer.gameObject!.GetAllBelow<ActionLogEntry>(includeInactive: true), Has.Count.EqualTo(1), "the template");

        Toggle();
        // Opened again, the panel begins with the newest five, including entry 12, which came
        // while it was closed.
        Assert.That(Shown, Is.EqualTo("8 9 10 11 12"));
    }

    private string Shown => string.Join(' ', log.Rows.Select(row => row.Split('.')[0]));

    private static SerializedGameLog Entry(int number)
    {
        // The number decides the whole text. For 5 it is odd, so Ada plays, the rank is 5 % 11 + 1
        // = 6 and the suit is suits[2], Bells.
        var entry = new GameLog($"{number}. {(number % 2 == 0 ? "You play" : "Ada plays")} {number % 11 + 1} <sprite name=\"{suits[number % 3]}\">", null);
        // The index is set apart from the text, and equals the number that Shown reads.
        entry.SetAttribute(JYAttributes.LogIndex, number);
        return entry.ToSerializedLog();
    }

    private void StartMatch(int entries)
    {
        var holder = PlainEntities.Tree("LogHolder");
        var attributes = new ObjectAttributes();
        // The entries are numbered from 0, so a match with 12 ends at 11, and tests go on with 12.
        attributes.SetAttribute(JYAttributes.GameLogs, [.. Enumerable.Range(0, entries).Select(Entry)]);
        holder.Attributes = attributes.SerializeAttributes().AsReadOnly;
        match.Initialize(new PlainEntities(PlainEntities.Tree("Playmat", holder)));
    }

    private void Toggle()
    {
        log.Event_ToggleExpanded();
        Settle();
    }

    private void ScrollUp(int notches)
    {
        for (; notches > 0; notches--)
        {
            // Each notch settles before the next, so that rows fetched by one are in place when
            // the next one scrolls.
            Host.Scroll(log, 1);
            Settle();
        }
    }
}
