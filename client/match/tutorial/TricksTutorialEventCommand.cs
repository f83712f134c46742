/*
 * Gives two kinds of step a treatment of their own and passes the others on to the base command.
 * Each override compares the step's identifier with one constant. Showing and hiding the Moon
 * hints both count ids up from FirstMoonHintID in the order of the hand, so the two must keep
 * deriving them alike.
 */
using System.Collections;
using marro;
using ravirorade.match.tutorial;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.tutorialScripts;
using Vesk.attributes;
using Vesk.networking;
using Vesk.tutorialScripts;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.match.data;

namespace tricks.match;

/// <summary>Adds the two steps that only the card game has: a hint on all Moons of the hand, and the question whether to play on.</summary>
[method: MessageCommandConstructor(isOverride: true)]
public class TricksTutorialEventCommand(TutorialEvent message) : ZOVTutorialEventCommand(message)
{
    /// <summary>The tag of that question's template.</summary>
    public const string EndOfTutorialChoicePrompt = "EndOfTutorialChoicePrompt";

    private const int FirstMoonHintID = 100;

    protected override IEnumerator HandleTutorialCallToActionEvent(int? tutorialID, MutableAttributes action) =>
        IdentifierOf(action) == TricksTutorialConstants.EndOfTutorialChoice
            ? HandleSpecialEndOfTutorialPrompt(tutorialID)
            : base.HandleTutorialCallToActionEvent(tutorialID, action);

    /// <summary>
    /// The ids are counted afresh from the present hand, not remembered: three Moons give 100, 101
    /// and 102. The step's own tutorialID plays no part.
    /// </summary>
    protected override IEnumerator HandleTutorialHideEvent(int? tutorialID, MutableAttributes action) =>
        IdentifierOf(action) == TricksTutorialConstants.AllMoonCards
            ? new ExecuteParallel(MoonsInHand().Select((_, index) => tutorialEffects.Hide(FirstMoonHintID + index)))
            : base.HandleTutorialHideEvent(tutorialID, action);

    /// <summary>
    /// Each card needs its own id, because a second hint kept under the same id would end the
    /// first. The empty list yields the default flavour, Hinted.
    /// </summary>
    protected override IEnumerator HandleTutorialShowHintEvent(int? tutorialID, MutableAttributes action) =>
        IdentifierOf(action) == TricksTutorialConstants.AllMoonCards
            ? new ExecuteParallel(MoonsInHand().Select((card, index) => tutorialEffects.ShowHint(FirstMoonHintID + index, card.EntityID, [])))
            : base.HandleTutorialShowHintEvent(tutorialID, action);

    private static IEnumerable<EntityComponent> MoonsInHand() =>
        EntitiesProvider.Find().Entities.GetPlayerPile(0, "Hand")!.Children.Where(static card => card.GetAttribute(TricksAttributes.Suit).Value == TricksSuits.Moons);

    /// <summary>
    /// ClickToContinue makes ShowPrompt wait for the answer while the prompt's HoldsMatch is true,
    /// so later steps wait too. The text is fixed here, and the step's own is not read.
    /// </summary>
    private Command HandleSpecialEndOfTutorialPrompt(int? tutorialID)
    {
        var tags = new MutableAttributes().GetAttribute(CoreAttributes.VFXTags);
        tags.Value = [nameof(TutorialPrompt), EndOfTutorialChoicePrompt, "ConfirmOrDenyPrompt"];
        var data = new DataComposition(new VFXTagsPrefabLookupData(tags.AsReadOnly), new BasicDescription(new LocalizableText("tutorial1.round1end.3")));
        return tutorialEffects.ShowPrompt(data, TutorialConstants.ClickToContinue, tutorialID, "");
    }
}
