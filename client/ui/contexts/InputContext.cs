using Stage;
using Stage.UI;
using Vesk.json;
using zyv.core.input.compositeModule.navigation;
using zyv.core.input.ui.selectable;

namespace zyv.core.input.context;

/// <summary>
/// A part of the screen as keys and gamepads know it: the controls that they can reach, the one they begin at, and what
/// named inputs do. It counts while it is the <see cref="InputContextManager.ActiveContext"/>. Pointers don't ask it.
/// </summary>
public class InputContext : IInputActionExecutor
{
    private readonly IEnumerable<Selectable> initialSelectionPriority;
    private readonly Dictionary<string, InputAction> inputActionLookup = [];
    private readonly Camera? contextCamera;
    private readonly Dictionary<Selectable, List<InitialSelectionPriority>> cachedSelectionPriorities = [];

    /// <param name="availableSelectables">Each only once.</param>
    /// <param name="initialSelectionPriority">Where to begin: the first that is usable. Read anew at every query.</param>
    /// <param name="inputActions">At most one for an input id.</param>
    /// <param name="suppressGlobalInput">Whether global actions rest while it is active.</param>
    /// <param name="layer">A context on a higher layer covers it, whichever came first.</param>
    /// <param name="camera">Through which "left" and "up" are meant; none for an overlay.</param>
    public InputContext(
        IEnumerable<Selectable> availableSelectables, IEnumerable<Selectable> initialSelectionPriority,
        IEnumerable<InputAction> inputActions, bool suppressGlobalInput, int layer, Camera? camera = null)
    {
        this.initialSelectionPriority = initialSelectionPriority;
        SuppressGlobalInput = suppressGlobalInput;
        Layer = layer;
        contextCamera = camera;
        UpdateAvailableSelectables(availableSelectables);
        foreach (var action in inputActions)
        {
            foreach (var id in action.InputIds)
                Register(id, action);
        }
    }

    /// <summary>Change them only through <see cref="UpdateAvailableSelectables"/>.</summary>
    public List<Selectable> AvailableSelectables { get; } = [];

    public bool SuppressGlobalInput { get; }

    public int Layer { get; }

    /// <summary>While it is active, nothing can be selected and no named action runs.</summary>
    public static InputContext GetBlockingInputContext() => new([], [], [], suppressGlobalInput: true, layer: 0);

    public void UpdateAvailableSelectables(IEnumerable<Selectable> selectables)
    {
        AvailableSelectables.Clear();
        cachedSelectionPriorities.Clear();
        foreach (var selectable in selectables)
        {
            cachedSelectionPriorities.Add(selectable, selectable.gameObject.GetAll<InitialSelectionPriority>());
            AvailableSelectables.Add(selectable);
        }
    }

    /// <summary>The first usable one of the preferred controls, or else the usable one that ranks highest.</summary>
    public Selectable? GetInitialSelection()
    {
        var choice = initialSelectionPriority.FirstOrDefault(IsValid) ?? AvailableSelectables.Where(IsValid).MaxBy(Rank);
        return choice is not null && cachedSelectionPriorities.ContainsKey(choice) ? choice : AvailableSelectables.Find(IsValid);
    }

    /// <summary>Under its primary id only.</summary>
    public void AddInputAction(InputAction action) => Register(action.InputId, action);

    /// <summary>Frees the action's primary id, whichever action holds it.</summary>
    public void RemoveInputAction(InputAction action)
    {
        if (!inputActionLookup.Remove(action.InputId))
            Log.Warning($"InputContext.removeActionForInputId: Input context {this} contains no entry for input {action.InputId}.");
    }

    public void SetAxialNavigationCamera()
    {
        if (Finder.TryFind<AxialSelectionNavigator>(out var navigator))
            navigator.SetContextCamera(contextCamera.OrNone());
    }

    public override string ToString() =>
        $"Available Selections :\n {JSON.ToJSON(AvailableSelectables.ConvertAll(static selectable => selectable.Name))}"
        + $" \nKey Lookups :\n {JSON.ToJSON(inputActionLookup.Keys.ToList())}";

    /// <remarks>
    /// A context exports last. So what a list holds already is global, and ranks higher than its own number says by the
    /// <see cref="GlobalInputDispatcher.GlobalInputPriorityOffset"/>.
    /// </remarks>
    public virtual void ExportInputActions(Dictionary<string, List<InputAction>>? merged)
    {
        if (merged is null)
            return;
        foreach (var (id, action) in inputActionLookup)
        {
            var rivals = merged.ListFor(id);
            var place = 0;
            while (place < rivals.Count && GlobalInputDispatcher.RankOf(rivals[place]) >= action.PriorityNum)
                place++;
            rivals.Insert(place, action);
        }
    }

    private static bool IsValid(Selectable? selectable) => selectable.IsLive() && selectable.IsUsable;

    private long Rank(Selectable selectable) =>
        cachedSelectionPriorities[selectable].Sum(static priority => priority.IsLive() ? priority.Priority : 0L);

    private void Register(string id, InputAction action)
    {
        if (!inputActionLookup.TryAdd(id, action))
            throw new InvalidOperationException($"InputContext.Awake: Input context {this} contains more than one entry for input {id}.");
    }
}
