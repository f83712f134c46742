using System.Runtime.CompilerServices;
using Stage;
using Vesk.json.events;
using zyv.core.events;

namespace Tests.runtime.events;

public sealed class EventBusTests : ClientTest
{
    private readonly object door = new();

    [SetUp]
    public void MakeBus() => Managers.Add(new EventDispatcher());

    [Test]
    public void Listeners_hear_by_type_from_the_newest_to_the_oldest_and_from_the_type_to_its_bases()
    {
        Ear a = new(Happened, "a"), b = new(Happened, "b"), c = new(Happened, "c");
        door.AddListener<ZYVEvent>(a.Hear);
        door.AddListener<Opened>(a.Hear);
        door.AddListener<Opened>(b.Hear);
        door.AddListener<Opened>(b.Hear);
        door.AddListener<Opened>(b.HearEvent);
        door.AddListener<Closed>(c.Hear);

        door.DispatchEvent(new Opened());
        Assert.That(TakeHappened(), Is.EqualTo("b Opened, b, a, a"));

        door.RemoveListener<Opened>(b.Hear);
        new object().DispatchEvent(new Opened());
        door.DispatchEvent(new Opened());
        Assert.That(TakeHappened(), Is.EqualTo("b Opened, a, a"));
    }

    [Test]
    public void A_listener_may_fail_leave_and_send_away_others_while_all_are_called()
    {
        Ear first = new(Happened, "first"), second = new(Happened, "second"), third = new(Happened, "third"), last = new(Happened, "last");
        door.AddListener<Opened>(first.Hear);
        door.AddListener<Opened>(second.Hear);
        door.AddListener<Opened>(third.Hear);
        door.AddListener<Opened>(last.Hear);
        last.Then = () =>
        {
            door.RemoveListener<Opened>(last.Hear);
            door.RemoveListener<Opened>(first.Hear);
            throw new InvalidOperationException("jammed");
        };

        door.DispatchEvent(new Opened());
        Assert.That(TakeHappened(), Is.EqualTo("last, third, second"));
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: InvalidOperationException: jammed" }));
    }

    [Test]
    public void A_listener_that_sends_another_event_keeps_its_own()
    {
        var ear = new Ear(Happened, "ear");
        door.AddListener<Opened>(ear.HearEvent);
        door.AddListener<Closed>(ear.HearEvent);
        ear.Then = () =>
        {
            ear.Then = null;
            door.DispatchEvent(new Closed());
        };
        door.DispatchEvent(new Opened());
        Assert.That(TakeHappened(), Is.EqualTo("ear Opened, ear Closed"));
    }

    [Test]
    public void An_event_climbs_until_somebody_stops_it()
    {
        var card = new SceneObject("Card");
        var hand = new SceneObject("Hand") { card };
        var table = new SceneObject("Table") { hand }.EnterScene();
        Ear onCard = new(Happened, "card"), onHand = new(Happened, "hand"), onTable = new(Happened, "table");
        card.transform.AddListener<Pressed>(onCard.Hear);
        hand.transform.AddListener<Pressed>(onHand.Hear);
        hand.transform.AddListener<Pressed>(onHand.StopBubbling);
        table.transform.AddListener<Pressed>(onTable.Hear);

        hand.transform.DispatchEvent(new Pressed());
        Assert.That(TakeHappened(), Is.EqualTo("hand"));

        hand.transform.RemoveListener<Pressed>(onHand.StopBubbling);
        card.transform.DispatchEvent(new Pressed());
        Assert.That(TakeHappened(), Is.EqualTo("card, hand, table"));
        Assert.That(() => new Pressed { Source = "door" },
            Throws.ArgumentException.With.Message.EqualTo("Source of BubbleEvent must be a transform."));
    }

    [Test]
    public void An_event_sent_again_reaches_the_second_producer_as_a_copy()
    {
        var window = new object();
        var opened = new Opened();
        door.DispatchEvent(opened);
        window.DispatchEvent(opened);
        Assert.That(opened.Source, Is.SameAs(door));
    }

    [Test]
    public void Listeners_whose_owner_is_gone_stay_silent_and_are_named_at_the_clean_up()
    {
        var owner = new SceneObject("Owner") { new Listener(Happened) }.EnterScene();
        door.AddListener<Opened>(owner.Get<Listener>()!.Hear);
        ListenAndForget();
        owner.DestroyNow();
        GC.Collect();

        door.DispatchEvent(new Opened());
        Assert.That(Happened, Is.Empty);

        EventDispatcher.Instance!.Cleanup();
        EventDispatcher.Instance.Cleanup();
        Assert.That(Logged, Is.EqualTo(new[]
        {
            "Warning: Event listener (Ear from EventBusTests) of type Opened was not removed!",
            "Warning: Event listener (Listener from EventBusTests) of type Opened was not removed!",
        }));
    }

    [Test]
    public void Only_classes_are_events() =>
        Assert.That(() => door.AddListener<IDisposable>(Happened.Clear),
            Throws.InvalidOperationException.With.Message.EqualTo("Interface types are not valid for events"));

    [Test]
    public void Without_a_bus_nothing_happens()
    {
        Managers.DestroyNow();
        door.AddListener<Opened>(Happened.Clear);
        door.DispatchEvent(new Opened());
        Assert.That(EventDispatcher.Instance, Is.Null);
    }

    // A method of its own, so that nothing here keeps the listener alive.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void ListenAndForget() => door.AddListener<Opened>(new Ear(Happened, "forgotten").Hear);

    private sealed class Opened : ZYVEvent;

    private sealed class Closed : ZYVEvent;

    private sealed class Pressed : BubbleEvent;

    private sealed class Ear(List<string> happened, string name)
    {
        public Action? Then { get; set; }

        public void Hear()
        {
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
