/*
 * Adds tags to a flavor context: the suit of the first card moved, and Opponent when the winner's
 * trick goes to a pile that the active local player doesn't own.
 */
using marro;
using ravirorade.match.behaviours;
using Stage;
using tricks.vesk;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace tricks.match;

/// <summary>The card game's own tags of paths and effects.</summary>
public static class TricksFlavorConstants
{
    public const string Opponent = "Opponent";
}

/// <summary>Lets paths and effects differ by suit, and by who takes the trick.</summary>
public static class TricksContextExtensions
{
    public static PrefabFlavorContext WithTricksMoveContext(this PrefabFlavorContext flavors, MoveContext move)
    {
        // Only the first view counts, so a move without views, or one led by something else than a
        // card, gets no suit.
        List<string> words = [];
        if (move.views is [{ data: { EntityName: "Card" } card }, ..])
            words.Add($"{card.GetAttribute(TricksAttributes.Suit).Value}");
        if (IsTrickOfOpponent(move))
            words.Add(TricksFlavorConstants.Opponent);
        return flavors.WithFlavors(words);
    }

    /// <summary>
    /// The provider is looked up last, so only trick moves to a bound pile need one in the scene.
    /// </summary>
    private static bool IsTrickOfOpponent(MoveContext move) =>
        move is FlavoredVFXMoveContext { sequenceName: TricksSequenceNames.AssignTricksWinner }
        && move.dest.OrNone()?.data is { } pile
        && pile.OwningPlayerID != Finder.FindOrThrow<ZOVEntitiesProvider>().ZOVEntities.GetActiveLocalPlayerID();
}
