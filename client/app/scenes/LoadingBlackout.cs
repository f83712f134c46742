using Stage;

namespace zyv.core;

/// <summary>Marks an object that covers the window during a load. Whoever finishes the load lifts it.</summary>
public sealed class LoadingBlackout : Component
{
    /// <summary>There need be none.</summary>
    public static void Lift() => Scenes.Find<LoadingBlackout>()?.gameObject.IsActive = false;
}
