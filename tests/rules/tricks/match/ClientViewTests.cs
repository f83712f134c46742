using tricks.vesk.enums;
using Vesk.json;
using Vesk.messages;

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
        var client = new MessageReader();

        for (; table.Request is not null; table.FromNowOn().PlayAny())
        {
            foreach (var (_, message) in table.Sent)
                client.Read(JSON.Deserialize(JSON.ToJSON(message)));
            var rules = JSON.Deserialize<SerializedEntity>(JSON.ToJSON(table.Match.Playmat.Serialize()))!;

            Assert.That(client.Describe(), Is.EqualTo(MessageReader.Describe(rules)));
        }
        Assert.That(table.Results, Is.Not.Null);
    }
}
