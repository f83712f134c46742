using System.Collections;
using marro;
using offlineChallenges;
using Stage;
using Stage.Animation;
using Stage.UI;
using zyv.core.loader;

namespace vorn.src.challenges;

/// <summary>A slot of the challenge dialog. It shows the progress that the player has seen, and counts up to what they haven't.</summary>
public class ChallengeRenderer : ObelView
{
    public const string OutroTrigger = "Outro";
    public const string IntroTrigger = "Intro";
    public const string ChallengeProgressProperty = "challengeProgress";

    [Authored] public Label nameRenderer = null!;
    [Authored] public Image iconRenderer = null!;
    [Authored] public Label progressRenderer = null!;

    /// <summary>On this object. It must signal "Unblock" at the end of the outro and of the intro.</summary>
    [Authored] public Animator animator = null!;

    /// <summary>Seconds between two counted steps.</summary>
    [Authored] public float CountUpTick = 1;

    public ChallengeDefinition? Challenge { get; private set; }

    public virtual void Render(ChallengeDefinition challenge)
    {
        Challenge = challenge;
        nameRenderer.Text = NameOf(challenge);
        if (IconOf(challenge) is { } icon)
            iconRenderer.Sprite = icon;
        else
            Log.Error($"Couldnt find Sprite for {challenge.Icon}");
        ShowCount(Math.Min(challenge.LastCheckedProgress, challenge.Required), challenge.Required);
    }

    public virtual IEnumerator CountUp()
    {
        while (!animator.IsInitialised || Challenge is null)
            yield return null;

        for (var counter = Challenge.LastCheckedProgress; counter < Math.Min(Challenge.Progress, Challenge.Required);)
        {
            animator.SetTrigger(ChallengeProgressProperty);
            for (var due = Clock.UnscaledTime + CountUpTick; Clock.UnscaledTime < due;)
                yield return null;
            ShowCount(++counter, Challenge.Required);
        }
        animator.ResetTrigger(ChallengeProgressProperty);
    }

    /// <summary>The count has reached what is required.</summary>
    public virtual void Completed() { }

    public IEnumerator TransitionIn(ChallengeDefinition challenge)
    {
        Render(challenge);
        return Play(IntroTrigger);
    }

    public virtual IEnumerator TransitionOut() => Play(OutroTrigger);

    protected virtual string NameOf(ChallengeDefinition challenge) => challenge.Name;

    protected virtual Sprite? IconOf(ChallengeDefinition challenge) => Loader.LoadSprite(challenge.Icon, context: this);

    protected virtual void ShowCount(int count, int required) => progressRenderer.Text = $"{count}/{required}";

    private IEnumerator Play(string trigger)
    {
        PlayTrigger(trigger);
        return WaitForSignal(Unblock);
    }
}
