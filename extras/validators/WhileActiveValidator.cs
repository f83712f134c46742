using Stage;

namespace validators;

/// <summary>Holds while another object is active itself, whatever lies above that one.</summary>
public sealed class WhileActiveValidator : WatchingValidator
{
    [Authored]
    public SceneObject? activeObject;

    protected override bool Holds() => activeObject.OrNone() is { IsActive: true };
}
