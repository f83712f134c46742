using Stage;
using zyv.core.data;

namespace zyv.core;

/// <summary>
/// Late in every frame it asks its requesters, lowest layer first, which compositions shall be drawn where, and hands the answer
/// to the <see cref="IRenderProvider"/> beside it. It needs an <see cref="IConfigurationFactory"/> there as well.
/// </summary>
[LateStep(LateStep.Renderers)]
public class RendererManager : Component, IOnCreated, IAfterEveryFrame
{
    private readonly Dictionary<DataComposition, VisibilityConfiguration> dataToConfig = new(ReferenceEqualityComparer.Instance);
    private readonly SortedList<int, List<IRenderRequester>> requesterMap = [];
    private bool gettingCards;

    public IRenderProvider PrefabProvider { get; private set; } = null!;

    public IConfigurationFactory ConfigFactory { get; private set; } = null!;

    public bool Initialized { get; private set; }

    [Obsolete("Use Finder")]
    public static RendererManager Get() => Finder.FindOrThrow<RendererManager>();

    public void Register(IRenderRequester area)
    {
        ArgumentNullException.ThrowIfNull(area);
        if (!requesterMap.TryGetValue(area.Layer, out var requesters))
            requesterMap.Add(area.Layer, requesters = []);

        if (requesters.Contains(area))
            Log.Warning("Area registered twice!");
        else
            requesters.Add(area);
    }

    public void Unregister(IRenderRequester area)
    {
        ArgumentNullException.ThrowIfNull(area);
        if (requesterMap.TryGetValue(area.Layer, out var requesters) && requesters.Remove(area) && requesters.Count == 0)
            requesterMap.Remove(area.Layer);
    }

    /// <summary>Asks the layers up to this one. The map is valid until the next pass, which uses it again.</summary>
    public Dictionary<DataComposition, VisibilityConfiguration> GetCards(int maxLayer)
    {
        if (gettingCards)
            throw new Exception("GetCards may not be called during a getCards!");

        gettingCards = true;
        try
        {
            dataToConfig.Clear();
            ConfigFactory.PrimeConfigurations();
            for (int i = 0, layers = requesterMap.Count; i < layers && requesterMap.GetKeyAtIndex(i) <= maxLayer; i++)
            {
                foreach (var requester in requesterMap.GetValueAtIndex(i))
                    requester.UpdateCards(dataToConfig);
            }
            return dataToConfig;
        }
        finally
        {
            gettingCards = false;
        }
    }

    void IOnCreated.OnCreated()
    {
        (ConfigFactory, PrefabProvider) = (Get<IConfigurationFactory>()!, Get<IRenderProvider>()!);
        Initialized = true;
        if (ConfigFactory is not null && PrefabProvider is not null)
            return;

        Log.Error($"Nothing is drawn: give its object an {nameof(IConfigurationFactory)} and an {nameof(IRenderProvider)}.", this);
        enabled = false;
    }

    void IAfterEveryFrame.AfterEveryFrame() => PrefabProvider.ApplyDataToRenderers(GetCards(int.MaxValue));
}
