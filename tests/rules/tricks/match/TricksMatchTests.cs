using tricks.vesk;
using Vesk;
using Vesk.json;
using Vesk.messages;

namespace Tests.Match;

public class TricksMatchTests
{
    [Test]
    public void A_seed_decides_who_begins_and_the_order_of_the_deck()
    {
        static (string, int) Begin(int seed)
        {
            var match = new TricksTable(TricksTable.Setup(seed)).Start().Match;
            return (string.Join(", ", match.TricksPlaymat.Deck.Children), match.Players.FindIndex(player => player.AccountID == match.ActiveAccountID));
        }

        Assert.That(Begin(3), Is.EqualTo(Begin(3)));
        Assert.That(Enumerable.Range(1, 20).Select(Begin).Distinct().Count(), Is.EqualTo(20));
        Assert.That(Enumerable.Range(1, 20).Select(seed => Begin(seed).Item2).Distinct().Count(), Is.EqualTo(2));
    }

    [Test]
    public void A_saved_table_comes_back_whole()
    {
        var setup = TricksTable.Setup(people: 1);
        var table = new TricksTable(setup, saves: true).Start();
        var text = JSON.ToJSON(table.Match.SaveData);

        var state = JSON.Deserialize<SaveData>(text)!.currentState;
        var resumed = new TricksTable(new TricksMatchInitData(setup) { gameState = state, currentTurnPlayer = setup.tricksPlayers![1].accountID }).Start();

        Assert.That(LoggedErrors.Take(), Is.Empty);
        Assert.That(resumed.Match.IsRestart);
        Assert.That(Tree(resumed.Match), Is.EqualTo(Tree(table.Match)));
        Assert.That(resumed.Match.Players.Select(player => player.Hand.Parent), Is.EqualTo(resumed.Match.Players));
        Assert.That(resumed.SentOf<SerializedGameState>().Count(), Is.EqualTo(1));

        static List<string> Tree(TricksMatch match) => [.. match.Playmat.Descendents.Select(entity => $"{entity.EntityID} {entity}")];
    }
}
