using System.Collections;
using analytics;
using offlineChallenges;
using Stage;
using vorn.analytics.messages;
using vorn.match;
using vorn.src.match.input;
using vorn.src.menus;
using zyv.core;

namespace vorn.src.challenges;

/// <summary>Lists what is still to achieve, under the player's level. <see cref="commands.ShowAndUpdateChallengeDialog"/> opens and drives it.</summary>
public sealed class GameChallengeDialogRenderer : DialogRenderer
{
    /// <summary>Shown when nothing is left to do.</summary>
    [Authored] public SceneObject congratulations = null!;

    [Authored] public LevelUpBarRenderer levelUpBar = null!;

    /// <summary>Challenges beyond the last slot aren't shown, but count all the same.</summary>
    [Authored] public List<ChallengeRenderer> ChallengeRenderers = [];

    [Authored] public SceneObject doneButtons = null!;

    [Authored]
    private readonly WiredEvent dialogClosed = new();

    public bool Closable { get; private set; } = true;

    public WiredEvent DialogClosed => dialogClosed;

    /// <summary>For whatever else tells how much is done: raised when the dialog opens, and after each count-up.</summary>
    [Authored]
    public WiredEvent SlotsChanged { get; } = new();

    public override IEnumerator Show()
    {
        yield return base.Show();
        foreach (var marker in Scenes.FindAll<ChallengeCompletedSubscriber>())
            marker.Clear();

        var active = Finder.FindOrThrow<Challenges>().ActiveChallenges.ToList();
        congratulations.IsActive = active.Count == 0;
        foreach (var (index, slot) in ChallengeRenderers.Index())
        {
            // So that it forgets its outro, if the dialog comes back before it had wholly gone.
            slot.gameObject.IsActive = false;
            if (index >= active.Count)
                continue;
            slot.gameObject.IsActive = true;
            slot.Render(active[index]);
        }
        SlotsChanged.Raise();
    }

    /// <summary>Accepts their progress as seen, one after another.</summary>
    public IEnumerator CountUpChallenges(IReadOnlyList<ChallengeDefinition> active)
    {
        foreach (var challenge in active.Where(challenge => !challenge.HasBeenChecked))
        {
            var slot = SlotOf(challenge);
            if (slot is not null)
                yield return slot.CountUp();
            challenge.MarkProgressAsChecked();
            if (!challenge.LastCheckedProgressCompleted)
                continue;

            AnalyticsSingleton.getManager().logAnalyticsMessage(new AnalyticsChallengeComplete(challenge, game: ""));
            ChallengeAchievements.UnlockAchievement(challenge);
            slot?.Completed();
            yield return levelUpBar.ChallengeCompleted();
        }
    }

    /// <summary>Completed challenges leave their slots to those that have become active.</summary>
    public IEnumerator ShowNewChallenges(IReadOnlyList<ChallengeDefinition> previous, IReadOnlyList<ChallengeDefinition> current)
    {
        Queue<ChallengeDefinition> newcomers = new(current.Where(challenge => !previous.Contains(challenge) || SlotOf(challenge) is null));
        foreach (var slot in previous.Where(challenge => challenge.LastCheckedProgressCompleted).Select(SlotOf).OfType<ChallengeRenderer>())
        {
            yield return slot.TransitionOut();
            if (newcomers.TryDequeue(out var next))
                yield return slot.TransitionIn(next);
        }
        congratulations.IsActive = current.Count == 0;
        SlotsChanged.Raise();
    }

    public void DoneButtonActive(bool active) => doneButtons.IsActive = Closable = active;

    public void Close()
    {
        if (!Closable)
            return;
        Clock.Scale = 1;
        Hide();
        StartRoutine(FreeTableWhenHidden());
        dialogClosed.Raise();
    }

    public override void GoBack()
    {
        if (!Closable)
            return;
        base.GoBack();
        dialogClosed.Raise();
    }

    protected override void addDataToModel() => model!.Composition.Add(new EndOfGameViewModel());

    /// <summary>The base would hide it in the middle of a count, and tell nobody.</summary>
    protected override void reactToBackKey() => GoBack();

    private IEnumerator FreeTableWhenHidden()
    {
        yield return WaitUntilHidden();
        Finder.TryFind<ITableInputDriver>()?.disableSelections = false;
    }

    // Not by position: a newcomer takes the slot that was freed, wherever it stands in the list.
    private ChallengeRenderer? SlotOf(ChallengeDefinition challenge) =>
        ChallengeRenderers.Find(slot => slot.Challenge == challenge && slot.gameObject.IsActiveInHierarchy);
}
