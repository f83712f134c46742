using localization;
using Stage;
using Stage.Drawing;
using Tests.Settings.Database;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.localization;
using zyv.core.session;
using zyv.core.sqlite.localization.provider;
using static localization.TextLocalization;

namespace Tests.App.Languages;

public sealed class InitLocalizationTests : DatabaseTest
{
    private static LocalizationDB Database => (LocalizationDB)L.Localizer;

    [SetUp]
    public void AddProvider()
    {
        Managers.Add<SessionProvider>();
        Managers.Add<SqliteLocaleRepository>();
        Managers.Add<LocalizationProvider>();
        Host.RunFrames(1);
    }

    [Test]
    public void Each_language_replaces_the_one_before_and_what_it_lacks_comes_in_English()
    {
        var trump = new LocalizedString("table.trump");
        foreach (var (locale, word) in new[] { (Locale.en_US, "Trump"), (Locale.fr_FR, "Atout"), (Locale.xx_XX, "Trump") })
        {
            Load(locale);
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Assert.That((CurrentLocale, trump.DisplayText, L.LT("cards.swan.name")), Is.EqualTo((locale, word, "Swan")));
        }
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>A screen may show a line only where there is one, so a line that was withdrawn must not linger.</summary>
    [Test]
    public void A_text_that_the_next_start_no_longer_has_is_gone()
    {
        Load(Locale.fr_FR);
        Database.SetPairs([new("table.trump.aside", "Atout, bien sûr !")]);
        Assert.That(L.Has("table.trump.aside"));

        Load();

        Assert.That((L.Has("table.trump.aside"), L.LT("table.trump")), Is.EqualTo((false, "Trump")));
    }

    [Test]
    public void A_provider_can_do_without_the_texts_that_came_with_the_game()
    {
        Managers.Get<LocalizationProvider>()!.IncludeBuildLoc = false;
        Load();
        Assert.That(L.Has("table.trump"), Is.False);
    }

    [Test]
    public void A_file_that_is_garbage_or_cut_off_is_made_anew([Values(0, 50, PageSize, 3 * PageSize + 100)] int bytesLeft, [Values] bool isGarbage)
    {
        var bytes = LeaveFile()[..bytesLeft];
        if (isGarbage)
            new Random(13).NextBytes(bytes);
        File.WriteAllBytes(DbFile, bytes);

        ExpectAllTextsInASoundFile();
    }

    [Test]
    public void A_file_is_made_anew_whichever_of_its_pages_is_zeroed()
    {
        var sound = LeaveFile();
        for (var offset = 0; offset < sound.Length; offset += PageSize)
        {
            File.WriteAllBytes(DbFile, sound);
            Overwrite(offset, new byte[PageSize]);
            ExpectAllTextsInASoundFile();
        }
    }

    /// <summary>As after a kill in mid-write: every page is sound, but one is from the start before.</summary>
    [Test]
    public void A_file_is_made_anew_whichever_of_its_pages_was_not_written()
    {
        var (older, newer) = (LeaveFile(Locale.fr_FR), LeaveFile());
        for (var offset = 0; offset < Math.Min(older.Length, newer.Length); offset += PageSize)
        {
            File.WriteAllBytes(DbFile, newer);
            Overwrite(offset, older[offset..(offset + PageSize)]);
            ExpectAllTextsInASoundFile();
        }
    }

    [Test]
    public void A_file_that_fails_only_while_it_is_written_is_made_anew()
    {
        LeaveFile(Locale.fr_FR);
        AnotherProgram("CREATE TRIGGER Fails BEFORE INSERT ON Lookup BEGIN SELECT RAISE(FAIL, 'no room'); END").Dispose();
        ExpectAllTextsInASoundFile();
    }

    [TestCase("BEGIN EXCLUSIVE")]
    [TestCase("BEGIN IMMEDIATE")]
    [TestCase("BEGIN", "SELECT * FROM Lookup")]
    public void A_file_that_another_program_holds_is_left_alone(params string[] statements)
    {
        var before = LeaveFile(Locale.fr_FR);
        var other = AnotherProgram(statements);

        ExpectAllTexts();
        other.Dispose();
        Assert.That(ReadFile(), Is.EqualTo(before));
        Assert.That(Host.Logged.Select(entry => entry.Type), Is.EqualTo([LogType.Warning]));
    }

    [Test]
    public void A_read_only_file_is_left_alone()
    {
        LeaveFile(Locale.fr_FR);
        // No attribute stops an administrator; a header that asks for a later SQLite to write it does.
        if (Environment.IsPrivilegedProcess)
            Overwrite(18, [3]);
        var before = ReadFile();
        File.SetAttributes(DbFile, FileAttributes.ReadOnly);

        ExpectAllTexts();
        File.SetAttributes(DbFile, FileAttributes.Normal);
        Assert.That(ReadFile(), Is.EqualTo(before));
        Assert.That(Host.Logged.Select(entry => entry.Type), Is.EqualTo([LogType.Warning]));
    }

    [Test]
    [Platform(Exclude = "Win", Reason = "There nobody can write into a locked file.")]
    public void Corruption_that_is_found_in_play_deletes_the_file_and_ends_the_program()
    {
        Load();
        Assert.That(L.LT("table.trump"), Is.EqualTo("Trump"));
        Overwrite(PageSize, new byte[ReadFile().Length - PageSize]);
        Database.FreeMemory();

        Assert.That(L.LT("table.trump"), Is.EqualTo("table.trump"));
        Host.RunFrames(2);
        Assert.That((Host.HasQuit, File.Exists(DbFile)), Is.EqualTo((true, false)));
        Assert.That(Logged, Has.Some.Contain("DB LocalizationDB corrupt, forcing restart"));
        Assert.That(Host.LastWords, Does.Contain("damaged"));
    }

    [Test]
    public void The_next_host_inherits_neither_the_texts_nor_their_lock()
    {
        Load();
        var database = Database;
        Host.Dispose();
        Assert.That(database.Initialized, Is.False);

        using var next = new HeadlessHost();
        Assert.That(L.Localizer, Is.TypeOf<LocalizationLookup>());
    }

    private static void Load(Locale locale = Locale.en_US) => Assert.That(CommandUtil.Execute(new InitLocalization(locale, false)).IsDone);

    /// <summary>What a run of the game leaves behind.</summary>
    private byte[] LeaveFile(Locale locale = Locale.en_US)
    {
        Load(locale);
        Database.Close();
        return ReadFile();
    }

    private void ExpectAllTexts()
    {
        Load();
        Assert.That(LanguageFiles.Read(Locale.en_US).Where(text => L.LT(text.Key) != text.Value), Is.Empty);
        Host.RunFrames(2);
        Assert.That(Host.HasQuit, Is.False);
    }

    private void ExpectAllTextsInASoundFile()
    {
        ExpectAllTexts();
        Database.Close();
        using var left = new LocalizationDB();
        left.Init(new MarroLocalizationDatabaseConfig(), useExclusiveMode: false);
        Assert.That((left.IntegrityCheck(), left.Localize("table.trump")), Is.EqualTo((true, "Trump")));
    }
}
