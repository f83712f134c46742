/*
 * Checks two rules of the message base classes: an event's Source can be set only once, and a
 * message's name on the wire is its class name. Small nested classes serve as messages of one and
 * two steps below GameMessage.
 */
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace Tests.json.messages;

public class MessageBasesTests
{
    public class DoorOpened : GameMessage;

    public class GateOpened : DoorOpened;

    [Test]
    public void An_event_has_one_source_and_only_a_copy_gets_another()
    {
        var opened = new DoorOpened { GameID = new GameID(), Source = "door" };
        Assert.That(() => opened.Source = "window", Throws.InvalidOperationException.With.Message.EqualTo("Source is already set!"));

        // The copy starts without a source and so accepts one, while GameID is the same object in
        // both.
        var copy = (DoorOpened)opened.CloneWithNewSource();
        Assert.That(copy.Source, Is.Null);
        copy.Source = "window";

        Assert.That(copy.GameID, Is.SameAs(opened.GameID));
        Assert.That(opened.Source, Is.EqualTo("door"));
    }

    /// <summary>
    /// A subclass goes by its own name and not by its parent's. Types that aren't messages, such as
    /// GameID, give null.
    /// </summary>
    [TestCase(typeof(GateOpened), "GateOpened")]
    [TestCase(typeof(EffectMessage), "EffectMessage")]
    [TestCase(typeof(ZYVEvent), null)]
    [TestCase(typeof(GameID), null)]
    public void Messages_are_named_after_their_class_and_nothing_else_is(Type type, string? name) =>
        Assert.That(TypeHelper.MessageNameFromType(type), Is.EqualTo(name));
}
