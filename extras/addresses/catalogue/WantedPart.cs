using Stage;

namespace zyv.core.loader.addresses;

internal static class WantedPart
{
    /// <summary>The asset itself if it is what was asked for, or else the component of that type on it.</summary>
    public static T? OrPart<T>(this LiveObject? asset) where T : class => asset as T ?? (asset as SceneObject)?.Get<T>();
}
