/*
 * Checks that an ability's state machine does one step per run and keeps its place in the ability
 * itself. Journey has two steps: BeginExecution moves the state to 5, and the step bound to 5
 * moves it to completed. Game holds at most one active ability, which the machine finds through
 * AbilityStack. Each step logs the state it found, so the log shows the order.
 */
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.entities;
using Vesk.utils.ids;

namespace Tests.Abilities;

public class AbilityStateMachineTests
{
    private Game game = null!;
    private Journey journey = null!;

    [SetUp]
    public void MakeGame() => journey = new Journey(game = new Game());

    /// <summary>
    /// Action and context are new each time, so progress carries over only in the journey and the
    /// game's active ability.
    /// </summary>
    private void RunOnce() => game.Play(journey.Action(game, new Context(game.Playmat)));

    [Test]
    public void Each_run_does_one_step_and_the_step_is_saved()
    {
        RunOnce();
        Assert.That(journey.Log, Is.Empty, "Nothing runs yet");

        game.ActiveAbility = new ActiveAbility(game, "Use");
        Assert.That(Saved(), Is.Zero);
        RunOnce();
        RunOnce();
        RunOnce();

        // Three runs leave two entries: the first goes from 0 to 5, the second from 5 to
        // completed, and the third finds nothing more to do.
        Assert.That(journey.Log, Is.EqualTo(["begin at 0", "on the way at 5"]));
        Assert.That(Saved(), Is.EqualTo(ActiveAbility.CompletedExecutionState));
    }

    [Test]
    public void An_unknown_step_changes_nothing_and_a_known_one_can_t_be_bound_again()
    {
        var use = new ActiveAbility(game, "Use");

        // Journey binds nothing to 7, so no actions come back and the state stays at 0.
        Assert.That(journey.ExecuteState(7, use, game, new Context(use)), Is.Empty);
        Assert.That(use.CurrentExecutionState, Is.Zero);
        // Journey's constructor binds only 5, so this state is already taken by the base class.
        Assert.That(() => journey.Bind(ActiveAbility.CompletedExecutionState), Throws.ArgumentException);
    }

    /// <summary>
    /// Reads the serialized form, not the live property. A missing attribute would give -1, so a
    /// zero proves that the state was written.
    /// </summary>
    private int Saved() => game.ActiveAbility!.Serialize().Attributes!.GetAttributeValue(CoreAttributes.AbilityExecutionState, -1);

    private sealed class Game : TestMatch, IHasAbilityStateStack<ActiveAbility>
    {
        public ActiveAbility? ActiveAbility { get; set; }
        public IEnumerable<ActiveAbility> AbilityStack => ActiveAbility is null ? [] : [ActiveAbility];
        /// <summary>
        /// Replaces the ability that was active, and ignores the parameters.
        /// </summary>
        public ActiveAbility PushNewAbility(params object[] parameters) => ActiveAbility = new ActiveAbility(this, "Use");
        public void PopAbility(ActiveAbility ability) => ActiveAbility = null;
    }

    private sealed class Journey : AbilityStateMachineDefinition<ActiveAbility, Game>
    {
        public List<string> Log { get; } = [];

        /// <summary>
        /// The state is logged before it is advanced, so the entry names the step being run.
        /// </summary>
        public Journey(Game game) : base(game, "Journey", null) => AddBinding(5, (use, _, _) =>
        {
            Log.Add($"on the way at {use.CurrentExecutionState}");
            use.AdvanceExecutionState(CompletedExecutionState);
            return [];
        });

        public void Bind(int state) => AddBinding(state, BeginExecution);

        /// <summary>
        /// As an iterator it does nothing until its result is enumerated; only then does it log and
        /// move the state on. It yields no actions.
        /// </summary>
        protected override IEnumerable<Action> BeginExecution(ActiveAbility activeAbility, Game match, Context context)
        {
            Log.Add($"begin at {activeAbility.CurrentExecutionState}");
            activeAbility.AdvanceExecutionState(5);
            yield break;
        }

        public override AbilityID GetAbilityID() => new();
        public override CostAction Cost(Match match, Context context) => new NoCostAction(match);
    }
}
