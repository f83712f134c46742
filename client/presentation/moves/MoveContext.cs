using lib.obel.src.obel;

namespace marro;

/// <summary>All that commands, piles and path providers tell each other about cards that change places together.</summary>
public class MoveContext : IStaggerGenerator
{
    public const int UnknownSize = -1;

    /// <summary>In the order in which they fly.</summary>
    public List<UnitView> views;

    /// <summary>How many cards the destination holds afterwards, or <see cref="UnknownSize"/>.</summary>
    public int newSize = UnknownSize;

    /// <summary>For each of the <see cref="views"/>, its slot in the destination.</summary>
    public List<int> slots;

    /// <summary>None for cards that are introduced.</summary>
    public ContainerView? start;

    public ContainerView? dest;

    /// <summary>Why the cards move. Paths are chosen by it.</summary>
    public string sequenceName = "";

    /// <summary>The layer of the flights' requests.</summary>
    public int MoveLayer = MoveLayers.Moving;

    /// <summary>The move that follows in a chain.</summary>
    public MoveContext? Next;

    private IStaggerGenerator? staggerGenerator;
    private float stagger;

    public MoveContext() : this([], [], null, null) { }

    /// <summary>It uses the very lists that it is given.</summary>
    public MoveContext(List<UnitView> views, List<int>? slots, ContainerView? start, ContainerView? dest) =>
        (this.views, this.slots, this.start, this.dest) = (views, slots ?? [], start, dest);

    /// <summary>The template of which each flight makes a copy. Without one the cards are placed at once.</summary>
    public PathAnimator? Path { get; private set; }

    public void AddView(int s, UnitView v)
    {
        slots.Add(s);
        views.Add(v);
    }

    public void SetPath(PathAnimator? path, IStaggerGenerator staggerGenerator) => (Path, this.staggerGenerator) = (path, staggerGenerator);

    public void SetPath(PathAnimator? path, float stagger) => (Path, staggerGenerator, this.stagger) = (path, null, stagger);

    public virtual float GetStagger() => staggerGenerator?.GetStagger() ?? stagger;

    public virtual bool HasStagger() => staggerGenerator?.HasStagger() ?? stagger > 0;

    /// <summary>What tables of paths look the move up by.</summary>
    public string GetKey() => sequenceName + dest?.destinationID;

    /// <summary>Whether a card takes part in both.</summary>
    public bool Overlaps(MoveContext context) => views.Exists(context.views.Contains);
}
