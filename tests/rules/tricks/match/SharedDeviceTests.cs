/*
 * Plays games between two people who share one device and checks how it changes hands. The first
 * test reads the printed transcript, the second restarts the game from its saves, and the third
 * compares moves with a game on two devices. WithGifts builds the table for the first two and
 * turns saving on.
 */
using tricks.vesk.enums;
using Vesk.actions;
using Vesk.messages;

namespace Tests.Matches;

public class SharedDeviceTests
{
    [Test]
    public void Nobody_is_asked_unless_the_device_was_handed_to_them_since_the_deal([Range(1, 4)] int seed)
    {
        var table = WithGifts(seed).Start().PlayOn();

        string? holder = null;
        foreach (var line in table.Lines())
        {
            // A new deal clears the holder, so a question before the next "pass to" line is
            // compared with "to :" and fails.
            if (line.StartsWith("Playmat Dealer"))
                holder = null;
            else if (line.StartsWith("pass to "))
                holder = line["pass to ".Length..];
            else if (line.StartsWith("to "))
                Assert.That(line, Does.StartWith($"to {holder}:"));
        }
    }

    [Test]
    public void Every_save_resumes_with_a_hand_over_to_whoever_is_asked()
    {
        var table = WithGifts(seed: 2).Start().PlayOn();

        foreach (var save in table.Saves.SkipLast(1))
        {
            var resumed = new TricksTable(table.Resuming(save)).Start();
            // Saves that resume with nobody asked are passed over. Without any PassToPlayer the
            // left side is null, which fails too.
            if (resumed.Asked is { } asked)
                Assert.That(resumed.SentOf<PassToPlayer>().LastOrDefault()?.AccountID, Is.EqualTo(asked.AccountID));
        }
    }

    [Test]
    public void Hand_overs_change_no_deal([Range(1, 4)] int seed)
    {
        Assert.That(MovesOf("PassAndPlay"), Is.EqualTo(MovesOf("Friend")));

        // Without Gifts, for which two devices are asked in another order.
        List<string> MovesOf(string matchType)
        {
            var table = new TricksTable(TricksTable.Setup(seed, people: 2, matchType)).Start().PlayOn();
            return [.. table.SentOf<EntityMoved>().Select(move => $"{table.Name(move.EntityID)} to {table.Name(move.DestinationID)}")];
        }
    }

    private static TricksTable WithGifts(int seed)
    {
        var setup = TricksTable.Setup(seed, people: 2, "PassAndPlay");
        setup.DeckType = TricksDeckType.GiftsReplaceTreasures;
        return new TricksTable(setup, saves: true);
    }
}
