using Vesk;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace vesk.archetypes;

/// <summary>Every archetype of a game by its identifier. A game derives its own and configures it once.</summary>
public abstract class Archetypes
{
    private readonly Dictionary<ArchetypeID, Archetype> archetypes = [];

    public abstract IEnumerable<Archetype> AllArchetypes();

    /// <summary>Registers all archetypes. From then on they are only read, so that matches on many threads can share them.</summary>
    public virtual void Configure()
    {
        foreach (var archetype in AllArchetypes())
        {
            archetypes.Add(archetype.ArchetypeID, archetype);
            ConfigureArchetype(archetype);
            archetype.Freeze();
        }
    }

    protected virtual void ConfigureArchetype(Archetype archetype) { }

    public Archetype Get(ArchetypeID archetypeID) => archetypes[archetypeID];
    public bool HasKey(ArchetypeID archetypeID) => archetypes.ContainsKey(archetypeID);

    public abstract Entity CreateEntity(ArchetypeID archID, Match m, PlayerEntity? player, Entity? parent);
    public abstract Entity CreateEntity(Archetype arch, Match m, PlayerEntity? player, Entity? parent);
    public abstract Entity DeserializeEntity(ArchetypeID archID, SerializedEntity se, Match m, Entity? parent);
    public abstract void CreateEntities(Archetype arch, Match m, PlayerEntity? player, Entity? parent, int num);
    public abstract void CreateEntities(ArchetypeID archID, Match m, PlayerEntity? player, Entity? parent, int num);

    /// <summary>A plain entity of the archetype, without a name, at a position or (-1) at the end.</summary>
    public Entity CreateEntity(Match m, Archetype archetype, Entity parent, PlayerEntity? player, int positionInParent)
    {
        var entity = new Entity(m, player, archetype, "");
        return positionInParent == -1 ? entity.MoveTo(parent) : entity.MoveTo(parent, positionInParent);
    }

    public Entity CreateEntity(Match m, ArchetypeID archetypeID, Entity parent, PlayerEntity? player, int positionInParent) =>
        CreateEntity(m, Get(archetypeID), parent, player, positionInParent);

    /// <summary>For games whose archetypes stand in a table.</summary>
    public virtual IEnumerable<Archetype> CreateArchetypesFromSheet(string sheet, IReadOnlyList<IReadOnlyList<object?>> rows) => [];

    /// <summary>An archetype without attributes for each row below the header; the first cell is its identifier.</summary>
    public virtual IEnumerable<Archetype> CreateGenericArchetypes(IReadOnlyList<IReadOnlyList<object?>> rows) =>
        rows.Skip(1).Select(row => new Archetype(new ArchetypeID(row[0]?.ToString()!)));
}

/// <summary>The registry of the running program. A game's registry puts itself here.</summary>
public static class ArchetypesSingleton
{
    private static Archetypes? _archetypes;

    public static void setArchetypes(Archetypes archetypes) => _archetypes = archetypes;
    public static Archetypes? getArchetypes() => _archetypes;
}

/// <summary>A match that has archetypes.</summary>
public interface IHasArchetypes
{
    Archetypes SimpleArchetypes { get; }
}

/// <summary>The same with the registry in its own class.</summary>
public interface IHasArchetypes<out TArchetypes> : IHasArchetypes where TArchetypes : Archetypes
{
    TArchetypes Archetypes { get; }
}
