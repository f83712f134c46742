/*
 * Plays animator controllers and the score count on a HeadlessHost and checks what they do to
 * scene objects and which sounds are heard. A test builds a small scene, sets an animator
 * parameter or starts a count, and runs the host before it looks at the result. Animate pairs the
 * animator with a Listener, whose WaitForUnblock runs frames until the unblock signal comes. Each
 * test has its own host, and EndHost fails the test if anything was logged.
 */
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;
using Tricks;
using Tricks.Motion;
using Tricks.Table;
using tricks.match;

namespace Tests.Motion;

public sealed class MotionsTests
{
    private HeadlessHost host = null!;

    [SetUp]
    public void MakeHost() => host = new HeadlessHost { FrameLength = 0.01f };

    [TearDown]
    public void EndHost()
    {
        // The log is copied before the host goes, and checked only after Dispose, so that a failed
        // check can't leave the host alive for the next test.
        var logged = host.Logged.ToList();
        host.Dispose();
        Assert.That(logged, Is.Empty);
    }

    /// <summary>
    /// Evaluated anew at each use and never cleared within a test, so it lists the sounds of all
    /// steps so far.
    /// </summary>
    private IEnumerable<string> Heard => host.Heard.Select(sound => sound.Name);

    [Test]
    public void A_panel_catches_clicks_only_while_it_is_there_and_slides_audibly()
    {
        var (animator, listener) = Animate(Motions.Panel);
        var group = animator.Get<CanvasGroup>()!;
        // One frame lets the controller apply its hidden state before anything is asked of it.
        host.RunFrames(1);
        Assert.That((group.Alpha, group.BlocksRays), Is.EqualTo((0f, false)));

        animator.SetBool(Motions.Visible, true);
        listener.WaitForUnblock(host);
        Assert.That((group.Alpha, group.BlocksRays, animator.transform.LocalScale), Is.EqualTo((1f, true, Vector3.One)));

        animator.SetBool(Motions.Visible, false);
        listener.WaitForUnblock(host);
        Assert.That((group.Alpha, group.BlocksRays), Is.EqualTo((0f, false)));
        // Just two sounds for the whole test, so the hidden state at the beginning made none.
        Assert.That(Heard, Is.EqualTo([GameSounds.PanelOpen, GameSounds.PanelClose]));
    }

    [Test]
    public void The_pointer_is_silent_until_the_turn_changes_and_then_tocks_each_way()
    {
        var (animator, listener) = Animate(Motions.TurnPointer);
        animator.SetBool(TrickMeterCurrentPlayerRotationRenderer.PlayerTurnActive, false);
        host.RunSeconds(1);
        Assert.That(Heard, Is.Empty);

        // Each value differs from the one before, beginning with the false set above, so three
        // changes give three sounds. The local point (1, 0, 0) lands at x = -1 when the pointer is
        // turned half round, and at 1 when it's back.
        foreach (var (opponentsTurn, x) in new[] { (true, -1), (false, 1), (true, -1) })
        {
            animator.SetBool(TrickMeterCurrentPlayerRotationRenderer.PlayerTurnActive, opponentsTurn);
            listener.WaitForUnblock(host);
            Assert.That(animator.transform.PointToWorld(new Vector3(1, 0, 0)).X, Is.EqualTo(x).Within(0.001f));
        }
        Assert.That(Heard, Is.EqualTo(Enumerable.Repeat(GameSounds.Pointer, 3)));
    }

    [Test]
    public void A_socket_pops_again_in_the_next_round()
    {
        var pip = new SceneObject("Ring") { new Canvas(), Pip.Build(TableSide.You) }.EnterScene().GetBelow<Pip>()!;
        var mark = pip.transform.Find("Mark")!;
        // The second round begins with the same check for a hidden mark, so it fails if the first
        // left anything behind.
        for (var round = 0; round < 2; round++)
        {
            Assert.That(mark.gameObject.IsActive, Is.False);
            pip.Animator.SetBool(TrickMeterPipRenderer.Show, true);
            host.RunSeconds(0.1f);
            // At 0.1 s the mark is larger than its final size; by 0.3 s it must have settled at
            // exactly one.
            Assert.That(mark.LocalScale.X, Is.GreaterThan(1));
            host.RunSeconds(0.2f);
            Assert.That((mark.gameObject.IsActive, mark.LocalScale), Is.EqualTo((true, Vector3.One)));
            pip.Animator.SetBool(TrickMeterPipRenderer.Show, false);
            host.RunSeconds(0.3f);
        }
    }

    /// <summary>
    /// The starting number isn't reported: 2 to 5 gives 3, 4, 5, and 2 to 0 counts down through 1.
    /// Only the final number has the other sound, and equal ends give neither number nor sound.
    /// </summary>
    [TestCase(2, 5, "3 4 5", "point point point-last")]
    [TestCase(2, 0, "1 0", "point point-last")]
    [TestCase(4, 4, "", "")]
    public void Points_are_counted_one_by_one_and_the_last_rings(int from, int to, string shown, string heard)
    {
        var numbers = new List<int>();
        var counting = new SceneObject("Score").EnterScene().transform.Count(from, to, numbers.Add);
        host.RunUntil(() => counting.IsDone);

        Assert.That(string.Join(' ', numbers), Is.EqualTo(shown));
        Assert.That(string.Join(' ', Heard), Is.EqualTo(heard));
    }

    private static (Animator, Listener) Animate(AnimatorController controller)
    {
        var (animator, listener) = (new Animator { Controller = controller }, new Listener());
        new SceneObject("Animated") { new CanvasGroup(), animator, listener }.EnterScene();
        return (animator, listener);
    }

    private sealed class Listener : Component, IHearsSignals
    {
        private bool isUnblocked;

        /// <summary>
        /// Once set, the flag stays set, so a different signal later in the same run can't hide the
        /// unblock.
        /// </summary>
        public void HearSignal(string signal) => isUnblocked |= signal == Signals.Unblock;

        public void WaitForUnblock(HeadlessHost host)
        {
            // Forgets the signal of an earlier movement. Call this after setting the parameter and
            // before running frames, or the awaited signal may be wiped out here.
            isUnblocked = false;
            host.RunUntil(() => isUnblocked, seconds: 0.5f);
        }
    }
}
