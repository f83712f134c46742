/*
 * Checks the way of a log message through LogDispatcher: processors may change its type, listeners
 * then hear it on the main thread when a frame runs, and a serious one may open the console panel.
 */
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests.runtime.logging;

public sealed class LoggingTests : ClientTest
{
    [Test]
    public void Listeners_hear_on_the_main_thread_what_processors_made_of_it()
    {
        var dispatcher = new LogDispatcher();
        new SceneObject("Console") { new Soothe(), dispatcher }.EnterScene();
        dispatcher.logMessageReceived += (text, _, type) =>
        {
            Happened.Add($"{type} {text}");
            // Logging from within a listener must not reach the listeners again in the same frame,
            // or the list would hold a second entry.
            Log.Info("heard");
        };
        Task.Run(() => Log.Error("panic")).Wait();
        Assert.That(Happened, Is.Empty);

        Host.RunFrames(1);
        Assert.That(TakeHappened(), Is.EqualTo("Warning panic"));
    }

    /// <summary>
    /// An assertion opens the panel, an error doesn't where opening is forbidden, and a warning
    /// doesn't even where it is allowed.
    /// </summary>
    [TestCase(LogType.Assert, true, true)]
    [TestCase(LogType.Error, false, false)]
    [TestCase(LogType.Warning, true, false)]
    public void What_goes_wrong_opens_the_console_if_it_may(LogType type, bool mayOpen, bool isOpen)
    {
        var animator = new Animator { Controller = new AnimatorController().Bool("Open") };
        new SceneObject("Console")
        {
            new LogDispatcher(),
            new SceneObject("Panel") { animator, new OpenControl(mayOpen), new LogAutoOpen() },
        }.EnterScene();
        Log.Write("happened", "", type);
        Host.RunFrames(1);
        Assert.That(animator.GetBool("Open"), Is.EqualTo(isOpen));
    }

    private sealed class OpenControl(bool mayOpen) : Component, IDebugLogOpenControl
    {
        public bool ShouldOpen => mayOpen;
    }

    private sealed class Soothe : LogProcessor
    {
        public override void ProcessLog(string logString, string stackTrace, ref LogType type) => type = LogType.Warning;
    }
}
