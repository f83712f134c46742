/*
 * Groups objects by the tag they carry when added, so that a lookup reads one list instead of all
 * objects. Remove searches under the current tag, so it has to run before the tag changes.
 */
namespace Stage;

/// <summary>The tagged objects of the loaded scenes, in the order in which they got their tag.</summary>
internal sealed class TagIndex
{
    private readonly Dictionary<string, List<SceneObject>> byTag = [];

    public void Add(SceneObject sceneObject)
    {
        if (sceneObject.Tag == "")
            return;
        if (!byTag.TryGetValue(sceneObject.Tag, out var tagged))
            byTag.Add(sceneObject.Tag, tagged = []);
        tagged.Add(sceneObject);
    }

    public void Remove(SceneObject sceneObject)
    {
        if (byTag.TryGetValue(sceneObject.Tag, out var tagged))
            tagged.Remove(sceneObject);
    }

    /// <summary>
    /// Appends to the results; what they held before stays.
    /// </summary>
    public void CollectActive(string tag, List<SceneObject> results)
    {
        if (!byTag.TryGetValue(tag, out var tagged))
            return;
        foreach (var sceneObject in tagged)
        {
            if (sceneObject.IsActiveInHierarchy)
                results.Add(sceneObject);
        }
    }
}
