/*
 * Opens a popup for the match when executed and, on undo, sends a second message under the same
 * handle with neither text nor title.
 */
using Networking.eventtriggers.clientactions;
using Vesk.context;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Vesk.actions;

/// <summary>Shows everybody a window with a text. Taken back, it sends the same window without one.</summary>
public sealed class ShowTutorialPopup(Match m, string message, string title, bool blocking) : Action(m)
{
    /// <summary>
    /// Made once per action, since execute and undo must name the same window.
    /// </summary>
    private readonly PopupID handle = new();

    public string Message => message;
    public string Title => title;
    public bool Blocking => blocking;

    public override IEnumerable<Action> execute()
    {
        yield return new ShowPopup(new LocalizableText(Message), new LocalizableText(Title), null, handle, Blocking, modal: false).Send(Match);
    }

    public override IEnumerable<Action> undo(Context context)
    {
        // Blocking is true here whatever the action was given.
        yield return new ShowPopup(null, null, null, handle, blocking: true, modal: false).Send(Match);
    }
}
