namespace Stage.Animation;

/// <summary>The tweens that are moving, in the order in which they were made.</summary>
internal sealed class TweenRunner(World world)
{
    private readonly List<Tween> moving = [];

    public void Add(Tween tween)
    {
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        moving.Add(tween);
    }

    public void Run(bool late)
    {
        // Those that callbacks make wait for the next pass: a tween that starts its successor can't hold up the frame.
        var count = moving.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = moving[i];
            if (tween.IsLate == late && IsMoving(tween))
                tween.Step(world.SkipsAnimations);
            tween.IsListed = IsMoving(tween);
            if (tween.IsListed)
                moving[kept++] = tween;
        }
        moving.RemoveRange(kept, count - kept);
    }

    private static bool IsMoving(Tween tween) => !tween.IsDone && !tween.IsPaused;
}
