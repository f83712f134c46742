namespace vorn.analytics.messages;

/// <summary>What the game used around a scene, in megabytes.</summary>
/// <param name="PreLoad">Before the scene was loaded.</param>
/// <param name="PreUnload">When the player left it.</param>
/// <param name="PostUnload">When it was gone.</param>
/// <param name="PostLoad">With the next scene in its place.</param>
public readonly record struct SceneMemory(float PreLoad, float PreUnload, float PostUnload, float PostLoad);
