using Stage;
using Stage.UI;

namespace zyv.core.animation;

/// <summary>Lets a clip set a number of the image beside it by the name of that number.</summary>
public class ExposeImageProperty : Component, IOnStarted, IAfterEveryFrame
{
    private const string Dissolver = "_Dissolver";

    /// <summary>Stands for <see cref="Image.Dissolve"/>. Images answer to no other.</summary>
    [Authored]
    public string property = Dissolver;

    [Authored]
    public float floatValue;

    private Image image = null!;

    void IOnStarted.OnStarted() => image = this.GetComponentOrThrow<Image>();

    void IAfterEveryFrame.AfterEveryFrame()
    {
        if (property == Dissolver)
            image.Dissolve = floatValue;
    }
}
