/*
 * Lets the player join and leave the casual queue and shows the latest answer of the game service.
 * Show starts one polling routine, while the two buttons send questions of their own beside it.
 * Answers from both ways meet in the two-argument Apply, so whichever arrives last decides what
 * the controls show.
 */
using System.Collections;
using System.Globalization;
using ravirorade.match.commands;
using Stage;
using Stage.UI;
using Vesk.json;
using vorn.src.menus;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>
/// The way into the queue for casual games, and out of it. Who waits there, only the game service knows: the screen asks it again
/// and again while it is open, up to the first failure.
/// </summary>
public sealed class CasualGameSelect : DialogRenderer
{
    private const float SecondsBetweenQuestions = 3;

    [Authored] internal Button JoinCasualQueueButton = null!;
    [Authored] internal Button LeaveCasualQueueButton = null!;
    [Authored] internal Label queueSizeLabel = null!;
    [Authored] internal SceneObject inQueueLabel = null!;

    private Routine? polling;
    private bool active;

    public override IEnumerator Show()
    {
        yield return base.Show();
        (JoinCasualQueueButton.Interactable, LeaveCasualQueueButton.Interactable) = (false, false);
        LeaveCasualQueueButton.gameObject.IsActive = false;
        active = true;
        // That of an earlier visit may still wait for its next question.
        polling?.Stop();
        polling = StartRoutine(Poll());
    }

    public override IEnumerator HideAndWait()
    {
        // Poll looks at this flag only at the top of its loop, so hiding doesn't break off a
        // question under way.
        active = false;
        return base.HideAndWait();
    }

    public void JoinCasualQueue()
    {
        // Turned off before the question goes out, so that a second press can't send another one.
        // The next answer that is applied sets it anew.
        JoinCasualQueueButton.Interactable = false;
        // This answer holds only the number of players, so its success alone counts as being in
        // the queue.
        Ask<JoinedCasualQueue>("joincasualgame", joined => Apply(isInQueue: true, joined.QueuedPlayers));
    }

    public void LeaveCasualQueue() => Ask<CasualQueueStatus>("leavecasualqueue", Apply);

    private static void Ask<T>(string question, Action<T> apply) where T : class =>
        CommandUtil.Execute(new GameServiceRequest(question).ThenMaybe(request => Read(request, apply)));

    private static void Read<T>(GameServiceRequest request, Action<T> apply) where T : class
    {
        // Any other code, such as 404, or a body that yields null leaves the controls as they
        // were.
        if (request.Response.Code is >= 200 and <= 299 && JSON.Deserialize<T>(request.Response.Text) is { } answer)
            apply(answer);
    }

    private IEnumerator Poll()
    {
        while (active)
        {
            var question = new GameServiceRequest("getcasualqueuestatus");
            yield return question;
            if (question.Status().Failed)
                yield break;
            Read<CasualQueueStatus>(question, Apply);
            // The pause begins only when the answer is in, so polled questions never overlap: one
            // that takes a second to answer is followed by the next after about four.
            yield return Stage.Wait.RealSeconds(SecondsBetweenQuestions);
        }
    }

    private void Apply(CasualQueueStatus status) => Apply(status.InQueue, status.QueuedPlayers);

    private void Apply(bool isInQueue, int players)
    {
        // An answer may come when the screen is already gone, and then its controls mustn't be
        // touched.
        if (!this.IsLive())
            return;
        (JoinCasualQueueButton.Interactable, inQueueLabel.IsActive) = (!isInQueue, isInQueue);
        LeaveCasualQueueButton.Interactable = LeaveCasualQueueButton.gameObject.IsActive = isInQueue;
        queueSizeLabel.Text = players.ToString(CultureInfo.InvariantCulture);
    }
}
