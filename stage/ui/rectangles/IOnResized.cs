namespace Stage.UI;

/// <summary>The <see cref="RectangleTransform.Area"/> of its own object has changed.</summary>
public interface IOnResized
{
    void OnResized();
}
