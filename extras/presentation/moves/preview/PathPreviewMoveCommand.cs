/*
 * Flies copies of chosen cards between two piles and removes them afterwards. After execute has
 * found the piles, MakeCopies creates the copies, LayCopiesOnStart places them and Launch sends
 * them off in turn. Release gathers landed copies while waitingOnDelay is set. The finally block
 * clears that flag, removes the gathered copies and those not yet launched, and shows the
 * destination's cards again, even after an exception.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.data;

namespace marro;

/// <summary>Shows what a move would look like: copies of the cards fly, lie for a moment and vanish. Neither mirror nor piles change.</summary>
public class PathPreviewMoveCommand(PathPreviewContext ppd) : ObelMoveCommand(new MoveContext())
{
    private readonly PathPreviewContext initData = ppd;
    private readonly List<UnitView> viewsToDespawnAfterDelay = [];
    private readonly List<(UnitView View, UnitPosition Request)> hiddenCards = [];
    private bool waitingOnDelay = true;

    /// <summary>Until the delay is over, a copy that has landed stays where it is.</summary>
    public override void Release(UnitView view)
    {
        // A copy released after the finally block has run is removed at once, since nobody reads
        // the list again.
        if (waitingOnDelay)
            viewsToDespawnAfterDelay.Add(view);
        else
            CleanUp(view);
    }

    protected override IEnumerator execute()
    {
        var entities = Finder.FindOrThrow<EntitiesProvider>().Entities;
        var pile = entities.GetPlaymatPileFromPath(initData.destinationPath)
            ?? throw new InvalidOperationException($"There is no pile \"{initData.destinationPath}\" to preview a move to.");
        (context.start, context.dest) = (initData.startView, (ContainerView)Finder.FindOrThrow<ViewManager>().ViewFor(pile));
        context.sequenceName = initData.sequenceName;

        initData.dataSource ??= string.IsNullOrEmpty(initData.dataSourcePath) ? Start.data : entities.GetPlaymatPileFromPath(initData.dataSourcePath);
        // Reached when the given path leads nowhere, for instance. Nothing has been created yet,
        // so there is nothing to clean up.
        if (initData.dataSource is null)
            yield break;

        // Tells the finally block which copies still lie on the start. If it stops after two of
        // five, it removes slots 2 to 4 itself and leaves 0 and 1 to Release.
        var launched = 0;
        try
        {
            MakeCopies(initData.dataSource);
            Start.AddPathToContext(context);
            // PlacesIn sizes its array by the flights, so the copies must be made first.
            destinations = PlacesIn(Destination);
            LayCopiesOnStart();
            if (initData.hidePile)
                HideDestinationsCards();

            while (launched < flights.Count)
            {
                Launch(launched++);
                foreach (var wait in waitForStagger())
                    yield return wait;
            }
            foreach (var wait in waitForMovesToFinish())
                yield return wait;
            yield return Wait.Seconds(initData.postDelay);
        }
        finally
        {
            // Must come before the loop: from here on Release adds nothing to the list that the
            // loop walks.
            waitingOnDelay = false;
            foreach (var copy in viewsToDespawnAfterDelay.Concat(context.views.Skip(launched)))
                CleanUp(copy);
            ShowDestinationsCards();
        }
    }

    private void MakeCopies(EntityComponent source)
    {
        // The entities have their real views in the registry.
        var registers = Start.register;
        Start.register = false;
        try
        {
            foreach (var index in initData.childIndices)
            {
                // A bad index is logged and leaves no gap: indices 0, 9 and 2 of three children
                // give copies in slots 0 and 1.
                if (index >= 0 && index < source.Children.Count)
                    context.AddView(context.views.Count, Start.CreateView(source.Children[index]));
                else
                    Log.Error($"[PathPreviewMoveCommand] Could not create view! Data for index {index} is out of range!");
                BookFlights();
            }
        }
        finally
        {
            Start.register = registers;
        }
    }

    private LocalTransform[] PlacesIn(ContainerView pile)
    {
        // Laid out for the pile's own size, more copies than that would stick out of it.
        var places = new LocalTransform[flights.Count];
        // For 2 copies and a pile of 5 cards, newSize is 5, but only 2 places are filled.
        context.newSize = Math.Max(flights.Count, pile.views.Count);
        pile.GetPositionsFor(context, places);
        return places;
    }

    private void LayCopiesOnStart()
    {
        foreach (var (slot, place) in PlacesIn(Start).Index())
            flights[slot].WaitAt(new Spot(Start.ContainerForViewAndSlot(context.views[slot], slot), place));
    }

    private void Launch(int slot)
    {
        // The stagger leaves time for a copy to be despawned before its turn.
        if (flights[slot].HasEnded)
            return;
        var copy = context.views[slot];
        copy.parent = Destination;
        moveItem(slot, new Route(new Spot(Destination.ContainerForViewAndSlot(copy, slot), destinations[slot]), context.MoveLayer));
    }

    /// <summary>A copy whose flight has ended was despawned by someone else, and may be another card by now.</summary>
    private void CleanUp(UnitView copy)
    {
        if (flights.Find(flight => flight.View == copy) is not { HasEnded: false } flight)
            return;
        // Ended before the despawn, so that a second call for the same copy finds an ended flight
        // and does nothing.
        flight.End();
        if (copy.IsLive())
            copy.poolable.Despawn();
    }

    private void HideDestinationsCards()
    {
        foreach (var (slot, view) in Destination.views.Index())
        {
            var parent = Destination.ContainerForViewAndSlot(view, slot);
            var request = poolManager.positions.Get().Init(this, LocalTransform.IdentityTransform, parent, MoveLayers.Hidden, show: false);
            // Noted before it is added, so that the request returns to the pool even if
            // AddPosition throws.
            hiddenCards.Add((view, request));
            view.AddPosition(request);
        }
    }

    private void ShowDestinationsCards()
    {
        foreach (var (view, request) in hiddenCards)
        {
            // The card may have been despawned or have lost the request meanwhile; the request is
            // released either way.
            if (view.IsLive() && view.positions.Contains(request))
                view.RemovePosition(request);
            poolManager.positions.Release(request);
        }
    }
}
