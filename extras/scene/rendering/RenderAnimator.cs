using Stage;
using zyv.core.data;

namespace zyv.core;

/// <summary>Lets an animation move compositions: the first follows the first <see cref="RenderRoot"/> on or below it, and so on.</summary>
public class RenderAnimator : RenderRequester
{
    [Authored]
    public int layer;

    private List<DataComposition> compositions = [];
    private List<RenderRoot> roots = [];

    public override int Layer => layer;

    public IEnumerable<DataComposition> Compositions => compositions.AsReadOnly();

    private int Pairs => Math.Min(roots.Count, compositions.Count);

    /// <summary>Each root sets out from where the map has its composition.</summary>
    public void Initialize(Dictionary<DataComposition, VisibilityConfiguration> map, IList<DataComposition> entities)
    {
        compositions = [.. entities];
        roots = gameObject.GetAllBelow<RenderRoot>(includeInactive: true);
        for (var i = 0; i < Pairs; i++)
        {
            roots[i].InitialConfig = map.GetValueOrDefault(entities[i])
                ?? throw new ArgumentException($"No initital config found for entity: {entities[i].TryGetOne<NameLookup>()?.Name}");
        }
    }

    /// <summary>For the end of a clip. Whoever waits for a signal of it goes on.</summary>
    public void SelfDestruct() => gameObject.Destroy();

    // At once: whoever makes an animator wants it in this frame's pass.
    protected override void awake() => register();

    protected override void updateCards(Dictionary<DataComposition, VisibilityConfiguration> map)
    {
        for (var i = 0; i < Pairs; i++)
            roots[i].UpdateCard(compositions[i], getConfig(map, compositions[i]));
    }
}
