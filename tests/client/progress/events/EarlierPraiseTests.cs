/*
 * Plays seeded matches with two people to the end and checks that the praise worked out from the
 * saved results equals the general events that the match itself kept for each human player.
 */
using tricks.vesk.networking;
using Vesk.attributes;
using Vesk.json;
using vorn.src.challenges.events;
using zyv.core.account;

namespace Tests.Progress;

public class EarlierPraiseTests : ProgressTest
{
    /// <summary>Some are interrupted, and go on from a save; in some a player gives up.</summary>
    [Test]
    public void The_results_tell_each_player_as_much_as_the_rules_know_of_them([Range(1, 12)] int seed)
    {
        var table = new TricksTable(TricksTable.Setup(seed, people: 2), saves: true).Start();
        // Even seeds resume after 40 answers, and multiples of three resign after 40 more. Seed 6
        // does both, seed 1 neither.
        if (seed % 2 == 0)
            table = PlaySome(table).Resume();
        if (seed % 3 == 0)
            PlaySome(table).Match.Resign(table.First.AccountID);
        table.PlayOn();

        // The trip through JSON leaves only what the results really store.
        var results = (TricksGameResults)JSON.Deserialize(JSON.ToJSON(table.Results!))!;
        foreach (var player in table.Match.Players.Where(static player => !player.IsAI))
        {
            // Each player becomes the current account before the praise is worked out for them.
            AccountProvider.Find().Initialize(new SerializableAccount { AccountID = player.AccountID });
            var told = EarlierPraise.UpTo(results.saveData!.playerStates![player.AccountID]).Where(static praise => praise.playerGained);
            Assert.That(told.Select(static praise => praise.generalEvent), Is.EqualTo(player.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? []));
        }
    }

    private static TricksTable PlaySome(TricksTable table)
    {
        for (var answer = 0; answer < 40; answer++)
            table.PlayAny();
        return table;
    }
}
