/*
 * Runs the real rules around one prepared question so that choice objects can be tested without a
 * full game. The constructor builds a playmat with a player, an ability and five cards. Ask runs
 * an action aimed at a target picker; the dispatcher catches the request it sends, and the
 * returned context carries that request to a choice. Once the response arrives, the action goes on
 * and stores its target in Answer.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using tricks.vesk;
using Vesk;
using Vesk.actions;
using Vesk.context;
using Vesk.context.targetpickers;
using Vesk.entities;
using Vesk.entities.ai;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using Action = Vesk.actions.Action;

namespace Tests.Opponent;

/// <summary>A match whose only player has an ability and some cards, and is asked whatever a test wants to know.</summary>
internal sealed class AskingMatch : Match
{
    private readonly PlayerEntity player;
    private SelectionMessage? request;

    public AbilityDefinition Ability { get; }
    public int Written { get; private set; }

    /// <summary>What the rules made of the last answer.</summary>
    public object? Answer { get; private set; }
    /// <summary>
    /// Needs a question asked before, as request is null until then.
    /// </summary>
    public bool IsAnswered => !HasPendingResponse(request!.Counter);

    public AskingMatch(int seed = 1)
    {
        TricksStartUp.Run();
        Configure(new MatchInitData(new GameID()) { randomSeed = seed });
        // Keeps the latest selection request and lets other messages pass without losing it.
        SetMessageDispatcher((_, message) => request = (message as SequenceMessage)?.Msg as SelectionMessage ?? request);
        Playmat = new Entity(this, "Playmat");
        player = new PlayerEntity(this, new AccountID(), "Ann");
        player.MoveTo(Playmat);
        Ability = new Strike(this);
        // The ability hangs below the player, through a holder of its own, while the cards lie
        // directly on the playmat, where Cards looks for them.
        Ability.MoveTo(new Entity(this, "Abilities").MoveTo(player));
        foreach (var name in "abcde")
            new Entity(this, $"{name}").MoveTo(Playmat);
    }

    /// <summary>
    /// Takes one letter per card, from a to e; another letter has no child and fails on the
    /// dereference. An empty string gives no cards.
    /// </summary>
    public EntityID[] Cards(string names) => [.. names.Select(name => Playmat.GetChild($"{name}")!.EntityID)];

    public string Names(IEnumerable<EntityID> cards) => string.Concat(cards.Select(card => Entities[card].Name));

    /// <summary>Asks for targets of one step, offered under the ability or another entity.</summary>
    public AIChoiceContext AskForTargets(TargetInformation step, EntityID? source = null) =>
        AskForTargets(new Dictionary<EntityID, TargetInformation[]> { [source ?? Ability.EntityID] = [step] });

    public AIChoiceContext AskForTargets(Dictionary<EntityID, TargetInformation[]> offer) =>
        Ask(new SelectTargetsFrom(offer, this, waitForResponse: true, forced: true, ignoreFirst: false));

    public AIChoiceContext Ask<T>(TargetPicker<T> question)
    {
        // The lambda runs after the answer has been taken, so Answer keeps the value of an earlier
        // question until then.
        var noteAnswer = new AnonymousAction(context => Answer = context.GetTarget<object>(), this);
        Run(MatchThread.MAIN_THREAD, noteAnswer.Targeting(question).WithContext(player));
        // Run has to send the request before it returns, since the context is built from it here.
        return new AIChoiceContext(this, request!);
    }

    public override void Write(object message, AccountID? accountID)
    {
        Written++;
        base.Write(message, accountID);
    }

    public override void Start() { }
    public override Action GetGameResults() => Nothing;
    public override void HandleResignGame() { }
    public override void HandleIdleResignFromGame(AccountID accountID) { }
    public override Action GetPreAIDecisionAction(SelectionMessage selection) => Nothing;
    public override void AddPlayer(PlayerEntity player) { }
    /// <summary>
    /// Any account, even null, leads to the one player.
    /// </summary>
    public override PlayerEntity? GetPlayerEntity(AccountID? accountID) => player;
    public override T? GetPlayerByIndex<T>(int index) where T : class => player as T;
    public override Entity CreateEntity(SerializedEntity se, Match m, Entity? parent) => new(se, m, parent);

    private sealed class Strike(Match match) : AbilityDefinition(match, "Strike", null)
    {
        public override IEnumerable<Action> Action(Match match, Context context) => [];
        /// <summary>
        /// Throws so that a test fails if answering a question ever asks for the ability's cost.
        /// </summary>
        public override CostAction Cost(Match match, Context context) => throw new NotSupportedException();
        public override AbilityID GetAbilityID() => new();
    }
}
