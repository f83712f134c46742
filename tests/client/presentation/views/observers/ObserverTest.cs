using marro;

namespace Tests;

/// <summary>The cards "a" and "b", and a view that shows neither yet.</summary>
public abstract class ObserverTest : TableTest
{
    protected UnitView View { get; private set; } = null!;

    [SetUp]
    public void SpawnView()
    {
        MakeMirror("Hand: a b");
        View = Pools.Spawn(CardTemplate);
    }

    protected void Bind(string name)
    {
        View.Init(Mirror[name], null);
        Host.RunFrames();
    }
}
