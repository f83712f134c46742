using System.Collections;
using Stage;
using Vesk.json;
using vorn.src.preferences;
using zyv.core.networking.commands;

namespace marro;

/// <summary>
/// A button to the companion service's page, which a file on the content server switches on and off. The last answer is
/// remembered, so that the button needn't wait for the next. The behaviour belongs above the button, which it may hide.
/// </summary>
public sealed class XLBButtonBehaviour : Component, IOnStarted
{
    [Authored]
    internal SceneObject? XLBButton;

    public void OnStarted()
    {
        toggleXLBButton(Prefs.XLBButtonVisible);
        StartRoutine(CheckXLBButtonEnabled());
    }

    public void Event_GoToXLB()
    {
        string url = Prefs.XLBUrl;
        Log.Info($"Opening XLB URL: {url}");
        Host.Current.OpenInBrowser(url);
    }

    public IEnumerator CheckXLBButtonEnabled()
    {
        var url = $"{(string)Prefs.SwitchboardURL}{((string)Prefs.Environment).ToLowerInvariant()}/xlb.json";
        Log.Info($"CheckXLBButtonEnabled url: {url}");
        var request = new ZyvWebRequestCommand(url);
        yield return request;
        if (request.Status().Failed)
        {
            Log.Info($"Did not get a successful error code back from xlb enabled status: {request.Status()}");
            yield break;
        }

        Log.Info($"got response: {request.Response.Text}");
        if (JSON.Deserialize<Dictionary<string, bool>>(request.Response.Text) is not { } switches || !switches.TryGetValue("enabled", out var isOn))
            yield break;

        bool wasOn = Prefs.XLBButtonVisible;
        Log.Info($"enabled: {isOn}, XLBButtonVisible: {wasOn}");
        if (isOn == wasOn)
            yield break;
        Prefs.XLBButtonVisible.Set(isOn);
        toggleXLBButton(isOn);
    }

    private void toggleXLBButton(bool value)
    {
        if (XLBButton.IsLive())
            XLBButton.IsActive = value;
        else
            Log.Error("Missing serialized reference to XLBButton!");
    }
}
