/*
 * Checks the casual queue screen: joining, leaving, being matched, and recovering from failed
 * requests. The State tuple gathers buttons, label and count, so that a wait can demand that all
 * of them agree at the same moment. LogIn must come first, and the queue field must be set from
 * Show before State is read.
 */
using ravirorade.menus;
using Services;
using Tricks.Older;

namespace Tests;

public sealed class CasualQueueScreenTests : OlderOnlineTest
{
    private CasualGameSelect queue = null!;

    /// <summary>Whether the player can join, is in the queue and can leave it, and how many wait there.</summary>
    private (bool CanJoin, bool IsIn, bool CanLeave, string Waiting) State => (
        queue.JoinCasualQueueButton.Interactable, queue.inQueueLabel.IsActive, queue.LeaveCasualQueueButton.gameObject.IsActive, queue.queueSizeLabel.Text);

    [Test]
    public void The_player_comes_and_goes_and_the_next_one_begins_a_game()
    {
        LogIn();
        queue = Show<CasualGameSelect>();
        Press("Wait for one");
        Game.RunUntil(() => State == (false, true, true, "1"));
        Press("Leave");
        Game.RunUntil(() => State == (true, false, false, "0"));

        Press("Wait for one");
        Game.RunUntil(() => State.IsIn);
        // A second waiting player completes the pair, so the queue empties and Mirabelle is in a
        // game.
        Services.QueueUp(Bobby.Account);
        Game.RunUntil(() => State == (true, false, false, "0"));
        Assert.That(Services.IsPlaying(Mirabelle));
    }

    [Test]
    public void A_request_that_fails_is_passed_over_and_the_next_visit_works(
        [Values("getcasualqueuestatus", "joincasualgame", "leavecasualqueue")] string request, [Values] Fault fault)
    {
        LogIn();
        // Leaving is only possible from within the queue, so the player is put there before the
        // screen opens.
        if (request == "leavecasualqueue")
            Services.QueueUp(Mirabelle);
        // Broken before the screen opens, since the status is asked for without any press.
        Services.Break(fault, request);
        queue = Show<CasualGameSelect>();
        if (request != "getcasualqueuestatus")
            Press(request == "leavecasualqueue" ? "Leave" : "Wait for one");
        Host.RunSeconds(35);
        Services.Mend();

        Show<MoreScreens>();
        Show<CasualGameSelect>();
        // Exactly one of joining and leaving must be possible. A screen that offers neither or
        // both keeps the wait going.
        Game.RunUntil(() => State.CanJoin != State.CanLeave);
        Game.TakeErrors();
    }
}
