/*
 * Carries the server's verdict on a saved deck as plain data: each result covers one format and
 * lists the broken rules as details. DeckSaved brings these results, and SaveDeckToServer hands
 * them on.
 */
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.deck;

/// <summary>Whether a saved deck may be played in one format.</summary>
public class DeckValidationResult
{
    [JsonName("deckID")] public DeckID? DeckID;
    [JsonName("format")] public DeckFormatID? DeckFormatID;
    [JsonName("formatName")] public string? FormatName;
    [JsonName("valid")] public bool Valid;
    /// <summary>
    /// Starts as an empty array, so it can be looped over when the message leaves the field out.
    /// </summary>
    [JsonName("results")] public DeckValidationDetail[] Results = [];
}

/// <summary>One rule that a deck breaks.</summary>
public class DeckValidationDetail
{
    [JsonName("explanation")] public LocalizableText? Explanation;
    [JsonName("failureType")] public ValidationFailureType FailureType;
    [JsonName("offendingArchetypeIDs")] public ArchetypeID[] OffendingArchetypeIDs = [];

    /// <summary>Whatever the server adds for this kind of rule.</summary>
    [JsonName("additionalData")] public object? additionalData;
}

/// <summary>
/// Numbers follow the order here, from 0 for AtLeastXWithAttribute to 19 for UnownedCards.
/// Inserting a member renumbers those after it, and 0 is also what an unset FailureType holds.
/// </summary>
public enum ValidationFailureType
{
    AtLeastXWithAttribute,
    MaxXWithAttribute,
    DeckContainsBannedCards,
    BoolRestriction,
    DeckAttributeQuery,
    ExactArchetypesMatchingQuery,
    ExactlyXWithAttribute,
    ExactSize,
    MutuallyExclusiveCards,
    MaxDuplicates,
    MaximumNotRatio,
    MaxMatches,
    MaxUniqueAttributeValues,
    MaxSize,
    MinimumNotRatio,
    MinimumRatio,
    MinSize,
    MustContain,
    MustNotContain,
    UnownedCards,
}
