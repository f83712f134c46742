using Stage;

namespace marro;

/// <summary>Decides whenever it appears whether its button wears a hint. A scene wires the hint to the two events.</summary>
public abstract class ButtonHinter : Component, IOnActivated
{
    [Authored] public readonly WiredEvent OnShowHint = new();
    [Authored] public readonly WiredEvent OnHideHint = new();

    public void OnActivated() => (showHinter() ? OnShowHint : OnHideHint).Raise();

    protected abstract bool showHinter();
}
