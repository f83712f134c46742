using Stage.Events;
using Stage.Input;

namespace Stage.UI;

/// <summary>
/// One of several texts, chosen from a list that opens over everything. The drop-down stays selected while the list is open and
/// takes the keys for it, so that it works under any rule about what may be selected.
/// </summary>
public class DropDown : ValueControl<int>, IOnClick, IOnSubmit, IOnCancel, IWhileSelected
{
    public const int NoChoice = -1;

    [Authored] private readonly List<string> options = [];
    [Authored] private int value;
    private OpenList? open;
    private Navigation navigationWhileClosed;

    /// <summary>Shown as they are, never as markup. New ones keep the index of the choice where they can.</summary>
    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            string[] texts = [.. value];
            Close();
            options.Clear();
            options.AddRange(texts);
            ShowChoice();
        }
    }

    /// <summary>The index of the chosen option; <see cref="NoChoice"/> without one, or without any options.</summary>
    public int Value
    {
        get => Math.Min(value, options.Count - 1);
        set
        {
            var before = Value;
            this.value = Math.Max(value, NoChoice);
            if (options.Count > 0)
                this.value = Value;
            if (Value == before)
                return;
            Close();
            ShowChoice();
            onChanged.Raise(Value);
        }
    }

    /// <summary>Shows the chosen option.</summary>
    [Authored]
    public Label? Caption { get; set; }

    /// <summary>
    /// The inactive object of which the open list is a copy: its background, one <see cref="DropDownRow"/> with a label and the
    /// height of a row, and a <see cref="ScrollBar"/> if long lists are to have one. The drop-down sizes and places them.
    /// </summary>
    [Authored]
    public SceneObject? List { get; set; }

    /// <summary>Between the drop-down and its list, and between the list's edge and its rows.</summary>
    [Authored]
    public float Spacing { get; set; } = 6;

    /// <summary>A list with more scrolls.</summary>
    [Authored]
    public int MostRows { get; set; } = 8;

    public bool IsOpen => open is not null;

    public void Add(string option) => Options = [.. options, option];

    /// <summary>The first option that comes after is the chosen one.</summary>
    public void Clear()
    {
        value = 0;
        Options = [];
    }

    public void Open()
    {
        if (IsOpen || !IsUsable || options.Count == 0)
            return;
        Select();
        open = OpenList.Show(this);

        // Arrows belong to the list now, also where a module moves the selection by itself.
        (navigationWhileClosed, Navigation) = (Navigation, new Navigation(NavigationMode.Explicit));
        RefreshState();
    }

    public void Close()
    {
        if (open is null)
            return;
        open.OrNone()?.Dismiss();
        (open, Navigation) = (null, navigationWhileClosed);
        RefreshState();
    }

    public override void OnActivated()
    {
        base.OnActivated();
        ShowChoice();
    }

    public override void OnDeactivated()
    {
        Close();
        base.OnDeactivated();
    }

    public virtual void OnClick(PointerEventData pointer)
    {
        if (Accepts(pointer))
            Open();
    }

    public virtual void OnSubmit(EventData submit)
    {
        if (!TakeSubmit(submit))
            return;
        if (open is null)
            Open();
        else
            Choose(open.Highlighted);
    }

    public virtual void OnCancel(EventData cancel)
    {
        if (IsOpen)
            cancel.Use();
        Close();
    }

    public override void OnMove(MoveEventData move)
    {
        if (open is null)
        {
            base.OnMove(move);
            return;
        }
        move.Use();
        open.StepHighlight(-(int)move.Direction.ToVector().Y);
    }

    /// <summary>The Escape that closes the list does nothing else, also under a module that sends no cancel.</summary>
    void IWhileSelected.WhileSelected(EventData frame)
    {
        if (NamedInput.WasPressed(NamedInput.Cancel))
            OnCancel(frame);
    }

    internal void Choose(int index)
    {
        Close();
        if (index != NoChoice)
            Value = index;
    }

    internal override void Prepare(SceneObject owner) => Element.GiveRectangle(owner);

    protected override ControlState FindState() => base.FindState() with { IsOn = IsOpen };

    private void ShowChoice()
    {
        if (!Caption.IsLive())
            return;
        Caption.IsRaw = true;
        Caption.Text = Value == NoChoice ? "" : options[Value];
    }
}
