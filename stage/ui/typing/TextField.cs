using System.Diagnostics.CodeAnalysis;
using Stage.Events;

namespace Stage.UI;

/// <summary>
/// A text that the player types. The edit begins when the field is selected, and ends with Enter, Escape or a press elsewhere;
/// meanwhile its look is told <see cref="ControlState.IsOn"/>. It scrolls and cuts off its <see cref="Label"/> by itself.
/// </summary>
public partial class TextField : ValueControl<string>, IAfterEveryFrame, IOnPressedElsewhere
{
    private const double BlinkSeconds = 0.53;

    // Then the caret stands still, so that a forgotten field doesn't keep the screen painting.
    private const int MostBlinks = 20;

    private readonly EditHistory history = new();
    [Authored] private Draft draft = Draft.AtEndOf("");
    private double lastTouched;
    private Rect? revealedIn;
    private bool holdsKeyboard;

    /// <summary>
    /// What code sets is taken as it is, past <see cref="Validator"/> and <see cref="MaxLength"/>, and can't be undone.
    /// </summary>
    [AllowNull]
    public string Text
    {
        get => draft.Text;
        set
        {
            if (Text == (value ?? ""))
                return;
            history.Clear();
            Become(Draft.AtEndOf(value ?? ""));
        }
    }

    /// <summary>Shows the text, never as markup. Its rectangle, style and alignment are the field's.</summary>
    [Authored]
    public Label? Label { get; set => Reshow(ref field, value); }

    /// <summary>Is enabled while the text is empty.</summary>
    [Authored]
    public Label? Placeholder { get; set => Reshow(ref field, value); }

    [Authored]
    public FieldLines Lines { get; set => Reshow(ref field, value); }

    /// <summary>For passwords: a dot for each letter, no words to step through, and nothing to copy.</summary>
    [Authored]
    public bool IsMasked { get; set => Reshow(ref field, value); }

    /// <summary>As <see cref="string.Length"/> counts; 0 for no limit. Each letter typed lays out the whole text anew.</summary>
    [Authored]
    public int MaxLength { get; set; } = 10_000;

    /// <summary>Asked about all that is typed or pasted. Copies of the field share it.</summary>
    [Authored]
    public CharacterValidator? Validator { get; set; }

    /// <summary>
    /// A single line that keys have come to is selected, so that the next letter replaces it. Otherwise the player goes on at its end, as
    /// in a message that waits to be finished.
    /// </summary>
    [Authored]
    public bool IsTypedOver { get; set; } = true;

    /// <summary>Without one, that of the letters.</summary>
    [Authored]
    public Colour? CaretColour { get; set; }

    [Authored]
    public Colour SelectionColour { get; set; } = new(0.25f, 0.55f, 0.95f, 0.35f);

    /// <summary>Raised with the text when an edit ends, whatever ended it.</summary>
    [Authored]
    public WiredEvent<string> onEditEnded { get; } = new();

    /// <summary>Raised with the text when Enter ends an edit, just before <see cref="onEditEnded"/>.</summary>
    [Authored]
    public WiredEvent<string> onSubmit { get; } = new();

    /// <summary>Raised when some of what was typed or pasted was left out, since the text would exceed <see cref="MaxLength"/>.</summary>
    [Authored]
    public WiredEvent onFull { get; } = new();

    /// <summary>Raised when <see cref="Selection"/> changes, unless it was and stays empty.</summary>
    [Authored]
    public WiredEvent<(int Start, int End)> onSelectionChanged { get; } = new();

    /// <summary>The keys are its own now: no shortcut of a single letter should act.</summary>
    public bool IsEditing { get; private set; }

    /// <summary>The index of the character before which the caret stands. Setting it selects nothing.</summary>
    public int Caret
    {
        get => draft.Caret;
        set => Selection = (value, value);
    }

    /// <summary>Both are the caret while nothing is selected.</summary>
    public (int Start, int End) Selection
    {
        get => (draft.Start, draft.End);
        set => Become(new Draft(Text, Letters.AtOrAfter(Text, value.Start), Letters.AtOrAfter(Text, value.End)));
    }

    protected override bool StaysPressedOutside => true;

    private FieldView? View => Label.IsLive() ? field = field?.Label == Label ? field : new FieldView(this, Label) : null;

    public void SelectAll() => Selection = (0, Text.Length);

    /// <summary>Selects the field, if it is usable, and lets the player type.</summary>
    public void BeginEditing()
    {
        if (IsEditing || !IsUsable)
            return;
        Select();
        if (IsSelected)
            SetEditing(true);
    }

    /// <summary>The field stays selected: arrows lead away from it, and all other keys for a text take the edit up again.</summary>
    public void EndEditing() => End(submits: false);

    public override void OnActivated()
    {
        base.OnActivated();
        Show();
    }

    public override void OnDeactivated()
    {
        base.OnDeactivated();
        EndEditing();
        HoldKeyboard(false);
    }

    /// <summary>A text of several lines is too much to lose by one key.</summary>
    public override void OnSelected(EventData cause)
    {
        base.OnSelected(cause);
        if (!IsUsable)
            return;
        if (Lines == FieldLines.One && selecting is null)
            Selection = (IsTypedOver ? 0 : Text.Length, Text.Length);
        SetEditing(true);
    }

    public override void OnDeselected(EventData cause)
    {
        base.OnDeselected(cause);
        HoldKeyboard(false);
        EndEditing();
    }

    void IOnPressedElsewhere.OnPressedElsewhere(EventData press) => EventSystem.Current?.Select(null, press);

    void IAfterEveryFrame.AfterEveryFrame()
    {
        if (IsEditing && !IsUsable)
            EndEditing();
        FollowHeldPointer();
        if (View is { } view)
            Refresh(view);
        if (IsSelected)
            HoldKeyboard(IsUsable);
    }

    internal override void Prepare(SceneObject owner) => Element.GiveRectangle(owner);

    protected override ControlState FindState() => base.FindState() with { IsOn = IsEditing };

    private void End(bool submits)
    {
        if (!IsEditing)
            return;
        SetEditing(false);
        endedInFrame = Clock.FrameNumber;

        // A listener may empty the field; those after it still hear what was entered.
        var entered = Text;
        if (submits)
            onSubmit.Raise(entered);
        onEditEnded.Raise(entered);
    }

    private void SetEditing(bool isEditing)
    {
        (IsEditing, lastTouched, revealedIn) = (isEditing, Clock.ExactUnscaledTime, null);
        RefreshState();
    }

    private void Edit(Draft edited, EditKind kind)
    {
        if (edited.Text != Text)
            history.Note(draft, edited, kind);
        Become(edited);
    }

    private void Become(Draft next)
    {
        var before = draft;
        (draft, lastTouched, keptX) = (next, Clock.ExactUnscaledTime, null);
        Show();
        if ((before.HasSelection || next.HasSelection) && (before.Start, before.End) != Selection)
            onSelectionChanged.Raise(Selection);
        if (before.Text != next.Text && Owner is not null)
            onChanged.Raise(Text);
    }

    private void Reshow<T>(ref T setting, T value)
    {
        setting = value;
        Show();
    }

    private void Show()
    {
        revealedIn = null;
        View?.Show(draft);
        Placeholder.OrNone()?.enabled = Text == "";
    }

    private void Refresh(FieldView view)
    {
        var blinks = (int)((Clock.ExactUnscaledTime - lastTouched) / BlinkSeconds);
        view.ShowMarks(selection: IsEditing, caret: IsEditing && Host.Current.HasFocus && (blinks % 2 == 0 || blinks > MostBlinks));
        if (revealedIn == view.Label.Rectangle.Area)
            return;

        Canvas.UpdateAll();
        revealedIn = view.Label.Rectangle.Area;
        if (IsEditing)
            view.RevealCaret();
        else
            view.ScrollTo(view.Scroll with { X = float.MinValue });
    }

    /// <summary>Also between two edits: the next letter takes the edit up again.</summary>
    private void HoldKeyboard(bool holds)
    {
        if (holds || holdsKeyboard)
            Host.Current.Screen.TypingPlace = holds ? View?.CaretOnScreen ?? ((RectangleTransform)transform).ScreenArea : null;
        holdsKeyboard = holds;
    }
}
