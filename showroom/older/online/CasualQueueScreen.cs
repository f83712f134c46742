/*
 * Builds the panel of the casual queue and ties it to one CasualGameSelect, which gets the buttons
 * and labels in its own fields and takes the presses. The controls are made first and then laid
 * out, so the component and the panel share the same objects.
 */
using marro;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>The queue for players who take any opponent: how many wait there, and whether this one does.</summary>
internal static class CasualQueueScreen
{
    private const float Margin = 40;

    public static SceneObject Build()
    {
        var queue = new CasualGameSelect();
        queue.JoinCasualQueueButton = new Button().Calls(queue, static queue => queue.JoinCasualQueue());
        queue.LeaveCasualQueueButton = new Button().Calls(queue, static queue => queue.LeaveCasualQueue());
        queue.inQueueLabel = Texts.Line("older.queue.waiting", Letters.Body, Alignment.Centre).Localized().At(Place.AlongTop(30, y: 196, left: Margin, right: Margin));
        // The waiting line starts hidden, because nobody has joined when the panel is built; the
        // component holds the label and can bring it up.
        queue.inQueueLabel.IsActive = false;

        var back = queue.GoingBack();
        // The number of players begins as a plain "0" and is not localized, unlike the words
        // around it, as it is no key.
        var panel = Panels.Titled("older.queue", back).Localized().Sized(520, 380).With(
            Texts.Line("older.queue.players", Letters.Text(18)).Localized().At(Place.TopLeft(Margin, 124, 330, 40)),
            Texts.Line("0", Letters.Display(34), Alignment.Right).Its(out queue.queueSizeLabel).At(Place.TopRight(Margin, 120, 100, 48)),
            queue.inQueueLabel,
            Buttons.Brass("older.queue.join", queue.JoinCasualQueueButton).Localized().At(Place.BottomRight(Margin, 40, 212, 56)),
            Buttons.Danger("older.queue.leave", queue.LeaveCasualQueueButton).Localized().At(Place.BottomLeft(Margin, 40, 212, 56)));
        return Frames.Panel(panel, first: queue.JoinCasualQueueButton, back).For(queue).With(new ManagedDataProvider(), new NetworkObserver());
    }
}
