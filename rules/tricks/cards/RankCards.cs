using tricks.vesk.enums;
using Vesk.utils.ids;
using Vesk.utils.localization;

// The kinds of card. Their identifiers are the format of saves and messages: never change one.
namespace tricks.vesk.RankCards;

/// <summary>Loses the trick and leads the next.</summary>
public sealed class Swan() : TricksArchetype(archID, nameof(Swan), 1)
{
    public static readonly ArchetypeID archID = new("9ae00fb8-d9b9-4c4c-976b-a61b59bb1b9c");
    public static readonly Swan Instance = new();
}

/// <summary>May change the decree card.</summary>
public sealed class Quorl() : TricksArchetype(archID, nameof(Quorl), 3)
{
    public static readonly ArchetypeID archID = new("9657078b-1ff6-4593-85fc-488af7101b2b");
    public static readonly Quorl Instance = new();
}

/// <summary>Draws a card and puts one back.</summary>
public sealed class Woodcutter() : TricksArchetype(archID, nameof(Woodcutter), 5)
{
    public static readonly ArchetypeID archID = new("4c79b587-7823-4160-bd71-35953729206f");
    public static readonly Woodcutter Instance = new();
}

/// <summary>Is worth a point to whoever takes it.</summary>
public sealed class Treasure() : TricksArchetype(archID, nameof(Treasure), 7)
{
    public static readonly ArchetypeID archID = new("7817b357-74fd-4ad0-9b8c-9dde0e764668");
    public static readonly Treasure Instance = new();
}

/// <summary>Counts as trump when it is the only one of the trick.</summary>
public sealed class Witch() : TricksArchetype(archID, nameof(Witch), 9)
{
    public static readonly ArchetypeID archID = new("9554c7ce-a2e6-4f1d-b28b-dc829f55a669");
    public static readonly Witch Instance = new();
}

/// <summary>Makes the follower play the highest card of the suit, or its Swan.</summary>
public sealed class Monarch() : TricksArchetype(archID, nameof(Monarch), 11)
{
    public static readonly ArchetypeID archID = new("966e2125-8281-4710-a2d4-c9879ccdefb0");
    public static readonly Monarch Instance = new();

    /// <summary>Its text shows the sign of its suit.</summary>
    public static LocalizableText DescriptionFor(TricksSuits suit) =>
        new LocalizableTextVariables("cards.monarch.description", new TextVariables().WithObject("[suit]", $"<sprite name=\"{suit}\">"));
}

/// <summary>Makes each player give a card to the other.</summary>
public sealed class Gift() : TricksArchetype(archID, nameof(Gift), 7)
{
    public static readonly ArchetypeID archID = new("a3ab4041-40df-4cc6-a2cc-bfab98bd473e");
    public static readonly Gift Instance = new();
}

/// <summary>Has no power, like all even ranks.</summary>
public sealed class GenericTricksCard() : TricksArchetype(archID)
{
    public static readonly ArchetypeID archID = new("aa679115-a1b8-47e4-a8c5-6cabce53b7d6");
    public static readonly GenericTricksCard Instance = new();
}
