using System.Globalization;
using Vesk.json;

namespace marro;

public sealed partial class AutoUpdateCheck
{
    /// <summary>What the update file announces; without page and force, also the version that is running.</summary>
    public sealed class UpdateVersionInfo
    {
        [JsonName("majorVersion")] public int majorVersion;
        [JsonName("minorVersion")] public int minorVersion;
        [JsonName("hotfixVersion")] public int hotfixVersion;

        /// <summary>The page that opens when the player accepts.</summary>
        [JsonName("upgradeURL")] public string? upgradeURL;

        /// <summary>Older versions may not be played any more: the game ends after the offer.</summary>
        [JsonName("forceClose")] public bool forceClose;

        private (int, int, int) Numbers => (majorVersion, minorVersion, hotfixVersion);

        /// <summary>None unless the text begins with three numbers. A fourth, that of the build, doesn't count.</summary>
        public static UpdateVersionInfo? FromString(string? text) =>
            text?.Split('.') is [var first, var second, var third, ..] && (Number(first), Number(second), Number(third)) is ({ } major, { } minor, { } hotfix)
                ? new UpdateVersionInfo { majorVersion = major, minorVersion = minor, hotfixVersion = hotfix }
                : null;

        /// <returns>The newer of the two; this one if they are equal.</returns>
        public UpdateVersionInfo compareVersion(UpdateVersionInfo other) => Numbers.CompareTo(other.Numbers) >= 0 ? this : other;

        public string ToVersionString() => $"{majorVersion}.{minorVersion}.{hotfixVersion}";

        public override string ToString() =>
            $"[UpdateVersionInfo majorVersion={majorVersion}, minorVersion={minorVersion}, hotfixVersion={hotfixVersion}, upgradeURL={upgradeURL}]";

        private static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
    }
}
