/*
 * Checks which announced versions AutoUpdateCheck offers, which file it asks for, and that a
 * useless address does not delay the start. A local server plays the announcing side: Announce
 * points the preference at it, Check runs the request to its end, and only then is shouldUpgrade
 * read.
 */
using marro;
using Services;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace Tests.app.updates;

public sealed class AutoUpdateCheckTests : ServerTest
{
    private AutoUpdateCheck check = null!;

    [SetUp]
    public void AddCheck() => check = Managers.Add<AutoUpdateCheck>();

    /// <summary>
    /// Parts missing from the file count as 0, so the third case announces 0.9.9. Parts compare as
    /// numbers, which makes 1.10.0 newer than 1.9.9. A running version of two parts or with a word
    /// in it gets no offer, even against 2, and a file that cannot be read is passed over without a
    /// log entry.
    /// </summary>
    [TestCase("1.0.0.97", """{"majorVersion":1,"hotfixVersion":1}""", true)]
    [TestCase("1.0.0.97", """{"majorVersion":1}""", false)]
    [TestCase("1.0.0", """{"minorVersion":9,"hotfixVersion":9}""", false)]
    [TestCase("1.9.9", """{"majorVersion":1,"minorVersion":10,"notes":["new"]}""", true)]
    [TestCase("1.0", """{"majorVersion":2}""", false)]
    [TestCase("1.0.beta", """{"majorVersion":2}""", false)]
    [TestCase("1.0.0", """{"majorVersion":"two"}""", false)]
    [TestCase("1.0.0", "[2]", false)]
    [TestCase("1.0.0", "", false)]
    public void Only_a_version_known_to_be_newer_is_worth_an_offer(string running, string file, bool isOffered)
    {
        ClientVersion.Version = running;
        Announce(file);
        Check();
        Assert.That(check.shouldUpgrade(), Is.EqualTo(isOffered));
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(RuntimePlatform.Linux, "steam", true)]
    [TestCase(RuntimePlatform.Android, "android", true)]
    [TestCase(RuntimePlatform.Switch, "switch", false)]
    public void Each_platform_reads_its_own_file_and_the_console_offers_nothing(RuntimePlatform platform, string word, bool isOffered)
    {
        ZYVApplication.PretendedPlatform = platform;
        var server = Announce("""{"majorVersion":2}""");
        Check();
        // The console asks for its file like the others. Only the offer is withheld.
        Assert.That(server.Visits.Single().Target, Does.Match($@"^/update/{word}\.json\?cb=\d{{1,6}}$"));
        Assert.That(check.shouldUpgrade(), Is.EqualTo(isOffered));
    }

    /// <summary>
    /// The format gets two values, so {7} throws a FormatException, which is logged and not passed
    /// on.
    /// </summary>
    [TestCase("", null)]
    [TestCase("https://content.invalid/{0}", null)]
    [TestCase("https://content.invalid/tests/{0}", "the word tests")]
    [TestCase("https://content.invalid/{7}", "FormatException")]
    public void An_address_that_leads_nowhere_holds_the_start_up_for_no_frame(string address, string? logged)
    {
        Prefs.UpdateCheckURL.SetWithoutSave(address);
        Prefs.ForceUpdatePrompt.Set(true);
        var prompt = new PromptForUpdateCheck();
        CommandUtil.Execute(prompt);
        // No frame has run since Execute, so the command must have completed within that call,
        // even with the prompt forced.
        Assert.That(prompt.Completed);
        Assert.That(Logged.SingleOrDefault(), logged is null ? Is.Null : Does.Contain(logged));
    }

    private LocalServer Announce(string file)
    {
        var server = Serve(visit => visit.Answer(200, file));
        // {0} takes the word for the platform and {1} a number of one to six digits.
        Prefs.UpdateCheckURL.SetWithoutSave(server.Url + "/update/{0}.json?cb={1}");
        return server;
    }

    private void Check() => Run(check.autoUpdateCheck().WithInterrupt());
}
