/*
 * Tests how TrellAchievementsSource and AchievementStatuses follow the server through a session.
 * The source writes progress into the statuses, while Achievements takes its definitions from the
 * source. Load connects the three, opens a session and waits for the first list, so every test
 * starts with greedy at 3 of 5 and humble at 0 of 5. The tests then send further messages through
 * the served session or end it.
 */
using products.rewards;
using Services;
using Vesk.attributes;
using zyv.core;
using zyv.core.achievements;
using zyv.core.achievements.messages;
using zyv.core.achievements.serialization;
using zyv.core.achievements.status;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class TrellAchievementsSourceTests : SessionServerTest
{
    private static readonly AchievementID greedy = new("00000000-0000-0000-0000-000000000001");
    private static readonly AchievementID humble = new("00000000-0000-0000-0000-000000000002");

    private AchievementStatuses statuses = null!;
    private TrellAchievementsSource source = null!;
    private ServedSession served = null!;

    /// <summary>
    /// The order matters: the source needs the statuses when it is made, and FeedHub must come
    /// before Request, which throws without a session.
    /// </summary>
    [SetUp]
    public void Load()
    {
        Server.On("GetAchievements", (session, _) => session.Send(new ListAchievements { Achievements = [Progress(greedy, 3), Progress(humble, 0)] }));
        var achievements = Managers.Add(new Achievements());
        statuses = Managers.Add(new AchievementStatuses());
        source = new TrellAchievementsSource(statuses, Hub, new PlayerDataFactory());
        achievements.SetSource(source);
        served = FeedHub();
        statuses.Request();
        Await(() => statuses.Initialized);
    }

    [Test]
    public void Progress_moves_the_one_achievement()
    {
        var status = statuses.All[greedy];
        Assert.That((status.Previous, status.Current, status.Max, status.IsCompleted()), Is.EqualTo((0, 3, 5, false)));
        // The versions of the two collections are added up, so that one comparison shows that
        // neither moves while a single status does.
        var (one, all) = (status.Version, source.Version + statuses.Version);

        // Progress goes from 3 to 4, and the completion, which carries no number, fills it up to
        // the maximum of 5. That leaves Previous at 4. The two messages move the status's own
        // Version by one.
        served.Send(Progress(greedy, 4), new AchievementCompleted { Achievement = Achievement(greedy) });
        Await(status.IsCompleted);

        Assert.That((status.Previous, status.Current), Is.EqualTo((4, 5)));
        Assert.That((status.Version - one, source.Version + statuses.Version - all), Is.EqualTo((1, 0)));
        Assert.That(statuses.All[humble].Current, Is.Zero);
    }

    [Test]
    public void A_second_list_replaces_the_first()
    {
        // The new list leaves out greedy, so a count that falls from two to one shows that it has
        // arrived.
        served.Send(new ListAchievements { Achievements = [Progress(humble, 2)] });
        Await(() => source.All.Count == 1);

        Assert.That(statuses.All.Keys, Is.EqualTo(new[] { humble }));
        Assert.That(statuses.All[humble].Current, Is.EqualTo(2));
        Assert.That(Logged, Has.None.StartsWith("Error"));
    }

    [Test]
    public void They_end_with_the_session_and_come_again_with_the_next()
    {
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !source.Initialized);
        // After a logout the source shows an empty collection, whereas the statuses throw on
        // reading and on a request.
        Assert.That(source.All, Is.Empty);
        Assert.That(() => statuses.All, Throws.InvalidOperationException.With.Message.EqualTo("zyv.core.achievements.status.AchievementStatuses:Managers not initialized."));
        Assert.That(statuses.Request, Throws.InvalidOperationException);

        FeedHub();
        statuses.Request();
        Await(() => statuses.Initialized);
    }

    [Test]
    public void A_completed_achievement_brings_its_rewards()
    {
        // The server sends rewards as an attribute of the achievement; the message's Rewards
        // property must find them there.
        var rewards = new ReadOnlyAttribute<RewardDefinition[]>(CoreAttributes.Rewards.Key, [new NoReward()], null, null);
        AchievementCompleted? heard = null;
        // The listener runs when the hub delivers the message, which is later than Send, hence the
        // wait for heard.
        Hub.AddListener<AchievementCompleted>(Hear);

        served.Send(new AchievementCompleted { Achievement = new() { AchievementID = greedy, Attributes = new([rewards]) } });
        Await(() => heard is not null);

        Assert.That(heard!.Rewards, Has.One.TypeOf<NoReward>());

        void Hear(AchievementCompleted message) => heard = message;
    }

    private static SerializableAchievement Achievement(AchievementID id) => new() { AchievementID = id };

    /// <summary>
    /// Five activations complete an achievement here, so the activations given should stay below
    /// five for one still in progress.
    /// </summary>
    private static AchievementProgress Progress(AchievementID id, int activations) =>
        new() { Achievement = Achievement(id), Activations = activations, ActivationsNeeded = 5 };
}
