/*
 * Gives tests a match that records what the engine hands out instead of acting on it. The
 * constructor hooks up the runner, the error handler and, if wanted, the dispatcher, then
 * configures the match and makes the Playmat on which entities are laid. Tests seat players, run
 * actions through Play, and then read Sent, Failures and the other lists. Most overrides only
 * record, look up or do nothing.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.data;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.errorInfo;

namespace Tests;

/// <summary>A match without a game: tests push their own actions and look at what comes out.</summary>
public class TestMatch : Match, IHandleErrorInfo
{
    private readonly List<PlayerEntity> players = [];

    /// <summary>What was sent, taken out of its wrapping, with the addressee.</summary>
    public List<(AccountID? To, ZYVEvent Message)> Sent { get; } = [];
    public QueuedRunner Computers { get; } = new();
    public List<AccountID> ResignedForIdling { get; } = [];

    /// <summary>What the host heard of errors that end the game.</summary>
    public List<ErrorInfo> Failures { get; } = [];
    public List<object> AcceptedAnswers { get; } = [];

    /// <summary>
    /// Without listens no dispatcher is set, and Sent stays empty.
    /// </summary>
    public TestMatch(int seed = 1, bool listens = true)
    {
        Runner = Computers;
        SetErrorHandler(this);
        // A sequence message is replaced by the event inside it; whatever holds no such event is
        // kept as it came.
        if (listens)
            SetMessageDispatcher((account, message) => Sent.Add((account, (message as SequenceMessage)?.Msg as ZYVEvent ?? message)));
        Configure(new MatchInitData(new GameID()) { randomSeed = seed });
        Playmat = new Entity(this, "Playmat");
    }

    public IEnumerable<T> SentOf<T>() => Sent.Select(sent => sent.Message).OfType<T>();

    /// <summary>
    /// Each player gets a new account and lies on the Playmat. This doesn't make the account a
    /// human one; SeatPeople does that.
    /// </summary>
    public PlayerEntity Seat(string name = "Player")
    {
        var player = new PlayerEntity(this, new AccountID(), name);
        player.MoveTo(Playmat);
        AddPlayer(player);
        return player;
    }

    public Entity Lay(string name, Entity? parent = null) => new Entity(this, name).MoveTo(parent ?? Playmat);

    /// <summary>Runs the action as the rules of the match, on this entity.</summary>
    public void Play(Action action, Entity? target = null) =>
        Run(MatchThread.MAIN_THREAD, action.WithContext(target ?? Playmat));

    /// <summary>Runs steps written in the test.</summary>
    public void Play(IEnumerable<Action?> steps) => Play(new ChainedAction(this, steps!));

    /// <summary>
    /// The work runs when the action is executed, not when Do is called, so it can stand between
    /// other steps.
    /// </summary>
    public Action Do(System.Action work) => new AnonymousAction(_ => work(), this);

    /// <summary>
    /// Replaces the earlier list of human accounts and creates no player entities.
    /// </summary>
    public void SeatPeople(params AccountID[] accounts) => HumanAccountIDs = accounts;

    void IHandleErrorInfo.Handle(ErrorInfo error) => Failures.Add(error);
    protected internal override void AnswerAccepted(object answer, AccountID? accountID) => AcceptedAnswers.Add(answer);

    public override void Start() { }
    public override Action GetGameResults() => new ZOVGameResults().Send(this);
    public override void HandleResignGame() { }
    public override void HandleIdleResignFromGame(AccountID accountID) => ResignedForIdling.Add(accountID);
    public override Action GetPreAIDecisionAction(SelectionMessage selection) => Nothing;
    public override void AddPlayer(PlayerEntity player) => players.Add(player);
    /// <summary>
    /// An unknown account gives null.
    /// </summary>
    public override PlayerEntity? GetPlayerEntity(AccountID? accountID) => players.Find(player => player.AccountID == accountID);
    /// <summary>
    /// A player of another type gives null, but an index outside the list throws.
    /// </summary>
    public override T? GetPlayerByIndex<T>(int index) where T : class => players[index] as T;
    /// <summary>
    /// A name without a known definition, or one whose definition yields null, becomes a plain
    /// Entity.
    /// </summary>
    public override Entity CreateEntity(SerializedEntity se, Match m, Entity? parent) =>
        ZOVEntityNames.Get(se.EntityName!)?.DeserializeEntity(se, m, parent) ?? new Entity(se, m, parent);
}
