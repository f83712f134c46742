using System.Collections;
using System.Globalization;
using localization;
using Stage;
using Stage.UI;
using Vesk.json;
using vorn.src.preferences;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace vorn.src.menus;

/// <summary>
/// A banner with the message of the day that lies on the content server as a file. Without a file, or with one that can't be read,
/// it stays away.
/// </summary>
public sealed class ShowSystemMessageBehaviour : Component, IOnStarted
{
    private const string Severe = "severe";

    /// <summary>The whole banner.</summary>
    [Authored]
    public SceneObject messageBox = null!;

    [Authored]
    public Label messageLabel = null!;

    /// <summary>The mark of an urgent message, which the label makes room for.</summary>
    [Authored]
    public SceneObject urgencyContainer = null!;

    [Authored] public float urgentLabelX;
    [Authored] public float urgentLabelWidth;

    /// <summary>Below the address of the content server.</summary>
    [Authored]
    public string messageLocation = "motd/motd.json";

    private SystemMessage? message;

    /// <summary>Anything new for each start of the program, so that no proxy answers with an old file.</summary>
    private static long ProgramStart =>
        Host.Current.Time.GetUtcNow().ToUnixTimeMilliseconds() - (long)(Clock.UnscaledTime * 1000);

    public void OnStarted()
    {
        messageLabel.Text = "";
        urgencyContainer.IsActive = messageBox.IsActive = false;
        if (Prefs.VersionURL.Get().Get() is { Length: > 0 } server && !ServerAddress.IsPlaceholder(server))
            StartRoutine(Fetch($"{server}{messageLocation}?{ProgramStart}"));
    }

    /// <summary>For a change of language.</summary>
    public void ChangeLocalizedText()
    {
        if (message is null)
            return;

        var locale = TextLocalization.CurrentLocale.ToString();
        var date = DateTimeOffset.FromUnixTimeMilliseconds(message.Date).ToString("d", CultureInfo.GetCultureInfo(locale.Replace('_', '-')));
        if (message.Urgency == Severe)
            MakeUrgent();

        string text = new TextBundle { Bundle = message.MessageMap }.Text.ID;
        messageBox.IsActive = text != "";
        messageLabel.Text = $"{date} : {text}";
    }

    private void MakeUrgent()
    {
        var label = messageLabel.Rectangle;
        urgencyContainer.IsActive = true;
        label.LocalPosition = label.LocalPosition with { X = urgentLabelX };
        label.Width = urgentLabelWidth;
    }

    private IEnumerator Fetch(string address)
    {
        var request = new ZyvWebRequestCommand(address) { LogsErrors = false };
        yield return request;
        if (request.Status().Failed)
            yield break;
        try
        {
            message = JSON.Deserialize<SystemMessage>(request.Response.Text);
            ChangeLocalizedText();
        }
        catch (Exception)
        {
            messageBox.IsActive = false;
        }
    }

    public sealed class SystemMessage
    {
        /// <summary>By the names of locales.</summary>
        [JsonName("message")] public Dictionary<string, string?>? MessageMap;

        /// <summary>"severe", or anything else.</summary>
        [JsonName("urgency")] public string? Urgency;

        /// <summary>In milliseconds since 1970, universal time.</summary>
        [JsonName("date")] public long Date;
    }
}
