using System.Collections;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;

namespace marro;

/// <summary>
/// Plays an effect: one copy of the rig that fits the context's words for each of its cards, or for effect units if it names none.
/// It runs until every rig has completed, which a persistent one does only when told. So start it beside the sequence, and wait
/// while it is <see cref="Blocking"/>. However it ends, it leaves no rig behind.
/// </summary>
/// <param name="fxData">What the effect units are bound to.</param>
public class RunVFXDrisk(FlavoredVFXMoveContext moveContext, EntityComponent? fxData) : Command, IPersistentEffectCommand
{
    private const string UnitFlavor = "FXUnit";

    private readonly PoolManager poolManager = Finder.FindOrThrow<PoolManager>();
    private readonly ViewManager viewManager = Finder.FindOrThrow<ViewManager>();
    private readonly bool useFXUnit = moveContext.views.Count == 0;
    private readonly List<Ride> rides = [];
    private int numStarted;
    private int numUnblocked;
    private int numCompleted;

    /// <summary>Whether a rig that has started is yet to unblock. One that has completed blocks nobody.</summary>
    public bool Blocking => numUnblocked < numStarted;

    public bool AllComplete => numCompleted == numStarted;

    public bool Interrupted { get; private set; }

    /// <summary>For effect units that stand for no entity: it has an empty id, no owner, and a composition of its own.</summary>
    public static EntityComponent EmptyData() => new DataComposition().Add(new EntityComponent(EntityID.Empty, null, new MutableAttributes()));

    /// <summary>Gives the rig's unit back and destroys the rig. A second call does nothing.</summary>
    public void Complete(ObelRenderAnimator? rig)
    {
        if (rig is not null)
            rides.Find(ride => ride.Rig == rig)?.End();
    }

    /// <summary>Ends it within this call, without any outro.</summary>
    public void Interrupt()
    {
        EndAllRides();
        Interrupted = true;
        MarkCompleted();
    }

    /// <summary>Each rig plays its outro, or completes at once if it has none. Those that haven't started yet never will.</summary>
    public void TriggerOutro()
    {
        // Somebody may wait for the end of an effect whose turn hasn't come.
        if (!Started)
            MarkCompleted();
        foreach (var ride in rides)
            ride.PlayOutro(this);
    }

    protected override IEnumerator execute()
    {
        if (ChooseRig() is not { } template)
            yield break;

        try
        {
            BookRides(template);
            foreach (var ride in rides.Where(ride => !ride.HasEnded))
            {
                numStarted++;
                ride.Start(template, onUnblocked: () => numUnblocked++, onEnded: () => numCompleted++);
                if (moveContext.HasStagger() && !Clock.SkipsAnimations)
                    yield return Wait.Seconds(moveContext.GetStagger());
            }

            while (!AllComplete)
                yield return null;
        }
        finally
        {
            EndAllRides();
        }
    }

    private ObelRenderAnimator? ChooseRig()
    {
        if (useFXUnit)
            moveContext.WithFlavor(UnitFlavor);
        viewManager.AddPathToContext(moveContext);

        var path = moveContext.Path.OrNone();
        if (path is not (null or ObelRenderAnimator))
            Log.Error($"The effect \"{string.Join(", ", moveContext.VFXFlavors)}\" was given \"{path.Name}\", which is no rig. Tag every card path \"Move\".", path);
        return path as ObelRenderAnimator;
    }

    private void BookRides(ObelRenderAnimator template)
    {
        if (!useFXUnit)
        {
            rides.AddRange(moveContext.views.Select(card => new Ride(card, moveContext, poolManager, isEffectUnit: false)));
            return;
        }

        var numUnits = template.Get<MultiMoveData>()?.FXUnitCount ?? 1;
        for (var slot = 0; slot < numUnits; slot++)
        {
            var unit = Finder.FindOrThrow<VFXUnitProvider>().GetVFXUnit(moveContext);
            unit.Init(fxData, parent: null);
            moveContext.AddView(slot, unit);
            rides.Add(new Ride(unit, moveContext, poolManager, isEffectUnit: true));
        }
    }

    private void EndAllRides() => rides.ForEach(ride => ride.End());
}
