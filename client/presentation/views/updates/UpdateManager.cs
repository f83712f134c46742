using System.Text;
using Stage;

namespace marro;

/// <summary>
/// Collects what has changed, and lets those whom it concerns catch up in one pass: early in every frame, and again late in it.
/// A pass sweeps until nothing is left, and ends because nobody runs twice. So a mark on someone who has run already is lost.
/// </summary>
[LateStep(LateStep.DirtyPass)]
public sealed class UpdateManager : Component, IEveryFrame, IAfterEveryFrame
{
    // The dirty list is kept in two halves, so that whoever runs may take any node off it, even its own, and append it anew.
    private readonly LinkedList<IAmDirty> dirtyObjects = [];
    private readonly LinkedList<IAmDirty> walkedObjects = [];

    private readonly HashSet<object> objects = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<IAmDirty> updatedObjects = new(ReferenceEqualityComparer.Instance);
    private readonly List<IAmDirty> normalizedObservers = [];
    private readonly Dictionary<object, List<DirtyObserver>> dirtyObservers = new(ReferenceEqualityComparer.Instance);

    /// <summary>Reports it changed: those who are registered for it run in the next sweep.</summary>
    public void Add(object obj) => objects.Add(obj);

    public void MarkDirty(IAmDirty obj)
    {
        var node = obj.DirtyNode;
        if (IsListed(node))
            return;

        // What survived a change of scene may still hang in the list of that scene's manager.
        node.List?.Remove(node);
        dirtyObjects.AddLast(node);
    }

    /// <summary>Takes the mark back. Within a sweep it also forgets that the object has run, so that a new mark counts.</summary>
    public void RemoveDirty(IAmDirty obj)
    {
        var node = obj.DirtyNode;
        if (!IsListed(node))
            return;
        node.List!.Remove(node);
        updatedObjects.Remove(obj);
    }

    /// <summary>A second registration for the same object changes nothing.</summary>
    /// <param name="chainObserver">Lets those who are registered for the observer itself run right after it.</param>
    public void UpdateMeWhenThisIsDirty(IAmDirty observer, object obj, bool chainObserver = false)
    {
        if (!dirtyObservers.TryGetValue(obj, out var observers))
            dirtyObservers[obj] = observers = [];

        var registration = new DirtyObserver(observer, chainObserver);
        if (!observers.Contains(registration))
            observers.Add(registration);
    }

    public void DontUpdateMeWhenThisIsDirty(IAmDirty observer, object obj)
    {
        if (dirtyObservers.TryGetValue(obj, out var observers) && observers.Remove(new DirtyObserver(observer, false)) && observers.Count == 0)
            dirtyObservers.Remove(obj);
    }

    /// <summary>Runs a pass at once. Never call it from within one.</summary>
    public void LateCoroutineUpdate()
    {
        while (objects.Count > 0 || dirtyObjects.Count > 0)
        {
            RunObserversOfChanges();
            WalkDirtyList();
        }
        updatedObjects.Clear();
    }

    public string GetStatistics() =>
        $"IAmDirty Objects:{dirtyObjects.Count + walkedObjects.Count}\nObjects:{objects.Count}\nObservers:{dirtyObservers.Count}\n";

    public string OutputDirtyObservers()
    {
        var text = new StringBuilder();
        foreach (var (observed, observers) in dirtyObservers)
        {
            text.Append($"object:{observed}\n");
            for (var i = 0; i < observers.Count; i++)
                text.Append($"Observer {i}:   {observers[i]}\n");
        }
        return text.ToString();
    }

    /// <summary>One that fails is logged, and holds up nobody.</summary>
    internal static void Run(IAmDirty obj)
    {
        if (!obj.IsLive())
            return;
        try
        {
            obj.DirtyUpdate();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, obj as LiveObject);
        }
    }

    void IEveryFrame.EveryFrame() => LateCoroutineUpdate();

    void IAfterEveryFrame.AfterEveryFrame() => LateCoroutineUpdate();

    private bool IsListed(LinkedListNode<IAmDirty> node) => node.List == dirtyObjects || node.List == walkedObjects;

    private void RunObserversOfChanges()
    {
        foreach (var changed in objects)
            ScheduleObserversOf(changed);
        objects.Clear();

        foreach (var observer in normalizedObservers)
            Run(observer);
        normalizedObservers.Clear();
    }

    private void ScheduleObserversOf(object changed)
    {
        if (!dirtyObservers.TryGetValue(changed, out var observers))
            return;

        foreach (var (observer, chainObserver) in observers)
        {
            if (!updatedObjects.Add(observer))
                continue;
            normalizedObservers.Add(observer);
            if (chainObserver)
                ScheduleObserversOf(observer);
        }
    }

    private void WalkDirtyList()
    {
        while (dirtyObjects.First is { } node)
        {
            dirtyObjects.Remove(node);
            walkedObjects.AddLast(node);
            if (!updatedObjects.Contains(node.Value))
                Run(node.Value);

            // Only now: one that takes its mark back while it runs, and sets it anew, must not run for ever.
            updatedObjects.Add(node.Value);
        }
        walkedObjects.Clear();
    }
}
