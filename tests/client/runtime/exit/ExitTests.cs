/*
 * Plays through the end of the program: a wish to quit is first refused, then those who may object
 * are asked, then blocking handlers are waited for, then the quit handlers are told, and only then
 * does the host quit. MakeControl adds the control that leads through these steps and the endorser
 * that asks its subscribers. The small classes at the end each take one part and note it in
 * Happened, so one string shows the order. Steps that wait need the host to run frames.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace Tests.runtime.exit;

public sealed class ExitTests : ClientTest
{
    private ExitApplicationControl control = null!;
    private ExitEndorser endorser = null!;

    [SetUp]
    public void MakeControl()
    {
        control = Managers.Add(new ExitApplicationControl());
        endorser = Managers.Add(new ExitEndorser());
    }

    [Test]
    public void The_first_wish_is_refused_and_the_program_then_ends_in_good_order()
    {
        endorser.Subscribe(new Voice(Happened, "asked", frames: 2));
        Managers.Add(new Blocker(Happened, "short", 1));
        Managers.Add(new Blocker(Happened, "long", 3));
        Managers.Add(new Farewell(Happened, "failing", () => throw new InvalidOperationException("no")));
        Managers.Add(new Farewell(Happened, "told"));

        Host.Quit();
        Assert.That(Host.HasQuit, Is.False);
        // A second wish while the first is being worked on must not ask again, hence a single
        // "asked" below.
        Host.Quit();
        // The voice takes two frames before the blockers start, so the long one ends a little
        // after 3 s: not yet at 2.9 s, but surely at 3.4 s. "short, long, short ended" shows that
        // both wait side by side and not one after the other.
        Host.RunSeconds(2.9f);
        Assert.That(TakeHappened(), Is.EqualTo("asked, short, long, short ended"));
        Assert.That(Host.HasQuit, Is.False);

        Host.RunSeconds(0.5f);
        // The failing handler is noted and its exception logged, yet the next one is still told
        // and the program still ends.
        Assert.That(TakeHappened(), Is.EqualTo("long ended, failing, told"));
        Assert.That(Host.HasQuit);
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: InvalidOperationException: no" }));
    }

    [Test]
    public void With_nothing_to_wait_for_the_first_wish_is_still_refused_and_the_end_comes_once()
    {
        Managers.Add(new Quitter(Happened));
        Host.Quit();
        Assert.That(Host.HasQuit, Is.False);

        Host.RunFrames(2);
        Assert.That((Host.HasQuit, TakeHappened()), Is.EqualTo((true, "quitting")));
    }

    [Test]
    public void A_denial_keeps_the_program_and_the_next_wish_starts_anew()
    {
        var voice = new Voice(Happened, "no", frames: 1, denies: true);
        endorser.Subscribe(voice);
        endorser.Subscribe(new Voice(Happened, "second"));
        Host.Quit();
        Host.RunFrames(3);
        // The denial ends the round, so the second voice is not even asked.
        Assert.That(TakeHappened(), Is.EqualTo("no"));
        Assert.That(Host.HasQuit, Is.False);

        endorser.Unsubscribe(voice);
        Host.Quit();
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("second"));
        Assert.That(Host.HasQuit);
    }

    /// <summary>
    /// NUnit runs this for both values of the flag. A handler that fails counts as one without
    /// objection: the next is asked and the program ends.
    /// </summary>
    [Test]
    public void Whoever_fails_when_asked_keeps_nobody_in_the_program([Values] bool atOnce)
    {
        endorser.Subscribe(new Broken(atOnce));
        endorser.Subscribe(new Voice(Happened, "next"));
        Host.Quit();
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("next"));
        Assert.That(Host.HasQuit);
        Assert.That(Logged.Single(), Does.Contain("broken"));
    }

    [Test]
    public void A_forced_quit_asks_nobody_and_without_a_control_it_is_immediate([Values] bool withControl)
    {
        endorser.Subscribe(new Voice(Happened, "asked"));
        Managers.Add(new Farewell(Happened, "told"));
        if (!withControl)
            control.DestroyNow();
        // No frame runs between the call and the checks, so the quit must be complete on return.
        // Without the control nobody is left to tell the farewell, and the list stays empty.
        ExitApplicationControl.GlobalForceQuit();
        Assert.That(Host.HasQuit);
        Assert.That(TakeHappened(), Is.EqualTo(withControl ? "told" : ""));
    }

    [Test]
    public void An_endorser_needs_a_request() => Assert.That(() => endorser.Endorse(null!), Throws.ArgumentNullException);

    private sealed class ExitEndorser : SubscribableEndorser<ExitApplicationRequest>;

    private sealed class Quitter(List<string> happened) : Component, IOnQuitting
    {
        public void OnQuitting() => happened.Add("quitting");
    }

    private sealed class Voice(List<string> happened, string name, int frames = 0, bool denies = false)
        : IRequestHandler<ExitApplicationRequest>
    {
        /// <summary>
        /// An iterator, so the name is noted when the request is first worked on and not when
        /// Handle is called. With no frames and no denial it ends in that same step.
        /// </summary>
        public IEnumerator Handle(ExitApplicationRequest request)
        {
            happened.Add(name);
            for (var i = 0; i < frames; i++)
                yield return null;
            if (denies)
                request.Deny();
        }
    }

    private sealed class Broken(bool atOnce) : IRequestHandler<ExitApplicationRequest>
    {
        /// <summary>
        /// Not an iterator itself: the throw must leave this call before there is anything to step
        /// through, while FailLater fails only when it is resumed after its yield.
        /// </summary>
        public IEnumerator Handle(ExitApplicationRequest request) =>
            atOnce ? throw new InvalidOperationException("broken") : FailLater();

        private static IEnumerator FailLater()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
    }

    private sealed class Blocker(List<string> happened, string name, float seconds) : Component, IBlockingApplicationQuitHandler
    {
        /// <summary>
        /// Notes the name during the call and the end inside the returned command, which lets a
        /// test tell starting from finishing.
        /// </summary>
        public Command HandleBlockingApplicationQuit()
        {
            happened.Add(name);
            return Finish().AsCommand();
        }

        private IEnumerator Finish()
        {
            yield return Wait.Seconds(seconds);
            happened.Add($"{name} ended");
        }
    }

    private sealed class Farewell(List<string> happened, string name, Action? then = null) : Component, IApplicationQuitHandler
    {
        public void HandleApplicationQuit()
        {
            happened.Add(name);
            then?.Invoke();
        }
    }
}
