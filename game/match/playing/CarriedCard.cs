using System.Collections;
using marro;
using ravirorade.match.input;
using Stage;
using Stage.Events;
using Tricks.Motion;
using Tricks.Skins;
using zyv.core;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.context;

namespace Tricks.Matches;

/// <summary>
/// How a card feels between the fingers: it grows a little, trails the pointer and leans into its way. Accepted, it waits where it
/// was dropped until its flight begins there; refused, it glides back into the hand.
/// </summary>
internal sealed class CarriedCard : DraggableCard
{
    private const float CarriedScale = 1.06f;
    private const float MostTilt = 6;

    /// <summary>In degrees, for each unit that it lags behind the pointer.</summary>
    private const float TiltPerLag = 0.12f;

    /// <summary>In this time it makes up two thirds of its lag.</summary>
    private const float TrailSeconds = 0.04f;

    private Vector3 underPointer;

    /// <summary>Its own request, from the drop until it flies or is back.</summary>
    private UnitPosition? afterDrop;

    private Routine? motion;

    public override void OnStarted()
    {
        base.OnStarted();
        View.poolable.OnDespawn.Add(OnDespawn);
    }

    public override bool StartDrag(Camera withCamera, PointerEventData eventData)
    {
        if (Finder.FindOrThrow<RaisingPress>().Was(eventData))
            return false;
        if (!base.StartDrag(withCamera, eventData))
        {
            if (!Get<CardControl>()!.IsOffered)
                Get<Refusal>()!.HandleClickEvent(eventData, wasSelection: false);
            return false;
        }

        Get<CardControl>()!.Card.Look.IsHovered = false;
        underPointer = dragPosition!.Position.position;
        motion = StartRoutine(Trail(dragPosition));
        return true;
    }

    /// <summary>No pile has this name, so a click plays as well.</summary>
    protected override string getHandEntityName() => "No pile";

    protected override void followPointer(Vector3 point) => underPointer = point;

    protected override void letGo(bool wasAccepted)
    {
        motion?.Stop();
        if (!IsActiveAndEnabled || View.currentPosition is not { MoveLayer: < MoveLayers.Moving })
            return;

        afterDrop = View.pm!.positions.Get().Init(this, new LocalTransform(View.t), View.t.Parent, MoveLayers.ClickAndDrag);
        View.AddPosition(afterDrop);
        View.OnPositionRequested.Add(GiveWayToFlight);
        motion = StartRoutine(AfterDrop(afterDrop, wasAccepted));
    }

    private IEnumerator Trail(UnitPosition request)
    {
        var keys = InputContextManager.Current?.ActiveContext;
        while (true)
        {
            // Whatever opens over the table takes the keys, and covers the place where the card would land.
            if (InputContextManager.Current?.ActiveContext != keys)
            {
                Finder.FindOrThrow<PointerEventDispatcher>().AbandonDrags();
                yield break;
            }

            var lag = underPointer - request.Position.position;
            var tilt = Quaternion.FromEuler(0, 0, Math.Clamp(-lag.X * TiltPerLag, -MostTilt, MostTilt));
            var goal = new LocalTransform(underPointer, Vector3.One * CarriedScale, tilt);
            if (request.Position != goal)
            {
                var hasCaughtUp = Clock.SkipsAnimations || (lag.Length < 0.1f && request.Position.scale.X > CarriedScale - 0.001f);
                if (hasCaughtUp)
                    Move(request, goal with { rotation = Quaternion.Identity });
                else
                    Move(request, LocalTransform.Lerp(request.Position, goal, 1 - MathF.Exp(-Clock.UnscaledFrameTime / TrailSeconds)));
            }
            yield return null;
        }
    }

    private IEnumerator AfterDrop(UnitPosition request, bool wasAccepted)
    {
        // A gift waits long, for the other player's. If the player is asked again before it flies, it was not taken.
        if (wasAccepted)
        {
            var answered = selectionResponder.CurrentChoice;
            while (selectionResponder.CurrentChoice is not { } choice || choice == answered)
                yield return null;
        }

        // On this layer it slips in between its neighbours.
        View.RemovePosition(request);
        request.MoveLayer = MoveLayers.GamepadMovement;
        View.AddPosition(request);

        var start = request.Position;
        for (var way = 0f; way < 1 && !Clock.SkipsAnimations; way += Clock.FrameTime / Timing.CardGoesBack.Seconds)
        {
            Move(request, LocalTransform.Lerp(start, PlaceInHand(request), Timing.CardGoesBack.Easing.At(way)));
            yield return null;
        }
        GameSounds.Play(GameSounds.CardLand);
        Withdraw();
    }

    /// <summary>Asked in every frame: the hand may shift meanwhile.</summary>
    private LocalTransform PlaceInHand(UnitPosition own)
    {
        var next = View.positions.Where(request => request != own).MaxBy(static request => request.MoveLayer)!;
        return next.Position.ToGlobal(next.Parent).ToLocal(own.Parent);
    }

    private void Move(UnitPosition request, LocalTransform pose)
    {
        request.Position = pose;
        View.UpdatePosition(request);
    }

    private void GiveWayToFlight(UnitView card, UnitPosition request)
    {
        if (request.MoveLayer == MoveLayers.Moving)
            Withdraw();
    }

    private void OnDespawn(PoolableItem poolable) => Withdraw();

    private void Withdraw()
    {
        if (afterDrop is not { } request)
            return;
        afterDrop = null;
        motion?.Stop();
        View.OnPositionRequested.Remove(GiveWayToFlight);
        View.RemovePosition(request);
        View.pm!.positions.Release(request);
    }
}
