using Stage.Events;

namespace Stage.UI;

/// <summary>On or off: a switch, a tick box, or with a <see cref="ToggleGroup"/> one of several tabs.</summary>
public class Toggle : ValueControl<bool>, IOnClick, IOnSubmit
{
    [Authored]
    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            RefreshState();

            // The old tab hears that it is off before the new one hears that it is on.
            if (value)
                Group.OrNone()?.SwitchOffAllBut(this);
            if (field == value)
                onChanged.Raise(value);
        }
    }

    [Authored]
    public ToggleGroup? Group
    {
        get;
        set
        {
            field.OrNone()?.Remove(this);
            field = value;
            if (Owner?.World is not null)
                value.OrNone()?.Add(this);
        }
    }

    public override void OnActivated()
    {
        base.OnActivated();
        Group.OrNone()?.Add(this);
    }

    public virtual void OnClick(PointerEventData pointer)
    {
        if (Accepts(pointer))
            Flip();
    }

    public virtual void OnSubmit(EventData submit)
    {
        if (TakeSubmit(submit))
            Flip();
    }

    protected override ControlState FindState() => base.FindState() with { IsOn = IsOn };

    private void Flip() => IsOn = !IsOn || Group.OrNone() is { AllowsNone: false };
}
