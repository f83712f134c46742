using marro;
using ravirorade.data;
using ravirorade.match.behaviours;
using ravirorade.match.vesk;
using Stage;
using tricks.client.achievements;
using tricks.match;
using tricks.vesk;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.match;
using zyv.core;
using zyv.core.account;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.match.selection;
using zyv.core.session;

namespace Tests;

/// <summary>The road from the session hub to the mirror and the open choice, with real rules at its start and no view at its end.</summary>
public abstract class IntakeTest : ClientTest
{
    protected SceneObject Services { get; private set; } = null!;

    protected ZOVMatchMessageConsumer Consumer => Services.Get<ZOVMatchMessageConsumer>()!;

    protected SimpleGameMessageQueue Messages => Services.Get<SimpleGameMessageQueue>()!;

    protected Selection Choices => Services.Get<Selection>()!;

    protected TricksEntities Mirror => (TricksEntities)Services.Get<ZOVEntitiesProvider>()!.Entities;

    protected TricksMatch Rules { get; private set; } = null!;

    protected IEnumerable<string> Complaints => Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.ToString());

    [SetUp]
    public void MakeServices()
    {
        Managers.Add(new SessionProvider());
        Managers.Add(new AccountProvider());
        Managers.Add(new TricksAchievements());
        Managers.Add(new SaveMetaDataProvider()).Init();
        Managers.Add(new MatchModel());
        Services = new SceneObject("Match", Finder.TAG)
        {
            new SubscriptionProvider(), new TricksMatchHub(), new ZOVMatchMessageDispatcher(), new SimpleGameMessageQueue(),
            new ConsumerWithoutFace(), new MatchCommandQueue(), new ZOVEntitiesProvider(), new UpdateManager(), new TricksArchetypeProvider(),
            new TricksViewManager(), new PoolManager(), new Selection(), new SelectionRegistrar(), new LocalMatch(),
        }.EnterScene();
        Host.RunFrames();
    }

    /// <summary>When it returns the mirror stands, and the messages wait for the next frame.</summary>
    /// <param name="shownAs">The kind of match that the client takes it for, if not the set-up's.</param>
    protected void Start(TricksMatchInitData setup, string? shownAs = null)
    {
        var options = new GameOptionsData(shownAs ?? setup.ValueForOption("matchType", "Tutorial"), setup.options);
        Services.Get<TricksMatchHub>()!.SetGameData(new DataComposition(new IDComponent<GameID>(setup.gameID!), options));

        Rules = new TricksMatch();
        Services.Get<VeskMatch>()!.Configure(Rules, setup.GetHumanAccountIDs().FirstOrDefault());
        Rules.SetSaveData(setup.saveData);
        Rules.Configure(setup);
        Rules.Start();
    }

    private sealed class LocalMatch : VeskMatch;

    /// <summary>Effects, prompts and results need a scene; it plays only what changes the mirror.</summary>
    private sealed class ConsumerWithoutFace : ZOVMatchMessageConsumer
    {
        protected override SequenceCommandFactory createSequenceFactory() => new(createSequenceParser(), new MessageCommands(
            message => message is not (EntityMoved or AttributeModified or AttributeRemoved or EntityAdded or EntityIntroduced or EntityDestroyed)));
    }
}
