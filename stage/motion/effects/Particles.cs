using Stage.UI;

namespace Stage.Effects;

/// <summary>
/// A burst, a glow or a trail round its object, made of one or more styles, the later ones in front. On a rectangle it is part
/// of the canvas, anywhere else of the world: it gives its object the graphic or renderer for that, which can be tinted and faded.
/// </summary>
public sealed class Particles() : Component, IOnCreated, IAfterEveryFrame, IOnDeactivated
{
    private Swarm[] swarms = [];
    private Vector3? emittedFrom;

    public Particles(params ParticleStyle[] styles) : this() => Styles = styles;

    /// <summary>Read when the component is created.</summary>
    [Authored]
    public ParticleStyle[] Styles { get; init; } = [];

    /// <summary>What its graphic or renderer begins with.</summary>
    [Authored]
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>What its renderer in the world begins with.</summary>
    [Authored]
    public int SortingOrder { get; init; }

    /// <summary>Switched off, those that are there live out their lives. Switched on, or activated, it bursts anew.</summary>
    [Authored]
    public bool IsEmitting
    {
        get;
        set
        {
            field = value;
            if (!value)
                emittedFrom = null;
        }
    } = true;

    /// <summary>How many are alive.</summary>
    public int Count { get; private set; }

    /// <summary>What they cover in the object's own space.</summary>
    public Rect Area
    {
        get
        {
            var (low, high) = (Vector2.One * float.MaxValue, Vector2.One * float.MinValue);
            foreach (var spark in Sparks)
                (low, high) = (Vector2.Min(low, spark.Centre - Vector2.One * spark.Size / 2), Vector2.Max(high, spark.Centre + Vector2.One * spark.Size / 2));
            return Count == 0 ? default : new Rect(low, high - low);
        }
    }

    internal IEnumerable<Spark> Sparks
    {
        get
        {
            foreach (var swarm in swarms)
            {
                for (var i = 0; i < swarm.Count; i++)
                    yield return swarm[i];
            }
        }
    }

    void IOnCreated.OnCreated()
    {
        // Effects that appear together differ, yet a test sees the same picture in every run.
        var random = new Random(Clock.FrameNumber * 31 + (transform.Parent?.Index ?? 0) * 7 + transform.Index);
        swarms = Array.ConvertAll(Styles, style => new Swarm(style, transform, random));

        if (transform is RectangleTransform && Get<OnCanvas>() is null)
            gameObject.Add(new OnCanvas { BlocksRays = false, Colour = Tint });
        else if (transform is not RectangleTransform && Get<InWorld>() is null)
            gameObject.Add(new InWorld { Colour = Tint, SortingOrder = SortingOrder });
    }

    void IAfterEveryFrame.AfterEveryFrame()
    {
        var (before, isLeftOut) = (Count, Host.Current.Screen.IsPlain);
        Count = 0;
        foreach (var swarm in swarms)
        {
            swarm.Age(isLeftOut ? float.PositiveInfinity : Clock.FrameTime);
            if (isLeftOut)
                continue;
            if (emittedFrom is { } place)
                swarm.Emit(Clock.FrameTime, place);
            else if (IsEmitting)
                swarm.Burst();
            Count += swarm.Count;
        }
        emittedFrom = IsEmitting ? transform.Position : null;

        if (Count != before || (Count > 0 && Clock.FrameTime > 0))
            Repaint();
    }

    void IOnDeactivated.OnDeactivated()
    {
        foreach (var swarm in swarms)
            swarm.Age(float.PositiveInfinity);
        if (Count > 0)
            Repaint();
        (Count, emittedFrom) = (0, null);
    }

    private void Repaint()
    {
        if (!CanvasGroup.Hides(transform))
            Redraw.Request();
    }

    private void Paint(Painter painter, Colour tint)
    {
        foreach (var spark in Sparks)
            painter.Spark(spark with { Colour = spark.Colour * tint });
    }

    private sealed class InWorld : Renderer
    {
        public override Rect LocalArea => Get<Particles>()?.Area ?? default;

        public override void Paint(Painter painter) => Get<Particles>()?.Paint(painter, Colour);
    }

    private sealed class OnCanvas : Graphic
    {
        protected internal override Rect PaintedArea => Get<Particles>()?.Area ?? default;

        protected internal override void Paint(Painter painter) => Get<Particles>()?.Paint(painter, Colour);
    }
}
