/*
 * Wraps the dictionary it is given and keeps no entries of its own, so a change made through it
 * lands in that dictionary at once. Reads hand each archetype out as a DataComponent, and writes
 * cast it back to ArchetypeComponent before the source sees it.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.archetypes;

/// <summary>
/// Lets a tool that knows only data components work on a dictionary of archetypes. It looks up and changes by key, and writes
/// archetypes alone.
/// </summary>
public sealed class CheatArchetypeTranslator(IDictionary<ArchetypeID, ArchetypeComponent> source) : IDictionary<ArchetypeID, DataComponent>
{
    public ICollection<ArchetypeID> Keys => source.Keys;

    public ICollection<DataComponent> Values => throw new NotImplementedException();

    public int Count => source.Count;

    public bool IsReadOnly => source.IsReadOnly;

    public DataComponent this[ArchetypeID key]
    {
        get => source[key];
        // The cast runs before the source's setter, so a component of another kind throws and the
        // old entry stays.
        set => source[key] = (ArchetypeComponent)value;
    }

    public void Add(ArchetypeID key, DataComponent value) => source.Add(key, (ArchetypeComponent)value);

    public bool ContainsKey(ArchetypeID key) => source.ContainsKey(key);

    public bool Remove(ArchetypeID key) => source.Remove(key);

    public bool TryGetValue(ArchetypeID key, [MaybeNullWhen(false)] out DataComponent value)
    {
        var isFound = source.TryGetValue(key, out var archetype);
        // On a miss the source has set archetype to its default, so value is null whenever the
        // result is false.
        value = archetype;
        return isFound;
    }

    public void Clear() => source.Clear();

    /// <summary>
    /// Converts one pair per step while the source's own enumerator stays open, so changing the
    /// source inside the loop can make the next step throw.
    /// </summary>
    public IEnumerator<KeyValuePair<ArchetypeID, DataComponent>> GetEnumerator()
    {
        foreach (var (key, archetype) in source)
            yield return new(key, archetype);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Add(KeyValuePair<ArchetypeID, DataComponent> item) => throw new NotImplementedException();

    public bool Contains(KeyValuePair<ArchetypeID, DataComponent> item) => throw new NotImplementedException();

    public void CopyTo(KeyValuePair<ArchetypeID, DataComponent>[] array, int arrayIndex) => throw new NotImplementedException();

    public bool Remove(KeyValuePair<ArchetypeID, DataComponent> item) => throw new NotImplementedException();
}
