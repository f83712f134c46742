/*
 * Feeds chunks straight to the download handlers, with no network, and checks the rate, progress
 * and status they report. The rate test moves the host's clock between chunks. The file tests
 * prepare or close the stream that the handler writes to.
 */
using Stage;
using zyv.core;
using zyv.core.networking;
using zyv.core.networking.downloadHandlers;

namespace Tests;

public sealed class DownloadHandlerTests : StageTest
{
    private static readonly byte[] chunk = new byte[1000];

    /// <summary>
    /// A mean that ends in a half goes to the even neighbour: 2.5 gives 2, 3.5 gives 4. Of twelve
    /// samples 3 to 12 remain, and 75 / 10 = 7.5 gives 8.
    /// </summary>
    [TestCase(new[] { 5 }, 5)]
    [TestCase(new[] { 2, 3 }, 2)]
    [TestCase(new[] { 3, 4 }, 4)]
    [TestCase(new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12 }, 8)]
    public void The_average_is_that_of_the_last_samples(int[] samples, int expected)
    {
        var average = new AverageIntFromSamples(10);
        foreach (var sample in samples)
            average.Add(sample);

        Assert.That(average.Average, Is.EqualTo(expected));
        Assert.That(average.GetArray(), Is.EqualTo(samples.TakeLast(10)));
    }

    /// <summary>
    /// 25 days are 2,160,000,000 milliseconds, more than an int holds.
    /// </summary>
    [TestCase(0.6f)]
    [TestCase(25 * 24 * 3600f)]
    [TestCase(45 * 24 * 3600f)]
    public void The_rate_is_sampled_with_the_first_chunk_and_then_twice_a_second_at_most(float pause)
    {
        var handler = new ZyvDownloadHandlerMemory();
        handler.ReceiveData(chunk, 100);
        handler.ReceiveData(chunk, 400);
        Assert.That(handler.AverageDownloadRate, Is.EqualTo(100));

        // Only the wall clock matters here, and weeks of game time would be millions of fixed steps.
        Clock.Scale = 0;
        Host.FrameLength = pause;
        Host.RunFrames(1);
        handler.ReceiveData(chunk, 500);

        // The 400 bytes that came too soon for a sample join the 500 in one of 900, whatever the
        // length of the pause.
        Assert.That(handler.AverageDownloadRate, Is.EqualTo((100 + 900) / 2));
    }

    [Test]
    public void What_a_file_holds_already_counts_as_progress()
    {
        using var file = NewFile();
        file.Write(chunk);
        var handler = new ZyvDownloadHandlerFile(file, maximumFileSize: 1000);

        handler.ReceiveContentLength(1000);
        handler.ReceiveData(chunk, 500);

        // The announced length covers only what is still to come: (1000 + 500) / (1000 + 1000) =
        // 0.75.
        Assert.That(handler.GetProgress(), Is.EqualTo(0.75f));
    }

    [Test]
    public void A_write_that_fails_stops_the_transfer_and_says_why()
    {
        var file = NewFile();
        var handler = new ZyvDownloadHandlerFile(file, maximumFileSize: -1);
        file.Dispose();

        Assert.That(handler.ReceiveData(chunk, 1), Is.False);
        Assert.That(handler.Status is { Code: CoreErrors.UNEXPECTED_EXCEPTION, Exception: ObjectDisposedException });
    }

    private FileStream NewFile() => File.Create(Path.Combine(Directory.CreateDirectory(Host.Folders.Temporary).FullName, "download"));
}
