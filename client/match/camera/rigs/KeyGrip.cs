/*
 * Rigs sign in here by name as they start and are switched on or off at once; ActivateRig later
 * swaps the current one for another.
 */
using Stage;

namespace ravirorade.match.render;

/// <summary>Knows a scene's rigs by name, and keeps one of them switched on.</summary>
public sealed class KeyGrip : Component
{
    private readonly Dictionary<string, NamedRigging> namedRigs = [];
    private NamedRigging? currentRig;

    /// <summary>The last one that a rig has brought.</summary>
    public Camera? MainCamera { get; private set; }

    public void Register(string registeredName, NamedRigging rig, bool asDefault, Camera? mainCamera)
    {
        if (!namedRigs.TryAdd(registeredName, rig))
        {
            Log.Error($"There is a NamedRigging with name {registeredName} already. Give each rig a name of its own.", rig);
            return;
        }

        if (asDefault)
            currentRig = rig;
        MainCamera = mainCamera ?? MainCamera;
        // Skips the main camera, so that a rig which registers switched off can't turn it off
        // under a rig that is using it.
        rig.Activate(asDefault, skipMain: true);
    }

    public void Unregister(string registeredName) => namedRigs.Remove(registeredName);

    public NamedRigging? GetRig(string rigName) => namedRigs.GetValueOrDefault(rigName);

    public void ActivateRig(string rigName)
    {
        if (GetRig(rigName) is not { } rig)
        {
            Log.Error($"No NamedRigging found with name {rigName}", this);
            return;
        }

        // Off comes before on, so that parts which both rigs share end up enabled, and asking for
        // the current rig again leaves it on.
        currentRig.OrNone()?.Activate(false, skipMain: false);
        rig.Activate(true, skipMain: false);
        currentRig = rig;
    }
}
