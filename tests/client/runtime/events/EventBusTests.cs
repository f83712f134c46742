/*
 * Checks the EventDispatcher: who hears an event, in which order, and what happens when listeners
 * fail, leave or die. Listeners are added for an event type together with a source, and hear only
 * events that carry this source, except that a BubbleEvent also climbs from its transform to the
 * parents. An Ear writes its name into the shared list Happened and may then run an action, so the
 * tests read the order of calls from one string. MakeBus gives each test a new dispatcher.
 */
using System.Runtime.CompilerServices;
using Stage;
using Vesk.json.events;
using zyv.core.events;

namespace Tests.runtime.events;

public sealed class EventBusTests : ClientTest
{
    private readonly object door = new();
    private EventDispatcher bus = null!;

    [SetUp]
    public void MakeBus() => bus = Managers.Add(new EventDispatcher());

    [Test]
    public void Listeners_hear_by_type_from_the_newest_to_the_oldest_and_from_the_type_to_its_bases()
    {
        Ear a = new(Happened, "a"), b = new(Happened, "b"), c = new(Happened, "c");
        bus.AddListener<ZYVEvent>(a.Hear, door);
        bus.AddListener<Opened>(a.Hear, door);
        bus.AddListener<Opened>(b.Hear, door);
        // Added a second time, the same method must still be called only once.
        bus.AddListener<Opened>(b.Hear, door);
        bus.AddListener<Opened>(b.HearEvent, door);
        bus.AddListener<Closed>(c.Hear, door);

        bus.DispatchEvent(new Opened { Source = door });
        // For Opened the order is b.HearEvent, b.Hear, a.Hear, the newest first; then comes the
        // base type ZYVEvent, where a listens again. That makes "b Opened, b, a, a".
        Assert.That(TakeHappened(), Is.EqualTo("b Opened, b, a, a"));

        bus.RemoveListener<Opened>(b.Hear, door);
        // This source has no listeners, so the event must add nothing to the list.
        bus.DispatchEvent(new Opened { Source = new object() });
        bus.DispatchEvent(new Opened { Source = door });
        Assert.That(TakeHappened(), Is.EqualTo("b Opened, a, a"));
    }

    [Test]
    public void A_listener_may_fail_leave_and_send_away_others_while_all_are_called()
    {
        Ear first = new(Happened, "first"), second = new(Happened, "second"), third = new(Happened, "third"), last = new(Happened, "last");
        bus.AddListener<Opened>(first.Hear, door);
        bus.AddListener<Opened>(second.Hear, door);
        bus.AddListener<Opened>(third.Hear, door);
        bus.AddListener<Opened>(last.Hear, door);
        // The last listener is the newest and so is called first. It removes itself and the
        // oldest, which has not had its turn yet and must not get one, while third and second are
        // still called in spite of the exception.
        last.Then = () =>
        {
            bus.RemoveListener<Opened>(last.Hear, door);
            bus.RemoveListener<Opened>(first.Hear, door);
            throw new InvalidOperationException("jammed");
        };

        bus.DispatchEvent(new Opened { Source = door });
        Assert.That(TakeHappened(), Is.EqualTo("last, third, second"));
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: InvalidOperationException: jammed" }));
    }

    [Test]
    public void A_listener_that_sends_another_event_keeps_its_own()
    {
        var ear = new Ear(Happened, "ear");
        bus.AddListener<Opened>(ear.HearEvent, door);
        bus.AddListener<Closed>(ear.HearEvent, door);
        ear.Then = () =>
        {
            // Cleared before the next event is sent, or the ear would answer its own Closed with
            // another one without end.
            ear.Then = null;
            bus.DispatchEvent(new Closed { Source = door });
        };
        bus.DispatchEvent(new Opened { Source = door });
        Assert.That(TakeHappened(), Is.EqualTo("ear Opened, ear Closed"));
    }

    [Test]
    public void An_event_climbs_until_somebody_stops_it()
    {
        var card = new SceneObject("Card");
        var hand = new SceneObject("Hand") { card };
        var table = new SceneObject("Table") { hand }.EnterScene();
        Ear onCard = new(Happened, "card"), onHand = new(Happened, "hand"), onTable = new(Happened, "table");
        bus.AddListener<Pressed>(onCard.Hear, card.transform);
        bus.AddListener<Pressed>(onHand.Hear, hand.transform);
        // Added after Hear and therefore called before it. That "hand" is heard all the same shows
        // that stopping ends the climb to the table, but not the calls on the object where it was
        // stopped.
        bus.AddListener<Pressed>(onHand.StopBubbling, hand.transform);
        bus.AddListener<Pressed>(onTable.Hear, table.transform);

        bus.DispatchEvent(new Pressed { Source = hand.transform });
        Assert.That(TakeHappened(), Is.EqualTo("hand"));

        bus.RemoveListener<Pressed>(onHand.StopBubbling, hand.transform);
        bus.DispatchEvent(new Pressed { Source = card.transform });
        Assert.That(TakeHappened(), Is.EqualTo("card, hand, table"));
        // The source is checked when it is set, before anything is dispatched.
        Assert.That(() => new Pressed { Source = "door" },
            Throws.ArgumentException.With.Message.EqualTo("Source of BubbleEvent must be a transform."));
    }

    /// <summary>
    /// Two ways to lose an owner: a component whose scene object is destroyed, and a plain object
    /// that nothing refers to any more. The bus must not keep the second alive, or the collection
    /// could not take it.
    /// </summary>
    [Test]
    public void Listeners_whose_owner_is_gone_stay_silent_and_are_named_at_the_clean_up()
    {
        var owner = new SceneObject("Owner") { new Listener(Happened) }.EnterScene();
        bus.AddListener<Opened>(owner.Get<Listener>()!.Hear, door);
        ListenAndForget();
        owner.DestroyNow();
        GC.Collect();

        bus.DispatchEvent(new Opened { Source = door });
        Assert.That(Happened, Is.Empty);

        bus.Cleanup();
        // The second clean-up must find nothing left to warn about, so each listener is named
        // once. The names are still known although the Ear itself has been collected.
        bus.Cleanup();
        Assert.That(Logged, Is.EqualTo(new[]
        {
            "Warning: Event listener (Ear from EventBusTests) of type Opened was not removed!",
            "Warning: Event listener (Listener from EventBusTests) of type Opened was not removed!",
        }));
    }

    /// <summary>
    /// Happened.Clear is only a handler that fits; the type IDisposable is what gets refused,
    /// already when the listener is added.
    /// </summary>
    [Test]
    public void Only_classes_are_events() =>
        Assert.That(() => bus.AddListener<IDisposable>(Happened.Clear, door),
            Throws.InvalidOperationException.With.Message.EqualTo("Interface types are not valid for events"));

    // A method of its own, so that nothing here keeps the listener alive.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void ListenAndForget() => bus.AddListener<Opened>(new Ear(Happened, "forgotten").Hear, door);

    private sealed class Opened : ZYVEvent;

    private sealed class Closed : ZYVEvent;

    private sealed class Pressed : BubbleEvent;

    private sealed class Ear(List<string> happened, string name)
    {
        public Action? Then { get; set; }

        public void Hear()
        {
            // Noted before the action runs, so that a call which throws or sends another event
            // still appears, and in its right place.
            happened.Add(name);
            Then?.Invoke();
        }

        public void HearEvent(ZYVEvent evt)
        {
            happened.Add($"{name} {evt.GetType().Name}");
            Then?.Invoke();
        }

        public void StopBubbling(Pressed pressed) => pressed.StopBubbling();
    }

    private sealed class Listener(List<string> happened) : Component
    {
        public void Hear() => happened.Add("listener");
    }
}
