/*
 * Checks what the commands made from server messages do to the mirror and which views they report
 * as changed. Run turns a message into a command, takes its single step and runs a frame, in which
 * the observers are called. The Watcher on each view then adds its entity's name to Happened, and
 * TakeReported returns the names sorted. Tests compare those names with the state of the mirror.
 */
using marro;
using Stage;
using Vesk.attributes;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.match.commands;

namespace Tests;

public class EntityCommandsTests : TableTest
{
    private static readonly AttributeDefinition<string> Word = CoreAttributes.ScreenName;

    [SetUp]
    public void WatchEveryView()
    {
        Lay("Hand: a b c, Trick: d");
        foreach (var view in Scenes.FindAll<EntityView>())
            view.gameObject.Add(new Watcher(Happened));
        // Lets the reports caused by laying the table and adding the watchers come in before they
        // are cleared, so that a test sees only its own.
        Host.RunFrames(2);
        Happened.Clear();
    }

    /// <summary>
    /// The index counts in the pile without the moved card: a at 1 goes between b and c. Both 9 and
    /// -1 put the card at the end. A move to the place where the card already lies still reports
    /// its pile, and a move between piles reports both.
    /// </summary>
    [TestCase("a", "Hand", 2, "Hand: b c a, Trick: d", "Hand")]
    [TestCase("a", "Hand", 1, "Hand: b a c, Trick: d", "Hand")]
    [TestCase("b", "Hand", 1, "Hand: a b c, Trick: d", "Hand")]
    [TestCase("c", "Hand", 0, "Hand: c a b, Trick: d", "Hand")]
    [TestCase("a", "Hand", 9, "Hand: b c a, Trick: d", "Hand")]
    [TestCase("a", "Trick", 0, "Hand: b c, Trick: a d", "Hand Trick")]
    [TestCase("a", "Trick", -1, "Hand: b c, Trick: d a", "Hand Trick")]
    public void A_moved_card_lies_at_exactly_the_index_of_the_message(string card, string pile, int index, string table, string reported)
    {
        Run(new EntityMoved { EntityID = Id(card), DestinationID = Id(pile), PositionInParent = index });

        Assert.That((Mirror.ToString(), TakeReported()), Is.EqualTo((table, reported)));
    }

    [Test]
    public void Coming_and_going_report_the_pile_and_an_introduction_the_card()
    {
        var card = new EntityID();

        Run(new EntityAdded { EntityID = card, ParentEntityID = Id("Trick") });
        Assert.That((Mirror[card].Parent, TakeReported()), Is.EqualTo((Mirror["Trick"], "Trick")));

        Run(new EntityIntroduced { EntityID = Id("b"), EntityName = "B", AttributeMap = new() });
        // The watcher reads the name when it is called, so it already reports the new one.
        Assert.That(TakeReported(), Is.EqualTo("B"));

        Run(new EntityDestroyed { EntityID = card });
        Assert.That((Mirror.ToString(), TakeReported()), Is.EqualTo(("Hand: a B c, Trick: d", "Trick")));
    }

    [Test]
    public void A_changed_or_removed_attribute_reports_its_entity()
    {
        Run(Change(Id("a")));
        Assert.That((Mirror["a"].GetAttribute(Word).Value, TakeReported()), Is.EqualTo(("ace", "a")));

        Run(new AttributeRemoved { EntityID = Id("a"), AttrDefKey = Word.Key });
        // The value falls back to null once the attribute is removed, and the entity is reported
        // just as for a change.
        Assert.That((Mirror["a"].GetAttribute(Word).Value, TakeReported()), Is.EqualTo(((string?)null, "a")));
    }

    [Test]
    public void Of_the_messages_about_a_stranger_only_a_move_fails_and_none_changes_anything()
    {
        Run(Change(new EntityID()));
        Run(new AttributeRemoved { EntityID = new(), AttrDefKey = Word.Key });
        Run(new EntityDestroyed { EntityID = new() });
        // The card is known here and the destination isn't. The exception leaves the card in its
        // pile.
        Assert.That(() => Run(new EntityMoved { EntityID = Id("a"), DestinationID = new() }), Throws.TypeOf<KeyNotFoundException>());

        // Three messages ran without throwing, and two of them left a warning.
        Assert.That(Host.Logged.Select(entry => entry.Type), Is.EqualTo([LogType.Warning, LogType.Warning]));
        Assert.That((Mirror.ToString(), TakeReported()), Is.EqualTo(("Hand: a b c, Trick: d", "")));
    }

    private static AttributeModified Change(EntityID id)
    {
        var attribute = new MutableAttributes().GetAttribute(Word);
        attribute.Value = "ace";
        return new AttributeModified { EntityID = id, Attribute = attribute };
    }

    private EntityID Id(string name) => Mirror[name].EntityID;

    private void Run(ZYVEvent message)
    {
        // Create and MoveNext run outside a routine, so an exception from the command reaches the
        // test directly.
        Assert.That(new MessageCommands(_ => false).Create(message).MoveNext(), Is.False, "It takes one step.");
        Host.RunFrames();
    }

    /// <summary>
    /// Sorted, because the order in which the observers run doesn't matter here. A view that
    /// reported twice would still show up twice.
    /// </summary>
    private string TakeReported() => string.Join(" ", TakeHappened().Split(", ").Order());

    private sealed class Watcher(List<string> happened) : Observer
    {
        public override void DirtyUpdate() => happened.Add(parent!.data!.EntityName!);
    }
}
