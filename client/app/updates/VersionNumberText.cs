using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;

namespace marro;

/// <summary>Lets the label beside it say which version is running.</summary>
public sealed class VersionNumberText : Component, IOnStarted
{
    [Authored]
    internal string prefixLocaleKey = "login.versionPrefix";

    public void OnStarted() => this.GetComponentOrThrow<Label>().Text = $"{L.LT(prefixLocaleKey)} {ClientVersion.Version}";
}
