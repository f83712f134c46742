using Stage;

namespace zyv.core;

/// <summary>What lies under a point of the screen, and through which camera it is seen.</summary>
public readonly record struct CameraRaycastHit(Camera Camera, RayHit Hit);

/// <summary>All that lies under a point of the screen, the topmost first.</summary>
public readonly record struct RaycastQueryData(List<CameraRaycastHit> Data);
