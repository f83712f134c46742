/*
 * Holds the bounds of a number step, which is forced unless `Forced` is cleared.
 */
using Vesk.json;

namespace Networking.selection.targetinformation;

/// <summary>Choose a number.</summary>
public class XTargetInformation : TargetInformation
{
    [JsonName("forced")] public bool Forced = true;
    [JsonName("min")] public int Min;
    [JsonName("max")] public int Max;
}
