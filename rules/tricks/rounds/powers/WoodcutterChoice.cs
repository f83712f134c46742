/*
 * Asks for a card of the hand and lets WoodcutterChoiceResolution put it under the deck and tell
 * both players' AI profiles. The event after the choice is fired even if the choice failed, and
 * the failure is only logged.
 */
using lib.Vesk.actions;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;

namespace tricks.vesk.actions.turn;

/// <summary>The player of a Woodcutter has drawn a card, and now puts one of the hand under the deck.</summary>
public sealed class WoodcutterChoice(TricksPlayer player, TricksMatch m) : TricksAction(m)
{
    public override IEnumerable<Action> execute()
    {
        var deck = TricksPlaymat.Deck;
        var choice = new WoodcutterChoiceResolution(player, deck, TricksMatch).Targeting(ReturnCard(deck));
        yield return choice;
        yield return Fire(TricksEvents.PostWoodcutterChoice);
        if (!choice.Succeeded)
            Logging.Debug.LogError("Somehow failed to get a card from hand to move to the bottom of the deck!");
    }

    /// <summary>
    /// With one card in hand there is nothing to ask, so that card is the target at once.
    /// </summary>
    private TargetPicker<Entity> ReturnCard(Entity deck) => player.Hand.Children is [var onlyCard]
        ? new StaticTargetPicker<Entity>(Match, [onlyCard]).WithTargetContext(player)
        : CardQuestion.To(player, player.Hand.Children, TricksPickerKinds.ReturnCardToDeckBottom, highlight: deck)
            .WithPrompt(TricksPrompts.ReturnCardToDeckBottom)
            .Has(CoreAttributes.DragTarget, deck.EntityID);
}

/// <summary>Puts the target under the deck.</summary>
public sealed class WoodcutterChoiceResolution(TricksPlayer player, Entity deck, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var card = Target;
        // Without an index the card goes to the end of the deck, which is its bottom; index 0
        // would be the top.
        card.MoveWithNews(deck);
        player.aiProfile.recordMovedToDeck(card);
        // The opponent's profile learns only that some card left the hand, while the player's own
        // records which one.
        player.Opponent?.aiProfile.recordMovedUnknownFromEnemyHand();
        if (card.ArchID() == RankCards.Monarch.archID)
            RunNow(new GeneralAchievementEvent(Match, player.AccountID, "woodcutter_a_monarch"));
    }
}
