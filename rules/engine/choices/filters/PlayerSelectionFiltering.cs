using Networking.selection.messages;
using Networking.selection.targetinformation;
using Vesk.attributes;
using Vesk.entities;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.selectionfilters;

/// <summary>
/// The filters of one player, and the restrictions that they can be made of. Scripted games derive their own and fill the
/// lists in <see cref="init"/>.
/// </summary>
/// <remarks>To "force" makes the choice for the player, to "filter" leaves the player nothing else to choose.</remarks>
public class PlayerSelectionFiltering(Match m)
{
    private static readonly Func<Entity, bool> anyEntity = _ => true;
    private static readonly Func<bool> always = () => true;

    protected readonly Match match = m;

    /// <summary>They count while a person plays.</summary>
    protected List<SelectionFilter> filters = [];

    /// <summary>They count while the computer plays.</summary>
    protected List<SelectionFilter> aiFilters = [];

    public virtual void init()
    {
        filters = [];
        aiFilters = [];
    }

    /// <summary>The filters that apply to the message. The first one decides.</summary>
    public IEnumerable<SelectionFilter> GetValidSelectionFilter(NetworkMessageEvent evt) =>
        PlayerSelectionFilteringUtils.GetValidSelectionFilters(filters, evt);

    public IEnumerable<SelectionFilter> GetValidAISelectionFilter(NetworkMessageEvent evt) =>
        PlayerSelectionFilteringUtils.GetValidSelectionFilters(aiFilters, evt);

    public IEnumerable<IAttribute> ForceSelectionStepOne(NetworkMessageEvent evt, Func<Entity, bool> test) =>
        Restrict(CoreAttributes.ForceSelectionStepOne, FindSource(evt, test));
    public IEnumerable<IAttribute> FilterSelectionStepOne(NetworkMessageEvent evt, Func<Entity, bool> test) =>
        Restrict(CoreAttributes.FilterSelectionStepOne, FindSource(evt, test));

    public IEnumerable<IAttribute> ForceSelectionStepTwo(NetworkMessageEvent evt, Func<Entity, bool> one, Func<Entity, bool> two) =>
        Restrict(CoreAttributes.ForceSelectionStepTwo, FindTarget(evt, one, two));
    public IEnumerable<IAttribute> FilterSelectionStepTwo(NetworkMessageEvent evt, Func<Entity, bool> one, Func<Entity, bool> two) =>
        Restrict(CoreAttributes.FilterSelectionStepTwo, FindTarget(evt, one, two));

    public IEnumerable<IAttribute> DoneSelection() => [CoreAttributes.FilterDone.Factory(true)];
    public IEnumerable<IAttribute> ForceDoneSelection() => [CoreAttributes.ForceDone.Factory(true)];
    public IEnumerable<IAttribute> ForceIntChoice(int choice) => [CoreAttributes.ForceIntChoice.Factory(choice)];
    public IEnumerable<IAttribute> FilterIntChoice(int choice) => [CoreAttributes.FilterIntChoice.Factory(choice)];

    /// <summary>Leaves the button of that text key.</summary>
    public IEnumerable<IAttribute> FilterCustomChoice(NetworkMessageEvent evt, string choice)
    {
        var buttons = (evt as CustomChoiceRequired)?.Buttons ?? [];
        var index = Array.FindIndex(buttons, button => button.ID == choice);
        return index < 0 ? [] : FilterIntChoice(index);
    }

    public static Func<Entity, bool> TrueSelection() => anyEntity;
    public static Func<bool> True() => always;
    public static Func<bool> And(Func<bool> a, Func<bool> b) => () => a() && b();

    private static IEnumerable<IAttribute> Restrict(AttributeDefinition<EntityID> attribute, EntityID? to) =>
        to is null ? [] : [attribute.Factory(to)];

    private EntityID? FindSource(NetworkMessageEvent evt, Func<Entity, bool> test)
    {
        foreach (var source in OffersOf(evt).Keys)
        {
            if (Passes(source, test))
                return source;
        }
        return null;
    }

    private EntityID? FindTarget(NetworkMessageEvent evt, Func<Entity, bool> one, Func<Entity, bool> two)
    {
        foreach (var (source, steps) in OffersOf(evt))
        {
            if (steps is not [EntityListTargetInformation { ValidTargets: { } targets }, ..] || !Passes(source, one))
                continue;
            foreach (var target in targets)
            {
                if (Passes(target, two))
                    return target;
            }
        }
        return null;
    }

    private static Dictionary<EntityID, TargetInformation[]> OffersOf(NetworkMessageEvent evt) =>
        (evt as SelectionWithTargetsRequired)?.TargetMap ?? [];

    private bool Passes(EntityID id, Func<Entity, bool> test) => match.Entities.TryGetValue(id, out var entity) && test(entity);
}

public static class PlayerSelectionFilteringUtils
{
    /// <summary>Those that apply to the message, each asked when its turn comes.</summary>
    public static IEnumerable<SelectionFilter> GetValidSelectionFilters(IEnumerable<SelectionFilter> filters, NetworkMessageEvent evt) =>
        // Asked at every decision, and hardly any player has filters.
        filters is List<SelectionFilter> { Count: 0 } ? [] : ThoseThatApply(filters, evt);

    private static IEnumerable<SelectionFilter> ThoseThatApply(IEnumerable<SelectionFilter> filters, NetworkMessageEvent evt) =>
        filters.Where(filter => filter.IsValid(evt));
}
