using Stage;
using zyv.core;

namespace vorn.src.challenges;

/// <summary>Lights a marker from the moment a challenge is completed until the challenge dialog opens.</summary>
public sealed class ChallengeCompletedSubscriber : Component, IOnStarted, IOnDestroyed
{
    [Authored] public SceneObject? target;

    private Challenges? challenges;

    public void OnStarted()
    {
        challenges = Finder.FindOrThrow<Challenges>();
        challenges.ChallengeCompleted.Add(ChallengeCompleted);
        Clear();
    }

    public void OnDestroyed() => challenges?.ChallengeCompleted.Remove(ChallengeCompleted);

    public void ChallengeCompleted() => target.OrNone()?.IsActive = true;

    public void Clear() => target.OrNone()?.IsActive = false;
}
