using marro;
using ravirorade.match.behaviours;
using ravirorade.match.hints;
using ravirorade.match.input;
using ravirorade.match.selection;
using ravirorade.match.tutorial;
using ravirorade.match.vesk;
using ravirorade.ui;
using ravirorade.wyl;
using Stage;
using tricks.match;
using vorn.match;
using zyv.core;
using zyv.core.data;
using zyv.core.match.selection;

namespace Tricks.Matches;

/// <summary>What a match needs that has no face: the road of its messages, its mirror, its open choice, and who knows its views.</summary>
internal static class MatchServices
{
    /// <summary>Where the rules run: on this device, or on a server. The match's start brings one of them to notice.</summary>
    public static SceneObject[] BuildHosts() => [new("Match on this device") { new TricksVeskOfflineMatch() }, new("Match on a server") { new ZOVVeskOnlineMatch() }];

    /// <remarks>Whoever builds the cards and their paths gives them to its <see cref="ViewManager"/> and <see cref="PoolManager"/>.</remarks>
    public static SceneObject Build() => new("Match", Finder.TAG)
    {
        // The road of the rules' messages.
        new SubscriptionProvider(),
        new TricksMatchHub(),
        new ZOVMatchMessageDispatcher(),
        new SimpleGameMessageQueue(),
        new ZOVMatchMessageConsumer(),
        new MatchCommandQueue(),
        new GameChatProvider(),
        new PlayerOnlineStatusMonitor(),

        // The mirror, and what follows it.
        new ZOVEntitiesProvider(),
        new UpdateManager(),
        new TricksArchetypeProvider(),
        new TricksViewManager(),
        new PoolManager(),

        // The open choice.
        new Selection(),
        new SelectionRegistrar(),
        new ZOVHintManager(),
        new ZOVSelectionResponder(),
        new DragTargetManager(),
        new TutorialEffects(),
        new WylManager(),
    };
}
