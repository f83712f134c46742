using Stage;

namespace marro;

/// <summary>A row of tabs of which one is selected: the first, until another is clicked.</summary>
public class AnimatedToggleGroup : Component, IOnActivated
{
    [Authored] internal List<AnimatedToggle> toggles = [];
    [Authored] internal AnimatedToggle? selected;

    public void OnActivated()
    {
        foreach (var toggle in toggles)
            toggle.Init(this);
        if (selected.IsLive())
            selected.ShowSelected(true);
        else if (toggles is [var first, ..])
            OnClick(first);
    }

    // Virtual, or the engine would take it for a pointer callback that lacks its interface.
    public virtual void OnClick(AnimatedToggle toggle)
    {
        if (toggle == selected)
            return;
        selected.OrNone()?.ShowSelected(false);
        selected = toggle;
        toggle.ShowSelected(true);
        toggle.onSelected.Raise();
    }
}
