using Stage;

namespace zyv.core.match;

/// <summary>
/// The switch by which dialogs over a table of the older kind keep its pieces from being played. The game's own table has none: there
/// a dialog's night and its input context do that.
/// </summary>
public sealed class VornClickAndDrag : Component
{
    public bool disableSelections { get; set; }
}
