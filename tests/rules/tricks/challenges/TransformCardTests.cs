using tricks.vesk;
using tricks.vesk.actions.challenges;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.entities;
using Vesk.json;
using Vesk.messages;
using Vesk.messages.sequence;

namespace Tests.Challenges;

public class TransformCardTests
{
    [Test]
    public void A_card_becomes_just_like_one_that_was_made_so(
        [Values("K7", "K4", "K11")] string from, [Values("B2", "B9", "M11", "M7")] string to, [Values] bool resumed)
    {
        var table = new TricksTable(TricksTable.Deal("K7 K4 K11", "B4 B6 B8", deckType: TricksDeckType.GiftsReplaceTreasures), saves: true).Start();
        if (resumed)
            table = table.Resume();
        var (card, model) = (table.Card(from), table.Card(to));
        var clientsCard = card.SerializeAttributes();

        Transform(table.FromNowOn(), card, new StartingCard(model));
        foreach (var (_, message) in table.Sent)
        {
            if (message is AttributeModified modified)
                clientsCard.SetAttribute(modified.Attribute!);
            else if (message is AttributeRemoved removed)
                clientsCard.RemoveAttribute(removed.AttrDefKey);
        }

        Assert.That(card.GetArchetype(), Is.SameAs(model.GetArchetype()));
        Assert.That(Face(card.SerializeAttributes()), Is.EqualTo(Face(model.SerializeAttributes())));
        Assert.That(Face(clientsCard), Is.EqualTo(Face(model.SerializeAttributes())));
        Assert.That((table.Sent[0].Message as StartSequence)?.Name, Is.EqualTo("TransformCard"));
        Assert.That(table.Sent[^1].Message, Is.TypeOf<StopSequence>());
    }

    [Test]
    public void Into_its_own_face_nothing_happens()
    {
        var table = new TricksTable(TricksTable.Deal("K7 K4", "B4 B6")).Start().FromNowOn();

        Transform(table, table.Card("K7"), new(7, TricksSuits.Keys));

        Assert.That(table.Sent, Is.Empty);
    }

    private static void Transform(TricksTable table, Entity card, StartingCard face) =>
        table.Match.Run("cheats", new TransformCard((TricksEntity)card, face, table.Match));

    private static IEnumerable<string> Face(MutableAttributes card) =>
        card.OrderBy(attribute => attribute.Name).Select(attribute => $"{attribute.Name} {JSON.ToJSON(attribute.Value)}");
}
