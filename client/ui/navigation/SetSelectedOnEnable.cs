using System.Collections;
using Stage;
using Stage.UI;

namespace marro.match.hud;

/// <summary>Beside a control: selects it once after each enabling, as soon as it can be used.</summary>
public sealed class SetSelectedOnEnable : Component, IOnActivated, IOnDeactivated
{
    public void OnActivated()
    {
        if (Get<Selectable>() is { } selectable)
            StartRoutine(SelectWhenUsable(selectable));
    }

    public void OnDeactivated() => StopAllRoutines();

    private static IEnumerator SelectWhenUsable(Selectable selectable)
    {
        do
            yield return null;
        while (!selectable.IsUsable);
        selectable.Select();
    }
}
