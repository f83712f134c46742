/*
 * Sets one popup's title to a localized text for each outcome of a queue: joined, failed or left.
 */
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus;

/// <summary>Tells how it went with a queue.</summary>
public class QueuePopup : DialogRenderer, IInterstitial
{
    /// <summary>
    /// These are text keys, not the words shown: L.LT looks each up when its method runs.
    /// </summary>
    public const string joinedQueue = "playonline.enteredQueue";
    public const string failJoinedQueue = "playonline.queueFailed";
    public const string LeftQueue = "playonline.leftQueue";

    [Authored] internal Label title = null!;

    public void QueueSuccessful(string estimatedWait) => title.Text = L.LT(joinedQueue);

    public void QueueFailed(string reason) => title.Text = L.LT(failJoinedQueue);

    public void QueueLeft() => title.Text = L.LT(LeftQueue);
}
