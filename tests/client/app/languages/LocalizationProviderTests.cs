using Stage;
using zyv.core;
using zyv.core.errorInfo;
using zyv.core.session;

namespace Tests.App.Languages;

public sealed class LocalizationProviderTests : ClientTest
{
    private Session session = null!;
    private Store store = null!;

    [SetUp]
    public void MakeProvider()
    {
        session = Managers.Add(new Session());
        store = Managers.Add(new Store());
    }

    [Test]
    public void Texts_are_asked_for_once_and_stored()
    {
        var provider = Start();
        provider.Request();
        provider.Request();
        var request = (GetAllLocalizationReleases)session.Sent.Single();
        Assert.That((request.Locale, request.KeyedChecksums!.Count), Is.EqualTo(("en_US", 0)));

        session.Receive(new AllLocalizationReleases { Version = "3", Releases = new() { ["menus"] = new() { Md5 = "abc" } } });
        Assert.That((provider.Initialized, provider.Version), Is.EqualTo((true, "3")));
        Assert.That(store.Releases.Keys, Is.EqualTo(new[] { "menus" }));

        session.Receive(new SessionProvider.Disconnected());
        provider.Request();
        Assert.That(session.Sent, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_language_without_any_texts_is_reported()
    {
        var provider = Start();
        var errors = new Errors();
        provider.SetErrorHandler(errors);
        provider.Request();
        errors.Codes.Clear();
        session.Receive(new AllLocalizationReleases());
        Assert.That(errors.Codes, Is.EqualTo(new[] { 2700200 }));
        Assert.That(provider.Initialized);
    }

    [Test]
    public void A_refused_request_can_be_repeated()
    {
        var provider = Start();
        session.IsOpen = false;
        Assert.That(provider.Request, Throws.InvalidOperationException.With.Message.EqualTo("Session not initialized."));
        session.IsOpen = true;
        provider.Request();
        Assert.That(session.Sent, Has.Count.EqualTo(1));
    }

    [Test]
    public void A_store_that_fails_doesnt_keep_the_player_waiting()
    {
        var provider = Start();
        store.IsBroken = true;
        session.Receive(new AllLocalizationReleases { Releases = new() { ["menus"] = new() } });
        Assert.That(provider.Initialized);
        Assert.That(Logged, Has.Exactly(2).Items);
    }

    private LocalizationProvider Start()
    {
        var started = Managers.Add(new LocalizationProvider());
        Host.RunFrames(1);
        return started;
    }

    private sealed class Session : SessionProvider
    {
        public bool IsOpen { get; set; } = true;

        public List<object> Sent { get; } = [];

        public override void Write(object message)
        {
            if (!IsOpen)
                base.Write(message);
            Sent.Add(message);
        }

        public void Receive(Vesk.json.events.ZYVEvent message) => dispatch(message, logUnhandled: true);
    }

    private sealed class Store : Component, ILocaleRepository
    {
        public bool IsBroken { get; set; }

        public Dictionary<string, LocalizationRelease> Releases { get; private set; } = [];

        public void Write(Dictionary<string, LocalizationRelease> releases) => Write(releases, out _);

        public void Write(Dictionary<string, LocalizationRelease> releases, out ErrorInfo error)
        {
            if (IsBroken)
                throw new IOException("disk full");
            error = ErrorInfo.NONE;
            Releases = releases;
        }

        public Dictionary<string, string> GetChecksums() => GetChecksums(out _);

        public Dictionary<string, string> GetChecksums(out ErrorInfo error)
        {
            error = ErrorInfo.NONE;
            return Releases.ToDictionary(release => release.Key, release => release.Value.Md5!);
        }

        public void Clear() => Releases.Clear();
    }

    private sealed class Errors : IHandleErrorInfo
    {
        public List<int> Codes { get; } = [];

        public void Handle(ErrorInfo error) => Codes.Add(error.Code);
    }
}
