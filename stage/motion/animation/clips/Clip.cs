using System.Linq.Expressions;
using Stage.Sound;

namespace Stage.Animation;

/// <summary>
/// What happens to an object over some seconds, written moment by moment and shared by all that play it:
/// <c>new Clip().At(0).Scale(0).At(0.2f, Easing.Out).Scale(1).Signal("Unblock")</c>.
/// A value without a key at time 0 sets out from where it is, so a clip that interrupts another doesn't jump.
/// </summary>
public sealed class Clip : Asset
{
    private readonly Dictionary<Track, object> tracks = [];
    private readonly List<(float Time, Action<SceneObject> Run)> calls = [];
    private float moment;
    private Easing easing = Easing.Linear;
    private string path = "";

    /// <summary>In seconds: the latest moment that was named.</summary>
    public float Length { get; private set; }

    public bool Loops { get; init; }

    internal static Clip Empty { get; } = new();

    internal IEnumerable<Track> Tracks => tracks.Keys;

    internal IReadOnlyList<(float Time, Action<SceneObject> Run)> Calls => calls;

    /// <summary>What follows is reached at this time, with this easing on the way from its key before; straight without one.</summary>
    public Clip At(float seconds, Easing? easing = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(seconds);
        (moment, this.easing) = (seconds, easing ?? Easing.Linear);
        Length = MathF.Max(Length, seconds);
        return this;
    }

    /// <summary>The values that follow are those of the object at this path below the animator; "" is the animator's own.</summary>
    public Clip On(string path)
    {
        this.path = path;
        return this;
    }

    /// <summary>Away from where the template has it.</summary>
    public Clip Move(float x, float y, float z = 0) => Key(Channels.Move, new Vector3(x, y, z));

    /// <summary>In the plane of the screen, against the clock, from the template's angle. 360 is a whole turn, not none.</summary>
    public Clip Turn(float degrees) => Turn(0, 0, degrees);

    public Clip Turn(float x, float y, float z) => Key(Channels.Turn, new Vector3(x, y, z));

    /// <summary>Times the template's scale.</summary>
    public Clip Scale(float factor) => Scale(factor, factor, factor);

    public Clip Scale(float x, float y, float z = 1) => Key(Channels.Scale, new Vector3(x, y, z));

    /// <summary>Of the object's canvas group; without one, of its graphic or renderer.</summary>
    public Clip Alpha(float alpha) => Key(Channels.Alpha, alpha);

    /// <summary>Of the object's graphic or renderer.</summary>
    public Clip Colour(Colour colour) => Key(Channels.Colour, colour);

    /// <summary>Of the object's canvas group: what has faded away must not go on catching clicks.</summary>
    public Clip BlocksRays(bool blocks) => Key(Channels.BlocksRays, blocks);

    /// <summary>Switches an object below the animator.</summary>
    public Clip Active(bool isActive) => path.Length > 0
        ? Key(Channels.Active, isActive)
        : throw new InvalidOperationException($"An animator can't switch its own object, with which it stops. Name one below it with {nameof(On)}.");

    /// <summary>Any number of a component: <c>Set&lt;SpriteRenderer&gt;(sprite => sprite.Dissolve, 1)</c>.</summary>
    public Clip Set<T>(Expression<Func<T, float>> member, float value) where T : Component => Key(Channels.Of(member, Scalar.LerpFree), value);

    public Clip Set<T>(Expression<Func<T, int>> member, int value) where T : Component => Key(Channels.Of(member, Channels.Count), value);

    public Clip Set<T>(Expression<Func<T, bool>> member, bool value) where T : Component => Key(Channels.Of(member, Channels.Switch), value);

    public Clip Set<T>(Expression<Func<T, Vector2>> member, Vector2 value) where T : Component => Key(Channels.Of(member, Vector2.LerpFree), value);

    public Clip Set<T>(Expression<Func<T, Vector3>> member, Vector3 value) where T : Component => Key(Channels.Of(member, Vector3.LerpFree), value);

    public Clip Set<T>(Expression<Func<T, Colour>> member, Colour value) where T : Component => Key(Channels.Of(member, Stage.Colour.LerpFree), value);

    /// <summary>Calls the component of that class beside the animator. The operation must be <c>static</c>.</summary>
    public Clip Call<T>(Action<T> operation) where T : class => Do(NeighbourCall.To(operation).Run);

    public Clip Call<T, TArgument>(Action<T, TArgument> operation, TArgument argument) where T : class
    {
        Operations.Checked(operation);
        return Do(new NeighbourCall<T>(neighbour => operation(neighbour, argument)).Run);
    }

    /// <summary>Tells every <see cref="IHearsSignals"/> beside the animator; there need be none.</summary>
    public Clip Signal(string signal) => Do(animated => Signals.Send(animated, signal));

    /// <summary>Plays the sound of that name, where the scene has a <see cref="SoundController"/>.</summary>
    public Clip Sound(string name) => Do(animated => SoundController.Current?.Play(name, animated.transform));

    internal Keys<T>? KeysOf<T>(Track track) => (Keys<T>?)tracks.GetValueOrDefault(track);

    private Clip Do(Action<SceneObject> call)
    {
        calls.Insert(calls.FindLastIndex(other => other.Time <= moment) + 1, (moment, call));
        return this;
    }

    private Clip Key<T>(Channel<T> channel, T value)
    {
        var track = new Track(path, channel);
        if (KeysOf<T>(track) is not { } keys)
            tracks.Add(track, keys = new Keys<T>(channel.Blend));
        keys.Add(moment, value, easing);
        return this;
    }
}
