using System.Text.RegularExpressions;
using Stage;
using zyv.core;
using static localization.TextLocalization;

namespace ravirorade.utils;

/// <summary>The limits, choices and patterns on which several screens must agree.</summary>
public static partial class ZOVConstants
{
    public const int MaxMatchPlayers = 4;
    public const int TopLeaderboardCount = 20;

    /// <summary>How many entries a leaderboard shows round the player's own.</summary>
    public const int NearLeaderboardCount = 10;

    public const string DemoScenarioName = "Demo";

    /// <summary>The match type of a game between friends.</summary>
    public const string FriendType = "Friend";

    public const string CameraEntityName = "ZOVCamera";

    public static readonly IReadOnlyList<(int Level, string Name)> QualityLevels = [((int)QualityLevel.High, "high"), ((int)QualityLevel.Low, "low")];

    public static readonly IReadOnlyList<TimeSpan> TurnTimerAmounts = [TimeSpan.FromMinutes(3), TimeSpan.FromDays(3)];

    public static readonly IReadOnlyList<(AIDifficultyLevels Level, string Key)> AIDifficultyLevelNames =
    [
        (AIDifficultyLevels.Easy, "gameoptions.AIdifficultyEasy"),
        (AIDifficultyLevels.Medium, "gameoptions.AIdifficultyMedium"),
        (AIDifficultyLevels.Hard, "gameoptions.AIdifficultyHard"),
    ];

    static ZOVConstants() => Host.Made += static () => SupportedLocales = [];

    public enum QualityLevel { Low, Medium, High }

    public enum FriendStatuses { InviteSent, InviteReceived, Owned, Unowned }

    public enum AIDifficultyLevels { Easy, Medium, Hard }

    public enum ChallengeDifficulties { Normal, Heroic, Legendary }

    /// <summary>The languages that the menus offer. Empty until the start-up has named them.</summary>
    public static IReadOnlyList<Locale> SupportedLocales { get; set; } = [];

    /// <summary>The name by which the servers know this game. Not kept here, since the start-up sets it.</summary>
    public static string PlatformClient => ClientVersion.Client;

    public static string PlatformClientFirstUpper => FirstUpper(PlatformClient);

    /// <summary>Catches slips only: whether an address exists, the server knows.</summary>
    [GeneratedRegex(@".+@.+\..+", RegexOptions.IgnoreCase)]
    public static partial Regex EmailRegex { get; }

    /// <summary>With the four digits that tell players of one name apart: "Ada+1234".</summary>
    [GeneratedRegex(@".+\+\d{4}$", RegexOptions.IgnoreCase)]
    public static partial Regex ScreenNameRegex { get; }

    /// <summary>A password must match each.</summary>
    public static IReadOnlyList<Regex> PasswordMustContainRegex => [Letter, Digit];

    /// <summary>As the addresses of sockets spell a client's name.</summary>
    public static string FirstUpper(string client) => client is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : "";

    [GeneratedRegex("[a-zA-Z]", RegexOptions.IgnoreCase)]
    private static partial Regex Letter { get; }

    [GeneratedRegex(@"\d", RegexOptions.IgnoreCase)]
    private static partial Regex Digit { get; }

    /// <summary>The marks that a card or a pile can bear. Each is also the name of the flag that its hinter sets in an animator.</summary>
    public static class ZOVHintFlavors
    {
        /// <summary>The open choice offers it, or names it as the pile that a card will go to.</summary>
        public const string Selectable = "Strong";

        /// <summary>Picked, while more may still be picked.</summary>
        public const string Discard = "Discard";

        /// <summary>Offered, but a script allows only another one.</summary>
        public const string Filtered = "Filtered";

        /// <summary>The tutorial speaks of it.</summary>
        public const string Hinted = "Hinted";

        /// <summary>The card that is being dragged belongs here.</summary>
        public const string Drag = "Drag";

        /// <summary>That card is over it now.</summary>
        public const string Drop = "Drop";
    }
}
