using zyv.core.match;

namespace marro;

/// <summary>Lets its view show the playmat, unless it is handed another entity.</summary>
public class PlaymatViewDataProvider : EntityViewDataProvider
{
    public override EntityComponent? ProvideData(EntityInitializationContext context) => context.data ?? context.entities.Playmat;
}
