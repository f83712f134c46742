/*
 * Moves a chosen card from hand to table, records it for the round and for the opponent's computer
 * profile, and prepares its power. Both ways in, execute and executeAtOnce, share Play; only
 * execute fires the event for a Treasure. The power itself is not carried out here: the moment
 * left on the playmat makes ChooseAndPlayValidCard ask for it.
 */
using tricks.vesk.enums;
using Vesk.actions;
using Vesk.messages;

namespace tricks.vesk.actions.turn;

/// <summary>Lays the target from the player's hand on the table. A card with a power leaves the moment of its choice.</summary>
public sealed class PlayCard(TricksPlayer player, TricksMatch m) : TricksAction(m)
{
    public override IEnumerable<Action> execute()
    {
        var card = (TricksEntity)Target;
        Play(card);
        if (card.archetype is RankCards.Treasure)
            yield return Fire(TricksEvents.TreasurePlayed);
    }

    /// <summary>
    /// The check comes before anything moves, so an answer of false leaves the card still to be
    /// played.
    /// </summary>
    protected override bool executeAtOnce()
    {
        // Only a script could have something to say about it.
        if (!EventReactor.IsIdle)
            return false;
        Play((TricksEntity)Target);
        return true;
    }

    private void Play(TricksEntity card)
    {
        card.MoveWithNews(player.PlayArea);
        if (Match.HasAudience)
            ShowAt(card, new PlayFXAt($"Play{card.Suit}", Match));
        player.SetWithNews(
            TricksAttributes.CardsPlayedThisRound, [.. player.GetAttributeValue(TricksAttributes.CardsPlayedThisRound, null) ?? [], card.EntityID]);
        player.Opponent?.aiProfile.recordMovedFromEnemyHandIntoPlay(card);

        // The card has left the hand by now, so the counts are of the cards that remain: a Quorl
        // or Gift played last has no power. A Woodcutter needs a card in the deck instead, and
        // draws it before the choice.
        switch (card.archetype)
        {
            case RankCards.Woodcutter when TricksPlaymat.Deck.Children is [var top, ..]:
                RunNow(new DrawCardToHandSorted(player, TricksMatch).WithContext(top));
                player.Opponent?.aiProfile.recordMovedUnknownToEnemyHand();
                ChooseNext(TricksPlayCardMoments.MakeWoodcutterChoice);
                break;
            case RankCards.Quorl when player.Hand.Children.Count > 0:
                ChooseNext(TricksPlayCardMoments.MakeQuorlChoice);
                break;
            case RankCards.Gift when player.Hand.Children.Count > 0:
                ChooseNext(TricksPlayCardMoments.MakeGiftChoice);
                break;
        }
    }

    private void ChooseNext(TricksPlayCardMoments choice) => TricksMatch.Advance(TricksPlayCardMoments.Start, choice);
}
