using Stage;
using Stage.UI;

namespace ravirorade.wyl;

/// <summary>One block of text in a <see cref="WylText"/>, as high as its text.</summary>
public sealed class WylTextView : Component
{
    [Authored] public RectangleTransform container = null!;

    /// <summary>It lies in the container, whose width it fills.</summary>
    [Authored] public Label label = null!;

    /// <summary>The height that the block has besides its text, such as for a picture.</summary>
    [Authored] public float margin = 150;

    public Label Init(string text, bool initSizeNow)
    {
        label.Text = text;
        if (initSizeNow)
            InitSize();
        return label;
    }

    public void InitSize() => container.Height = label.RenderedSize.Y + margin;
}
