using Utils;

namespace Vesk;

/// <summary>The class library's seeded generator, with draws from lists: one seed gives the same game again.</summary>
public class VeskRandom : Random
{
    /// <summary>Values noted by <see cref="Push"/>. No draw asks for them.</summary>
    public Stack<int> NotSoRandomValues { get; } = new();

    public VeskRandom() { }
    public VeskRandom(int seed) : base(seed) { }

    // These two add nothing, but are fixed members.
    public override int Next() => base.Next();
    public override int Next(int max) => base.Next(max);

    public void Push(int val) => NotSoRandomValues.Push(val);

    /// <summary>Any element, for one draw; nothing, without a draw, when there is none.</summary>
    public T? Element<T>(IReadOnlyList<T> collection) => collection.Count == 0 ? default : collection[Next(collection.Count)];

    /// <summary>
    /// That many different elements in random order. When more are wanted than there are, all come again and again until
    /// there are enough, the last time completely.
    /// </summary>
    public IEnumerable<T> Elements<T>(int numToTake, IReadOnlyList<T> collection)
    {
        if (collection.Count == 0 || numToTake <= 0)
            yield break;

        var indices = Enumerable.Range(0, collection.Count).ToList();
        var picked = new List<int>();
        while (picked.Count < numToTake)
        {
            ListUtil.Shuffle(indices, 0, Next());
            picked.AddRange(indices.Take(numToTake));
        }
        ListUtil.Shuffle(picked, 0, Next());

        foreach (var index in picked)
            yield return collection[index];
    }
}
