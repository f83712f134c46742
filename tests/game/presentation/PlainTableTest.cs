using marro;
using ravirorade.obel;
using Stage;
using Stage.Drawing;
using Tricks.Table;
using tricks.client.achievements;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.messages;
using vorn.match;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.loader;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.match.data;
using zyv.core.match.sequence;
using zyv.core.match.sequence.commands;

namespace Tests;

public enum MatchKind { AgainstTheComputer, TwoPeople, Gifts, ChangingHand }

/// <summary>Plays a real match on the <see cref="PlainTable"/>, and holds the table against the messages after every sequence.</summary>
public abstract class PlainTableTest
{
    // This table has nothing to show a choice, an effect or a result with.
    private readonly SequenceCommandFactory factory = new(new ZOVObelSequenceCommands(), new MessageCommands(
        message => message is not (EntityMoved or AttributeModified or AttributeRemoved or EntityAdded or EntityIntroduced or EntityDestroyed)));

    private MessageReader reader = null!;
    private int enqueued;
    private string? disagreement;

    protected HeadlessHost Host { get; private set; } = null!;

    private protected RecordedMatch Match { get; private set; } = null!;

    protected Entities Mirror { get; private set; } = null!;

    protected ViewManager Views { get; private set; } = null!;

    protected MatchCommandQueue Queue { get; private set; } = null!;

    protected List<ContainerView> Piles { get; private set; } = [];

    protected IEnumerable<UnitView> CardViews => Piles.SelectMany(pile => pile.views);

    protected static bool IsFlying => Scenes.Find<PathAnimator>() is not null;

    [TearDown]
    public void EndHost() => Host?.Dispose();

    /// <summary>In a host of its own, the table shows the match's first state.</summary>
    protected void Lay(MatchKind kind, int seed = 1, int victoryScore = 2, bool hasPaths = true)
    {
        EndHost();
        Host = new HeadlessHost();
        Match = new RecordedMatch(Setup(kind, seed, victoryScore));
        (reader, enqueued, disagreement) = (new MessageReader(), 0, null);
        reader.Read(new SerializedGameState { Entities = Match.FirstState });

        new SceneObject("Managers", Finder.TAG) { new CommandExecutor(), new AccountProvider(), new TricksAchievements(), Loader.OverResources() }.EnterScene();
        if (hasPaths)
            PlainTable.RegisterPaths();
        PlainTable.EnterScene();
        EntitiesProvider.Find().Initialize(Mirror = new PlainEntities(Match.FirstState));
        (Views, Queue, Piles) = (Host.Find<ViewManager>()!, Host.Find<MatchCommandQueue>()!, [.. Scenes.FindAll<ContainerView>()]);
        Views.OnDeserialize();
        Host.RunFrames(2);
    }

    /// <summary>As in the game, the commands are made long before their turn.</summary>
    /// <param name="end">The first of the match's sequences that is left for later; without it, none is.</param>
    /// <param name="tamper">Gives what is to run in place of a sequence's command.</param>
    protected void EnqueueUpTo(int? end = null, Func<SequenceCommand, Command>? tamper = null)
    {
        for (; enqueued < (end ?? Match.Sequences.Count); enqueued++)
        {
            var index = enqueued;
            var command = CommandFor(Match.Sequences[index]);
            Queue.Enqueue(tamper?.Invoke((SequenceCommand)command) ?? command);
            Queue.Enqueue(new AtomicAction(() => CheckAfter(index)));
        }
    }

    protected Command CommandFor(SequenceElement element) => factory.GetCommand(element);

    /// <summary>Runs frames until nothing waits and nothing flies.</summary>
    protected void Settle()
    {
        Host.RunUntil(() => !Queue.Active && !IsFlying, seconds: 1000);
        Host.RunFrames();
    }

    /// <summary>Comes to that sequence in no time.</summary>
    protected void SkipTo(int index)
    {
        Host.SkipsAnimations = true;
        EnqueueUpTo(index);
        Settle();
        Host.SkipsAnimations = false;
    }

    /// <summary>Plays the rest of the match. Then the mirror is the rules' table, and nothing is left of any flight.</summary>
    /// <param name="complaints">A part of each kind of warning or error that is expected in the log.</param>
    protected void PlayToTheEnd(params string[] complaints)
    {
        EnqueueUpTo();
        Settle();

        AssertAtRest(complaints);
        Assert.That(MessageReader.Describe(Serialize(Mirror.Playmat!)), Is.EqualTo(MessageReader.Describe(Match.LastState)));

        // A card at rest has its own request and that of its pile. One that went back twice would lie in the pool twice, or in use too.
        var pool = Host.Find<PoolManager>()!.positions;
        List<UnitPosition> requests = [.. CardViews.SelectMany(card => card.positions)];
        Assert.That(pool.GetStatistics(), Does.StartWith($"spawned:{requests.Count},"));
        pool.Empty(requests.Add);
        Assert.That(requests.Distinct().Count(), Is.EqualTo(requests.Count));
    }

    /// <summary>Every sequence so far was right, and every card shows its face in the place that its pile gives it.</summary>
    protected void AssertAtRest(params string[] complaints)
    {
        var logged = Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.ToString());
        Assert.That(logged.Select(entry => complaints.FirstOrDefault(entry.Contains) ?? entry).Distinct(), Is.EqualTo(complaints));
        Assert.That(disagreement, Is.Null);
        Assert.That(Scenes.FindAll<UnitView>(), Is.SubsetOf(CardViews));

        var places = CardViews.Select(card => card.t.Position).ToList();
        Piles.ForEach(pile => pile.LayoutViews());
        Host.RunFrames();
        foreach (var (card, place) in CardViews.Zip(places))
        {
            Assert.That(Vector3.Distance(card.t.Position, place), Is.LessThan(0.01f));
            Assert.That((card.positions.Count, card.gameObject.IsActive), Is.EqualTo((2, card.parent is not HiddenPile)));
            if (card.gameObject.IsActive)
                Assert.That(card.Get<CardLook>()!.Face, Is.EqualTo(PlainTable.FaceOf(card.data!)));
        }
    }

    private static TricksMatchInitData Setup(MatchKind kind, int seed, int victoryScore)
    {
        var setup = kind switch
        {
            MatchKind.AgainstTheComputer => TricksTable.Setup(seed, people: 1, "Solo"),
            MatchKind.ChangingHand => TricksTable.Setup(seed, people: 1, "Challenge"),
            MatchKind.Gifts when seed % 2 == 0 => TricksTable.Setup(seed, people: 1, "Solo"),
            _ => TricksTable.Setup(seed, people: 2, "PassAndPlay"),
        };
        setup.victoryScore = victoryScore;
        if (kind == MatchKind.Gifts)
            setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        if (kind == MatchKind.ChangingHand)
            setup.RuleSet = [seed % 2 == 0 ? TricksRuleSet.LostInTheWoods : TricksRuleSet.LostInTheWoodsHeroic];
        return setup;
    }

    private static SerializedEntity Serialize(EntityComponent entity) =>
        new() { EntityID = entity.EntityID, EntityName = entity.EntityName, Attributes = entity, Children = [.. entity.Children.Select(Serialize)] };

    /// <summary>It runs in the queue, which would swallow a failed assertion.</summary>
    private void CheckAfter(int index)
    {
        foreach (var message in RecordedMatch.MessagesOf(Match.Sequences[index]))
            reader.Read(message);
        if (disagreement is not null)
            return;

        var (mirrored, told) = (MessageReader.Describe(Serialize(Mirror.Playmat!)), reader.Describe());
        if (!mirrored.SequenceEqual(told))
            disagreement = $"After sequence {index} the mirror has {mirrored.Except(told).FirstOrDefault()}, not {told.Except(mirrored).FirstOrDefault()}.";
        else if (Piles.Find(pile => !pile.views.Select(card => card.data).SequenceEqual(pile.data!.Children)) is { } wrong)
            disagreement = $"After sequence {index} the pile {wrong.Name} doesn't hold what the mirror says.";
    }
}
