using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.match;

/// <summary>A mirror whose players lie right below the playmat, one for each account, and whose piles are found by name.</summary>
public abstract class SeatedEntities(AccountID[] playerAccounts) : Entities
{
    /// <summary>Every entity that it ever held, also those that were removed since.</summary>
    public Dictionary<EntityID, EntityComponent> AllEntities { get; } = [];

    /// <summary>In the order of the seats.</summary>
    public AccountID[] PlayerAccounts { get; protected set; } = playerAccounts;

    /// <summary>One for each of the <see cref="PlayerAccounts"/>. A seat is empty until its player is introduced.</summary>
    public EntityComponent[] Players { get; protected set; } = new EntityComponent[playerAccounts.Length];

    public Dictionary<AccountID, EntityComponent> PlayersByAccountID { get; } = [];

    /// <summary>-1 for an account that doesn't play.</summary>
    public virtual int GetPlayerIndexForAccountID(AccountID? id) => Array.IndexOf(PlayerAccounts, id);

    public override EntityComponent GetPlayerByIndex(int playerIndex) => Players[playerIndex];

    public override EntityComponent? GetPlayerPile(int playerIndex, string pile) =>
        playerIndex < Players.Length ? GetPileForPlayer(Players[playerIndex], pile) : null;

    /// <summary>Fails if the player has no such pile.</summary>
    public EntityComponent GetPileForPlayer(EntityComponent player, string pile) => player.Children.First(child => isEntityNamed(child, pile));

    public override EntityComponent? GetPlaymatPile(string pile) =>
        Playmat!.Children.FirstOrDefault(child => isEntityNamed(child, pile))
        ?? throw new KeyNotFoundException($"Couldn't find a playmat pile named {pile}");

    protected override EntityComponent createEntity(EntityID id, AccountID? owningPlayerID, EntityComponent? parent)
    {
        var entity = new DataComposition().Add(new EntityComponent(id, owningPlayerID, new MutableAttributes()));
        entity.Add(new NameData(entity.GetAttribute(JYAttributes.Name)));
        configureEntity(entity, parent);
        return entity;
    }

    /// <summary>Gives a new entity its data components. It has neither name nor attributes yet.</summary>
    protected abstract void configureEntity(EntityComponent entity, EntityComponent? parent);

    protected override void add(EntityComponent entity) => AllEntities[entity.EntityID] = entity;

    protected override void introduce(EntityComponent entity, ReadOnlyAttributes attributes)
    {
        if (entity.Parent != Playmat)
            return;
        for (var seat = 0; seat < PlayerAccounts.Length; seat++)
        {
            if (PlayerAccounts[seat] == entity.OwningPlayerID)
                PlayersByAccountID[PlayerAccounts[seat]] = Players[seat] = entity;
        }
    }

    /// <summary>By the name that players read, or by the one that the rules use.</summary>
    public static bool isEntityNamed(EntityComponent entity, string name) =>
        entity.EntityName == name || entity.GetAttribute(JYAttributes.Name).Value?.ToString() == name;
}
