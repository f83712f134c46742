using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests.Matches;

public class ClientViewTests
{
    [Test]
    public void Messages_alone_keep_a_client_in_step_with_the_rules(
        [Values(TricksDeckType.Standard, TricksDeckType.GiftsReplaceTreasures)] TricksDeckType deck, [Values(1, 2)] int people)
    {
        var setup = TricksTable.Setup(seed: 5 + people, people, people == 1 ? "Solo" : "PassAndPlay");
        (setup.DeckType, setup.victoryScore) = (deck, 10);
        var table = new TricksTable(setup).Start();
        var client = new View();

        for (; table.Request is not null; table.FromNowOn().PlayAny())
        {
            foreach (var (_, message) in table.Sent)
                client.Read(JSON.ToJSON(message));
            var rules = new View();
            rules.Read(JSON.ToJSON(new SerializedGameState { Entities = table.Match.Playmat.Serialize() }));

            Assert.That(client.Describe(), Is.EqualTo(rules.Describe()));
        }
        Assert.That(table.Results, Is.Not.Null);
    }

    /// <summary>The table as somebody knows it who only reads messages.</summary>
    private sealed class View
    {
        private readonly Dictionary<EntityID, (string Name, List<EntityID> Children, SortedDictionary<int, string> Attributes)> entities = [];

        public void Read(string message)
        {
            switch (JSON.Deserialize(message))
            {
                case SerializedGameState state:
                    Add(state.Entities!);
                    break;
                case EntityMoved move:
                    foreach (var entity in entities.Values)
                        entity.Children.Remove(move.EntityID!);
                    entities[move.DestinationID!].Children.Insert(move.PositionInParent, move.EntityID!);
                    break;
                case AttributeModified change:
                    Set(change.EntityID!, change.Attribute!);
                    break;
                case AttributeRemoved removal:
                    entities[removal.EntityID!].Attributes.Remove(removal.AttrDefKey);
                    break;
            }
        }

        /// <summary>Without the order of the deck, which is secret.</summary>
        public List<string> Describe() =>
        [
            .. from entity in entities
               let children = entity.Value.Name == "Deck" ? entity.Value.Children.Order() : entity.Value.Children.AsEnumerable()
               orderby entity.Key
               select $"{entity.Value.Name}: {string.Join(" ", children)} {string.Join(" ", entity.Value.Attributes)}",
        ];

        private void Add(SerializedEntity entity)
        {
            entities[entity.EntityID!] = (entity.EntityName!, [.. entity.Children!.Select(child => child.EntityID!)], []);
            foreach (var attribute in entity.Attributes!)
                Set(entity.EntityID!, attribute);
            Array.ForEach(entity.Children!, Add);
        }

        // The rules keep the next counter to themselves.
        private void Set(EntityID id, IAttribute attribute)
        {
            if (attribute.Value is not null && attribute.Name != JYAttributes.SelectionCounter.Key)
                entities[id].Attributes[attribute.Name] = JSON.ToJSON(attribute.Value);
        }
    }
}
