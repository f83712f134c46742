using ravirorade.match.selection;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Table;
using zyv.core;
using zyv.core.input.compositeModule;
using zyv.core.input.context;

namespace Tricks.Matches;

/// <summary>
/// The table's input context: its open cards, and all controls that lie below the table. They stand in rows, which left and right
/// go round, and up and down lead through: the corner's buttons, the cards on the table, the way to decline, the cards on offer, and
/// the rest of the hand. An offer brings the focus to one of its cards, in a hand that has just opened to the first, and a card that
/// is played leaves it in the hand. While no hand is open, nothing has the focus.
/// </summary>
internal sealed class TableKeys : CreateInputContext, IOnCreated, IAfterEveryFrame
{
    private List<Selectable> hand = [];
    private List<Selectable> offered = [];
    private List<Selectable> reachable = [];
    private ZOVSelectionResponder responder = null!;
    private (ulong Choice, int Controls, TextField? Typing) seen;
    private bool hasChanged;

    /// <summary>Kept until keys are there to take it: the player may be pointing, or reading a dialog.</summary>
    private bool owesFocus;

    /// <summary>Something was pressed by pointer since keys were last at work. They go on at the cards, not at a button that was used before.</summary>
    private bool hasPointed;

    /// <summary>No offer has had the focus since the hand was dealt or uncovered.</summary>
    private bool isHandNew = true;

    /// <summary>The card that a lesson wants looked at. It gets the focus once.</summary>
    private Selectable? pointedAt;

    /// <summary>Where in the hand the focus was last.</summary>
    private float focusX;

    /// <summary>Up and down lead back to it: the card that had the focus last, of those on offer if there are any.</summary>
    private Selectable? home;

    [Authored]
    public TableLook Table { get; init; } = null!;

    [Authored]
    public Selectable DeclineButton { get; init; } = null!;

    protected override IEnumerable<Selectable> availableSelectables => reachable;

    public void MarkChanged() => hasChanged = true;

    public void OnCreated() => responder = Finder.FindOrThrow<ZOVSelectionResponder>();

    public void AfterEveryFrame()
    {
        // Whoever types keeps on typing, though a choice may open: the next Enter is meant for the chat, not for a card. And from there
        // Tab leads to the chat's buttons.
        var events = EventSystem.Current;
        var typing = events?.Selected?.Get<TextField>() is { IsEditing: true } field ? field : null;
        var now = (responder.Version, Selectable.All.Count, typing);
        owesFocus |= now.Version != seen.Choice;
        hasPointed = typing is null && (hasPointed || Mouse.WasAnyPressed || Touches.All.Count > 0);
        if (hasChanged || now != seen)
            dirtyUpdate();
        seen = now;

        if (IsContextActive && typing is null && events.GetCurrentModuleType() == InputTypes.Gamepad)
            KeepFocus(events!);
    }

    protected override void dirtyUpdate()
    {
        hasChanged = false;
        var usable = Selectable.All.Where(static control => control.IsUsable).OrderBy(XOf).ToList();
        var cards = usable.OfType<CardControl>().ToLookup(static card => card.IsInHand);

        // By their slots, since cards that shift may cross for a moment.
        var slots = Table.HandOf(TableSide.You).Get<OwnHandView>()!.views.ToList();
        hand = [.. cards[true].OrderBy(card => slots.IndexOf(card.Card))];
        offered = hand.FindAll(static card => ((CardControl)card).IsOffered);
        List<Selectable> decline = DeclineButton.IsUsable ? [DeclineButton] : [];
        var corner = usable.Except(decline).Where(control => control is not CardControl && control.transform.IsAtOrBelow(Table.transform)).ToList();
        List<Selectable> onTable = [.. cards[false]];

        // The focus would fall there: the decree would outshine the trick, and a key that was meant for the summary would press a button.
        if (hand.Count == 0)
            (corner, onTable, isHandNew) = ([], [], true);

        Link([corner, onTable, decline, offered, [.. hand.Except(offered)]]);
        reachable = [.. hand, .. decline, .. onTable, .. corner];
        createdContext?.UpdateAvailableSelectables(reachable);
    }

    private void KeepFocus(EventSystem events)
    {
        if (TakeStart() is { } start)
            events.SelectIfAllowed(start);
        else if (reachable.Count == 0 && events.Selected?.Get<CardControl>() is not null)
            events.Select(null);

        var focused = hasPointed ? events.Selected?.Get<CardControl>() : events.Selected?.Get<Selectable>();
        var wanted = offered.Count > 0 && (owesFocus || focused is not { IsUsable: true }) ? offered
            : focused is not { IsUsable: true } ? hand
            : null;
        owesFocus = hasPointed = false;
        if (wanted is not null && !wanted.Contains(focused!) && Nearest(wanted, focusX) is { } card)
            events.SelectIfAllowed(focused = card);
        if (focused is not CardControl { IsInHand: true, IsUsable: true })
            return;

        focusX = XOf(focused);
        if (focused != home && (offered.Count == 0 || offered.Contains(focused)))
            (home, hasChanged) = (focused, true);
    }

    /// <summary>The card that the focus goes to now, wherever it was.</summary>
    private Selectable? TakeStart()
    {
        if (offered.Count == 0)
        {
            var before = pointedAt;
            pointedAt = hand.Find(static card => ((CardControl)card).Card.Hints.IsPointedAt);
            return pointedAt != before ? pointedAt : null;
        }

        var first = isHandNew ? offered[0] : null;
        isHandNew = false;
        return first;
    }

    /// <param name="rows">From the top down.</param>
    private void Link(List<List<Selectable>> rows)
    {
        rows.RemoveAll(static row => row.Count == 0);
        foreach (var (level, row) in rows.Index())
        {
            foreach (var (place, control) in row.Index())
            {
                // Its arrows move the caret.
                if (control is TextField { IsEditing: true })
                {
                    control.Navigation = new Navigation(NavigationMode.Explicit);
                    continue;
                }
                control.Navigation = new Navigation(NavigationMode.Explicit)
                {
                    Left = row[(place + row.Count - 1) % row.Count],
                    Right = row[(place + 1) % row.Count],
                    Up = WayInto(rows.ElementAtOrDefault(level - 1), control),
                    Down = WayInto(rows.ElementAtOrDefault(level + 1), control),
                };
            }
        }
    }

    private Selectable? WayInto(List<Selectable>? row, Selectable from) => row?.Contains(home!) == true ? home : Nearest(row, XOf(from));

    private static Selectable? Nearest(List<Selectable>? row, float x) => row?.MinBy(control => MathF.Abs(XOf(control) - x));

    private static float XOf(Selectable control) => control.transform.Position.X;
}
