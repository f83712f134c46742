using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>A fresh host for each test. Any logged warning or error fails it.</summary>
public abstract class HeadlessTest
{
    protected HeadlessHost Host { get; private set; } = null!;

    [SetUp]
    public void MakeHost() => Host = new HeadlessHost();

    /// <summary>Starts again on another device.</summary>
    protected void MakeHost(DeviceFacts device)
    {
        ExpectNoComplaints();
        Host = new HeadlessHost(device: device);
    }

    /// <summary>Opens a scene of its own, on the game's managers.</summary>
    protected static void OpenScene(string name, Func<SceneObject[]> build)
    {
        Tricks.Managers.Start();
        Scenes.Register(name, build);
        Scenes.Load(name);
    }

    [TearDown]
    public void ExpectNoComplaints()
    {
        using (Host)
            Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }
}
