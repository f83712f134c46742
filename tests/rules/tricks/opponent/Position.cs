using Networking.selection.messages;
using tricks.vesk.ai;
using tricks.vesk.enums;

namespace Tests.Opponent;

/// <summary>
/// A point in a game between two people, at which a test asks what the computer opponent would do in their place. Moons are
/// trump unless the deck says otherwise.
/// </summary>
/// <param name="Bob">None for any cards.</param>
internal sealed record Position(string Ann, string? Bob = null, string Played = "", string Deck = "M6", int Level = Position.Hard)
{
    public const int Novice = 1;
    public const int Normal = 2;
    public const int Hard = 3;

    public TricksScoreChart Chart { get; init; }
    public TricksDeckType DeckType { get; init; }

    public TricksTable Reach()
    {
        var setup = TricksTable.Deal(Ann, Bob ?? "", Deck, deckType: DeckType);
        var (ann, bob) = (setup.tricksPlayers![0], setup.tricksPlayers[1]);
        if (Bob is null)
            bob.startingCards = [.. DeckType.StartingDeckCards().Except([.. ann.startingCards, .. setup.deckStacking]).Take(setup.numCardsToDeal)];
        ann.aiLevel = bob.aiLevel = Level;
        setup.scoreChart = Chart;
        return new TricksTable(setup).Start().Play(Played);
    }

    /// <summary>Every card that the player who is asked ever parts with, over many seeds. "-" for none.</summary>
    public string[] Choices(Action<TricksAIProfile, SelectionWithTargetsRequired> decide, int seeds = 12) =>
    [
        .. Enumerable.Range(1, seeds).Select(seed =>
        {
            var table = Reach();
            var (player, offered) = (table.Asked!, table.Offered);
            table.Match.SeedRandom(seed);
            decide(player.aiProfile, table.Request!);
            return (player.ChosenGift() ?? offered.Find(card => card.Parent != player.Hand)) is { } chosen ? Cards.Text(chosen) : "-";
        }).Distinct(),
    ];
}
