/*
 * Holds the keys under which match options are stored in the options map of MatchInitData, and the
 * values meant for one of them, matchType. That map uses the default comparer, so a key must match
 * letter for letter, case included. The strings are compile-time constants, copied into each
 * assembly that uses them, so a changed value takes effect there only after a rebuild.
 */
namespace Vesk.data
{
    /// <summary>The names of the options that every game knows.</summary>
    public static class JYGameOptions
    {
        public const string AILevel = "aiLevel";
        public const string IsTutorial = "isTutorial";
        public const string TutorialProgression = "TutorialProgression";
        public const string MatchType = "matchType";
        public const string GameType = "gameType";
        public const string IsPassAndPlay = "isPassAndPlay";
        /// <summary>
        /// A separate key from PBM below: setting one leaves the other as it was.
        /// </summary>
        public const string IsPBM = "isPBM";
        public const string PBM = "PBM";
        public const string Match = "match";
        public const string SceneName = "sceneName";
        public const string Tutorial = "tutorial";
        public const string Default = "";
        public const string AIPlayers = "AIPlayers";
        public const string FriendGame = "FriendGame";
        public const string WaitForPlayers = "waitForPlayers";
        public const string CreatorID = "CreatorID";
        public const string IsCampaign = "isCampaign";
        public const string Scenario = "scenario";
        public const string Headless = "Headless";
    }
}

namespace ravirorade.vesk.data
{
    /// <summary>The values of the option <see cref="Vesk.data.JYGameOptions.MatchType"/>.</summary>
    public static class ZOVMatchTypes
    {
        /// <summary>
        /// Differs only by case from the key JYGameOptions.Tutorial, so the two don't compare
        /// equal.
        /// </summary>
        public const string TutorialType = "Tutorial";
        public const string AdvancedTutorialType = "AdvancedTutorial";
        public const string ChallengeType = "Challenge";
        public const string SoloType = "Solo";
        public const string PassAndPlayType = "PassAndPlay";
        public const string CasualType = "Casual";
        public const string LiveType = "Live";
        public const string FriendType = "Friend";
    }
}

/// <summary>The names of further options.</summary>
public static class ZOVGameOptions
{
    /// <summary>
    /// The same string as JYGameOptions.Scenario, so both reach one entry, and AddOption under
    /// either name overwrites the other's value.
    /// </summary>
    public const string Scenario = "scenario";
    public const string Timers = "Timers";
    public const string AIDifficulty = "AIDifficulty";
    public const string AIPlayerMetadata = "AIPlayerMetadata";
}
