using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using zyv.core;
using zyv.core.events;

namespace Tests;

/// <summary>An empty screen with what the aids for developers rely on.</summary>
public abstract class DiagnosticsTest
{
    protected HeadlessHost Host { get; private set; } = null!;

    /// <summary>Hears the log, and can be found.</summary>
    protected SceneObject Screen { get; private set; } = null!;

    [SetUp]
    public void MakeScreen()
    {
        Host = new HeadlessHost();
        Screen = new SceneObject("Screen", Finder.TAG) { new Canvas(), new CanvasRayCaster(), new EventDispatcher(), new LogDispatcher() }.EnterScene();
    }

    [TearDown]
    public void EndHost() => Host.Dispose();
}
