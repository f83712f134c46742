using marro;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Sits on a text, which says which version the game service runs. It stays empty without an answer.</summary>
public sealed class ServerVersionNumberText : Component, IOnStarted
{
    [Authored] internal string prefixLocaleKey = "login.versionPrefix";

    /// <summary>Whose service; without one, this game's.</summary>
    [Authored] internal string client = "";

    public void OnStarted()
    {
        var label = Get<Label>()!;
        label.Text = "";
        StartRoutine(ServerVersion.GetCurrentServerVersionThen(
            client != "" ? client : ClientVersion.Client, version => label.Text = $"{L.LT(prefixLocaleKey)} {version.Trim('"')}"));
    }
}
