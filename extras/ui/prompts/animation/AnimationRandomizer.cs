using System.Collections;
using Stage;
using Stage.Animation;

namespace marro.animation;

/// <summary>Gives numbers of several animators new random values, each at its own pace, so that their loops don't run in step.</summary>
public class AnimationRandomizer : Component, IOnActivated, IOnDeactivated
{
    [Authored]
    public List<AnimationRandomizerData> randomizers = [];

    private readonly List<Routine> rollRoutines = [];

    void IOnActivated.OnActivated() => rollRoutines.AddRange(randomizers.Select(entry => StartRoutine(Roll(entry))));

    void IOnDeactivated.OnDeactivated()
    {
        rollRoutines.ForEach(routine => routine.Stop());
        rollRoutines.Clear();
    }

    private static IEnumerator Roll(AnimationRandomizerData entry)
    {
        while (true)
        {
            entry.animator.SetFloat(entry.param, Scalar.Lerp(entry.min, entry.max, Random.Shared.NextSingle()));
            yield return Wait.Seconds(entry.interval);
        }
    }
}

/// <summary>One number, its range, and the seconds from one value to the next.</summary>
public class AnimationRandomizerData
{
    [Authored] public Animator animator = null!;
    [Authored] public string param = "";
    [Authored] public float interval;
    [Authored] public float min;
    [Authored] public float max = 1;
}
