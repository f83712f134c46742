/*
 * Checks that WaitForSignals counts only signals arriving after it starts, matched by exact name
 * and in any order.
 */
using marro;
using Stage;
using zyv.core.commands;

namespace Tests;

public class WaitForSignalsTests : ClientTest
{
    /// <summary>
    /// One "In" satisfies two awaited ones, while "out" does not match "Out".
    /// </summary>
    [TestCase("In Out", "Out In", true)]
    [TestCase("In In", "In", true)]
    [TestCase("In Out", "In out", false)]
    [TestCase("", "", true)]
    public void It_ends_when_every_signal_has_come_since_it_began(string awaited, string sent, bool ends)
    {
        var view = new SceneObject().EnterScene().Add<ObelView>();
        var wait = new WaitForSignals(view, awaited.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        // Sent before the wait starts, so it must not count towards it.
        view.AnimationSignal(ObelView.Out);
        CommandUtil.Execute(wait);

        foreach (var signal in sent.Split(' '))
            view.AnimationSignal(signal);
        Host.RunFrames(2);

        Assert.That(wait.Completed, Is.EqualTo(ends));
    }
}
