/*
 * Flattens a tree of categories into two look-ups by name, filled once by the constructor. What is
 * added to a category later is not found here.
 */
namespace Stage.Sound;

/// <summary>All sounds that a game can play by name, in their categories. Making it reads no file.</summary>
public sealed class SoundBank : Asset
{
    private readonly Dictionary<string, SoundCategory> categories = [];
    private readonly Dictionary<string, SoundItem> items = [];

    public SoundBank(params SoundCategory[] categories)
    {
        foreach (var category in categories)
            Add(category);
    }

    public IReadOnlyCollection<SoundItem> Items => items.Values;

    public SoundCategory? Category(string name) => categories.GetValueOrDefault(name);

    public SoundItem? Item(string name) => items.GetValueOrDefault(name);

    private void Add(SoundCategory category)
    {
        // Entering the category before its children also ends a cycle: one met again below itself
        // throws.
        if (!categories.TryAdd(category.Name, category))
            throw new ArgumentException($"There are two sound categories named \"{category.Name}\".");
        foreach (var item in category)
        {
            // All categories share these names: "bell" in two of them throws.
            if (!items.TryAdd(item.Name, item))
                throw new ArgumentException($"There are two sounds named \"{item.Name}\".");
        }
        foreach (var child in category.Children)
            Add(child);
    }
}
