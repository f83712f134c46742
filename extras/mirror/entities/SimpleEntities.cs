using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match;

/// <summary>Gives the new entities of a <see cref="SimpleEntities"/> their data components.</summary>
public interface ISimpleEntityConfigurator
{
    void ConfigurePlaymat(EntityComponent composition);

    /// <param name="composition">An entity right below the playmat that has an owner.</param>
    /// <param name="playerIndex">The owner's seat, or -1.</param>
    void ConfigurePlayer(EntityComponent composition, int playerIndex);

    void ConfigureEntity(EntityComponent composition);
}

/// <summary>A mirror for any game, which needs no class of its own but a configurator.</summary>
public sealed class SimpleEntities : SeatedEntities
{
    private readonly ISimpleEntityConfigurator configurator;

    public SimpleEntities(AccountID[] accounts, SerializedEntity playmat, ISimpleEntityConfigurator configurator) : base(accounts)
    {
        this.configurator = configurator;
        initialize(playmat);
    }

    protected override void configureEntity(EntityComponent entity, EntityComponent? parent)
    {
        if (parent is null)
            configurator.ConfigurePlaymat(entity);
        else if (parent.Parent is null && entity.OwningPlayerID is { } owner)
            configurator.ConfigurePlayer(entity, GetPlayerIndexForAccountID(owner));
        else
            configurator.ConfigureEntity(entity);
    }
}
