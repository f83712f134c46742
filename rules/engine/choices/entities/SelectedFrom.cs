using Networking.selection;
using Networking.selection.targetinformation;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>Asks a player to choose some entities of a list, such as the card to play.</summary>
/// <param name="max">How many to choose.</param>
/// <param name="min">The fewest allowed; -1 for as many as <paramref name="max"/>.</param>
public sealed class SelectedFrom(
    IEnumerable<Entity> entities,
    Match m,
    bool forced,
    int max,
    int min,
    bool autoForceOuter,
    Entity? targetEntity,
    bool sendSelectionFinished,
    bool waitForResponse)
    : EntityQuestion(m, forced, autoForceOuter, targetEntity, sendSelectionFinished, waitForResponse)
{
    private const int AsManyAsPossible = -1;

    private readonly EntityID[] candidates = IDsOf(entities as IReadOnlyList<Entity> ?? [.. entities]);
    private OfferFilter? propertiesPhrases;
    private Dictionary<TargetStrength, EntityID[]>? hintTargetMap;
    private bool autoSelect;

    /// <summary>What the picker took without asking; none when it asked.</summary>
    private EntityID[]? autoSelected;

    /// <summary>Asks for one of the pile's children, as they lie now.</summary>
    public SelectedFrom(Entity pile, Match m) : this(pile.Children, m, true, 1, AsManyAsPossible, false, null, false, true) { }

    public IReadOnlyList<Entity> SelectedTargets => targets;

    protected override Action? onSelectionMade => autoSelected is null ? base.onSelectionMade : null;

    public SelectedFrom WithSource(EntityID eid)
    {
        selectionSource = eid;
        return this;
    }

    /// <summary>Advises the client which entities to show how.</summary>
    public SelectedFrom WithTargetHighlights(Dictionary<TargetStrength, EntityID[]> hintTargetMap)
    {
        this.hintTargetMap = hintTargetMap;
        return this;
    }

    /// <summary>Offers only entities for which the test holds when the context turns to them as target.</summary>
    public SelectedFrom With(Func<Context, bool> test)
    {
        (propertiesPhrases ??= new()).Add(test);
        return this;
    }

    /// <summary>Spares the player a question that has only one answer.</summary>
    public SelectedFrom WithAutoSelect()
    {
        autoSelect = true;
        return this;
    }

    public SelectedFrom WithSelectionFinished()
    {
        sendSelectionFinished = true;
        return this;
    }

    protected override IEnumerable<Action> pickTargets()
    {
        var valid = propertiesPhrases is null ? candidates : Array.FindAll(candidates, PassesTheTests);
        var leavesNoChoice = valid.Length <= (min == AsManyAsPossible ? max : min);
        autoSelected = autoSelect && forced && leavesNoChoice ? valid : null;
        if (autoSelected is null)
            yield return Ask(Offer(valid));
    }

    protected override IEnumerable<Entity> ParseResponse(object? response) =>
        autoSelected is null ? base.ParseResponse(response) : Find(autoSelected);

    private static EntityID[] IDsOf(IReadOnlyList<Entity> entities)
    {
        var ids = new EntityID[entities.Count];
        for (var index = 0; index < ids.Length; index++)
            ids[index] = entities[index].EntityID;
        return ids;
    }

    private bool PassesTheTests(EntityID candidate) =>
        Entities.TryGetValue(candidate, out var entity) && propertiesPhrases!.Allows(entity, CurrentContext!);

    private EntityListTargetInformation Offer(EntityID[] valid) => new()
    {
        ValidTargets = valid,
        NumberToSelect = max,
        MinimumToSelect = min,
        Forced = forced,
        TargetPrompt = Prompt,
        OverrideKind = Kind ?? nameof(EntityListTargetInformation),
        HintTargetMap = hintTargetMap ?? [],
    };
}
