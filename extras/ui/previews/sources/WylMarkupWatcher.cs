using Stage;
using zyv.core.input;

namespace zyv.core.ui.wyl;

/// <summary>Knows which markup lies under the only press, or under the mouse while nothing is pressed.</summary>
public class WylMarkupWatcher : Component
{
    public IWylSource? CurrentWylSource => getCurrentWylMarkupSource();

    private InputManager input => field ??= InputManager.Find();

    protected virtual WylSourceMarkup? getCurrentWylMarkupSource()
    {
        var pointer = input.Presses switch
        {
            [] => input.Cursor,
            [{ Up: null } press] => press.Current,
            _ => null,
        };
        return pointer?.Hit is { } hit && GameObjectUtil.GetComponentInVisualAncestry<WylSourceMarkup>(hit.Transforms) is { IsActiveAndEnabled: true } markup
            ? markup
            : null;
    }
}
