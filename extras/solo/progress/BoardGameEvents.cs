/*
 * Carries moments of a game to the challenge definitions as plain data. Each event with arguments
 * copies them into readonly fields. A definition picks events by type and reads those fields, as
 * WinAGame does with GameFinished, so a changed type or field changes what scores.
 */
using offlineChallenges;
using zyv.core.match;

namespace vorn.src.challenges.events;

// What a game may report without its rules' praise. The card game fires none of them.
public sealed class GameFinished(bool youWon, int points) : OfflineChallenges.Event
{
    public readonly bool youWon = youWon;
    public readonly int points = points;

    /// <summary>
    /// A win with 12 points reads "GameFinished(True,12)".
    /// </summary>
    public override string ToString() => $"GameFinished({youWon},{points})";
}

public sealed class TurnEnded(EntityComponent player, bool yourTurn) : OfflineChallenges.Event
{
    public readonly EntityComponent player = player;
    public readonly bool yourTurn = yourTurn;
}

public sealed class RedrawStarted(int cardsLeftInHand) : OfflineChallenges.Event
{
    public readonly int cardsLeftInHand = cardsLeftInHand;
}

public sealed class YouHadUnfinishedSetsAtEndOfGame(int number) : OfflineChallenges.Event
{
    public readonly int number = number;
}

public sealed class YouExchangedCard : OfflineChallenges.Event;

public sealed class YourPieceMoved(int numberOfPieces, bool fromSpace, int toSpace) : OfflineChallenges.Event
{
    public readonly int numberOfPieces = numberOfPieces;
    public readonly bool fromSpace = fromSpace;
    public readonly int toSpace = toSpace;
}
