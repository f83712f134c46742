using marro.selection;
using Stage;
using Stage.Events;
using zyv.core;
using zyv.core.input.compositeModule;

namespace marro;

/// <summary>Lights a hint on a button or a card while that is selected, for players who see no pointer.</summary>
public class SelectableHintActivator : Observer, IOnDestroyed
{
    /// <summary>The hinter is the first on or below it.</summary>
    [Authored]
    public SceneObject hintRoot = null!;

    /// <summary>The way to play for which it is meant, one of the <see cref="InputTypes"/>.</summary>
    [Authored]
    public string inputType = InputTypes.Gamepad;

    [Authored]
    public string hintFlavor = HintManager.Default;

    [Authored]
    public string hintStrengthEnabled = HintManager.Hinted;

    /// <summary>Something else may have lit the hint at this strength. It goes out with the selection, too.</summary>
    [Authored]
    public string hintStrengthDisabled = HintManager.Weak;

    private IHintTaker? hinter;
    private CurrentEventSystemSelection? currentSystemSelection;
    private bool hintActive;

    protected UpdateManager? updateManager { get; private set; }

    private bool isSelected =>
        currentSystemSelection!.CurrentInputModule.GetModuleType() == inputType && currentSystemSelection.CurrentSelectedObject == gameObject;

    public override void OnStarted()
    {
        if (GetAbove<PoolableItem>() is { } poolable)
        {
            poolable.OnSpawn.Add(_ => DirtyUpdate());
            poolable.OnDespawn.Add(_ => Forget());
        }
        base.OnStarted();
    }

    public override void DirtyUpdate()
    {
        if (IsDestroyed || !(hinter is not null || FindHinter()) || hintActive == isSelected)
            return;

        hintActive = !hintActive;
        hinter!.SetHint(hintFlavor, hintStrengthEnabled, false);
        hinter.SetHint(hintFlavor, hintStrengthDisabled, false);
        if (hintActive)
            hinter.SetHint(hintFlavor, hintStrengthEnabled, true);
    }

    public void OnDestroyed() => Forget();

    /// <summary>Once in each life, as soon as there is a hinter.</summary>
    protected virtual void initialize() { }

    /// <summary>Follows each <see cref="initialize"/>.</summary>
    protected virtual void cleanUp() { }

    private bool FindHinter()
    {
        if (hintRoot.GetBelow<IHintTaker>(includeInactive: true) is not { } found)
            return false;
        updateManager = Finder.FindOrThrow<UpdateManager>();
        currentSystemSelection = EventSystem.Current!.GetComponentForced<CurrentEventSystemSelection>();
        updateManager.UpdateMeWhenThisIsDirty(this, currentSystemSelection);
        initialize();
        hinter = found;
        return true;
    }

    private void Forget()
    {
        if (hinter is null)
            return;
        cleanUp();
        updateManager!.DontUpdateMeWhenThisIsDirty(this, currentSystemSelection!);
        (hinter, updateManager, currentSystemSelection, hintActive) = (null, null, null, false);
    }
}
