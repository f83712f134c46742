/*
 * Names the moments of a game as string constants, from its start or resumption through the
 * playing of cards to the end of a round; each value equals its identifier.
 */
namespace tricks.vesk;

/// <summary>What happens in a game, for scripts that wait for it.</summary>
public static class TricksEvents
{
    public const string GameStarted = "GameStarted";
    public const string GameResumed = "GameResumed";
    public const string PostRoundDealt = "PostRoundDealt";
    public const string PreLead = "PreLead";
    public const string PostLead = "PostLead";
    public const string PreFollow = "PreFollow";
    public const string PostFollow = "PostFollow";
    /// <summary>
    /// Has no counterpart for afterwards, unlike the Woodcutter's choice below.
    /// </summary>
    public const string PreQuorlChoice = "PreQuorlChoice";
    public const string PreWoodcutterChoice = "PreWoodcutterChoice";
    public const string PostWoodcutterChoice = "PostWoodcutterChoice";
    public const string TreasurePlayed = "TreasurePlayed";
    public const string PreEndOfRoundScoring = "PreEndOfRoundScoring";
    public const string PostRound = "PostRound";
}
