using System.Collections;
using System.Globalization;
using ravirorade.menus;
using Stage;
using Vesk.json;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace marro;

/// <summary>
/// Learns from a small file on the content server whether a newer version is out, and offers the player its page. The game
/// itself downloads and runs nothing. <see cref="PromptForUpdateCheck"/> finds it and takes it through its steps.
/// </summary>
public sealed class AutoUpdateCheck : Component
{
    private const string Desktop = "steam";

    // The console brings its updates itself.
    private const string Console = "switch";

    private const string LastAnswer = "lastUpdateFile";

    private static readonly Dictionary<RuntimePlatform, string> platformMap = new()
    {
        [RuntimePlatform.Linux] = Desktop,
        [RuntimePlatform.MacOS] = Desktop,
        [RuntimePlatform.Windows] = Desktop,
        [RuntimePlatform.Android] = "android",
        [RuntimePlatform.Switch] = Console,
    };

    [Authored] internal string confirmKey = ConfirmOrCancelDialog.DefaultConfirmKey;
    [Authored] internal string cancelKey = ConfirmOrCancelDialog.DefaultCancelKey;

    private string? platformString;
    private UpdateVersionInfo? currentVersion;

    /// <summary>For a scene that has no dialog ready: few starts bring an offer, and the others need not build one.</summary>
    [Authored]
    public Func<ConfirmOrCancelDialog>? MakeDialog { get; set; }

    /// <summary>None until an update file has been read.</summary>
    public UpdateVersionInfo? upgradeVersion { get; private set; }

    /// <summary>Reads the update file. If none comes, all stays as it was.</summary>
    public IEnumerator autoUpdateCheck()
    {
        platformString = platformMap[ZYVApplication.platform];

        // The number keeps caches on the way from answering with an old file.
        var url = string.Format(CultureInfo.InvariantCulture, Prefs.UpdateCheckURL, platformString, Random.Shared.Next(1_000_000));
        if (url.Contains("tests"))
            throw new InvalidOperationException("You can't use the word tests in the url on a release build!");
        if (ServerAddress.IsPlaceholder(url))
            yield break;

        var request = new ZyvWebRequestCommand(url);
        yield return request;
        if (request.Status().Succeeded && TryTake(request.Response.Text))
            Host.Current.Preferences.Note(LastAnswer, request.Response.Text!);
    }

    /// <summary>For a server that is slow to answer: what it has said at an earlier start. It may have changed its mind, so that closes no game.</summary>
    public void TakeLastAnswer()
    {
        if (Host.Current.Preferences.TryGet(LastAnswer, out string file) && TryTake(file))
            upgradeVersion!.forceClose = false;
    }

    public bool shouldUpgrade() =>
        upgradeVersion is not null && platformString != Console && currentVersion?.compareVersion(upgradeVersion) == upgradeVersion;

    /// <summary>Shows the offer, and ends when it has gone.</summary>
    public IEnumerator DoUpgrade()
    {
        var offered = upgradeVersion ?? throw new InvalidOperationException($"There is nothing to offer. Run {nameof(autoUpdateCheck)} first.");
        var (ours, theirs) = (currentVersion?.ToVersionString() ?? ClientVersion.Version, offered.ToVersionString());
        var message = offered.forceClose ? L.LT("auto.update.body.forced", ours, theirs) : L.LT("auto.update.body", ours, theirs);
        var dialog = Finder.TryFind<ConfirmOrCancelDialog>() ?? MakeDialog?.Invoke() ?? Finder.FindOrThrow<ConfirmOrCancelDialog>();

        yield return dialog.WithMessage(message, L.LT(confirmKey), L.LT(cancelKey)).ShowUntilResolved();
        if (dialog.Result == true)
            yield return new OpenURL(offered.upgradeURL ?? "");
        yield return dialog.WaitUntilHidden();
        if (offered.forceClose)
            ExitApplicationControl.GlobalForceQuit();
    }

    private bool TryTake(string? file)
    {
        if (JSON.Deserialize<UpdateVersionInfo>(file) is not { } announced)
            return false;
        (upgradeVersion, currentVersion) = (announced, UpdateVersionInfo.FromString(ClientVersion.Version));
        return true;
    }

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
