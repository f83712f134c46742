namespace Stage.Animation;

/// <summary>One value of an object that clips can animate, such as its scale. Two clips mean the same value when they use the same channel.</summary>
internal abstract class Channel(string needs)
{
    /// <summary>What the object must have, for the message when it hasn't.</summary>
    public string Needs => needs;

    /// <summary>None when the object has no such value.</summary>
    public abstract Binding? Bind(SceneObject target, Track track);
}

internal sealed class Channel<T>(string needs, Func<SceneObject, Component?> find, Func<Component, T> get, Action<Component, T> set, Blend<T> blend)
    : Channel(needs)
{
    /// <summary>For keys that count from the template's value: the key that changes nothing, and how a key is applied.</summary>
    public (T Neutral, Func<T, T, T> Apply)? Relative { get; init; }

    public Blend<T> Blend => blend;

    public override Binding? Bind(SceneObject target, Track track) =>
        find(target) is { } component ? new Bound(this, component, track, get(component)) : null;

    private void Write(Component component, T template, T key) => set(component, Relative is { } relative ? relative.Apply(template, key) : key);

    private sealed class Bound : Binding
    {
        private readonly Channel<T> channel;
        private readonly Component component;
        private readonly Track track;
        private readonly T template;
        private readonly T neutral;
        private Keys<T>? keys;
        private T start;
        private T present;

        public Bound(Channel<T> channel, Component component, Track track, T template)
        {
            (this.channel, this.component, this.track, this.template) = (channel, component, track, template);
            start = present = neutral = channel.Relative is { } relative ? relative.Neutral : template;
        }

        public override void Begin(Clip clip)
        {
            keys = clip.KeysOf<T>(track);
            start = keys is null ? neutral : present;
        }

        public override void Show(float time)
        {
            present = keys is null ? start : keys.At(time, start);
            if (!component.IsDestroyed)
                channel.Write(component, template, present);
        }
    }
}

/// <summary>A channel of the object at a path below the animator; the empty path is the animator's own.</summary>
internal readonly record struct Track(string Path, Channel Channel);

/// <summary>A track on one particular object. It remembers the template's value, which clips without that track show.</summary>
internal abstract class Binding
{
    public abstract void Begin(Clip clip);

    public abstract void Show(float time);
}
