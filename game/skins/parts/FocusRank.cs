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
    public static void MarkFirst(Selectable control) => Of(control).IsFirst = true;

    /// <summary>For a screen that is shown anew, and should go on where its earlier copy was left.</summary>
    public static void MarkLastUsed(Selectable control) => Of(control).rank = ++highestRank;

    public void OnSelected(EventData cause)
    {
        // A scroll bar that the mouse has pressed is no place for keys.
        if (Get<Selectable>() is { Navigation.Mode: not NavigationMode.None })
            rank = ++highestRank;
    }

    protected override int getPriority() => rank ?? (IsFirst ? FirstRank : 0);

    private static FocusRank Of(Selectable control) => control.Get<FocusRank>() ?? control.gameObject.Add<FocusRank>();
}
