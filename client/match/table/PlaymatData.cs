using marro;
using zyv.core.match;

namespace ravirorade.data;

/// <summary>Marks the playmat for those who look for it by its data. It holds nothing.</summary>
public class PlaymatData(EntityComponent entityComponent) : ManagedEntityDataComponent(entityComponent);
