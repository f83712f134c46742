using Stage;
using Stage.Events;
using zyv.core;

namespace marro.selection;

/// <summary>Reports itself changed to the dirty pass when another input module is current or another object is selected.</summary>
public sealed class CurrentEventSystemSelection : Component, IEveryFrame
{
    public InputModule? CurrentInputModule { get; private set; }

    public SceneObject? CurrentSelectedObject { get; private set; }

    public void EveryFrame()
    {
        var now = (EventSystem.Current?.CurrentModule, EventSystem.Current?.Selected);
        if (now == (CurrentInputModule, CurrentSelectedObject))
            return;
        (CurrentInputModule, CurrentSelectedObject) = now;

        // Looked up each time: it may sit on the event object, which outlives the scene's update manager.
        Finder.TryFind<UpdateManager>()?.Add(this);
    }
}
