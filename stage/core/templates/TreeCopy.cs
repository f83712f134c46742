/*
 * Copies a tree in two passes that share one map from originals to counterparts. Build creates the
 * objects and components and enters them in the map; Fill then copies the values, and Take looks
 * up each reference there. Plain objects met on the way are copied by their ObjectCopier, which
 * calls back into Take for what they hold. Make runs both passes, then the loading hooks, and
 * returns the copy still outside the scene.
 */
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>One copy in the making: first all objects and components, then their values, so that references find their counterparts.</summary>
internal sealed class TreeCopy
{
    /// <summary>
    /// Keeps one map for reuse. Make takes it out while it works, so a nested copy finds null and
    /// creates its own.
    /// </summary>
    private static TreeCopy? spare;

    private readonly Dictionary<object, object> counterparts = new(ReferenceEqualityComparer.Instance);

    /// <summary>Copies the tree and gives back the counterpart of <paramref name="wanted"/>, which is part of it.</summary>
    public static LiveObject Make(SceneObject original, LiveObject wanted)
    {
        // Constructors and loading hooks may copy other trees meanwhile.
        var run = Interlocked.Exchange(ref spare, null) ?? new TreeCopy();
        try
        {
            var copy = run.Build(original, parentIsActive: true);
            run.Fill(original, copy);
            LoadingHook.Run(copy);
            return (LiveObject)run.counterparts[wanted];
        }
        finally
        {
            // Cleared even after a failure, so that the spare neither holds on to objects nor
            // passes old counterparts to the next copy.
            run.counterparts.Clear();
            spare = run;
        }
    }

    /// <summary>The value as the copy should have it.</summary>
    public T Take<T>(T value)
    {
        // Numbers and structs without references return here, before anything is boxed.
        if (!RuntimeHelpers.IsReferenceOrContainsReferences<T>())
            return value;
        return value is null ? value : (T)TakeObject(value);
    }

    public void Remember(object original, object copy) => counterparts.Add(original, copy);

    private object TakeObject(object original)
    {
        if (original is string)
            return original;
        // Besides redirecting references into the tree, this keeps sharing intact: two fields that
        // hold the same list get the same copied list.
        if (counterparts.TryGetValue(original, out var copy))
            return copy;
        // A live object without a counterpart lies outside the copied tree, so the reference stays
        // as it is.
        return original is LiveObject ? original : ObjectCopier.For(original.GetType()).Copy(original, this);
    }

    private SceneObject Build(SceneObject original, bool parentIsActive)
    {
        var components = original.ComponentList;
        // The first component is the transform; it goes to the constructor, and the loop below
        // starts at 1.
        var copy = new SceneObject(original, (Transform)components[0].Traits.Make(), parentIsActive);
        counterparts.Add(original, copy);
        counterparts.Add(components[0], copy.transform);
        for (var i = 1; i < components.Count; i++)
        {
            var component = components[i].Traits.Make();
            component.enabled = components[i].enabled;
            copy.AddAtRest(component);
            counterparts.Add(components[i], component);
        }
        foreach (var child in original.transform.ChildList)
        {
            // Doomed children get no counterpart. Fill must skip them too, or the two trees fall
            // out of step.
            if (!child.gameObject.IsDoomed)
                copy.transform.AddAtRest(Build(child.gameObject, copy.IsActiveInHierarchy).transform);
        }
        return copy;
    }

    private void Fill(SceneObject original, SceneObject copy)
    {
        for (var i = 0; i < copy.ComponentList.Count; i++)
        {
            var component = original.ComponentList[i];
            component.Traits.Copier.CopyFields(component, copy.ComponentList[i], this);
            ForgottenMarks.CheckValues(component, copy.ComponentList[i]);
        }
        // Counts copied children only: with children A, doomed B and C, the original's C at index
        // 2 fills the copy's child at index 1.
        var place = 0;
        foreach (var child in original.transform.ChildList)
        {
            if (!child.gameObject.IsDoomed)
                Fill(child.gameObject, copy.transform.ChildList[place++].gameObject);
        }
    }
}
