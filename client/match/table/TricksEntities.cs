using marro;
using ravirorade.data;
using ravirorade.match;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;

namespace tricks.match;

/// <summary>The mirror of the card game: cards have a <see cref="CardData"/>, players a <see cref="PlayerData"/>, and piles go by name.</summary>
public class TricksEntities(AccountID[] playerAccounts, SerializedEntity playmat) : ZOVEntities(playerAccounts, playmat)
{
    private readonly Dictionary<string, EntityComponent> UnitIDMap = [];
    private readonly Dictionary<string, List<EntityComponent>> GroupMap = [];
    private TricksArchetypeProvider? archetypeProvider;

    /// <summary>Those of the match in the scene, once it has sent its first state.</summary>
    public static TricksEntities Find() => (TricksEntities)EntitiesProvider.Find().Entities;

    public EntityComponent Deck => GetPlaymatPile(nameof(Deck))!;

    public EntityComponent Decree => GetPlaymatPile(nameof(Decree))!;

    /// <summary>
    /// Who sits at the near side of the table: the person against the computer, the logged-in player online, and of two people at
    /// one device the one who holds it.
    /// </summary>
    public EntityComponent GetLocalPlayer() => GetActiveLocalPlayer();

    public EntityComponent GetOpponentPlayer() => Players.First(player => player != GetLocalPlayer());

    public AccountID GetLocalPlayerAccountID() => GetLocalPlayer().OwningPlayerID!;

    public AccountID GetOpponentPlayerAccountID() => GetOpponentPlayer().OwningPlayerID!;

    /// <summary>The unit of that name, or none.</summary>
    public override EntityComponent? GetPlaymatPile(string pile) => UnitIDMap.GetValueOrDefault(pile);

    /// <summary>Lets scenes and paths find an entity by a name.</summary>
    public void AddUnit(string unitID, EntityComponent pile) => UnitIDMap[unitID] = pile;

    public void RemoveUnit(string unitID) => UnitIDMap.Remove(unitID);

    public void SetGroup(string key, List<EntityComponent> group) => GroupMap[key] = group;

    public List<EntityComponent>? GetGroup(string key) => GroupMap.GetValueOrDefault(key);

    /// <summary>Turns the seats round until that account has the first.</summary>
    public void ReorderPlayers(AccountID activeAccountId)
    {
        var first = GetPlayerIndexForAccountID(activeAccountId);
        PlayerAccounts = [.. PlayerAccounts[first..], .. PlayerAccounts[..first]];
        Players = [.. Players[first..], .. Players[..first]];
    }

    /// <summary>No data component follows its entity any longer.</summary>
    public void Uninitialize()
    {
        foreach (var follower in AllEntities.Values.SelectMany(entity => entity.Composition.OfType<ManagedEntityDataComponent>()))
            follower.Uninitialize();
    }

    protected override void configureEntity(EntityComponent entity, EntityComponent? parent)
    {
        if (parent is null)
        {
            entity.Add(new ActivePlayerData(
                this, entity.GetAttribute(JYAttributes.PassedToPlayerID), entity.GetAttribute(CoreAttributes.CurrentSelectionPlayer)));
        }
    }

    protected override void introduce(EntityComponent entity, ReadOnlyAttributes attributes)
    {
        base.introduce(entity, attributes);
        (archetypeProvider ??= Finder.FindOrThrow<TricksArchetypeProvider>()).Introduce(entity);

        if (entity.EntityName is "Playmat" or "Deck" or "Decree" or "PlayArea")
            AddUnit(entity.EntityName, entity);
        if (entity.EntityName is "TricksPlayer" && !entity.Has<PlayerData>())
            entity.Add(new PlayerData(entity));
        if (entity == Playmat && !entity.Has<PlaymatData>())
            entity.Add(new PlaymatData(entity), new OpponentActivityData(entity.GetAttribute(CoreAttributes.NonSelectionPromptText)));
    }
}
