using zyv.core.data;

namespace zyv.core.match.data;

/// <summary>Whoever has the mirror of the current match, once its first state has arrived.</summary>
public interface IEntitiesProvider
{
    bool Initialized { get; }

    Entities Entities { get; }
}

/// <summary>The service by which a match's scene finds its mirror.</summary>
public class EntitiesProvider : DataProvider, IEntitiesProvider
{
    private Entities? entities;

    public Entities Entities =>
        Initialized && entities is not null ? entities : throw new InvalidOperationException("EntitiesProvider not initialized.");

    public static EntitiesProvider Find() => Get<EntitiesProvider>();

    public void Initialize(Entities entities)
    {
        this.entities = entities ?? throw new ArgumentNullException(nameof(entities), "Entities can't be null.");
        Initialized = true;
    }

    public void Clear()
    {
        entities = null;
        Initialized = false;
    }
}
