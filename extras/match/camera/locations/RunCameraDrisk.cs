using System.Collections;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.match.commands;

/// <summary>A move of the camera to an entity's location. The card game has no rig that would carry the camera, so it ends at once.</summary>
public sealed class RunCameraDrisk(GlobalTransform destination, string flavor, bool ignoreAutoRestrictions) : Command, IInterruptable
{
    public GlobalTransform destination { get; } = destination;

    public string flavor { get; } = flavor;

    /// <summary>Whether it may take the camera from a player who has just moved it.</summary>
    public bool ignoreAutoRestrictions { get; } = ignoreAutoRestrictions;

    public bool Interrupted { get; private set; }

    public void Interrupt()
    {
        Interrupted = true;
        MarkCompleted();
    }

    protected override IEnumerator execute()
    {
        yield break;
    }
}
