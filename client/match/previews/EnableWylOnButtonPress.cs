using Stage;
using Stage.Events;

namespace ravirorade.wyl;

/// <summary>Lets a key or a gamepad's button open the preview of what has the focus. It closes when the focus moves on.</summary>
public sealed class EnableWylOnButtonPress : Component, IEveryFrame
{
    private SceneObject? currentlySelected;
    private BaseWyl? wylObject;

    public void Event_ToggleWylSelectedObjectOnButtonPress()
    {
        // The focus may have moved in this very frame.
        CloseIfLeft();
        currentlySelected = EventSystem.Current?.Selected;
        wylObject = currentlySelected?.GetAbove<BaseWyl>();
        wylObject?.Event_ToggleWylOnButtonPress();
    }

    void IEveryFrame.EveryFrame() => CloseIfLeft();

    private void CloseIfLeft()
    {
        if (currentlySelected is null || currentlySelected == EventSystem.Current?.Selected)
            return;
        wylObject.OrNone()?.Event_EndWyl();

        // Forgotten, or it would be closed again whenever the pointer opens it.
        (currentlySelected, wylObject) = (null, null);
    }
}
