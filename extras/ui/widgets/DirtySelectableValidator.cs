using marro;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.ui;

namespace ravirorade.ui;

/// <summary>A validator that reports itself to the <see cref="UpdateManager"/> when its answer may have changed.</summary>
public interface IDirtyValidator : ISelectableValidator, IAmDirty;

/// <summary>Makes the control beside it interactable or not, whenever one of the validators beside it reports a change. It never polls.</summary>
public sealed class DirtySelectableValidator : DirtyBehaviour, IOnStarted, IOnDestroyed
{
    [Authored]
    internal ActiveType type = ActiveType.All;

    private readonly List<IDirtyValidator> validators = [];
    private UpdateManager? updateManager;
    private Selectable? selectable;

    public void OnStarted()
    {
        updateManager = Finder.FindOrThrow<UpdateManager>();
        selectable = Get<Selectable>();
        GetAll(validators);
        foreach (var validator in validators)
            updateManager.UpdateMeWhenThisIsDirty(this, validator);
    }

    public void OnDestroyed()
    {
        foreach (var validator in validators)
            updateManager!.DontUpdateMeWhenThisIsDirty(this, validator);
    }

    public override void DirtyUpdate() => selectable?.Interactable = type.IsMetBy(validators);
}
