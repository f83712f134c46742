/*
 * Runs an offer whose options may each lead into further steps, which the constructor builds for
 * all options. Select stores the option's index, PeekNode finds the step to go to, and the answer
 * joins the index with the responses. When the request says to ignore the first choice, entering
 * the root picks the lone option and advances at once, so the player meets its steps directly.
 */
using Networking.selection;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>Choose one option, then answer the steps that it brings. A lone option can be chosen for the player.</summary>
public class CustomChoiceWithTargetsNode : NumberRoot, IDetailedCustomChoice
{
    private readonly GameID? gameID;
    private readonly int counter;
    private readonly bool forced;
    private readonly bool ignoreFirst;
    private readonly IReadOnlyList<TargetPreference> choicePreferences;

    // Null for an option that brings no step.
    private readonly IReadOnlyList<TargetInfoNode?> choiceTargets;

    public CustomChoiceWithTargetsNode(CustomChoiceWithTargetsRequired message, ISelectionNodeFactory factory) : base(message, factory)
    {
        gameID = message.GameID;
        counter = message.Counter;
        forced = message.Forced;
        ignoreFirst = message.IgnoreFirst;
        ChoiceKind = message.ChoiceKind;
        Choices = [.. message.Choices ?? []];
        choicePreferences = [.. message.TargetPreferences ?? []];
        SourceEntity = message.SourceEntity;
        // Reads forced and ignoreFirst from the fields, so those must be set first. Only when both
        // are true are the steps barred from cancelling, since going back would reach a root that
        // throws.
        choiceTargets = [.. (message.ChoiceTargets ?? []).Select(steps => AddSteps(factory, steps, mayCancel: !(forced && ignoreFirst)))];
    }

    public string? ChoiceKind { get; }

    public IReadOnlyList<SerializedEntity> Choices { get; }

    public IReadOnlyList<TargetPreference> ChoicePreferences => choicePreferences;

    public EntityID? SourceEntity { get; }

    public override bool MayAdvance => !forced || base.MayAdvance;

    public override ISelectionNode? PeekNode(int number) => choiceTargets[number];

    protected override void enter(bool fromCancel)
    {
        if (!ignoreFirst)
            return;

        // Coming back from a step cannot stop at the skipped choice, so the cancel is passed on to
        // the whole offer.
        if (fromCancel)
        {
            if (forced)
                throw new InvalidOperationException("Attempting to cancel a forced CustomChoiceWithTargets selection.");
            Cancel();
            return;
        }

        if (Choices.Count != 1)
            throw new InvalidOperationException("Ignore first is only valid if there is only one choice available.");
        Select(0);
        Advance();
    }

    /// <summary>
    /// An unforced offer may be answered without an option; null marks that, since 0 is the first
    /// option.
    /// </summary>
    protected override object getResponseMessage(bool cancelled) => SelectedNumber switch
    {
        { } number => new CustomChoiceWithTargets(gameID, counter, (number, [.. getResponses()])),
        null when forced => throw new InvalidOperationException("Response message is invalid before a selection is made."),
        null => new CustomChoiceWithTargets(gameID, counter, null),
    };
}
