using localization;
using Stage;
using zyv.core.data;
using zyv.core.errorInfo;
using zyv.core.session;

namespace zyv.core;

/// <summary>Brings the stored texts of the current language up to date with the server's.</summary>
public sealed class LocalizationProvider : Component, IAsyncData, IOnStarted, IOnDestroyed
{
    private readonly List<ILocalizationProcessor> processors = [];
    private ILocaleRepository repository = null!;
    private SessionProvider session = null!;
    private IHandleErrorInfo errorHandler = new ErrorLogger();
    private bool started;
    private bool requested;
    private bool loading;

    /// <summary>Set by a scene for whoever loads the texts: whether those that came with the program count.</summary>
    [Authored]
    public bool IncludeBuildLoc { get; internal set; } = true;

    /// <summary>The server has answered, and what it sent is stored.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Of the texts that the server sent last.</summary>
    public string? Version { get; private set; }

    public void OnStarted()
    {
        repository = Finder.FindOrThrow<ILocaleRepository>();
        session = Finder.FindOrThrow<SessionProvider>();
        session.AddListener<AllLocalizationReleases>(HandleReleases);
        session.AddListener<SessionProvider.Disconnected>(HandleDisconnected);
        started = true;
        requestIfNeeded();
    }

    public void OnDestroyed()
    {
        if (!session.IsLive())
            return;
        session.RemoveListener<AllLocalizationReleases>(HandleReleases);
        session.RemoveListener<SessionProvider.Disconnected>(HandleDisconnected);
    }

    public void Request()
    {
        requested = true;
        requestIfNeeded();
    }

    /// <summary>Empties the store, for another language.</summary>
    public void Clear()
    {
        if (!started)
            return;
        repository.Clear();
        Initialized = loading = false;
    }

    public void AddProcessor(ILocalizationProcessor processor) => processors.Add(processor);

    /// <summary>Without one, errors of the store stay silent.</summary>
    public void SetErrorHandler(IHandleErrorInfo? handler) => errorHandler = handler ?? new ErrorLogger();

    internal void HandleReleases(AllLocalizationReleases message)
    {
        if (!started)
        {
            Log.Error("LcoalizationProvider called before Start.");
            return;
        }

        if (message.Releases is { Count: > 0 } releases)
            Store(releases);
        else if (repository.GetChecksums().Count == 0)
            errorHandler.Handle(LocalizationErrorCodes.LOCALE_NOT_SUPPORTED_BY_SERVER);
        Version = message.Version;
        Initialized = true;
        loading = false;
    }

    private void HandleDisconnected() => Initialized = loading = false;

    private void requestIfNeeded()
    {
        if (!requested || !started || Initialized || loading)
            return;

        var checksums = repository.GetChecksums(out var error);
        errorHandler.Handle(error);
        loading = true;
        try
        {
            session.Write(new GetAllLocalizationReleases
            {
                Locale = TextLocalization.CurrentLocale.ToString(),
                KeyedChecksums = checksums,
            });
        }
        catch
        {
            // Nothing was sent, so no answer will come: the next request has to try again.
            loading = false;
            throw;
        }
    }

    private void Store(Dictionary<string, LocalizationRelease> releases)
    {
        try
        {
            foreach (var processor in processors)
                processor.Process(releases);
            repository.Write(releases, out var error);
            errorHandler.Handle(error);
        }
        catch (Exception exception)
        {
            var lines = releases.Select(release => $"\n  release: {release.Key}, releaseObj: {release.Value}");
            Log.Error($"Caught error trying to write LocalizationReleases to LocalizationDB. Releases({releases.Count}){string.Concat(lines)}");
            Log.Exception(exception);
        }
    }
}
