using Stage;
using Stage.Drawing;
using Stage.Input;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;

namespace Tests.table.input;

/// <summary>A <see cref="SmallTable"/>, and one hand to play it with: the mouse, or a finger on a device that has nothing else.</summary>
public abstract class DriverTest(bool byFinger) : ClientTest
{
    private protected SmallTable Table { get; private set; } = null!;

    private protected VornClickAndDrag Driver => Table.Driver;

    private protected VornClickAndDrag.Gesture Gesture => Driver.gesture;

    protected int ExpectedErrors { get; set; }

    /// <summary>So many that they overlap, and one at the far end.</summary>
    protected virtual string Piles => "Trick: Bells11, Hand: Keys4 Moons9 Bells7";

    [SetUp]
    public void OpenTable()
    {
        ExpectedErrors = 0;
        if (byFinger)
            ZYVApplication.PretendedPlatform = RuntimePlatform.Android;
        Table = new SmallTable(Piles).Open(Host);
    }

    [TearDown]
    public void ExpectNoOtherErrors() => Assert.That(Logged.ToList(), Has.Count.EqualTo(ExpectedErrors));

    protected EntityID Id(string card) => Table.Mirror[card].EntityID;

    /// <summary>The middle of a card as it is seen, in pixels.</summary>
    protected Vector2 On(string card) => Table.OnScreen(Table.Card(card).t.Position);

    protected void Press(Vector2 place)
    {
        if (byFinger)
        {
            Host.PutFinger(place);
            return;
        }
        Host.MoveMouse(place);
        Host.HoldMouse();
    }

    protected void Move(Vector2 to)
    {
        if (byFinger)
            Host.MoveFinger(to);
        else
            Host.MoveMouse(to);
    }

    protected void Release(Vector2 at)
    {
        if (byFinger)
            Host.LiftFinger(at);
        else
            Host.Do(new DeviceEvent(DeviceAction.MouseReleased) { Place = at });
    }

    protected void Click(Vector2 place)
    {
        Press(place);
        Release(place);
    }

    protected void Drag(Vector2 from, Vector2 to)
    {
        Press(from);
        Move(to);
        Release(to);
        Host.RunFrames();
    }
}
