using tricks.vesk.enums;
using Vesk;
using Vesk.json;
using Vesk.utils.ids;

namespace tricks.vesk;

/// <summary>What a match of the card game is started from. It is saved with the game.</summary>
[Serializable]
public class TricksMatchInitData : MatchInitData
{
    /// <summary>In seat order. The host makes the list.</summary>
    [JsonName("tricksPlayers")] public List<TricksPlayerMatchInitData>? tricksPlayers;

    /// <summary>Points that win the game.</summary>
    [JsonName("victoryScore")] public int victoryScore = 21;

    /// <summary>Cards on top of the deck once the hands of the first round are dealt. The first becomes the decree card.</summary>
    [JsonName("deckStacking")] public List<StartingCard> deckStacking = [];

    // Text keys for the menus, and for during the game.
    [JsonName("rulesDescription")] public string? rulesDescription;
    [JsonName("rulesDescriptionInGame")] public string? rulesDescriptionInGame;

    [JsonName("scoreChart")] public TricksScoreChart scoreChart;
    [JsonName("DeckType")] public TricksDeckType DeckType;
    [JsonName("RuleSet")] public List<TricksRuleSet> RuleSet = [];

    /// <summary>To each player, in each round.</summary>
    [JsonName("numCardsToDeal")] public int numCardsToDeal = 13;

    /// <summary>What <see cref="numCardsToDeal"/> comes to: the usual 13 unless it names a number.</summary>
    public int CardsPerPlayer => numCardsToDeal < 1 ? 13 : numCardsToDeal;

    public TricksMatchInitData() { }
    public TricksMatchInitData(GameID gid) : base(gid) { }

    public TricksMatchInitData(TricksMatchInitData other) : base(other)
    {
        tricksPlayers = other.tricksPlayers?.ConvertAll(player => player.TricksClone());
        victoryScore = other.victoryScore;
        deckStacking = [.. other.deckStacking];
        rulesDescription = other.rulesDescription;
        rulesDescriptionInGame = other.rulesDescriptionInGame;
        scoreChart = other.scoreChart;
        DeckType = other.DeckType;
        RuleSet = [.. other.RuleSet];
        numCardsToDeal = other.numCardsToDeal;
    }

    public override MatchInitData Clone() => TricksClone();
    public TricksMatchInitData TricksClone() => new(this);

    public void AddTricksPlayer(TricksPlayerMatchInitData entry) => (tricksPlayers ??= []).Add(entry);

    protected override AccountID[] getAccountIDs(bool isHuman) =>
        [.. (tricksPlayers ?? []).Where(player => player.isHuman == isHuman).Select(player => player.accountID)];
}
