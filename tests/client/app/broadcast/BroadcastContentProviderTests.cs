using System.Text;
using localization;
using marro;
using Services;
using Stage;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.session;
using zyv.core.sqlite.localization.provider;
using static localization.TextLocalization;

namespace Tests.App.Broadcast;

public sealed class BroadcastContentProviderTests : ServicesTest
{
    private const string Key = "table.trump";
    private const string Shipped = "Trump";

    private BroadcastContentProvider? provider;
    private int downloadsBefore;

    [SetUp]
    public void UseContentServer()
    {
        (provider, downloadsBefore) = (null, 0);
        Managers.Add<SessionProvider>();
        Managers.Add<SqliteLocaleRepository>();
        Managers.Add<LocalizationProvider>();
        Host.UseContent(Services);
        Services.Withdraw("assets");
        Host.RunFrames(1);
    }

    [Test]
    public void A_published_text_replaces_a_shipped_one_and_is_downloaded_only_when_it_is_new()
    {
        PublishText("Trumpet");
        Assert.That((TextAfterStart(), TakeDownloads()), Is.EqualTo(("Trumpet", "manifest localization")));
        Assert.That((TextAfterStart(), TakeDownloads()), Is.EqualTo(("Trumpet", "manifest")));

        PublishText("Trumpery");
        Assert.That((TextAfterStart(), TakeDownloads()), Is.EqualTo(("Trumpery", "manifest localization")));

        Services.Withdraw("localization");
        Assert.That((TextAfterStart(), TakeDownloads()), Is.EqualTo((Shipped, "manifest")));
        Services.Break(Fault.Refusing);
        Assert.That(TextAfterStart(), Is.EqualTo(Shipped));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_published_text_that_the_game_lacks_comes_and_goes_with_its_bundle()
    {
        Services.Publish("localization", ("en_US.txt", "table.trump.aside = Of course"u8.ToArray()));
        TextAfterStart();
        Assert.That(L.Has("table.trump.aside"));
        Services.Break(Fault.Refusing);
        TextAfterStart();
        Assert.That(L.Has("table.trump.aside"), "from the cache");

        Services.Mend();
        Services.Withdraw("localization");
        TextAfterStart();
        Assert.That(L.Has("table.trump.aside"), Is.False);
    }

    [Test]
    public void Whatever_ails_the_server_the_start_waits_two_seconds_at_most_and_shows_the_texts_of_last_time(
        [Values] Fault fault, [Values("manifest.json", "localization.zip")] string file)
    {
        Services.Break(fault, file);
        PublishText("Trumpet");
        Assert.That(TextAfterStart(), Is.EqualTo(Shipped));

        Services.Mend();
        Assert.That(TextAfterStart(), Is.EqualTo("Trumpet"));

        Services.Break(fault, file);
        PublishText("Trumpery");
        Assert.That(TextAfterStart(), Is.EqualTo("Trumpet"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_slow_download_goes_on_and_serves_the_next_start()
    {
        Services.Slowness = TimeSpan.FromSeconds(20);
        Services.Break(Fault.Slow, "localization.zip");
        PublishText("Trumpet");
        Assert.That(TextAfterStart(), Is.EqualTo(Shipped));
        Host.RunUntil(() => provider!.InitializedLoc, seconds: 21);

        Services.Break(Fault.Refusing);
        Assert.That(TextAfterStart(), Is.EqualTo("Trumpet"));
    }

    [Test]
    public void A_server_that_stays_silent_is_given_up()
    {
        Services.Break(Fault.Slow);
        TextAfterStart();
        Host.RunUntil(() => provider!.InitializedLoc && provider.InitializedAssets, seconds: 31);
        Assert.That((provider!.BroadcastedAssets, provider.BroadcastedLoc), Is.EqualTo(((Bundle?)null, (Bundle?)null)));
    }

    [TestCase("BroadcastingAssetURL")]
    [TestCase("")]
    public void Texts_may_stand_in_the_bundle_of_pictures(string localizationSetting)
    {
        Prefs.BroadcastingLocalizationURL.SetWithoutSave(Services.Configuration.GetValueOrDefault(localizationSetting, ""));
        Services.Publish("assets", ("en_US.txt", Encoding.UTF8.GetBytes($"{Key} = Trumpet")));
        Assert.That((TextAfterStart(), TakeDownloads()), Is.EqualTo(("Trumpet", "manifest assets")));
        Assert.That(provider!.BroadcastedLoc, Is.SameAs(provider.BroadcastedAssets));
    }

    private void PublishText(string text) => Services.Publish("localization", ("en_US.txt", Encoding.UTF8.GetBytes($"{Key} = {text}")));

    /// <summary>As a start of the game would, with the player's folder as the last one has left it.</summary>
    private string TextAfterStart()
    {
        provider?.Destroy();
        Host.RunFrames(1);
        provider = Managers.Add<BroadcastContentProvider>();
        var begin = Clock.UnscaledTime;
        var loading = new InitLocalization(Locale.en_US);
        CommandUtil.Execute(loading);
        Assert.That(L.LT(Key), Is.EqualTo(Shipped));
        Host.RunUntil(() => loading.Completed);
        Assert.That(Clock.UnscaledTime - begin, Is.LessThanOrEqualTo(2));
        return L.LT(Key);
    }

    private string TakeDownloads()
    {
        var all = Services.Downloads;
        var fresh = all.Skip(downloadsBefore);
        downloadsBefore = all.Count;
        return string.Join(' ', fresh);
    }
}
