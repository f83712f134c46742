/*
 * Keeps one shared instance of each kind of card and turns kinds into card entities. Callers name
 * a kind by its ArchetypeID, which Get resolves, or pass the archetype itself. New cards then come
 * from the archetype's Build, saved ones from its constructEntity. The private constructor runs
 * once, for Instance, and also hands the registry to ArchetypesSingleton.
 */
using Vesk;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;
using vesk.archetypes;

namespace tricks.vesk;

/// <summary>All kinds of card. Every match of the program shares them.</summary>
public sealed class TricksArchetypes : Archetypes
{
    private static readonly TricksArchetype[] Archs =
    [
        RankCards.Swan.Instance,
        RankCards.Quorl.Instance,
        RankCards.Woodcutter.Instance,
        RankCards.Treasure.Instance,
        RankCards.Witch.Instance,
        RankCards.Monarch.Instance,
        RankCards.GenericTricksCard.Instance,
        RankCards.Gift.Instance,
    ];

    /// <summary>
    /// Holds only the odd ranks from 1 to 11. StandardArchByRank(4) finds no entry and gives
    /// GenericTricksCard. Gift is left out because rank 7 already means Treasure here, so a deck
    /// has to name Gift by its ArchetypeID.
    /// </summary>
    private static readonly Dictionary<int, TricksArchetype> StandardArchetypeByRank = new()
    {
        [1] = RankCards.Swan.Instance,
        [3] = RankCards.Quorl.Instance,
        [5] = RankCards.Woodcutter.Instance,
        [7] = RankCards.Treasure.Instance,
        [9] = RankCards.Witch.Instance,
        [11] = RankCards.Monarch.Instance,
    };

    /// <summary>
    /// Static initializers run from top to bottom, so this has to stay below Archs. Were it above,
    /// AllArchetypes would return null to anything that asks during the constructor.
    /// </summary>
    public static TricksArchetypes Instance { get; } = new();

    private TricksArchetypes()
    {
        // Comes before setArchetypes, so that whoever fetches the registry from the singleton
        // finds it configured.
        Configure();
        ArchetypesSingleton.setArchetypes(this);
    }

    /// <summary>Even ranks have no power.</summary>
    public static TricksArchetype StandardArchByRank(int rank) =>
        StandardArchetypeByRank.GetValueOrDefault(rank, RankCards.GenericTricksCard.Instance);

    public override IEnumerable<Archetype> AllArchetypes() => Archs;

    protected override void ConfigureArchetype(Archetype archetype) => ((TricksArchetype)archetype).archetypes = this;

    public override Entity CreateEntity(ArchetypeID archID, Match m, PlayerEntity? player, Entity? parent) =>
        CreateEntity(Get(archID), m, player, parent);

    public override Entity CreateEntity(Archetype arch, Match m, PlayerEntity? player, Entity? parent) => arch.Build(m, player, parent)!;

    public override Entity DeserializeEntity(ArchetypeID archID, SerializedEntity se, Match m, Entity? parent) =>
        ((TricksArchetype)Get(archID)).constructEntity(se, m, parent);

    public override void CreateEntities(ArchetypeID archID, Match m, PlayerEntity? player, Entity? parent, int num) =>
        CreateEntities(Get(archID), m, player, parent, num);

    /// <summary>
    /// Builds num separate entities and returns none of them. A num of zero or less builds nothing.
    /// </summary>
    public override void CreateEntities(Archetype arch, Match m, PlayerEntity? player, Entity? parent, int num)
    {
        for (var made = 0; made < num; made++)
            CreateEntity(arch, m, player, parent);
    }
}
