using System.Diagnostics.CodeAnalysis;
using Stage;
using zyv.core.data;
using zyv.core.util;

namespace zyv.core.platformdependent;

/// <summary>Tells layouts and texts which kind of device they are on. The game's <see cref="IPlatformUtil"/> decides.</summary>
public static class PlatformUtil
{
    public const uint UNINITIALIZED = 0;

    private static IPlatformUtil? projectPlatform;

    static PlatformUtil() => Host.Made += static () => projectPlatform = null;

    /// <summary>Setting none changes nothing.</summary>
    [AllowNull]
    public static IPlatformUtil ProjectPlatform
    {
        get => projectPlatform ??= (IPlatformUtil)Activator.CreateInstance(
            findProjectPlatformUtil() ?? throw new InvalidOperationException("No IPlatformUtil found in project"))!;
        set => projectPlatform = value ?? projectPlatform;
    }

    public static string[] Platforms => ProjectPlatform.Platforms;

    public static uint CurrentPlatform
    {
        get => ProjectPlatform.CurrentPlatform;
        set => ProjectPlatform.CurrentPlatform = value;
    }

    public static uint DefaultPlatform => ProjectPlatform.DefaultPlatform;

    public static string CurrentPlatformAsString => ProjectPlatform.CurrentPlatformAsString;

    /// <summary>In inches. In a window, it is the window that is measured.</summary>
    public static float GetDiagonalScreenSize()
    {
        var screen = ScreenResolution.Current;
        return MathF.Sqrt(screen.Width * screen.Width + screen.Height * screen.Height) / ScreenResolution.DPI;
    }

    private static Type? findProjectPlatformUtil() =>
        ReflectionTypeInitializer.Types.FirstOrDefault(type => type.IsDefined(typeof(PlatformUtilAttribute), inherit: false));
}
