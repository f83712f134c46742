using System.Collections;

namespace Stage.Sound;

/// <summary>Sounds that are made louder and softer together. Its items and the categories below it stand in its braces.</summary>
public sealed class SoundCategory(string name) : IEnumerable<SoundItem>
{
    private readonly List<SoundItem> items = [];
    private readonly List<SoundCategory> children = [];

    public string Name => name;

    public SoundCategory? Parent { get; private set; }

    /// <summary>From 0 to 1. Also acts on what is playing, and on the categories below.</summary>
    public float Volume
    {
        get;
        set => field = Scalar.Clamp01(value);
    } = 1;

    internal float TotalVolume => Volume * (Parent?.TotalVolume ?? 1);

    internal IReadOnlyList<SoundCategory> Children => children;

    public void Add(SoundItem item)
    {
        item.Category = this;
        items.Add(item);
    }

    public void Add(SoundCategory child)
    {
        child.Parent = this;
        children.Add(child);
    }

    public IEnumerator<SoundItem> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
