using Stage;
using Stage.Events;
using zyv.core;

namespace marro.selection;

/// <summary>Reports itself changed to the dirty pass when another input module is current or another object is selected.</summary>
public sealed class CurrentEventSystemSelection : Component, IOnStarted, IEveryFrame
{
    private UpdateManager? updateManager;

    public InputModule? CurrentInputModule { get; private set; }

    public SceneObject? CurrentSelectedObject { get; private set; }

    public void OnStarted() => updateManager = Finder.FindOrThrow<UpdateManager>();

    public void EveryFrame()
    {
        var now = (EventSystem.Current?.CurrentModule, EventSystem.Current?.Selected);
        if (now == (CurrentInputModule, CurrentSelectedObject))
            return;
        (CurrentInputModule, CurrentSelectedObject) = now;
        updateManager?.Add(this);
    }
}
