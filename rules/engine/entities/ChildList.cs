using System.Collections;

namespace Vesk.entities;

/// <summary>What lies right below an entity, in order. It is live: it changes as the rules move things.</summary>
/// <remarks>
/// Rules go through piles all the time. A list behind an interface would cost them an enumerator for each loop, and a
/// list of entities a check of the class for each card that is put in.
/// </remarks>
public sealed class ChildList : IReadOnlyList<Entity>
{
    private readonly List<Slot> slots = [];

    public int Count => slots.Count;
    public Entity this[int index] => slots[index].Entity;

    /// <summary>-1 for an entity that lies elsewhere.</summary>
    public int IndexOf(Entity entity)
    {
        for (var index = 0; index < slots.Count; index++)
        {
            if (slots[index].Entity == entity)
                return index;
        }
        return -1;
    }

    internal void Add(Entity entity) => slots.Add(new(entity));
    internal void Insert(int index, Entity entity) => slots.Insert(index, new(entity));
    internal void Shuffle(int seed) => Utils.ListUtil.Shuffle(slots, 0, seed);

    internal void Remove(Entity entity)
    {
        if (IndexOf(entity) is >= 0 and var index)
            slots.RemoveAt(index);
    }

    public Enumerator GetEnumerator() => new(this);
    IEnumerator<Entity> IEnumerable<Entity>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Fails if the list changes on the way, as that of any list does.</summary>
    public struct Enumerator(ChildList list) : IEnumerator<Entity>
    {
        private List<Slot>.Enumerator slots = list.slots.GetEnumerator();

        public Entity Current => slots.Current.Entity;
        object IEnumerator.Current => Current;

        public bool MoveNext() => slots.MoveNext();
        public void Reset() => slots = list.slots.GetEnumerator();
        public readonly void Dispose() { }
    }

    private readonly record struct Slot(Entity Entity);
}
