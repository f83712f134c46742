using Stage.Drawing;

namespace Stage.Desktop;

/// <summary>How finished pictures get into the window.</summary>
internal interface IWindowSurface : IDisposable
{
    /// <summary>What paints, for people who look for a fault.</summary>
    string Name { get; }

    /// <summary>Brings the picture to the window, whose size it has.</summary>
    /// <param name="isLost">The window no longer shows the last picture: it was covered, or has changed its size.</param>
    void Show(Recording recording, bool isLost);

    /// <summary>The picture stays as it is for this frame: time to give back what only earlier ones needed.</summary>
    void Rest();

    /// <summary>A new surface waits, if it can at all.</summary>
    void WaitForVerticalSync(bool waits);
}
