using tricks.vesk.enums;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;
using vesk.archetypes;

namespace tricks.vesk;

/// <summary>A game of Thirteen Tricks between two players, each a person or the computer.</summary>
public partial class TricksMatch : Match, IHasArchetypes<TricksArchetypes>, IHasPlayers<TricksPlayer>, IHasPassAndPlay<TricksPlayer>
{
    /// <summary>The same players, for what the engine does with any kind of player.</summary>
    private readonly List<PlayerEntity> playerEntities = new(2);

    /// <summary>In seat order.</summary>
    public List<TricksPlayer> Players { get; } = new(2);
    public Dictionary<AccountID, TricksPlayer> PlayersMap { get; } = [];

    /// <summary>What the game was set up with; in a resumed game as it was saved.</summary>
    public TricksMatchInitData TricksMatchInitData { get; private set; } = null!;
    public TricksPlaymat TricksPlaymat => (TricksPlaymat)Playmat;

    /// <summary>Every card, wherever it lies, in the order in which they were made.</summary>
    internal List<TricksEntity> Cards { get; } = [];

    /// <summary>Set by a host that reads <see cref="AILog"/>. Otherwise the lines aren't even written.</summary>
    public bool AILogging { get; set; }
    public List<string> BackfillAILogs { get; } = [];

    public TricksMatch() => AttributeDefinitions.Initialize(TricksAttributes.Definitions);

    public TricksArchetypes Archetypes { get; } = TricksArchetypes.Instance;
    Archetypes IHasArchetypes.SimpleArchetypes => Archetypes;
    public IEnumerable<TricksPlayer> PlayersEnumerable => Players;

    public IEnumerable<AccountID> Accounts => Players.Select(player => player.AccountID);

    public override void AddPlayer(PlayerEntity player)
    {
        var own = (TricksPlayer)player;
        Players.Add(own);
        playerEntities.Add(own);
        PlayersMap[own.AccountID] = own;
    }

    /// <summary>Gives the card's place in <see cref="Cards"/>.</summary>
    internal int AddCard(TricksEntity card)
    {
        if (Cards.Count == ai.CardSet.Capacity)
            throw new InvalidOperationException($"A match can't have more than {ai.CardSet.Capacity} cards.");
        Cards.Add(card);
        return Cards.Count - 1;
    }

    public override PlayerEntity? GetPlayerEntity(AccountID? accountID)
    {
        foreach (var player in Players)
        {
            if (player.AccountID == accountID)
                return player;
        }
        return null;
    }

    public override T? GetPlayerByIndex<T>(int index) where T : class => Players[index] as T;

    internal TricksPlayer? FirstPlayerExcept(TricksPlayer? excepted)
    {
        foreach (var player in Players)
        {
            if (player != excepted)
                return player;
        }
        return null;
    }

    public override Entity CreateEntity(SerializedEntity se, Match m, Entity? parent)
    {
        if (TricksEntityNames.Get(se.EntityName ?? "") is { } name)
            return name.DeserializeEntity(se, m, parent);
        return se.Attributes?.GetAttributeValue(CoreAttributes.ArchID, null) is { } archID
            ? Archetypes.DeserializeEntity(archID, se, m, parent)
            : new Entity(se, m, parent);
    }

    public Action passToPlayerAction(TricksPlayer player) => new PassToPlayerAction(player, this, playerEntities).WithContext(Playmat);

    /// <summary>
    /// After a deal or a break, and for the last trick, two people at one device are both looking at it. So it is handed over,
    /// whoever had it last.
    /// </summary>
    internal void HandOverAfresh(PlayerEntity? player)
    {
        if (IsPassAndPlay && player is { IsAI: false })
            new PassToPlayerAction(player, this, playerEntities) { EvenToHolder = true }.WithContext(Playmat).RunInOneGo();
    }

    public TricksEntity? LeadCard() => TopOf(TricksPlaymat.CurrentLeader()?.PlayArea);
    public TricksEntity? FollowCard() => TopOf(TricksPlaymat.CurrentFollower()?.PlayArea);
    public TricksEntity? DecreeCard() => TopOf(TricksPlaymat.Decree);

    private static TricksEntity? TopOf(Entity? pile) => pile is { Children: { Count: > 0 } cards } ? (TricksEntity)cards[0] : null;

    public int RoundNumber() => TricksPlaymat.RoundNumber();
    public int TurnNumber() => TricksPlaymat.TurnNumber();
    public int RawTurnNumber() => TricksPlaymat.RawTurnNumber();

    public IReadOnlyList<StartingCard> StartingDeckCards => TricksMatchInitData.DeckType.StartingDeckCards();
    public IReadOnlyList<TricksSuits> SuitsInGame => TricksMatchInitData.DeckType.DeckSuits();
    public IEnumerable<int> RanksInGame => TricksMatchInitData.DeckType.DeckRanks().Select(entry => entry.Rank);

    public bool UsingRule(TricksRuleSet rule) => TricksMatchInitData.RuleSet.Contains(rule);
    internal bool HandsChange => UsingRule(TricksRuleSet.LostInTheWoods) || UsingRule(TricksRuleSet.LostInTheWoodsHeroic);

    /// <summary>The computer opponent's thoughts, for a match that wants to show them.</summary>
    public virtual IEnumerable<Action> AILog(TricksPlayer player, string text) => [];
}
