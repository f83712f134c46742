using marro.src.account;
using Vesk.attributes;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;
using zyv.core.match;

namespace ravirorade.match;

/// <summary>The mirror of a board game: it also knows for which of the players this device acts.</summary>
/// <remarks>The constructor builds the tree and so calls the overrides: give the fields of a subclass initialisers.</remarks>
public class ZOVEntities : SeatedEntities
{
    private readonly ReadOnlyAttributes emptyAttributes = new MutableAttributes().AsReadOnly;

    public ZOVEntities(AccountID[] playerAccounts, SerializedEntity playmat) : base(playerAccounts)
    {
        initialize(playmat);
        setActivePlayer();
    }

    private ActivePlayerData ActivePlayer => Playmat!.GetOne<ActivePlayerData>();

    /// <summary>Who sits at this device. None where only computers play.</summary>
    public AccountID? GetActiveLocalPlayerID() => ActivePlayer.ActiveLocalPlayerID;

    public EntityComponent GetActiveLocalPlayer() => GetPlayerByAccount(GetActiveLocalPlayerID());

    /// <summary>The first seat for an account that doesn't play.</summary>
    public override int GetPlayerIndexForAccountID(AccountID? id) => Math.Max(0, base.GetPlayerIndexForAccountID(id));

    public EntityComponent GetPlayerByAccount(AccountID? id) => GetPlayerByIndex(GetPlayerIndexForAccountID(id));

    public EntityComponent GetSelectionFilterForActivePlayer() => GetPileForPlayer(GetActiveLocalPlayer(), ZOVEntityNameStrings.SelectionFilter);

    /// <summary>What a script lets the player at this device choose. None in a game whose players have no such filters.</summary>
    public SelectionFiltersData? FindSelectionFilters() => GetActiveLocalPlayer().Children
        .FirstOrDefault(static child => isEntityNamed(child, ZOVEntityNameStrings.SelectionFilter))?.TryGetOne<SelectionFiltersData>();

    /// <summary>For a view that shows something of which the rules don't know. It lies outside the tree until it is removed.</summary>
    public EntityComponent CreateTemporaryEntity(string entityName) => CreateTemporaryEntity(entityName, emptyAttributes, null);

    /// <inheritdoc cref="CreateTemporaryEntity(string)"/>
    public EntityComponent CreateTemporaryEntity(string entityName, ReadOnlyAttributes attributes, AccountID? owner) =>
        Introduce(Add(new EntityID(), owner, null).EntityID, entityName, attributes);

    /// <summary>A double of the other entity, which remembers whom it stands for.</summary>
    public EntityComponent CreateTemporaryEntity(string entityName, EntityComponent other)
    {
        var entity = CreateTemporaryEntity(entityName, other, other.OwningPlayerID);
        entity.Add(new IDComponent<ReferencedEntityID>(new ReferencedEntityID(other.EntityID)));
        return entity;
    }

    protected override void configureEntity(EntityComponent entity, EntityComponent? parent)
    {
        if (parent is null)
        {
            entity.Add(new ActivePlayerData(
                this, entity.GetAttribute(CoreAttributes.CurrentTurnPlayer), entity.GetAttribute(CoreAttributes.CurrentSelectionPlayer)));
        }
    }

    protected override void introduce(EntityComponent entity, ReadOnlyAttributes attributes)
    {
        base.introduce(entity, attributes);
        if (isEntityNamed(entity, ZOVEntityNameStrings.SelectionFilter) && !entity.Has<SelectionFiltersData>())
            entity.Add(new SelectionFiltersData(entity));
    }

    /// <summary>Online it is whoever is logged in. Offline it is the person whose turn it is, or else the first person.</summary>
    protected virtual void setActivePlayer()
    {
        var active = ActivePlayer;
        if (!MatchModel.Find().IsOfflineMatch)
            active.ActiveLocalPlayerID = AccountUtils.GetLocalAccountID();
        else if (active.CurrentTurnPlayerID is { } atTurn && IsPerson(GetPlayerByAccount(atTurn)))
            active.ActiveLocalPlayerID = atTurn;
        else if (Array.Find(Players, IsPerson) is { } person)
            active.ActiveLocalPlayerID = person.OwningPlayerID;
    }

    private static bool IsPerson(EntityComponent? player) => player is not null && player.GetAttribute(JYAttributes.IsAIPlayer).Value != true;
}
