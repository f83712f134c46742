using Stage;

namespace zyv.core.util;

/// <summary>The levels of picture quality that a menu offers.</summary>
public static class QualityUtil
{
    private static List<string>? availableQualities;

    static QualityUtil() => Host.Made += static () => availableQualities = null;

    /// <summary>Their names, lowest first. Can be set once.</summary>
    public static List<string>? AvailableQualities
    {
        get => availableQualities;
        set
        {
            if (availableQualities is null)
                availableQualities = value;
            else
                Log.Warning("Attempting to set available qualities, after they have already been set. This is not allowed.");
        }
    }

    /// <summary>False when that level holds already.</summary>
    /// <param name="applyExpensiveChanges">Makes no difference as long as no change of level is expensive.</param>
    public static bool Apply(int quality, bool applyExpensiveChanges)
    {
        var screen = Host.Current.Screen;
        if (screen.Quality == quality)
            return false;
        screen.Quality = quality;
        return true;
    }
}
