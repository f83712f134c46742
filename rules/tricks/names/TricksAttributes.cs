using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using Vesk.attributes;
using Vesk.utils.ids;

namespace tricks.vesk;

/// <summary>The attributes of the card game. Their keys are the format of saves and messages: never change one.</summary>
public static class TricksAttributes
{
    // Kinds of card, and cards.
    public static readonly AttributeDefinition<int?> UnitType = new(800000);
    public static readonly AttributeDefinition<TricksSuits?> Suit = new(800001);
    public static readonly AttributeDefinition<int?> Rank = new(800002);

    // Players: the score of the game, and the tricks of this round.
    public static readonly AttributeDefinition<int?> Points = new(800003);
    public static readonly AttributeDefinition<int?> Tricks = new(800004);

    // The playmat: who does what, and where the round stands.
    public static readonly AttributeDefinition<EntityID> Dealer = new(800005);
    public static readonly AttributeDefinition<EntityID> Leader = new(800006);
    public static readonly AttributeDefinition<TricksTurnMoments?> TurnMoment = new(800007);

    // What the players have done.
    public static readonly AttributeDefinition<int?> PointsEarnedLastRound = new(800008);
    public static readonly AttributeDefinition<TricksPlayCardMoments?> PlayCardMoment = new(800009);
    public static readonly AttributeDefinition<Dictionary<int, EndOfRoundEffectEntry>> EachRoundResults = new(800010);
    public static readonly AttributeDefinition<TricksMatchInitData> MatchInitData = new(800011);
    public static readonly AttributeDefinition<string> SpecialCardName = new(800012);
    public static readonly AttributeDefinition<EntityID> ChosenGift = new(800013);
    public static readonly AttributeDefinition<int?> TreasuresEarnedThisGame = new(800014);
    public static readonly AttributeDefinition<List<EntityID>> CardsPlayedThisRound = new(800015);
    public static readonly AttributeDefinition<int?> QuorlSwapsMadeThisRound = new(800016);

    /// <summary>1 for the first round.</summary>
    public static readonly AttributeDefinition<int?> RoundNumber = new(800017);

    /// <summary>These, and the attributes that every game has.</summary>
    public static readonly _Lookup Definitions = new();

    /// <summary>Finds a definition by its key, and the name of one of this table.</summary>
    public sealed class _Lookup() : AttributeDefinitionTable(typeof(TricksAttributes));
}
