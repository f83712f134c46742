namespace Stage.Sound;

/// <summary>What is heard when a name is played: one of some clips, and how it begins and ends.</summary>
/// <param name="name">What it is played by.</param>
/// <param name="clips">The names of the assets that it chooses from.</param>
public sealed class SoundItem(string name, params string[] clips)
{
    private int lastChosen = -1;

    public string Name => name;

    public SoundCategory Category { get; internal set; } = null!;

    public IReadOnlyList<SoundVariant> Variants { get; } = Array.ConvertAll(clips, clip => new SoundVariant(clip));

    public float Volume { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds in which it swells when it starts.</summary>
    public float FadeIn { get; init; }

    /// <summary>Seconds in which it dies away when it is stopped.</summary>
    public float FadeOut { get; init; }

    /// <summary>One more stops the oldest.</summary>
    public int MostAtOnce { get; init; } = 8;

    /// <summary>The name of an item that says enough: where that has only just begun, this one isn't played.</summary>
    public string? YieldsTo { get; init; }

    /// <summary>At random, but never the same twice running: that is what makes a sound seem mechanical.</summary>
    internal SoundVariant? Choose(Random random)
    {
        if (Variants.Count <= 1)
            return Variants.Count == 1 ? Variants[0] : null;
        lastChosen = lastChosen < 0 ? random.Next(Variants.Count) : (lastChosen + random.Next(1, Variants.Count)) % Variants.Count;
        return Variants[lastChosen];
    }
}

/// <summary>One of the clips of an item. It is looked up when it is first played.</summary>
public sealed class SoundVariant(string clipReference)
{
    public string ClipReference => clipReference;

    public SoundClip? Clip { get; set; }
}

/// <summary>For a component beside the <see cref="SoundController"/> that finds clips in its own way, instead of among the assets.</summary>
public interface IClipResolver
{
    /// <summary>Sets the variant's clip; without one, nothing is played.</summary>
    void Resolve(SoundVariant subItem, SoundController context);
}
