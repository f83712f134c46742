using Vesk.actions;
using Vesk.attributes;
using Vesk.messages;

namespace tricks.vesk.actions.turn;

/// <summary>The player of a Quorl may exchange a card of the hand for the decree card.</summary>
public sealed class QuorlChoice(TricksPlayer player, TricksMatch m) : TricksAction(m)
{
    public override IEnumerable<Action> execute()
    {
        yield return new QuorlChoiceResolution(player, TricksMatch)
            .Targeting(CardQuestion.To(player, player.Hand.Children, TricksPickerKinds.MayExchangeWithDecree, forced: false))
            .WithPrompt(TricksPrompts.MayExchangeWithDecree)
            .Has(CoreAttributes.DragTarget, TricksPlaymat.Decree.EntityID);
    }
}

/// <summary>Exchanges the target for the decree card, whose suit is trump from now on, even for this trick.</summary>
public sealed class QuorlChoiceResolution(TricksPlayer player, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var given = Target;
        var decree = TricksMatch.DecreeCard()!;
        player.SetWithNews(
            TricksAttributes.QuorlSwapsMadeThisRound, player.GetAttributeValue(TricksAttributes.QuorlSwapsMadeThisRound, 0) + 1);
        RunNow(new DrawCardToHandSorted(player, TricksMatch).WithContext(decree));
        given.MoveWithNews(TricksPlaymat.Decree);
        if (Match.HasAudience)
            ShowAt(TricksPlaymat.Decree, new PlayFXAt(TricksFXNames.PlayDecree, Match));
        player.Opponent?.aiProfile.recordMovedToEnemyHand(decree);
    }
}
