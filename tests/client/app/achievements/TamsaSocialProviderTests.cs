using Stage;
using Tests.Progress;
using zyv.core;
using zyv.core.social;

namespace Tests;

public sealed class TamsaSocialProviderTests : ProgressTest, IGamesService
{
    private const string Done = "done";

    private readonly List<string> reports = [];
    private bool knowsPlayer;
    private bool confirms;
    private Action? answer;
    private TamsaSocialProvider provider = null!;

    [SetUp]
    public void SignIn()
    {
        (knowsPlayer, confirms, answer) = (true, true, null);
        reports.Clear();
        provider = new TamsaSocialProvider(this);
        new SceneObject("Platform", Finder.TAG) { provider }.EnterScene();
    }

    [Test]
    public void Only_what_the_service_has_not_confirmed_is_reported_and_only_once_it_has_answered()
    {
        provider.UnlockAchievement("early");
        provider.StartRoutine(provider.Initialize());
        provider.UnlockAchievement("early");
        answer!();

        confirms = false;
        provider.UnlockAchievement("lost");
        confirms = true;
        foreach (var id in new[] { "lost", "lost", Done })
            provider.UnlockAchievement(id);
        provider.ReportProgress("half", 50);

        Assert.That(reports, Is.EqualTo(["lost 100", "lost 100", "half 50"]));
        Assert.That(new[] { "lost", Done, "half", "early" }.Select(provider.IsCompleted), Is.EqualTo([true, true, false, false]));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void It_waits_for_the_service_and_then_goes_on_also_without_a_known_player(bool isKnown)
    {
        knowsPlayer = isKnown;
        provider.StartRoutine(provider.Initialize());
        Assert.That(provider.Initialized, Is.False);

        answer!();
        Assert.That((provider.Initialized, provider.UserLoggedIn), Is.EqualTo((true, isKnown)));
    }

    [Test]
    public void A_challenge_that_is_complete_is_unlocked_with_the_next_sync()
    {
        provider.StartRoutine(provider.Initialize());
        answer!();
        Store.CheatChallengeProgress(1, start: 1, end: 2);
        Store.ChallengesByID[1001].MarkProgressAsChecked();
        Store.TryToSyncProgressWithServer();

        Assert.That(reports, Is.EqualTo(["achievement_1001 100"]));
    }

    void IGamesService.SignIn(Action<bool> answered) => answer = () => answered(knowsPlayer);

    void IGamesService.LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> loaded) => loaded([new(Done, true), new("lost", false)]);

    void IGamesService.ReportProgress(string id, double progress, Action<bool> answered)
    {
        reports.Add($"{id} {progress}");
        answered(confirms);
    }

    void IGamesService.ShowAchievements() { }
}
