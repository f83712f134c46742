using marro.drisk;
using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// One card's part in a move, from its booking to its end. It owns the card's request and the copy of the path, and gives both up
/// exactly once: whether the card lands, is sent on by another flight, or is despawned. An ended flight never blocks its command.
/// </summary>
internal sealed class Flight
{
    private readonly FlightCommand command;
    private readonly PoolManager pools;
    private readonly FlightsOfCard flightsOfCard;
    private UnitPosition? request;
    private PathAnimator? path;

    /// <summary>Where it is heading at present.</summary>
    private Spot goal;

    public Flight(UnitView view, FlightCommand command, PoolManager pools)
    {
        (View, this.command, this.pools) = (view, command, pools);
        flightsOfCard = view.GetComponentForced<FlightsOfCard>();
        flightsOfCard.Add(this);
    }

    public UnitView View { get; }

    public bool HasTakenOff { get; private set; }

    public bool IsUnblocked { get; private set; }

    public bool HasEnded { get; private set; }

    /// <summary>Whether its request is filed: it hides the card, carries it, or holds it where it has landed.</summary>
    public bool HoldsCard => request is not null;

    /// <summary>That of its request, once it holds the card.</summary>
    public int Layer { get; private set; }

    /// <summary>Keeps a new card out of sight, where it is, until the flight takes off or ends.</summary>
    public void Hide() => File(command, Spot.Of(View.t), command.context.MoveLayer, show: false);

    /// <summary>Shows a card that no pile holds, until the flight takes off from there.</summary>
    public void WaitAt(Spot spot)
    {
        spot.Put(View.t);
        File(command, spot, command.context.MoveLayer, show: true);
    }

    /// <summary>Without a path the card has arrived within this call.</summary>
    public void TakeOff(Route route)
    {
        var context = command.context;
        var above = flightsOfCard.NextAbove(route.Layer);
        var before = Spot.Of(View.t);

        // Below another flight it isn't seen until that one has landed, so it begins where that one is heading.
        var from = route.From ?? (above is { path: not null } ? above.goal : before);
        from = from.Below(route.To.Parent);
        goal = route.To;
        flightsOfCard.EndAllUpTo(route.Layer, except: this);

        if (!context.Path.IsLive())
        {
            HasTakenOff = true;
            File(command, goal, route.Layer, route.Show);
            Land();
            return;
        }

        var copy = path = CopyPath(context);
        File(route.IsRequestedByPath ? copy : command, from, route.Layer, route.Show);
        Bind(copy, from, route);
        if (View.currentPosition != request)
            before.Put(View.t);
        HasTakenOff = true;
        copy.Play();
    }

    /// <summary>Leaves the card to its other requests.</summary>
    public void End() => Finish(isCardGone: !View.IsLive());

    /// <summary>For a card that is despawned or destroyed, and must not be touched any more.</summary>
    public void Abandon() => Finish(isCardGone: true);

    private void File(object requester, Spot spot, int layer, bool show)
    {
        Layer = layer;
        var filed = request ??= pools.positions.Get();
        View.AddPosition(filed.Init(requester, spot.Pose, spot.Parent, layer, show));
        View.UpdatePosition(filed);
    }

    private PathAnimator CopyPath(MoveContext context)
    {
        var copy = context.Path!.Copy();
        copy.Name = $"{context.Path!.Name}_Path_{context.sequenceName}_{View.Name}";
        copy.OnUnblock += () => IsUnblocked = true;
        copy.OnComplete += Land;
        copy.gameObject.Add(new Tether(this));
        return copy;
    }

    private void Bind(PathAnimator copy, Spot from, Route route)
    {
        // A follower takes its start and the space of its destination from the view, which the dirty pass hasn't moved yet.
        from.Put(View.t);
        copy.InitWithContext(View, request!, goal.Pose);

        // Another window moves all piles. Left where it was, a card that only shifts in its hand would drop out of it.
        if (copy is PathObel follower && (command.context.start.OrNone() ?? command.context.dest.OrNone()) is { } home)
            follower.TieStartTo(home.t);
        if (route.Pile is { } pile)
            copy.Aim = () => AimAtPlaceIn(pile);
        foreach (var module in copy.gameObject.GetAllBelow<IConfigurableRootModule>())
            module.Configure(command.context);
    }

    /// <summary>Piles shift their slots for later cards, so it heads for whatever will show the card once this flight has ended.</summary>
    private LocalTransform AimAtPlaceIn(ContainerView pile)
    {
        if ((flightsOfCard.NextBelow(Layer)?.request ?? pile.GetUnitPositionFor(View)) is { } next)
            goal = new Spot(next.Parent, next.Position).Below(goal.Parent);
        return goal.Pose;
    }

    /// <summary>The command decides when the flight ends. Until then the card lies at the goal.</summary>
    private void Land()
    {
        if (HasEnded)
            return;

        IsUnblocked = true;
        DropPath();
        (request!.Requester, request.Parent, request.Position) = (command, goal.Parent, goal.Pose);
        View.UpdatePosition(request);
        View.MoveBelowShownParent();
        command.OnLanded(this);
    }

    private void Finish(bool isCardGone)
    {
        if (HasEnded)
            return;

        HasEnded = IsUnblocked = true;
        flightsOfCard.Remove(this);
        DropPath();
        if (request is { } filed)
        {
            request = null;
            if (!isCardGone)
            {
                View.RemovePosition(filed);
                View.MoveBelowShownParent();
            }
            pools.positions.Release(filed);
        }
        command.OnEnded(this);
    }

    private void DropPath()
    {
        if (path is null)
            return;

        // It lives until the end of the frame, and must not write into a request that another flight may have by then.
        var copy = path;
        path = null;
        (copy.enabled, copy.OnUnblock, copy.OnComplete) = (false, null, null);
        copy.gameObject.Destroy();
    }

    /// <summary>Lands the card if somebody else destroys the path, since the match would otherwise wait for ever.</summary>
    private sealed class Tether(Flight flight) : Component, IOnDestroyed
    {
        public void OnDestroyed()
        {
            if (flight.path is not null)
                flight.Land();
        }
    }
}
