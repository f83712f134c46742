/*
 * Holds a width and a height as an immutable value with its aspect, and reads the sizes and the
 * pixel density of the host's screen. Current, Native, FullScreens and DPI go to Host.Current at
 * each call, so they follow a change of host or screen. The monitor's modes come in through the
 * implicit conversion. The only changing state is a flag that limits the DPI warning, cleared
 * whenever Host.Made is raised.
 */
using Stage;

namespace zyv.core.util;

/// <summary>The size of a screen or a window in pixels. Sizes sort by width, then by height.</summary>
public readonly struct ScreenResolution(int width, int height) : IEquatable<ScreenResolution>, IComparable<ScreenResolution>, IComparable
{
    private const float FallbackDPI = 72;

    private static bool reportedBadDPI;

    static ScreenResolution() => Host.Made += static () => reportedBadDPI = false;

    /// <summary>The usual sizes of 16:9.</summary>
    public static IReadOnlyList<ScreenResolution> WindowedScreens =>
    [
        new(640, 360), new(800, 450), new(1024, 576), new(1280, 720), new(1366, 768),
        new(1600, 900), new(1920, 1080), new(2048, 1152), new(2560, 1440), new(3840, 2160),
    ];

    public static ScreenResolution Current => new(Screen.Width, Screen.Height);

    /// <summary>The monitor's own size; all zeros when it names none.</summary>
    public static ScreenResolution Native => Screen.FullScreenModes is [.., var own] ? own : default(ScreenResolution);

    /// <summary>Each size that the monitor offers, once.</summary>
    public static IReadOnlyList<ScreenResolution> FullScreens => [.. Screen.FullScreenModes.Select(mode => (ScreenResolution)mode).Distinct()];

    /// <summary>Pixels per inch, never 0.</summary>
    public static float DPI
    {
        get
        {
            var dpi = Screen.Dpi;
            if (dpi == 0 && !reportedBadDPI)
                Log.Warning("DPI of this device could not be detected. Defaulting to 72.");
            // Set at each read: a run of failed reads warns once, and a good read in between arms
            // the warning again.
            reportedBadDPI = dpi == 0;
            return dpi == 0 ? FallbackDPI : dpi;
        }
    }

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>
    /// A height of 0 gives infinity, so that 0x0 does not end up as NaN. default(ScreenResolution)
    /// skips this initializer and has the aspect 0, yet it equals new ScreenResolution(0, 0),
    /// because Equals looks only at width and height.
    /// </summary>
    public float Aspect { get; } = height == 0 ? float.PositiveInfinity : (float)width / height;

    private static IScreen Screen => Host.Current.Screen;

    /// <summary>
    /// Keeps only width and height, so modes of one size become equal and Distinct in FullScreens
    /// can merge them.
    /// </summary>
    public static implicit operator ScreenResolution(ScreenMode mode) => new(mode.Width, mode.Height);

    public static bool operator ==(ScreenResolution left, ScreenResolution right) => left.Equals(right);

    public static bool operator !=(ScreenResolution left, ScreenResolution right) => !left.Equals(right);

    public bool Equals(ScreenResolution other) => Width == other.Width && Height == other.Height;

    public override bool Equals(object? obj) => obj is ScreenResolution size ? Equals(size) : obj is ScreenMode mode && Equals(mode);

    public override int GetHashCode() => unchecked(7 * Width + Height);

    public int CompareTo(ScreenResolution other) => (Width, Height).CompareTo((other.Width, other.Height));

    public int CompareTo(object? obj) => obj is ScreenResolution other ? CompareTo(other) : 0;

    public override string ToString() => $"{Width}x{Height}";
}
