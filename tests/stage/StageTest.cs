using System.Collections;
using Stage.Drawing;

namespace Tests;

/// <summary>A fresh host for each test, and a list in which test components write what happened to them.</summary>
public abstract class StageTest
{
    protected HeadlessHost Host { get; private set; } = null!;

    protected List<string> Happened { get; } = [];

    protected IEnumerable<string> Logged => Host.Logged.Select(entry => entry.ToString());

    [SetUp]
    public void MakeHost()
    {
        Happened.Clear();
        Host = new HeadlessHost();
    }

    [TearDown]
    public void EndHost() => Host.Dispose();

    /// <summary>What happened since the last call, as one line.</summary>
    protected string TakeHappened()
    {
        var text = string.Join(", ", Happened);
        Happened.Clear();
        return text;
    }

    /// <summary>Writes texts down, and yields everything else.</summary>
    protected IEnumerator Steps(params object?[] steps)
    {
        foreach (var step in steps)
        {
            if (step is string text)
                Happened.Add(text);
            else
                yield return step;
        }
    }
}
