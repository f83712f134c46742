using Stage;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace lib.duzarozuv;

/// <summary>Shows or hides whatever leads to the web address of a tile's page.</summary>
public sealed class DuzaRozuVubpageLinkController : Subscriber<UrlData>
{
    [Authored]
    public readonly WiredEvent<bool> hasURLLink = new();

    protected override void modelChanged()
    {
        base.modelChanged();
        hasURLLink.Raise(!string.IsNullOrEmpty(Model.Url));
    }
}
