using Stage;

namespace validators;

/// <summary>Holds while another object is active itself, whatever lies above that one.</summary>
public sealed class WhileActiveValidator : Component, IValidator, IEveryFrame
{
    [Authored]
    public SceneObject? activeObject;

    public bool Valid { get; set; }

    public void EveryFrame() => Valid = activeObject.OrNone() is { IsActive: true };
}
