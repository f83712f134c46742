using Vesk.utils.ids;
using zyv.core;

namespace Networking.eventtriggers;

/// <summary>An arrow that the player sees.</summary>
public sealed class ArrowData(ArrowID arrowID, string highlight, LocalizedString? label, long delayMilliseconds)
{
    public ArrowID ArrowID => arrowID;

    public string Highlight => highlight;

    public LocalizedString? Label => label;

    /// <summary>Seconds until it appears.</summary>
    public float Delay => delayMilliseconds / 1000f;
}
