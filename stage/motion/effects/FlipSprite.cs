using Stage.UI;

namespace Stage.Effects;

/// <summary>Shows pictures one after another in the image or renderer of its object, from the first at every activation.</summary>
public sealed class FlipSprite : Component, IOnActivated, IEveryFrame
{
    private double seconds;

    [Authored]
    public Sprite[] Pictures { get; set; } = [];

    [Authored]
    public float PerSecond { get; set; } = 12;

    /// <summary>Without it, the last picture stays.</summary>
    [Authored]
    public bool Loops { get; set; } = true;

    void IOnActivated.OnActivated()
    {
        seconds = 0;
        Show();
    }

    void IEveryFrame.EveryFrame()
    {
        seconds += Clock.FrameTime;
        Show();
    }

    private void Show()
    {
        if (Pictures.Length == 0)
            return;

        // A picture that is due exactly now must not wait a frame because of rounding.
        var flips = (int)Math.Max(0, seconds * PerSecond + 0.001);
        var picture = Pictures[Loops ? flips % Pictures.Length : Math.Min(flips, Pictures.Length - 1)];
        if (Get<Image>() is { } image)
            image.Sprite = picture;
        else if (Get<Renderer>() is { } renderer)
            renderer.Picture = picture;
    }
}
