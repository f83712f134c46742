using System.Numerics;

namespace Vesk.attributes;

/// <summary>
/// The map under every bag. The rules read attributes more often than anything else, so a look-up is a few steps through
/// one small array; it needs no lock, even while another thread adds an attribute.
/// </summary>
internal sealed class AttributeTable(int capacity = 0)
{
    private const int smallestCapacity = 4;
    private static readonly Slot[] noSlots = new Slot[1];

    private Slot[] slots = noSlots;
    private IMutableAttribute[] inOrder = [];

    /// <summary>The attributes are numbered in the order in which they came.</summary>
    public int Count { get; private set; }
    public IMutableAttribute this[int index] => inOrder[index];

    public IMutableAttribute? Find(int key)
    {
        var slots = this.slots;
        for (var i = start(key); ; i++)
        {
            ref var slot = ref slots[i & (slots.Length - 1)];
            // The attribute is written last, so whoever sees it sees its key as well.
            var attribute = Volatile.Read(ref slot.Attribute);
            if (attribute is null || slot.Key == key)
                return attribute;
        }
    }

    /// <summary>The key must be new. Only one thread at a time may add.</summary>
    public void Add(IMutableAttribute attribute)
    {
        if (Count == inOrder.Length)
            rebuild(Math.Max(Math.Max(smallestCapacity, capacity), 2 * Count));
        insert(slots, attribute);

        // Counted last: a save is written on another thread while the table asks its snapshot for what it lacks.
        inOrder[Count] = attribute;
        Volatile.WriteBarrier();
        Count++;
    }

    /// <summary>Not while another thread uses the table.</summary>
    public void Remove(int key)
    {
        var index = Array.FindIndex(inOrder, 0, Count, attribute => attribute.Name == key);
        if (index < 0)
            return;

        Count--;
        Array.Copy(inOrder, index + 1, inOrder, index, Count - index);
        rebuild(inOrder.Length);
    }

    private void rebuild(int capacity)
    {
        var attributes = new IMutableAttribute[capacity];
        Array.Copy(inOrder, attributes, Count);
        // At most half full, so that most look-ups end at their first slot.
        var newSlots = new Slot[BitOperations.RoundUpToPowerOf2((uint)(2 * capacity))];
        for (var i = 0; i < Count; i++)
            insert(newSlots, attributes[i]);

        inOrder = attributes;
        slots = newSlots;
    }

    private static void insert(Slot[] slots, IMutableAttribute attribute)
    {
        var i = start(attribute.Name);
        while (slots[i & (slots.Length - 1)].Attribute is not null)
            i++;

        ref var slot = ref slots[i & (slots.Length - 1)];
        slot.Key = attribute.Name;
        Volatile.Write(ref slot.Attribute, attribute);
    }

    // Keys come in runs that begin at round numbers; the factor scatters them.
    private static int start(int key) => (int)(((uint)key * 0x9E3779B1) >> 16);

    private struct Slot
    {
        public int Key;
        public IMutableAttribute? Attribute;
    }
}
