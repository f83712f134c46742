using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;

namespace ravirorade.menus;

/// <summary>Sets up a match seat by seat: who sits there, and under which name.</summary>
public abstract class MatchSetupDialog : DialogRenderer
{
    [Authored] internal PlayerSlot[] slots = [];

    protected enum SeatType { Human, Computer, Empty }

    public override IEnumerator Show()
    {
        foreach (var slot in slots)
            slot.Reset();
        yield return base.Show();
    }

    private protected int CountOf(SeatType type) => slots.Count(slot => slot.Type == (int)type);

    /// <summary>The controls of one seat. Without a choice of who sits there, it is a person.</summary>
    public sealed class PlayerSlot
    {
        public DropDown? Dropdown { get; init; }

        public TextField? InputField { get; init; }

        public int Type => Dropdown?.Value ?? (int)SeatType.Human;

        public string Name => InputField?.Text ?? "";

        public void Reset()
        {
            Dropdown?.Value = (int)SeatType.Human;
            InputField?.Text = "";
        }
    }
}
