/*
 * Replaces the restrictions shown on one entity, either overrideTarget or the selectionAttrsEnt of
 * the target player. Between the start and stop of a sequence, execute first resets the forced and
 * filtered choices that are set, then applies the new ones. Each change is an action of its own,
 * run with that entity as its context.
 */
using tricks.vesk;
using tricks.vesk.actions;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.ids;

namespace tricks.match.actions;

/// <summary>
/// Shows a person's client what may be chosen: the restrictions go onto an entity of the player, which is the target.
/// </summary>
/// <param name="attrs">The new restrictions. None only lifts the old ones.</param>
/// <param name="overrideTarget">Shown on this entity instead.</param>
public sealed class TricksPlayerSelectionFilterAction(List<IAttribute> attrs, TricksMatch match, Entity? overrideTarget = null)
    : TricksAction(match)
{
    private static readonly AttributeDefinition<EntityID>[] entityIDAttributes =
    [
        CoreAttributes.ForceSelectionStepOne, CoreAttributes.ForceSelectionStepTwo,
        CoreAttributes.FilterSelectionStepOne, CoreAttributes.FilterSelectionStepTwo,
    ];
    private static readonly AttributeDefinition<int?>[] intAttributes = [CoreAttributes.ForceIntChoice, CoreAttributes.FilterIntChoice];
    private static readonly AttributeDefinition<bool?>[] boolAttributes = [CoreAttributes.FilterDone, CoreAttributes.ForceDone];

    public override IEnumerable<Action> execute()
    {
        // Target has to be a TricksPlayer only where overrideTarget is null, as the cast isn't
        // reached otherwise.
        var shownOn = overrideTarget ?? ((TricksPlayer)Target).selectionAttrsEnt;
        var sequence = new SequenceHelper("SelectionFiltering", Match);
        yield return sequence.Start();
        // Lifting has to come first. If an old and a new restriction use the same attribute, the
        // reverse order would wipe out the new one. Attributes that Restrict can't turn into a
        // change are null and dropped by OfType.
        foreach (var change in LiftRestrictions(shownOn).Concat(attrs.Select(Restrict).OfType<Action>()))
            yield return change.WithContext(shownOn);
        yield return sequence.Stop();
    }

    private IEnumerable<Action> LiftRestrictions(Entity shownOn)
    {
        foreach (var attribute in entityIDAttributes)
        {
            // A missing value and EntityID.Empty both count as unrestricted, so no change is made
            // for them.
            if ((shownOn.GetAttributeValue(attribute, null) ?? EntityID.Empty) != EntityID.Empty)
                yield return new ChangeAttribute<EntityID>(attribute, EntityID.Empty, Match);
        }
        foreach (var attribute in intAttributes)
        {
            // Here -1 means no restriction, so a choice of 0 is a real one and gets lifted.
            if (shownOn.GetAttributeValue(attribute, -1) != -1)
                yield return new ChangeAttribute<int?>(attribute, -1, Match);
        }
        foreach (var attribute in boolAttributes)
        {
            if (shownOn.GetAttributeValue(attribute, false))
                yield return new ChangeAttribute<bool?>(attribute, false, Match);
        }
    }

    /// <summary>
    /// Tries one value type after another, because ChangeAttribute needs it at compile time. An
    /// attribute holding the int 3 matches the first and becomes a ChangeAttribute&lt;int?&gt;. A
    /// type that isn't listed gives null.
    /// </summary>
    private Action? Restrict(IAttribute attribute) =>
        Change<int?>(attribute) ?? Change<EntityID>(attribute) ?? Change<bool?>(attribute)
        ?? Change<List<string>>(attribute) ?? Change<EntityID[]>(attribute);

    /// <summary>
    /// Gives null unless the value is set, is a T, and the definition registered under the
    /// attribute's name is for the same T.
    /// </summary>
    private Action? Change<T>(IAttribute attribute) =>
        attribute is IAttribute<T> { Value: { } value } && TricksAttributes.Definitions[attribute.Name] is AttributeDefinition<T> definition
            ? new ChangeAttribute<T>(definition, value, Match)
            : null;
}
