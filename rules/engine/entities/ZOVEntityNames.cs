using Vesk.entities;

namespace Vesk.data;

/// <summary>The named kinds that every game has.</summary>
public static class ZOVEntityNames
{
    public static readonly EntityName Playmat = new("Playmat");
    public static readonly EntityName Player = new("Player", (se, m, parent) => new PlayerEntity(se, m, parent));
    public static readonly EntityName Playable = new("Playable", EntityNameUtils.PlainEntityDeser);

    // Without it a call of Get alone would find the kinds above not registered yet.
    static ZOVEntityNames() { }

    public static IEntityName? Get(string name) => EntityNameStorage.Get(name);
}

public static class ZOVEntityNameStrings
{
    /// <summary>The entity that shows a player what may be chosen.</summary>
    public const string SelectionFilter = "SelectionFilter";
}
