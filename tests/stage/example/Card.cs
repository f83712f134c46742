using System.Collections;
using Stage;

namespace Tests.Example;

/// <summary>A card that can fly to a place on the table.</summary>
public sealed class Card : Component
{
    private const float MetresPerSecond = 10;

    public IEnumerator FlyTo(Vector3 target)
    {
        while (transform.Position != target)
        {
            transform.Position = Vector3.StepTowards(transform.Position, target, MetresPerSecond * Clock.FrameTime);
            yield return null;
        }
    }
}
