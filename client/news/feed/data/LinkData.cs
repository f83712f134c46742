using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>The web address that a tile's page leads to.</summary>
public sealed class UrlData(string? url) : DataComponent
{
    public string? Url { get; } = url;

    public override string ToString() => $"UrlData - {Url}";
}

/// <summary>The place in the game that a tile's page leads to.</summary>
public sealed class SceneLinkData(string? sceneLink) : DataComponent
{
    public string? SceneLink { get; } = sceneLink;

    public override string ToString() => $"SceneLinkData - {SceneLink}";
}
