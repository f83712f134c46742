using SkiaSharp;

namespace Stage.Desktop;

/// <summary>How finished pictures get into the window.</summary>
internal interface IWindowSurface : IDisposable
{
    /// <summary>What paints, for people who look for a fault.</summary>
    string Name { get; }

    /// <summary>Brings the picture to the window, whose size it has.</summary>
    void Show(SKPicture picture, int width, int height);
}
