/*
 * Provides a real match with as little play as possible, so that tests decide what happens and
 * when. The constructor sets up the runner, the error handler and the message dispatcher before it
 * configures the match, then builds piles, cards and two players. Play runs any action on the main
 * thread, and Fire and BeginTurn go through it with events. What the match sends out reaches the
 * receive callback.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.errorInfo;
using Action = Vesk.actions.Action;

namespace Tests.cutscenes;

/// <summary>A match whose two players, Ann and Bob, only have turns. All that happens in these comes from a script.</summary>
internal sealed class ScriptedMatch : Match, IHandleErrorInfo
{
    private readonly List<PlayerEntity> players = [];

    /// <param name="receive">Gets what the players would.</param>
    /// <param name="piles">Such as "Trick: Bells11" and "Hand: Keys4 Moons9".</param>
    public ScriptedMatch(Action<IGameMessage> receive, params string[] piles)
    {
        Runner = new QueuedRunner();
        SetErrorHandler(this);
        SetMessageDispatcher((_, message) =>
        {
            // Takes the inner message out of a sequence message and passes plain game messages on
            // as they are; anything else is dropped.
            if (((message as SequenceMessage)?.Msg ?? message as IGameMessage) is { } sent)
                receive(sent);
        });
        Configure(new MatchInitData(new GameID()) { randomSeed = 1 });

        Playmat = new Entity(this, "Playmat");
        // "Trick: Bells11 Keys4" splits into Trick, Bells11 and Keys4: the first names the pile
        // and the rest are its cards, in that order. An empty text would throw at names[0].
        foreach (var names in piles.Select(pile => pile.Split([':', ' '], StringSplitOptions.RemoveEmptyEntries)))
        {
            var pile = new Entity(this, names[0]).MoveTo(Playmat);
            foreach (var card in names.Skip(1))
                new Entity(this, card).MoveTo(pile);
        }
        foreach (var name in new[] { "Ann", "Bob" })
        {
            var player = new PlayerEntity(this, new AccountID(), name);
            player.SetPlayer(player);
            AddPlayer(player);
        }
    }

    public void Play(Action action, Entity? source = null) => Run(MatchThread.MAIN_THREAD, action.WithContext(source ?? Playmat));

    public void Fire(string name) => Play(new Event(name).Fire(this));

    /// <summary>
    /// The turn number is set before the event is fired, so that whatever the event sets off finds
    /// the new one. Null leaves the number as it was. Seat 0 is Ann and seat 1 is Bob.
    /// </summary>
    public void BeginTurn(int seat, int? turn)
    {
        if (turn is { } number)
            Playmat.SetAttribute(JYAttributes.OnTurn, number);
        Play(new Event(ScenarioTurnSetup.PrePlayerTurn).Fire(this), players[seat]);
    }

    public override void AddPlayer(PlayerEntity player) => players.Add(player);
    public override PlayerEntity? GetPlayerEntity(AccountID? accountID) => players.Find(player => player.AccountID == accountID);
    public override T? GetPlayerByIndex<T>(int index) where T : class => players[index] as T;
    public override Entity CreateEntity(SerializedEntity se, Match m, Entity? parent) => new(se, m, parent);

    /// <summary>
    /// Does nothing, so no turn begins unless a test asks for it.
    /// </summary>
    public override void Start() { }
    public override Action GetGameResults() => throw new NotSupportedException();
    public override Action GetPreAIDecisionAction(SelectionMessage selection) => throw new NotSupportedException();
    public override void HandleResignGame() { }
    public override void HandleIdleResignFromGame(AccountID accountID) { }

    /// <summary>
    /// An error inside the match fails the test instead of passing unnoticed.
    /// </summary>
    void IHandleErrorInfo.Handle(ErrorInfo error) => Assert.Fail($"{error}");
}
