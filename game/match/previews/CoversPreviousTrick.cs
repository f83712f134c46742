using Stage;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>On the plate of the large view, which lies over the beginning of those lines: they wait until it has gone.</summary>
internal sealed class CoversPreviousTrick : Component, IOnActivated, IOnDeactivated
{
    private static PreviousTrick? Note => Finder.TryFind<Commentary>()?.Note.OrNone();

    public void OnActivated() => Note?.IsCovered = true;

    public void OnDeactivated() => Note?.IsCovered = false;
}
