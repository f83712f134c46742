using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>A fresh host for each test. Any logged warning or error fails it.</summary>
public abstract class HeadlessTest
{
    protected HeadlessHost Host { get; private set; } = null!;

    [SetUp]
    public void MakeHost() => Host = new HeadlessHost();

    [TearDown]
    public void ExpectNoComplaints()
    {
        using (Host)
            Assert.That(Host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }
}
