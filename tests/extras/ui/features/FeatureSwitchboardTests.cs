/*
 * Checks how feature states travel from server messages through the switchboard to the views.
 * Messages are put into the scripted session as JSON, and the frames that follow deliver them; the
 * switchboard then answers GetStatus and the views change with it. The hub must be initialized
 * with a session before anything is received.
 */
using Stage;
using Stage.UI;
using Vesk.json;
using Vesk.json.events;
using zyv.core;
using zyv.core.switchboard;
using zyv.core.switchboard.messages;
using zyv.core.trellServer;
using zyv.core.ui;
using zyv.core.ui.zelu.tooltips;

namespace Tests.ui.features;

public sealed class FeatureSwitchboardTests : SessionTest
{
    /// <summary>
    /// Holds the awkward cases: names in mixed case, an entry without a name, and a shop that is
    /// both open and closed, which counts as closed.
    /// </summary>
    private const string ChatIsOpen = """{"service":"game","open":[{"featureName":"CHAT"},{"featureName":"shop"},{}],"closed":[{"featureName":"Shop"}]}""";

    private FeatureSwitchboard switchboard = null!;

    [SetUp]
    public void MakeSwitchboard()
    {
        ZYVApplication.PretendedPlatform = RuntimePlatform.Linux;
        switchboard = Managers.Add(new FeatureSwitchboard());
    }

    [Test]
    public void Once_wanted_it_asks_once_in_every_session_and_forgets_in_between()
    {
        // A session alone sends no question; the first Request does.
        Hub.Initialize(Session);
        Host.RunFrames();
        Assert.That(Session.Written.OfType<GetFeatureStatuses_v2>(), Is.Empty);

        switchboard.Request();
        switchboard.Request();
        Receive<AllFeatureStatuses_v2>(ChatIsOpen);
        // Counted only after Receive has run two frames, so that a second question sent late would
        // be seen too.
        Assert.That(Session.Written.OfType<GetFeatureStatuses_v2>().Count(), Is.EqualTo(1));
        Assert.That((switchboard.Initialized, switchboard.GetStatus("chat"), switchboard.GetStatus("shop")), Is.EqualTo((true, true, false)));

        Session.Close(TrellSession.DisconnectReasons.Logout);
        Host.RunFrames();
        Assert.That((switchboard.Initialized, switchboard.GetStatus("chat")), Is.EqualTo((false, false)));

        var next = new ScriptedSession();
        // Request is not called again: the earlier wish outlives the session, and the new one is
        // asked as soon as the hub has it.
        Hub.Initialize(next);
        Assert.That(next.Written.OfType<GetFeatureStatuses_v2>().Count(), Is.EqualTo(1));
    }

    /// <summary>
    /// The platform is raw JSON, so the name brings its own quotes. The list leaves the shop closed
    /// and the chat open, and the two notices reverse both: where they count the result is (true,
    /// false), otherwise it stays (false, true).
    /// </summary>
    [TestCase("\"Linux\"", true)]
    [TestCase("0", true)]
    [TestCase("32", false)]
    [TestCase("null", false)]
    public void A_notice_counts_on_its_own_platform_only(string platform, bool counts)
    {
        Hub.Initialize(Session);
        Receive<AllFeatureStatuses_v2>(ChatIsOpen);

        Receive<FeatureIsOpen>($$"""{"feature":{"featureName":"Shop"},"platform":{{platform}}}""");
        Receive<FeatureIsClosed>($$"""{"feature":{"featureName":"Chat"},"platform":{{platform}}}""");

        Assert.That((switchboard.GetStatus("shop"), switchboard.GetStatus("chat")), Is.EqualTo((counts, !counts)));
    }

    [Test]
    public void Views_follow_their_feature_also_when_an_empty_list_closes_it()
    {
        var (button, validated, tooltip) = (new Button(), new Button(), new StringTooltipSource { TooltipString = "Talk" });
        var (window, excuse) = (new SceneObject("Window"), new SceneObject("Excuse"));
        // The window is active while the feature is open and the excuse while it is closed,
        // because only the window sets EnabledWithFeature.
        new SceneObject("Chat")
        {
            button, tooltip, window, excuse,
            new DisableFeatureButton { Feature = "Chat" },
            new DisabledFeatureTooltipChange { Feature = "Chat", disabledTooltip = "Closed" },
            new FeatureGameObject { Feature = "Chat", featureObject = window, EnabledWithFeature = true },
            new FeatureGameObject { Feature = "Chat", featureObject = excuse },
            new EventsForFeatureState { Feature = "Chat", onFeatureStateChange = new WiredEvent<bool>().Call(Happened, static (happened, isOpen) => happened.Add($"{isOpen}")) },
            new SceneObject("Validated") { validated, new SelectableValidator(), new DisableFeatureValidator { Feature = "Chat" } },
        }.EnterScene();
        Hub.Initialize(Session);
        Host.RunFrames();
        // Before any list has come the feature is treated as closed, but no state change is raised
        // for that.
        AssertShown(isOpen: false, "Closed", heard: "");

        Receive<AllFeatureStatuses_v2>(ChatIsOpen);
        AssertShown(isOpen: true, "Talk", heard: "True");

        // The chat is not named as closed here; its absence from the open list is enough. The
        // tooltip has gone from "Closed" to "Talk" and back, so its own text must survive being
        // replaced.
        Receive<AllFeatureStatuses_v2>("""{"open":[]}""");
        AssertShown(isOpen: false, "Closed", heard: "False");

        void AssertShown(bool isOpen, string text, string heard)
        {
            Assert.That(new[] { button.Interactable, validated.Interactable, window.IsActive, !excuse.IsActive }, Is.All.EqualTo(isOpen));
            Assert.That((tooltip.TooltipString, TakeHappened()), Is.EqualTo((text, heard)));
        }
    }

    [TestCase(false, 1)]
    [TestCase(true, 0)]
    public void An_object_that_is_missing_is_an_error_unless_it_may_be(bool failSilently, int errors)
    {
        new SceneObject("Shop") { new FeatureGameObject { failSilently = failSilently } }.EnterScene();
        Host.RunFrames(3);

        // Three frames have run, so a count of one also shows that the error is not repeated in
        // each frame.
        Assert.That(Logged.Count(entry => entry.Contains("Null ref to featureObject on Shop!")), Is.EqualTo(errors));
    }

    private void Receive<T>(string json) where T : NetworkMessageEvent
    {
        Session.Incoming.Enqueue(JSON.Deserialize<T>(json)!);
        Host.RunFrames(2);
    }
}
