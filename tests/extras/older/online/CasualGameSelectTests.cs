/*
 * Counts the requests that the casual queue dialog sends to a local server while it is open and
 * after it is hidden. The dialog is opened and hidden several times beforehand, because polling
 * left over from an earlier visit would show up as extra requests.
 */
using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.UI;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace Tests.older;

public sealed class CasualGameSelectTests : ServerTest
{
    [Test]
    public void It_asks_every_three_seconds_while_it_is_open_however_often_it_was_opened()
    {
        var server = Serve(static visit => visit.Answer(200, """{"in_queue":false,"queued_players":3}"""));
        Prefs.GameURL.SetWithoutSave(server.Url + "/");
        var queue = new CasualGameSelect
        {
            animator = new Animator { Controller = AnimatorController.ShownAndHidden(new Clip(), new Clip()) },
            JoinCasualQueueButton = new Button(), LeaveCasualQueueButton = new Button(), queueSizeLabel = new Label(), inQueueLabel = new SceneObject("In queue"),
        };
        new SceneObject("Queue", Finder.TAG)
        {
            queue, new SceneObject("Look") { queue.animator }, new SceneObject("Join") { queue.JoinCasualQueueButton },
            new SceneObject("Leave") { queue.LeaveCasualQueueButton }, new SceneObject("Size") { queue.queueSizeLabel }, queue.inQueueLabel,
        }.EnterScene();

        // Each visit lasts one second, less than the interval of three, so it is hidden while its
        // polling is waiting for the next turn.
        for (var visits = 0; visits < 3; visits++)
        {
            CommandUtil.Execute(queue.Show());
            Host.RunSeconds(1);
            queue.Hide();
            Host.RunSeconds(0.5f);
        }
        CommandUtil.Execute(queue.Show());
        var before = server.Visits.Count;
        Host.RunSeconds(9.5f);
        // One request on opening and one after about 3, 6 and 9 seconds make four in 9.5 seconds.
        // A leftover loop would add to them.
        Assert.That(server.Visits.Count - before, Is.EqualTo(4));

        queue.Hide();
        Host.RunSeconds(10);
        Assert.That(server.Visits.Count - before, Is.EqualTo(4));
    }
}
