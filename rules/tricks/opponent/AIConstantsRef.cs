using System.Collections.Concurrent;

namespace tricks.vesk.ai;

/// <summary>A level of the computer opponent. All levels think alike; the weaker ones leave some of it out.</summary>
public class AIConstantsRef
{
    /// <summary>How often a decision is any valid answer.</summary>
    public float RandomChoiceChance { get; protected init; }

    /// <summary>Whether it remembers where the cards of this round went.</summary>
    public bool HasLongTermMemory { get; protected init; } = true;

    /// <summary>How often it asks itself whether a card had better wait. The four below are the reasons it knows.</summary>
    public float ConsidersOkayToPlayChance { get; protected init; } = 1;
    public bool ConsidersOkayToPlayMonarch { get; protected init; } = true;
    public bool ConsidersOkayToPlayTreasure { get; protected init; } = true;
    public bool ConsidersOkayToPlayIntoTreasure { get; protected init; } = true;
    public bool ConsidersOkayToPlayQuorl { get; protected init; } = true;

    /// <summary>Whether it uses the powers to empty its shortest suit.</summary>
    public bool GetsRidOfSuits { get; protected init; } = true;
}

public sealed class AIRandomConstantsRef : AIConstantsRef
{
    public static AIRandomConstantsRef Instance { get; } = new() { RandomChoiceChance = 1 };
}

public sealed class AINoviceConstantsRef : AIConstantsRef
{
    public static AINoviceConstantsRef Instance { get; } = new()
    {
        RandomChoiceChance = 0.4f,
        HasLongTermMemory = false,
        ConsidersOkayToPlayChance = 0,
        ConsidersOkayToPlayMonarch = false,
        ConsidersOkayToPlayTreasure = false,
        ConsidersOkayToPlayIntoTreasure = false,
        ConsidersOkayToPlayQuorl = false,
        GetsRidOfSuits = false,
    };
}

public sealed class AINormalConstantsRef : AIConstantsRef
{
    public static AINormalConstantsRef Instance { get; } = new()
    {
        RandomChoiceChance = 0.12f,
        ConsidersOkayToPlayChance = 0.55f,
        ConsidersOkayToPlayMonarch = false,
        ConsidersOkayToPlayIntoTreasure = false,
        GetsRidOfSuits = false,
    };
}

public sealed class AIHardConstantsRef : AIConstantsRef
{
    public static AIHardConstantsRef Instance { get; } = new();
}

/// <summary>The same as Hard: the place to try a change out against it.</summary>
public sealed class AIOtherHardConstantsRef : AIConstantsRef
{
    public static AIOtherHardConstantsRef Instance { get; } = new();
}

/// <summary>Levels that a host has loaded. The opponent doesn't look here: it plays by the classes above.</summary>
public static class AIConstants
{
    public static AIConstantsRef DefaultConstants { get; } = new();
    public static ConcurrentDictionary<int, AIConstantsRef> loadedContants { get; } = new() { [0] = DefaultConstants };

    public static void SetInstance(int aiLevel, AIConstantsRef ai) => loadedContants[aiLevel] = ai;
}
