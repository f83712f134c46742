using Services;
using Vesk.json;

namespace Tests;

public class StandInMatchTests : ServicesTest
{
    [Test]
    public void Two_players_play_a_match_to_its_results()
    {
        var (ada, bob) = (Services.AddPeer("Adamine"), Services.AddPeer("Bobby"));
        var game = Services.BeginGame(ada.Account, bob.Account, new() { ["victoryScore"] = "16" }, seed: 7).GameID!;

        using var adasTable = ada.Play(game);
        using var bobsTable = bob.Play(game);
        WaitUntil(() => adasTable.Results is not null && bobsTable.Results is not null);

        Assert.That(adasTable.Results!.results!.Max(entry => entry.finalScore), Is.GreaterThanOrEqualTo(16));
        Assert.That(adasTable.Results.saveData, Is.Not.Null);
        Assert.That(JSON.ToJSON(bobsTable.Results), Is.EqualTo(JSON.ToJSON(adasTable.Results)));
    }
}
