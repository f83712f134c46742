using Stage;
using Stage.Animation;

namespace Tests.Animation;

/// <summary>A sprite with an animator, in frames of a quarter of a second, whose signals are written down.</summary>
public abstract class AnimationTest : StageTest
{
    protected Animator Animator { get; private set; } = null!;

    protected SceneObject Animated => Animator.gameObject;

    protected float Alpha => Animator.Get<SpriteRenderer>()!.Colour.A;

    protected void Play(AnimatorController controller)
    {
        Host.FrameLength = 0.25f;
        Animator = new Animator { Controller = controller };
        new SceneObject("Effect")
        {
            new Transform { LocalPosition = new Vector3(10, 0, 0), LocalScale = Vector3.One * 2 },
            Animator,
            new SpriteRenderer(),
            new Listener { Heard = Happened },
            new SceneObject("Spark") { new SpriteRenderer() },
        }.EnterScene();
    }

    /// <summary>A value after each of the next frames.</summary>
    protected T[] Watch<T>(int frames, Func<T> value) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        Host.RunFrames(1);
        return value();
    })];

    protected sealed class Listener : Component, IHearsSignals
    {
        public float Number;
        public int Points;

        public List<string> Heard { get; init; } = [];

        public void HearSignal(string signal) => Heard.Add(signal);
    }
}
