/*
 * Compares sizes with named aspect ratios, filters the sizes that a menu may offer, and starts
 * changes of the screen. The checks for a named shape round the aspect to two decimals, while the
 * filters take it unrounded and use some of the same constants as bounds. Apply leads from a wish
 * to a SetResolutionCommand, with a path of its own for mobile platforms. Nothing is kept between
 * calls: the present and the native size are read anew each time.
 */
using Stage;
using zyv.core.commands;

namespace zyv.core.util;

/// <summary>Which shape the screen has, and which sizes a menu may offer.</summary>
public static class ScreenResolutionUtil
{
    public const int MinWidth = 1024;
    public const int MinHeight = 720;

    /// <summary>
    /// These need exactly two decimals, because MatchAspectWithRoundedPrecision compares with ==. A
    /// constant of 1.333f would never match.
    /// </summary>
    public const float ASPECT_FOUR_BY_THREE = 1.33f;
    public const float ASPECT_THREE_BY_TWO = 1.5f;
    public const float ASPECT_SIXTEEN_BY_TEN = 1.6f;
    public const float ASPECT_FIVE_BY_THREE = 1.67f;
    public const float ASPECT_SEVENTEEN_BY_TEN = 1.71f;
    public const float ASPECT_SIXTEEN_BY_NINE = 1.78f;
    public const float ASPECT_TWO_BY_ONE = 2f;

    /// <summary>
    /// Both bounds are exclusive and both must be passed: 3840x2160 counts, 3440x1440 does not.
    /// </summary>
    public static bool Is4K => ScreenResolution.Current is { Width: > 3600, Height: > 1800 };

    public static bool Is4By3() => ScreenHas(ASPECT_FOUR_BY_THREE);

    public static bool Is3By2() => ScreenHas(ASPECT_THREE_BY_TWO);

    public static bool Is16By10() => ScreenHas(ASPECT_SIXTEEN_BY_TEN);

    public static bool Is5By3() => ScreenHas(ASPECT_FIVE_BY_THREE);

    public static bool Is17By10() => ScreenHas(ASPECT_SEVENTEEN_BY_TEN);

    public static bool Is16By9() => ScreenHas(ASPECT_SIXTEEN_BY_NINE);

    public static bool Is2By1() => ScreenHas(ASPECT_TWO_BY_ONE);

    public static bool Is16By9(int width, int height) =>
        MatchAspectWithRoundedPrecision(new ScreenResolution(width, height), ASPECT_SIXTEEN_BY_NINE);

    public static bool IsNativeAspectRatio(ScreenResolution rez) => Scalar.Approximately(ScreenResolution.Native.Aspect, rez.Aspect);

    public static bool IsNativeAspectRatio(int width, int height) => IsNativeAspectRatio(new ScreenResolution(width, height));

    public static bool AspectWithinRange(ScreenResolution rez, float minAspect, float maxAspect) =>
        minAspect <= rez.Aspect && rez.Aspect <= maxAspect;

    public static bool WidthWithinRange(ScreenResolution rez, int minWidth, int maxWidth) => minWidth <= rez.Width && rez.Width <= maxWidth;

    /// <summary>
    /// 1024x768 passes, since its 1.333 lies just above the lower bound of 1.33. 1024x576 has a
    /// fitting shape but fails on its height, and 2560x1080 is too wide with 2.37.
    /// </summary>
    public static bool DefaultFilter(ScreenResolution rez) =>
        AspectWithinRange(rez, ASPECT_FOUR_BY_THREE, ASPECT_TWO_BY_ONE) && IsResolutionSizeValid(rez);

    /// <summary>
    /// The monitor's own size passes whatever its shape, so a monitor of 2560x1080 can still offer
    /// it.
    /// </summary>
    public static bool DefaultFilterWithNative(ScreenResolution rez) => DefaultFilter(rez) || rez == ScreenResolution.Native;

    public static bool MaxSixteenByNineFilter(ScreenResolution rez) =>
        AspectWithinRange(rez, ASPECT_FOUR_BY_THREE, ASPECT_SIXTEEN_BY_NINE) && IsResolutionSizeValid(rez);

    /// <summary>Starts a change if there is something to change, and says whether it has. Too small a size gives the native one.</summary>
    public static bool Apply(ScreenSettings settings)
    {
        // On mobile platforms the settings asked for play no part.
        if (ZYVApplication.isMobilePlatform)
            return ForceSpecialResolutions();

        var (size, native) = (settings.Resolution, ScreenResolution.Native);
        if (!IsResolutionSizeValid(size) && size.Width != native.Width && size.Height != native.Height)
        {
            Log.Error($"We tried to switch to a resolution of {size} which is smaller than our minimum of {MinWidth}x{MinHeight}. " +
                $"Defaulting to native resolution ({native}) instead.");
            size = native;
        }
        // Compared after the replacement: a wish for 800x600 that became a native 1920x1080 ends
        // here if the screen already has that size and the same window mode.
        if (ScreenSettings.Current == settings with { Resolution = size })
            return false;

        CommandUtil.Execute(new SetResolutionCommand(size.Width, size.Height, fullScreen: !settings.IsWindowed));
        return true;
    }

    /// <inheritdoc cref="Apply(ScreenSettings)"/>
    public static bool Apply(ScreenResolution resolution, bool isWindowed) => Apply(new ScreenSettings(resolution, isWindowed));

    /// <inheritdoc cref="Apply(ScreenSettings)"/>
    public static bool Apply(int width, int height, bool isWindowed) => Apply(new ScreenResolution(width, height), isWindowed);

    /// <summary>Telephones keep their size, but for one model.</summary>
    private static bool ForceSpecialResolutions()
    {
        if (!Host.Current.Device.Model.Equals("samsung samsung-sm-n915a", StringComparison.OrdinalIgnoreCase))
            return false;
        // The command itself stops early when the screen already stands like this, but the result
        // here is true all the same.
        CommandUtil.Execute(new SetResolutionCommand(2560, 1440, fullScreen: true));
        return true;
    }

    private static bool IsResolutionSizeValid(ScreenResolution rez) => rez is { Width: >= MinWidth, Height: >= MinHeight };

    private static bool ScreenHas(float aspectRatio) => MatchAspectWithRoundedPrecision(ScreenResolution.Current, aspectRatio);

    /// <summary>
    /// 1366x768 has the aspect 1.7786, which becomes 178 and then 1.78, so it counts as 16:9
    /// although it is not quite that. The exact comparison works because a whole number divided by
    /// 100 gives the same float as the two-decimal literal.
    /// </summary>
    private static bool MatchAspectWithRoundedPrecision(ScreenResolution rez, float aspectRatio) =>
        MathF.Round(rez.Aspect * 100) / 100 == aspectRatio;
}
