/*
 * Writes to LogFile in a temporary folder and reads game.log and game.previous.log back from the
 * disk to see what was kept.
 */
using Stage;
using Tricks;

namespace Tests;

public class LogFileTests
{
    private string folder = "";

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("player").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void A_flood_of_errors_costs_the_middle_and_leaves_the_first_and_the_last()
    {
        using (var log = new LogFile(folder))
        {
            // Each entry has over 1000 characters, so more than five million are written, and the
            // limit must hold after every write, not only at the end.
            for (var number = 1; number <= 5000; number++)
            {
                log.Write($"error {number}.", new string('x', 1000), LogType.Error);
                Assert.That(new FileInfo(Path.Combine(folder, "game.log")), Has.Length.AtMost(LogFile.MostBytes));
            }
        }

        // The full stop belongs to the number: "error 1" alone would also be found in "error
        // 1000".
        Assert.That(RunningGame.LogIn(folder), Does.Contain("error 1.").And.Contain("dropped").And.Contain("error 4900.").And.Contain("error 5000."));
    }

    [Test]
    public void The_log_of_the_run_before_is_kept_and_no_older_one()
    {
        // It takes three runs to show that the oldest is dropped.
        foreach (var run in (string[])["first", "second", "third"])
        {
            using var log = new LogFile(folder);
            log.Write(run, "", LogType.Log);
        }

        Assert.That(File.ReadAllLines(Path.Combine(folder, "game.previous.log")), Has.Exactly(1).Items.And.All.EndsWith("second"));
        Assert.That(File.ReadAllLines(Path.Combine(folder, "game.log")), Has.Exactly(1).Items.And.All.EndsWith("third"));
    }
}
