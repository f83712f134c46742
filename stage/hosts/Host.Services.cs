using Stage.Sound;

namespace Stage;

// What the game finds around it, the same in a window and in a test.
public abstract partial class Host
{
    private const float SecondsBetweenSaves = 2;

    private float savedAt;

    public IScreen Screen => services.Screen;

    /// <summary>The size of the picture in pixels.</summary>
    public Vector2 ScreenSize => new(Screen.Width, Screen.Height);

    public ITypesetter Typesetter => services.Typesetter ?? throw Lacks(nameof(HostServices.Typesetter));

    public IPictureLoader Pictures => services.Pictures ?? throw Lacks(nameof(HostServices.Pictures));

    public IClipboard Clipboard => services.Clipboard;

    public IBrowser Browser => services.Browser;

    public ISpeaker Speaker => services.Speaker;

    public Preferences Preferences => services.Preferences;

    public Network Network => services.Network;

    public DeviceFacts Device => services.Device;

    public Folders Folders => services.Folders.Value;

    public IReadOnlyList<string> CommandLine => services.CommandLine;

    /// <summary>Awaited delays take their time from here, so that a test can move it: <c>await Task.Delay(pause, host.Time)</c>.</summary>
    public TimeProvider Time => services.Time;

    /// <inheritdoc cref="HostServices.WorksInBackground"/>
    public bool WorksInBackground { get; set; }

    /// <summary>Opens web addresses only: anything else could start programs.</summary>
    public void OpenInBrowser(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps))
            services.Browser.Open(uri);
        else
            Log.Error($"\"{address}\" is no web address and is not opened.");
    }

    private void SavePreferencesNowAndThen()
    {
        if (!Preferences.IsChanged || Clock.UnscaledTime < savedAt + SecondsBetweenSaves)
            return;
        savedAt = Clock.UnscaledTime;
        Preferences.SaveMeanwhile();
    }

    private static InvalidOperationException Lacks(string service) =>
        new($"This host was made without a service for {service}. Give it one in its {nameof(HostServices)}.");
}
