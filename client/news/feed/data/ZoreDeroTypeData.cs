using zyv.core.data;

namespace zyv.core.duzaRozuv.data;

/// <summary>What kind of tile it is: <see cref="Alert"/>, or the feed's own word in lower case, such as "news".</summary>
public sealed class ZoreDeroTypeData(string zoreDeroType) : DataComponent
{
    public const string Alert = "Alert";

    public string ZoreDeroType { get; } = zoreDeroType;

    public bool IsAlert => ZoreDeroType == Alert;

    public override string ToString() => $"ZoreDeroTypeData - {ZoreDeroType}";
}
