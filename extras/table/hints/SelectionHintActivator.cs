using zyv.core.match.selection;

namespace marro;

/// <summary>A <see cref="SelectableHintActivator"/> for what the match offers: it also looks again at each step of a choice.</summary>
public class SelectionHintActivator : SelectableHintActivator
{
    private Selection? selection;

    protected override void initialize()
    {
        base.initialize();
        selection = Selection.Get();
        selection.RegisterResponder<ISelectionNode>(LookAgain);
        selection.SelectionEnded += LookAgain;
    }

    protected override void cleanUp()
    {
        selection!.UnregisterResponder<ISelectionNode>(LookAgain);
        selection.SelectionEnded -= LookAgain;
        base.cleanUp();
    }

    private void LookAgain(ISelectionNode node) => updateManager!.MarkDirty(this);
}
