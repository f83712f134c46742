using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.platformdependent;

namespace localization;

/// <summary>Gives the label on its object the text for this kind of device, each time it appears.</summary>
public sealed class GlxPlatformLocalizer : Component, IOnActivated
{
    [Authored]
    public string defaultLocKey = "";

    /// <summary>The first for the device counts.</summary>
    [Authored]
    public List<PlatformLocKey> platformKeys = [];

    public void OnActivated() => this.GetComponentOrThrow<Label>().Text = L.LT(getLocKeyForPlatform(PlatformUtil.CurrentPlatform));

    private string getLocKeyForPlatform(uint platform) =>
        platformKeys.Find(entry => entry.Platform == platform).LocKey ?? defaultLocKey;

    /// <param name="LocKey">None for the default.</param>
    public readonly record struct PlatformLocKey(uint Platform, string? LocKey);
}
