using Networking.selection;
using Vesk.utils.ids;

namespace zyv.core.match.selection;

/// <summary>The advice of a request, looked up by entity, whichever of its two forms it came in.</summary>
internal sealed class Hints(
    IEnumerable<EntityID> advised, Func<EntityID, IEnumerable<TargetStrength>> adviceFor, TargetStrength withoutAdvice)
{
    private readonly Dictionary<EntityID, List<TargetStrength>> cachedHints = [];

    /// <summary>A step lists entities under each strength. Those it leaves out are weak.</summary>
    public static Hints OfStep(Dictionary<TargetStrength, EntityID[]>? hintTargetMap)
    {
        var pairs = (hintTargetMap ?? []).SelectMany(hint => hint.Value, (hint, entity) => (Entity: entity, Strength: hint.Key));
        return new(
            pairs.Select(pair => pair.Entity),
            entity => pairs.Where(pair => pair.Entity == entity).Select(pair => pair.Strength),
            TargetStrength.Weak);
    }

    /// <summary>A root pairs entities with preferences. Those it leaves out are strong.</summary>
    public static Hints OfRoot((EntityID Entity, TargetPreference Preference)[]? preferences)
    {
        var pairs = preferences ?? [];
        return new(
            pairs.Select(pair => pair.Entity),
            entity => pairs.Where(pair => pair.Entity == entity)
                .Select(pair => TargetPreferenceConversion.PreferenceToStrength(pair.Preference)),
            TargetStrength.Strong);
    }

    public TargetStrength FirstFor(EntityID entity) => AllFor(entity) is [var first, ..] ? first : withoutAdvice;

    public IReadOnlyList<TargetStrength> AllFor(EntityID entity) =>
        cachedHints.TryGetValue(entity, out var strengths) ? strengths : cachedHints[entity] = [.. adviceFor(entity)];

    public Dictionary<EntityID, List<TargetStrength>> ByEntity() =>
        advised.Distinct().ToDictionary(entity => entity, entity => adviceFor(entity).ToList());
}
