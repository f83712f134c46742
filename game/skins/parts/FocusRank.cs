using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.ui.selectable;

namespace Tricks.Skins;

/// <summary>
/// Brings the focus back: when a screen gets the keys, they begin at the control that had them last, and else at the one marked first.
/// </summary>
internal sealed class FocusRank : InitialSelectionPriority, IOnSelected
{
    private const int FirstRank = 1;

    private static int highestRank = FirstRank;

    private int? rank;

    static FocusRank() => Host.Made += static () => highestRank = FirstRank;

    [Authored]
    public bool IsFirst { get; set; }

    /// <summary>Keys begin at this control, until another of its screen has been used. It must be on its object already.</summary>
    public static void MarkFirst(Selectable control) => (control.Get<FocusRank>() ?? control.gameObject.Add<FocusRank>()).IsFirst = true;

    public void OnSelected(EventData cause)
    {
        // A scroll bar that the mouse has pressed is no place for keys.
        if (Get<Selectable>() is { Navigation.Mode: not NavigationMode.None })
            rank = ++highestRank;
    }

    protected override int getPriority() => rank ?? (IsFirst ? FirstRank : 0);
}
