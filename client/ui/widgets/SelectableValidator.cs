using Stage;
using Stage.UI;

namespace zyv.core.ui;

/// <summary>Makes the control beside it interactable or not, by asking the validators beside it in every frame.</summary>
public sealed class SelectableValidator : Component, IOnStarted, IEveryFrame
{
    [Authored]
    internal ActiveType type = ActiveType.All;

    private readonly List<ISelectableValidator> validators = [];
    private Selectable? selectable;

    public void OnStarted()
    {
        GetAll(validators);
        selectable = this.GetComponentOrThrow<Selectable>();
    }

    public void EveryFrame()
    {
        var isValid = type.IsMetBy(validators);
        if (selectable is not null && selectable.Interactable != isValid)
            selectable.Interactable = isValid;
    }
}
