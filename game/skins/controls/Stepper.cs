using Stage;
using Stage.Events;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>One of a few choices, stepped through by its arrows, by left and right, or forwards by Enter. It wraps round at both ends.</summary>
internal sealed class Stepper : ValueControl<int>, IOnSubmit
{
    [Authored] private string[] choices = [];
    [Authored] private int value;

    public Stepper() => Navigation = new Navigation(NavigationMode.Vertical);

    /// <summary>New ones keep the index of the choice where they can.</summary>
    public IReadOnlyList<string> Choices
    {
        get => choices;
        set
        {
            choices = [.. value];
            Show();
        }
    }

    /// <summary>The index of the choice; 0 while there are none.</summary>
    public int Value
    {
        get => Math.Clamp(value, 0, Math.Max(0, choices.Length - 1));
        set
        {
            var before = Value;
            this.value = value;
            Show();
            if (Value != before)
                onChanged.Raise(Value);
        }
    }

    /// <summary>Raised with -1 or 1 when the player steps: for screens that keep the choice themselves.</summary>
    [Authored]
    public WiredEvent<int> onStepped { get; } = new();

    [Authored]
    public Label? Caption { get; set; }

    [Authored]
    public Beads? Beads { get; set; }

    [Authored]
    public Button? Previous { get; set; }

    [Authored]
    public Button? Next { get; set; }

    public void Step(int step)
    {
        if (!IsUsable)
            return;
        Select();
        if (choices.Length > 0)
            Value = (Value + step + choices.Length) % choices.Length;
        onStepped.Raise(step);
    }

    public override void OnActivated()
    {
        base.OnActivated();
        Show();
    }

    public override void OnMove(MoveEventData move)
    {
        // By way of the arrow, so that it is seen and heard going down.
        if (move.Direction is MoveDirection.Left or MoveDirection.Right && IsUsable)
            Send.Submit.To((move.Direction == MoveDirection.Left ? Previous : Next).OrNone()?.gameObject, move);
        else
            base.OnMove(move);
    }

    public void OnSubmit(EventData submit)
    {
        // Only the arrow itself is told, not its sounds: the stepper's own answer a submit.
        if (IsUsable)
            Next.OrNone()?.OnSubmit(submit);
    }

    private void Show()
    {
        if (choices.Length > 0)
            Caption?.Text = choices[Value];
        Beads?.Count = choices.Length;
        Beads?.Chosen = Value;
    }
}
