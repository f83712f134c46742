using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;
using Tricks;
using Tricks.Motion;

namespace Tests.Motion;

public sealed class MotionsTests
{
    private HeadlessHost host = null!;

    [SetUp]
    public void MakeHost() => host = new HeadlessHost { FrameLength = 0.01f };

    [TearDown]
    public void EndHost()
    {
        var logged = host.Logged.ToList();
        host.Dispose();
        Assert.That(logged, Is.Empty);
    }

    private IEnumerable<string> Heard => host.Heard.Select(sound => sound.Name);

    [Test]
    public void A_panel_catches_clicks_only_while_it_is_there_and_slides_audibly()
    {
        var (animator, listener) = Animate(Motions.Panel);
        var group = animator.Get<CanvasGroup>()!;
        host.RunFrames(1);
        Assert.That((group.Alpha, group.BlocksRays), Is.EqualTo((0f, false)));

        animator.SetBool(Motions.Visible, true);
        listener.WaitForUnblock(host);
        Assert.That((group.Alpha, group.BlocksRays, animator.transform.LocalScale), Is.EqualTo((1f, true, Vector3.One)));

        animator.SetBool(Motions.Visible, false);
        listener.WaitForUnblock(host);
        Assert.That((group.Alpha, group.BlocksRays), Is.EqualTo((0f, false)));
        Assert.That(Heard, Is.EqualTo([GameSounds.PanelOpen, GameSounds.PanelClose]));
    }

    [Test]
    public void The_pointer_is_silent_until_the_turn_changes_and_then_tocks_each_way()
    {
        var (animator, listener) = Animate(Motions.TurnPointer);
        animator.SetBool(Motions.OpponentsTurn, false);
        host.RunSeconds(1);
        Assert.That(Heard, Is.Empty);

        foreach (var (opponentsTurn, x) in new[] { (true, -1), (false, 1), (true, -1) })
        {
            animator.SetBool(Motions.OpponentsTurn, opponentsTurn);
            listener.WaitForUnblock(host);
            Assert.That(animator.transform.PointToWorld(new Vector3(1, 0, 0)).X, Is.EqualTo(x).Within(0.001f));
        }
        Assert.That(Heard, Is.EqualTo(Enumerable.Repeat(GameSounds.Pointer, 3)));
    }

    [Test]
    public void A_socket_pops_again_in_the_next_round()
    {
        var (animator, listener) = Animate(Motions.SocketPop);
        for (var round = 0; round < 2; round++)
        {
            animator.gameObject.IsActive = true;
            Assert.That(animator.transform.LocalScale.X, Is.LessThan(0.5f));
            listener.WaitForUnblock(host);
            Assert.That(animator.transform.LocalScale, Is.EqualTo(Vector3.One));
            animator.gameObject.IsActive = false;
        }
    }

    [TestCase(100)]
    [TestCase(-100)]
    public void A_card_flies_on_an_arc_upwards_swings_past_its_place_and_ends_on_it(float x)
    {
        var card = new SceneObject("Card").EnterScene().transform;
        var way = new List<Vector3>();
        var flight = card.FlyTo(new Vector3(x, 0, 0), Timing.CardFlies).AfterEachStep(() => way.Add(card.Position));
        host.RunUntil(() => flight.IsDone);

        Assert.That(way.Max(place => place.Y), Is.InRange(5, 10));
        Assert.That(way.Min(place => place.Y), Is.Zero);
        Assert.That(way.Max(place => place.X / x), Is.EqualTo(1.04f).Within(0.005f));
        Assert.That(way[^1], Is.EqualTo(new Vector3(x, 0, 0)));
    }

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

        public void HearSignal(string signal) => isUnblocked |= signal == Signals.Unblock;

        public void WaitForUnblock(HeadlessHost host)
        {
            isUnblocked = false;
            host.RunUntil(() => isUnblocked, seconds: 0.5f);
        }
    }
}
