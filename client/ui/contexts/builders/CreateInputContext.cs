using System.Collections;
using Stage;
using Stage.UI;

namespace zyv.core.input.context;

/// <summary>
/// Gives a screen its <see cref="InputContext"/>: from a frame after it is enabled, so that the key which opened the screen
/// does nothing on it, until it is disabled.
/// </summary>
public abstract class CreateInputContext : Component, IOnActivated, IOnDeactivated
{
    /// <summary>Where keys begin, also when they come back. Leave it empty to let the controls' own priorities decide.</summary>
    [Authored] internal Selectable[] initialSelectionPriority = [];

    [Authored] internal InputAction[] inputActions = [];
    [Authored] internal bool suppressGlobalInput;
    [Authored] internal int layer;

    /// <summary>Names the camera for controls whose canvas has none.</summary>
    [Authored] internal string contextCameraTag = Camera.MainTag;

    private InputContextManager? contextManager;

    /// <summary>From its activation on. An object that has never been in the scene counts as active, but gets no context.</summary>
    private bool hasContext;

    /// <summary>A frame after the context was added.</summary>
    [Authored]
    public WiredEvent OnContextCreated { get; } = new();

    /// <summary>Whether keys and gamepads are with this screen now.</summary>
    public bool IsContextActive => contextManager.IsLive() && contextManager.ActiveContext == createdContext;

    protected InputContext? createdContext { get; private set; }

    protected abstract IEnumerable<Selectable> availableSelectables { get; }

    public virtual void OnActivated() => BuildContext(ChooseCamera());

    public virtual void OnDeactivated() => RemoveContext();

    public void Event_ToggleEnabled() => enabled = !enabled;

    /// <summary>A context that exists is replaced, a frame later, by one without a camera.</summary>
    public virtual void UpdateContextLayer(int newLayer, bool combineLayers)
    {
        SetLayer(newLayer, combineLayers);
        if (hasContext)
            BuildContext(camera: null);
    }

    /// <summary>Brings the context's controls up to date.</summary>
    protected virtual void dirtyUpdate() { }

    protected void SetLayer(int newLayer, bool combineLayers) => layer = combineLayers ? layer + newLayer : newLayer;

    protected Camera? ChooseCamera() => GetAbove<Canvas>()?.Root switch
    {
        { Mode: CanvasMode.Overlay } => null,
        var canvas => canvas?.Camera.OrNone() ?? TaggedCamera(),
    };

    protected void BuildContext(Camera? camera)
    {
        RemoveContext();
        hasContext = true;
        StartRoutine(Push(new InputContext(availableSelectables, initialSelectionPriority, inputActions, suppressGlobalInput, layer, camera)));
    }

    protected void RemoveContext()
    {
        hasContext = false;
        StopAllRoutines();
        var (manager, context) = (contextManager, createdContext);
        (contextManager, createdContext) = (null, null);
        manager.OrNone()?.RemoveContext(context!);
    }

    private Camera? TaggedCamera()
    {
        List<SceneObject> tagged = [];
        Scenes.FindAllTagged(contextCameraTag, tagged);
        return tagged.FirstOrDefault()?.Get<Camera>();
    }

    private IEnumerator Push(InputContext context)
    {
        yield return null;
        createdContext = context;

        // Before the first selection is chosen: the screen may have been filled since it was enabled.
        dirtyUpdate();
        contextManager = CurrentEvents.Require<InputContextManager>();
        contextManager.AddContext(context);
        yield return null;
        OnContextCreated.Raise();
    }
}
