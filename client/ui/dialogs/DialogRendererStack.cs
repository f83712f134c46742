using System.Collections;
using Stage;

namespace vorn.src.menus;

/// <summary>Brings each dialog that is shown through it nearer to the camera than those before it.</summary>
public sealed class DialogRendererStack : Component
{
    [Authored]
    internal float stackZBuffer = -500;

    private readonly List<DialogRenderer> dialogs = [];

    public IEnumerator ShowOnStack(DialogRenderer? dialog)
    {
        ClearEmpties();
        if (!dialog.IsLive())
            yield break;
        yield return dialog.Show();
        dialogs.Add(dialog);
        SetDepth(dialog, stackZBuffer * dialogs.Count);
    }

    /// <summary>The others stay where they are.</summary>
    public IEnumerator HideOnStack(DialogRenderer dialog)
    {
        if (dialogs.Remove(dialog))
            ClearEmpties();
        SetDepth(dialog, 0);
        yield return dialog.HideAndWait();
    }

    private static void SetDepth(DialogRenderer dialog, float z) =>
        dialog.OrNone()?.transform.LocalPosition = dialog.transform.LocalPosition with { Z = z };

    private void ClearEmpties() => dialogs.RemoveAll(static dialog => !dialog.IsLive());
}
