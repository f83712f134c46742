using tricks.vesk;
using tricks.vesk.enums;
using Vesk;
using Vesk.data;
using Vesk.json;
using Vesk.utils.ids;

namespace Tests;

// What a table is set up with.
public sealed partial class TricksTable
{
    private static readonly string[] Names = ["Ann", "Bob"];

    /// <summary>Ann and Bob: people first, computer players after them.</summary>
    public static TricksMatchInitData Setup(int seed = 1, int people = 0, string? matchType = null)
    {
        var setup = new TricksMatchInitData(new GameID()) { randomSeed = seed };
        for (var seat = 0; seat < Names.Length; seat++)
        {
            var player = seat < people ? new TricksPlayerMatchInitData(Names[seat]) : new(0, null, Names[seat]);
            setup.AddTricksPlayer(player);
            setup.AddPlayer(player);
        }
        if (matchType is not null)
            setup.AddOption(JYGameOptions.MatchType, matchType);
        return setup;
    }

    /// <summary>A game with hands of this size, which begins with exactly these. Ann leads.</summary>
    /// <param name="deck">The decree card, and what lies on the deck after it.</param>
    public static TricksMatchInitData Deal(
        string first, string second, string deck = "M6", int people = 2, string? matchType = null, TricksDeckType deckType = default)
    {
        var setup = Setup(1, people, matchType);
        setup.DeckType = deckType;
        setup.deckStacking = Cards.Parse(deck, deckType);
        setup.tricksPlayers![0].startingCards = Cards.Parse(first, deckType);
        setup.tricksPlayers[1].startingCards = Cards.Parse(second, deckType);
        setup.tricksPlayers[0].isFirstDealer = true;
        setup.numCardsToDeal = setup.tricksPlayers[0].startingCards.Count;
        return setup;
    }

    /// <summary>The set-up that goes on from a save, which has been a text in between.</summary>
    public TricksMatchInitData Resuming(SaveData save)
    {
        var loaded = JSON.Deserialize<SaveData>(JSON.ToJSON(save))!;
        return new((TricksMatchInitData)Match.matchInitData)
        {
            randomSeed = Match.matchInitData.randomSeed,
            saveData = loaded,
            gameState = loaded.currentState,
            currentTurnPlayer = loaded.activePlayer,
        };
    }

    /// <summary>Another table, which has gone on from the last save of this one.</summary>
    public TricksTable Resume() => new TricksTable(Resuming(Saves[^1]), saves: true).Start();
}
