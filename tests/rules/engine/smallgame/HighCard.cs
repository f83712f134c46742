/*
 * Sets up the match that the tests play and answers the engine's callbacks about players, entities
 * and results. Start installs the message routers, then rebuilds the entity tree from a saved
 * state or lays out a new one, and last runs PlayHighCard on the main thread. Players enter the
 * list through AddPlayer on both ways, and their order there is the seating order on which the
 * rules rely. Snapshot turns the tree back into a state from which Start can go on.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.data;
using Vesk.entities;
using Vesk.messageRouters;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests.SmallGame;

/// <summary>
/// A whole game in a few lines of rules: each player lays a card, the highest wins the trick, and the winner says how
/// many points it is worth. Everything that the rules must remember stands in the entities, so a save can go on.
/// </summary>
public sealed class HighCard : Match
{
    public const int CardsPerPlayer = 4;
    public const int Rounds = 2;

    private readonly List<PlayerEntity> players = [];

    public IReadOnlyList<PlayerEntity> Players => players;
    public Entity Deck => Playmat.GetChild("Deck")!;
    public Entity Table => Playmat.GetChild("Table")!;
    public bool IsOver { get; private set; }

    public override void Start()
    {
        var main = new MainMessageRouter(this);
        var timers = new TimerMessageRouter(this);
        main.InstallSubrouter(ResignMatchRouter.RESIGN_MSG_NAME, new ResignMatchRouter(this));
        // One router serves the four names, so a message that clears a timer reaches the same
        // object as the one that set it.
        foreach (var name in new[] { "SetTimer", "ClearTimer", "SetSimultaneousTimer", "ClearSimultaneousTimer" })
            main.InstallSubrouter(name, timers);
        MessageRouter = main;

        // The tree must stand before the rules run, because they read from it how far the game has
        // come.
        if (matchInitData.gameState?.Entities is { } saved)
            Playmat = new Entity(saved, this, null);
        else
            LayOut();
        Run(MatchThread.MAIN_THREAD, new PlayHighCard(this, isResumed: matchInitData.gameState is not null));
    }

    private void LayOut()
    {
        Playmat = new Entity(this, "Playmat");
        foreach (var seat in matchInitData.players)
        {
            var player = new PlayerEntity(this, seat.accountID, "Player");
            player.MoveTo(Playmat);
            player.SetAttribute(JYAttributes.IsAIPlayer, !seat.isHuman);
            AddPlayer(player);
        }
        var deck = new Entity(this, "Deck").MoveTo(Playmat);
        new Entity(this, "Table").MoveTo(Playmat);
        // Twelve cards are just enough for three players with four cards each. The rules also take
        // a deck of 12 as the sign that a round is still to be dealt, so both numbers must change
        // together.
        for (var rank = 1; rank <= 12; rank++)
        {
            var card = new Entity(this, "Card");
            card.SetAttribute(JYAttributes.Level, rank);
            card.MoveTo(deck);
        }
    }

    public SerializedGameState Snapshot() => new SerializeGameState(Playmat, players.Select(player => player.AccountID), this).GetState();

    public override void AddPlayer(PlayerEntity player) => players.Add(player);
    public override PlayerEntity? GetPlayerEntity(AccountID? accountID) => players.Find(player => player.AccountID == accountID);
    /// <summary>
    /// A player of another type than T gives null, but an index outside the list throws.
    /// </summary>
    public override T? GetPlayerByIndex<T>(int index) where T : class => players[index] as T;

    public override Entity CreateEntity(SerializedEntity se, Match m, Entity? parent)
    {
        var entity = ZOVEntityNames.Get(se.EntityName!)?.DeserializeEntity(se, m, parent) ?? new Entity(se, m, parent);
        // A rebuilt player has to be registered here, since LayOut doesn't run for a saved game.
        if (entity is PlayerEntity player)
            AddPlayer(player);
        return entity;
    }

    public override Action GetPreAIDecisionAction(SelectionMessage selection) => Nothing;
    public override void HandleResignGame() => forceGameOver = true;
    public override void HandleIdleResignFromGame(AccountID accountID) => Resign(accountID);

    /// <summary>
    /// IsOver is set when the action is carried out, not when it is created, so it turns true just
    /// before the results are sent.
    /// </summary>
    public override Action GetGameResults() => new AnonymousAction(
        _ =>
        {
            IsOver = true;
            return new ZOVGameResults
            {
                results = [.. players.Select(player => new ZOVGameResultsEntry { AccountID = player.AccountID, Winner = player == Leader })],
            }.Send(this);
        },
        this);

    /// <summary>
    /// MaxBy keeps the first of equals, so with points of 5, 7 and 7 the second seat wins alone.
    /// </summary>
    private PlayerEntity Leader => players.MaxBy(player => player.GetAttributeValue(JYAttributes.Points, 0))!;
}
