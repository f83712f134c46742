/*
 * Runs a Gift in two phases. GiftChoices has a GiftChoiceForPlayer store each player's pick as the
 * ChosenGift attribute, and GiftChoicesResolution afterwards moves the cards and clears the
 * attributes. As no card moves during the first phase, nobody can pick the card they have just
 * been given.
 */
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;

namespace tricks.vesk.actions.turn;

/// <summary>Somebody played a Gift: each player picks a card for the other, and only then do both cards change hands.</summary>
public sealed class GiftChoices(TricksMatch m) : TricksAction(m)
{
    public override IEnumerable<Action> execute()
    {
        // A player whose stored pick still lies in the hand is passed over, so running this again
        // asks only those yet to choose. The current player sorts first.
        yield return new ActionsPerPlayer<TricksMatch, TricksPlayer>(
            TricksMatch,
            condition: player => player.ChosenGift() is not { } gift || gift.Parent != player.Hand,
            actGen: (player, isSimultaneous) => new GiftChoiceForPlayer(player, isSimultaneous, TricksMatch),
            passToPlayerAction: TricksMatch.passToPlayerAction,
            playerSort: player => player == Match.CurrentPlayer() ? 0 : 1);
        yield return new GiftChoicesResolution(TricksMatch);
    }
}

/// <summary>Lets one player pick a gift. The card stays in the hand for now.</summary>
public sealed class GiftChoiceForPlayer(TricksPlayer player, bool isSimultaneous, TricksMatch m) : TricksAction(m)
{
    public override IEnumerable<Action> execute()
    {
        var remember = new AnonymousAction(context => player.SetWithNews(TricksAttributes.ChosenGift, context.Target.EntityID), Match);
        var choice = remember.Targeting(PickGift());
        yield return choice;
        if (!choice.Succeeded)
            Logging.Debug.LogError("Somehow failed to pick a gift card from hand to move to the enemy player's hand!");
    }

    /// <summary>
    /// A single card leaves nothing to choose, so it is picked without a question. Otherwise the
    /// question waits for its answer only when the players don't choose simultaneously.
    /// </summary>
    private TargetPicker<Entity> PickGift() => player.Hand.Children is [var onlyCard]
        ? new StaticTargetPicker<Entity>(Match, [onlyCard]).WithTargetContext(player)
        : CardQuestion.To(player, player.Hand.Children, TricksPickerKinds.ChooseGiftForOther, highlight: TricksPlaymat.Deck, waitForResponse: !isSimultaneous)
            .WithPrompt(TricksPrompts.ChooseGiftForOther)
            .Has(CoreAttributes.DragTarget, TricksPlaymat.Deck.EntityID);
}

/// <summary>Hands over the gifts that were picked.</summary>
public sealed class GiftChoicesResolution(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        foreach (var giver in TricksMatch.Players)
        {
            var gift = giver.ChosenGift();
            var receiver = giver.Opponent;
            if (gift is null || receiver is null)
            {
                Logging.Debug.LogError($"Somehow couldn't give {receiver} a {gift} because one of them was missing!");
                continue;
            }

            // The receiver's own pick is stored by ID, so a new card in that hand doesn't disturb
            // it.
            RunNow(new DrawCardToHandSorted(receiver, TricksMatch).WithContext(gift));
            if (Match.HasAudience)
                ShowAt(gift, new PlayFXAt(TricksFXNames.TransformCard, Match));
            // A pick left behind would count for a later Gift if that card had come back to the
            // giver's hand, and the giver wouldn't be asked.
            giver.RemoveWithNews(TricksAttributes.ChosenGift);
        }
    }
}
