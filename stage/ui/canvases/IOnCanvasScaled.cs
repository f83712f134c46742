namespace Stage.UI;

/// <summary>
/// The <see cref="Canvas.ApparentScale"/> of the canvas on or above its object has changed. What is inactive doesn't hear of it,
/// and looks for itself when it is activated.
/// </summary>
public interface IOnCanvasScaled
{
    void OnCanvasScaled();
}
