using System.Collections;
using offlineChallenges;
using platformCore.scoreboard;
using ravirorade.utils;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.challenges;

/// <summary>The level's title and the way to the next one. Whenever it appears it shows them as they are; a count-up moves it on.</summary>
public class LevelUpBarRenderer : Component, IOnActivated
{
    public const string LeveledUpProperty = "LevelUp";
    public const string ProgressingProperty = "Progressing";
    public const string ProgressProperty = "Progress";

    private const string formattedLevelText = "level.progression";
    private const int ScoreOfALevel = 100;

    [Authored] public Label text = null!;
    [Authored] public Animator XpBar = null!;

    /// <summary>Multiplies the seconds at which <see cref="curve"/> is read: the more, the faster.</summary>
    [Authored] public float levelupProgressDuration = 1;

    /// <summary>Must reach 1.</summary>
    [Authored] public Curve curve = new() { { 0, 1 } };

    private LevelUtil PlayerLevel = null!;
    private VornLevel? cachedLevel;
    private float cachedFillAmount;

    [Authored]
    public WiredEvent OnLevelChanged { get; } = new();

    public static float ConvertToFillAmount(LevelUtil? levels) =>
        levels?.GetCurrentLevel() is { } level ? Scalar.Lerp(level.InitialFillPercentage, 1, levels.PartOfLevelDone) : 0;

    public void OnActivated() => Render();

    /// <summary>A level-up leaves the title alone, so that its animation can choose the moment.</summary>
    public void Event_UpdateLevelTitle() =>
        text.Text = cachedLevel is null ? "" : L.LT(formattedLevelText, $"{cachedLevel.Level}", L.LT(cachedLevel.Title));

    /// <summary>Moves the bar to where the player stands now, through a level-up if there was one.</summary>
    public IEnumerator ChallengeCompleted()
    {
        XpBar.SetBool(ProgressingProperty, true);
        if (PlayerLevel.GetCurrentLevel() is { } current && current.Level != cachedLevel?.Level)
        {
            yield return MoveProgressBar(cachedFillAmount, 1);
            XpBar.SetTrigger(LeveledUpProperty);
            XpBar.SetFloat(ProgressProperty, 0);
            (cachedLevel, cachedFillAmount) = (current, 0);
            Unlock(current.Level);
            onLevelUp();
        }

        var target = ConvertToFillAmount(PlayerLevel);
        yield return MoveProgressBar(cachedFillAmount, target);
        XpBar.SetBool(ProgressingProperty, false);
        cachedFillAmount = target;
    }

    protected virtual void onLevelUp() => OnLevelChanged.Raise();

    private static void Unlock(int level)
    {
        Prefs.SetLastAccountInt(Challenges.TrayKey, level);
        var account = ZYVPlayerPrefs.GetString(OfflineChallenges.LastAccountKey);
        for (var reached = 2; reached <= level; reached++)
        {
            CommandUtil.Execute(new RecordScoreboardEvent(
                $"level{reached}", ScoreOfALevel, account, Prefs.PlatformScoreboardURL, ZOVConstants.PlatformClient, flushWhenDone: true));
        }
    }

    private void Render()
    {
        PlayerLevel = Finder.FindOrThrow<LevelUtil>();
        (cachedLevel, cachedFillAmount) = (PlayerLevel.GetCurrentLevel(), ConvertToFillAmount(PlayerLevel));
        Event_UpdateLevelTitle();
        StartRoutine(FillOnceActive());
    }

    // An inactive animator takes no parameter.
    private IEnumerator FillOnceActive()
    {
        while (!XpBar.gameObject.IsActiveInHierarchy)
            yield return null;
        XpBar.SetFloat(ProgressProperty, cachedFillAmount);
    }

    private IEnumerator MoveProgressBar(float start, float target)
    {
        var startedAt = Clock.UnscaledTime;

        // By the curve too: rounding, or an animator that was deactivated, may keep the bar below its target for ever.
        for (var part = 0f; part < 1 && XpBar.GetFloat(ProgressProperty) < target;)
        {
            part = Clock.SkipsAnimations ? 1 : Math.Clamp(curve.At((Clock.UnscaledTime - startedAt) * levelupProgressDuration), 0, 1);
            XpBar.SetFloat(ProgressProperty, Scalar.Lerp(start, target, part));
            yield return null;
        }
    }
}
