/*
 * Checks how actions hand contexts to their children, chain, undo and send messages, by playing
 * small probe actions on a fresh TestMatch. Look keeps the context it ran with, Pair returns two
 * children, and Undoable notes its name when its undo is run. The probes record something once
 * they are played, so assertions about them have to come after Play.
 */
using Vesk.actions;
using Vesk.context;
using Vesk.messages;

namespace Tests.Actions;

public class ActionTests
{
    private TestMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new TestMatch();

    [Test]
    public void A_child_takes_a_copy_of_its_parent_s_context_unless_it_has_one()
    {
        // owner gets a context of its own before the parent runs; heir has none and must inherit.
        var (heir, owner) = (new Look(match), new Look(match).WithContext(match.Lay("Other")));
        var parent = new Pair(match, heir, owner).WithContext(new Context(match.Playmat).Where("x", 1));

        match.Play(parent);

        Assert.That(heir.Seen!.Target, Is.EqualTo(match.Playmat));
        Assert.That(heir.Seen.Parameters["x"], Is.EqualTo(1));
        Assert.That(heir.Seen, Is.Not.SameAs(parent.context));
        Assert.That(owner.Seen!.Target.Name, Is.EqualTo("Other"));
    }

    [Test]
    public void A_chain_gives_its_context_to_all_and_takes_over_their_parameters()
    {
        var (first, second) = (new Look(match), new Look(match));
        // The chain's target wins over Other, but the x = 1 carried by first replaces the chain's
        // 2, and second and the chain itself then see 1 as well.
        first.WithContext(new Context(match.Lay("Other")).Where("x", 1));
        var chain = new ChainedAction(match, first, second).WithContext(new Context(match.Playmat).Where("x", 2));

        match.Play(chain);

        Assert.That(new[] { first.Seen!.Target, second.Seen!.Target }, Is.All.EqualTo(match.Playmat));
        Assert.That(new[] { first.Seen, second.Seen, chain.context }.Select(context => context.Parameters["x"]), Is.All.EqualTo(1));
    }

    [Test]
    public void The_shared_empty_action_carries_no_parameters_from_chain_to_chain()
    {
        var look = new Look(match);

        // match.Nothing is one instance used by both chains. If it kept x = 1 from the first, the
        // second chain would take it over and pass it to look.
        match.Play(new ChainedAction(match, match.Nothing).WithContext(new Context(match.Playmat).Where("x", 1)));
        match.Play(new ChainedAction(match, match.Nothing, look));

        Assert.That(look.Seen!.Parameters, Is.Empty);
    }

    [Test]
    public void A_chain_is_undone_from_its_end()
    {
        var undone = new List<string>();
        var chain = new ChainedAction(match, new Undoable(match, "a", undone), new Undoable(match, "b", undone));

        match.Play(chain.Undo(new Context(match.Playmat)));

        Assert.That(undone, Is.EqualTo(["b", "a"]));
    }

    [Test]
    public void A_missing_context_or_action_is_named()
    {
        Assert.That(new NoopAction(match).ToString(), Is.EqualTo("NoopAction"));
        // The cast picks the overload, since WithContext also takes an entity.
        Assert.That(() => new NoopAction(match).WithContext((Context)null!), Throws.ArgumentException.With.Message.EndsWith("NoopAction"));
        // AsAction is an extension method, so a null sequence reaches its body and has to be
        // caught there.
        Assert.That(() => ((IEnumerable<Action>)null!).AsAction(match), Throws.ArgumentNullException);
    }

    [Test]
    public void A_sanitized_message_is_a_copy_with_the_same_content()
    {
        var message = new EntityMoved { EntityID = match.Playmat.EntityID, PositionInParent = 3 };

        match.Play([message.Send(match, sanitize: true), message.Send(match)]);

        var (copy, same) = (match.SentOf<EntityMoved>().First(), match.SentOf<EntityMoved>().Last());
        Assert.That(same, Is.SameAs(message));
        Assert.That(copy, Is.Not.SameAs(message));
        Assert.That((copy.EntityID, copy.PositionInParent), Is.EqualTo((message.EntityID, 3)));
    }

    private sealed class Look(Vesk.Match m) : Action(m)
    {
        /// <summary>
        /// Null until the action runs. It holds the context object itself, not a copy, so tests can
        /// compare identity.
        /// </summary>
        public Context? Seen { get; private set; }

        public override IEnumerable<Action> execute()
        {
            Seen = context;
            yield break;
        }
    }

    private sealed class Pair(Vesk.Match m, Action first, Action second) : Action(m)
    {
        public override IEnumerable<Action> execute() => [first, second];
    }

    private sealed class Undoable(Vesk.Match m, string name, List<string> undone) : Action(m)
    {
        public override IEnumerable<Action> execute() => [];

        /// <summary>
        /// An iterator, so the name is noted when the result is walked, not when undo is called.
        /// </summary>
        public override IEnumerable<Action> undo(Context context)
        {
            undone.Add(name);
            yield break;
        }
    }
}
