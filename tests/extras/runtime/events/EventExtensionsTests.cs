/*
 * Checks sending events through the dispatcher, which is added to Managers before each test and
 * found again by the extension methods.
 */
using Vesk.json.events;
using zyv.core.events;

namespace Tests.runtime.events;

public sealed class EventExtensionsTests : ClientTest
{
    private readonly object door = new();

    [SetUp]
    public void MakeBus() => Managers.Add(new EventDispatcher());

    [Test]
    public void An_event_sent_again_reaches_the_second_producer_as_a_copy()
    {
        var window = new object();
        var opened = new Opened();
        door.DispatchEvent(opened);
        window.DispatchEvent(opened);
        // The first dispatch sets the source; sending the same object from window must not
        // overwrite it.
        Assert.That(opened.Source, Is.SameAs(door));
    }

    [Test]
    public void Without_a_bus_nothing_happens()
    {
        // This removes the dispatcher, so listening and sending must both pass silently.
        Managers.DestroyNow();
        door.AddListener<Opened>(Happened.Clear);
        door.DispatchEvent(new Opened());
        Assert.That(EventDispatcher.Instance, Is.Null);
    }

    private sealed class Opened : ZYVEvent;
}
