using System.Reflection;
using Stage;

namespace zyv.core;

/// <summary>What the client asks about the program and the device that it runs on.</summary>
public static class ZYVApplication
{
    static ZYVApplication() => Host.Made += static () => (PretendedPlatform, Android) = (null, NoAndroid.Instance);

    public static event LogCallback logMessageReceivedThreaded
    {
        add => Log.Written += value;
        remove => Log.Written -= value;
    }

    /// <summary>For saves and whatever else must last.</summary>
    public static string persistentDataPath => Host.Current.Folders.Persistent;

    /// <summary>May be emptied at any time.</summary>
    public static string temporaryCachePath => Host.Current.Folders.Temporary;

    /// <summary>The program's own files.</summary>
    public static string dataPath => AppContext.BaseDirectory;

    /// <summary>Files that came with the program, as they are.</summary>
    public static string streamingAssetsPath => Host.Current.Folders.Streaming;

    public static RuntimePlatform platform => PretendedPlatform ?? Running;

    /// <summary>There is no authoring editor: scenes are code.</summary>
    public static bool isEditor => false;

    /// <summary>Built for developers: its figures say little about what players have.</summary>
    public static bool isDevelopmentBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static bool isMobilePlatform => platform == RuntimePlatform.Android;

    public static bool isDesktop => platform is RuntimePlatform.Linux or RuntimePlatform.MacOS or RuntimePlatform.Windows;

    public static bool isConsolePlatform => platform == RuntimePlatform.Switch;

    public static SystemLanguage systemLanguage => SystemLanguages.Of(Host.Current.Device.Language);

    public static Reachability internetReachability => Host.Current.Network.Reachability;

    public static bool NetworkAvailable => internetReachability != Reachability.None;

    public static string productName => Program.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? identifier;

    public static string identifier => Program.GetName().Name!;

    /// <summary>Lets a test or a developer see what players on another device would.</summary>
    internal static RuntimePlatform? PretendedPlatform { get; set; }

    internal static IAndroidSystem Android { get; set; } = NoAndroid.Instance;

    private static Assembly Program { get; } = Assembly.GetEntryAssembly() ?? typeof(ZYVApplication).Assembly;

    private static RuntimePlatform Running { get; } =
        OperatingSystem.IsWindows() ? RuntimePlatform.Windows
        : OperatingSystem.IsMacOS() ? RuntimePlatform.MacOS
        : OperatingSystem.IsAndroid() ? RuntimePlatform.Android
        : RuntimePlatform.Linux;
}
