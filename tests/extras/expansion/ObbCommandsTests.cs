/*
 * Runs the check, download and checksum commands against a real file in the host's folder and a
 * local server that fails on request. A test first lays down a local file with Keep, then sets up
 * trouble or pins, runs a command to its end and compares the status code, the file and what the
 * server was asked. A status code of 0 stands for success. Url is read from the current server, so
 * a command must be made after the server it is meant for.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Services;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.obb;

namespace Tests;

/// <summary>The commands below the boot screen. "Pinned" stands for a server that only the game trusts, by its certificate.</summary>
public sealed class ObbCommandsTests : ObbTest
{
    private static readonly X509Certificate2 certificate = TestCertificate.Make();

    /// <summary>
    /// Null unless Pin has set it, in which case the commands accept just that certificate.
    /// </summary>
    private CertificateValidator? pins;

    [Test]
    public void Whatever_lies_there_becomes_the_right_file(
        [Values("nothing", "a part", "too much", "another file", "the right file")] string local,
        [Values("", "without ranges", "without lengths")] string manner,
        [Values] bool isPinned)
    {
        // The check tells the cases apart by length first: 1 for an empty file, 2 for one too
        // short, 3 for one too long. "Another file" is Whole without its first byte and with one
        // more at the end, so it has the right length and only its digest gives it away.
        var (expectedCheck, bytes) = local switch
        {
            "a part" => (2, Whole[..100_000]),
            "too much" => (3, [.. Whole, 1]),
            "another file" => (1000004, [.. Whole[1..], 1]),
            "the right file" => (0, Whole),
            _ => (1, Array.Empty<byte>()),
        };
        Keep(bytes);
        // Must come before the two flags are set, since pinning replaces the server and the new
        // one would not have them.
        Pin(isPinned);
        (Server.KnowsRanges, Server.TellsLength) = (manner != "without ranges", manner != "without lengths");
        var check = Run(new AssertObbRepeatableCommand(Url, Local, pins, validateChecksum: true));
        // When the server tells no length, any file that isn't empty counts as a part, even one
        // that is whole or too long.
        Assert.That(check.Status().Code, Is.EqualTo(Server.TellsLength || bytes.Length == 0 ? expectedCheck : 2));

        var command = Run(new AssertOrDownloadObbCommand(Url, Local, 1, null, null, pins, validateChecksum: true));

        Assert.That((command.Succeeded, command.Progress), Is.EqualTo((true, 1f)));
        Assert.That(LocalFile, Is.EqualTo(Whole));
    }

    [Test]
    public void It_can_all_be_done_again_from_the_beginning()
    {
        // Collects what both runs report, each of them false first and then true once it has to
        // download.
        var downloading = new List<bool>();
        var first = Run(new AssertOrDownloadObbCommand(Url, Local, 1, null, downloading.Add, null, validateChecksum: true));

        // Takes its settings from the first command. The local file is deleted, so the server is
        // asked for everything again and not for a range.
        Run(new AssertOrDownloadObbCommand(first, deleteLocalFile: true));

        Assert.That(Asked, Is.EqualTo(new[] { "all", "all" }));
        Assert.That(downloading, Is.EqualTo(new[] { false, true, false, true }));
    }

    /// <summary>
    /// A refusal by the server is 1000000 plus its HTTP status, so 403 gives 1000403. The older
    /// command reports -1 where the other has 900952.
    /// </summary>
    [TestCase("no network", 1000003, 1000003)]
    [TestCase("no storage", 1000005, 1000005)]
    [TestCase("full disk", 1000002, 1000002)]
    [TestCase("forbidden", 1000403, 1000403)]
    [TestCase("cut", 900952, -1)]
    [TestCase("silent", 900952, -1)]
    public void A_failed_attempt_keeps_what_has_come_and_says_why(string trouble, int code, int codeOfTheOtherWay)
    {
        var storage = new PretendedStorage(Folder);
        Obb.Storage = storage;
        foreach (var (command, expected) in new (ObbDownload, int)[]
        {
            (new DownloadObbRepeatableCommandV2(Url, Local, validateChecksum: true), code),
            (new DownloadObbRepeatableCommand(Url, Local, null, validateChecksum: true), codeOfTheOtherWay),
        })
        {
            // Laid down anew for each command, because the one before may have made the file
            // longer. The trouble is renewed too, as the server's kinds last for one request.
            Keep(Whole[..100_000]);
            Cause(trouble, storage);
            Run(command);
            Assert.That(command.Status().Code, Is.EqualTo(expected));
            // A cut or silent server has sent 50,000 bytes by then, and they are kept behind the
            // 100,000 that were there. The other troubles leave the file alone.
            Assert.That(LocalFile, Is.EqualTo(Whole[..(trouble is "cut" or "silent" ? 150_000 : 100_000)]));
        }
    }

    [Test]
    public void Failures_are_repeated_each_second_and_told_from_the_tenth_on_at_the_latest()
    {
        var told = new List<int>();
        for (var failure = 0; failure < 12; failure++)
            Server.RefuseNext(503);

        // The threshold of 99 is out of reach on purpose, to show that the limit of ten applies
        // all the same.
        var command = new DownloadObbCommand(Url, Local, retryThreshold: 99, status => told.Add(status.Code), null, validateChecksum: true);
        CommandUtil.Execute(command);
        Host.RunSeconds(4.5f);
        // Attempts fall at 0, 1, 2, 3 and 4 seconds, which makes five, and none is told yet.
        Assert.That((Asked.Count(), told.Count), Is.EqualTo((5, 0)));

        Host.RunUntil(() => command.Completed);
        // Of twelve failures the tenth, eleventh and twelfth are told. The thirteenth attempt
        // succeeds and reports 0.
        Assert.That(told.Where(code => code != 0), Is.EqualTo(new[] { 1000503, 1000503, 1000503 }));
        Assert.That((command.Success, told[^1]), Is.EqualTo((true, 0)));
    }

    /// <summary>
    /// The digest may stand alone or among parts divided by slashes, its label in either case.
    /// Attributes without a digest, or with one of four digits, do not refuse the file.
    /// </summary>
    [TestCase("md5:{0}", 0)]
    [TestCase("mode:33188/MD5:{0}/uid:0", 0)]
    [TestCase("md5:00000000000000000000000000000000", 1000004)]
    [TestCase("md5:0000", 0)]
    [TestCase("uid:0", 0)]
    public void Only_a_file_with_another_digest_is_refused(string attribute, int code)
    {
        Keep(Whole);
        string[] attributes = ["mode:33188", string.Format(null, attribute, Convert.ToHexStringLower(MD5.HashData(Whole)))];

        Assert.That(Run(new ValidateObbChecksum(attributes, Local)).Status().Code, Is.EqualTo(code));
    }

    /// <summary>
    /// Nothing is kept beforehand, so the file is missing, and the failure to open it must come out
    /// as a status and not as an exception.
    /// </summary>
    [Test]
    public void A_file_that_cannot_be_read_is_no_good_one() =>
        Assert.That(Run(new ValidateObbChecksum([$"md5:{new string('0', 32)}"], Local)).Status().Code, Is.EqualTo(CoreErrors.UNEXPECTED_EXCEPTION));

    [Test]
    public void Frames_go_on_while_a_file_is_read()
    {
        // Lets the digest be worked out beside the frames, which is what this test is about.
        Host.WorksInBackground = true;
        // Closed before the command starts, since File.Create shares the file with nobody while it
        // is open.
        using (var large = File.Create(Local))
            large.SetLength(100_000_000);
        var command = new ValidateObbChecksum([$"md5:{new string('0', 32)}"], Local);
        CommandUtil.Execute(command);
        Host.RunFrames();

        Assert.That(command.Completed, Is.False);
        // There is no status to ask for until the command has completed.
        Assert.That(() => command.Status(), Throws.InvalidOperationException);
        WaitUntil(() =>
        {
            Host.RunFrames();
            return command.Completed;
        });
        // Progress reaches 1 even when the digest is wrong, so it tells that the reading is over
        // and not that it went well.
        Assert.That((command.Success, command.Progress), Is.EqualTo((false, 1f)));
    }

    private void Cause(string trouble, PretendedStorage storage)
    {
        switch (trouble)
        {
            case "no network":
                Host.Network.Pretended = Reachability.None;
                break;
            case "no storage":
                storage.IsMounted = false;
                break;
            case "full disk":
                storage.FreeBytes = 1000;
                break;
            case "forbidden":
                Server.RefuseNext(403);
                break;
            case "cut":
                Server.CutNext(after: 50_000);
                break;
            case "silent":
                Server.StallNext(after: 50_000);
                break;
        }
    }

    /// <summary>
    /// Replaces the server that SetUp started, and with it the address and any trouble set on it.
    /// The pins are cleared first, because the fixture object is shared between cases.
    /// </summary>
    private void Pin(bool isPinned)
    {
        pins = null;
        if (!isPinned)
            return;
        StartServer(certificate);
        pins = new CertificateValidator([certificate], false, false);
    }
}
