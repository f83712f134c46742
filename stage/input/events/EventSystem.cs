using Stage.Input;

namespace Stage.Events;

/// <summary>
/// Brings the player's input to the objects of the scene, and knows which of them is selected. What the input means is up to
/// the <see cref="InputModule"/>s on the same object, of which one is current at a time.
/// <code>new SceneObject("Events") { new EventSystem(), new PlainInputModule() }</code>
/// </summary>
public sealed class EventSystem : Component, IOnActivated, IOnDeactivated
{
    private static readonly List<EventSystem> Active = [];

    private readonly List<InputModule> modules = [];
    private readonly EventData plainCause = new();
    private SceneObject? selected;
    private SceneObject? toldSelected;
    private bool isTelling;

    /// <summary>The one that has been active longest, or none. Others wait until it is gone.</summary>
    public static EventSystem? Current => Active.Count > 0 ? Active[0] : null;

    /// <summary>Where keys and gamepads begin while nothing is selected.</summary>
    [Authored]
    public SceneObject? FirstSelected { get; set; }

    /// <summary>A press becomes a drag after so many pixels.</summary>
    [Authored]
    public float DragThreshold { get; set; } = 10;

    /// <summary>Whether modules send move, submit and cancel.</summary>
    [Authored]
    public bool SendsNavigation { get; set; } = true;

    public InputModule? CurrentModule { get; private set; }

    /// <summary>The object that keys and gamepads talk to, or none.</summary>
    public SceneObject? Selected => selected.OrNone();

    /// <summary>The old or the new object is just being told. What it selects in turn takes effect after that.</summary>
    public bool IsSelecting => isTelling;

    /// <summary>Tells the old and the new object within this call. None clears the selection.</summary>
    public void Select(SceneObject? target, EventData? cause = null)
    {
        selected = target;

        // Handlers may select something else in turn. The outermost call tells them all, so that none hears "deselected" first.
        if (isTelling)
            return;
        isTelling = true;
        while (toldSelected != Selected)
        {
            var leaving = toldSelected;
            toldSelected = leaving is null ? Selected : null;
            if (leaving is null)
                Send.Selected.To(toldSelected, cause ?? plainCause);
            else
                Send.Deselected.To(leaving, cause ?? plainCause);
        }
        isTelling = false;
    }

    /// <summary>Whether a ray caster found anything under that pointer, a collider too.</summary>
    public bool IsPointerOverObject(int pointerId = PointerEventData.MouseId) =>
        CurrentModule.IsLive() && CurrentModule.IsPointerOverObject(pointerId);

    void IOnActivated.OnActivated() => Active.Add(this);

    void IOnDeactivated.OnDeactivated()
    {
        // Still current while the module winds down: it may want to clear the selection.
        MakeCurrent(null);
        Active.Remove(this);
    }

    internal void RunFrame()
    {
        TellOfPressElsewhere();
        modules.Clear();
        GetAll(modules);
        modules.RemoveAll(static module => !module.enabled);
        foreach (var module in modules)
            Callback.Run(module, static module => ((InputModule)module).UpdateModule());

        var next = modules.Find(static module => module.IsSupported && module.ShouldActivateModule())
            ?? (modules.Contains(CurrentModule!) ? CurrentModule : modules.Find(static module => module.IsSupported));
        if (next != CurrentModule)
            MakeCurrent(next);
        else if (next is not null)
            Callback.Run(next, static module => ((InputModule)module).Process());
    }

    private void TellOfPressElsewhere()
    {
        if (Devices.NewPress is not { } place || Selected?.Get<IOnPressedElsewhere>() is null)
            return;
        if (RayCasters.Topmost(place).Target?.transform.IsAtOrBelow(Selected.transform) != true)
            Send.PressedElsewhere.To(Selected, plainCause);
    }

    private void MakeCurrent(InputModule? next)
    {
        if (CurrentModule.IsLive())
            Callback.Run(CurrentModule, static module => ((InputModule)module).DeactivateModule());
        CurrentModule = next;
        if (next is not null)
            Callback.Run(next, static module => ((InputModule)module).ActivateModule());
    }
}
