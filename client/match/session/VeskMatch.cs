using System.Collections;
using Networking.game;
using Stage;
using Vesk;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core.errorInfo;
using zyv.core.session;

namespace zyv.core.match;

/// <summary>
/// The match that is being played, for whoever must talk to it. As it stands it binds rules that run on this device: what is
/// written reaches them as if over a wire, and what they send arrives as if from a server.
/// </summary>
public abstract partial class VeskMatch : Component, IAccountSessionWriter, IHandleErrorInfo, IEveryFrame, IOnDestroyed
{
    private const int SimpleMessageCounters = 100_000_000;

    protected Match? match;
    protected AccountID? localAccountID;
    protected MatchModel? matchModel;
    private FrameRunner? runner;

    /// <summary>None for a match on a server.</summary>
    public Match? Match => match;

    /// <summary>None for a match on this device.</summary>
    public ZYVGameSession? GameSession { get; protected set; }

    /// <summary>What broke the rules, if anything has. They then stand for good, and the last save stays as it is.</summary>
    public ErrorInfo Failure { get; private set; }

    public bool Logging => Prefs.NetworkLogging.Get();

    public bool IsLive => GameSession?.GameProperties?.Exists(property => property is { Key: "LiveGame", Value: "true" }) ?? false;

    public bool IsMultiplayer => GameSession?.MaximumPlayerSessionCount > 1;

    protected SessionProvider session
    {
        get => field ??= SessionProvider.Find();
        private set;
    }

    private Match Rules => match ?? throw new InvalidOperationException($"No rules are bound to {Name}. Call {nameof(Configure)} first.");

    /// <param name="accountID">The player at this device. With none, everybody's messages are shown.</param>
    public void Configure(Match match, AccountID? accountID)
    {
        this.match = match;
        localAccountID = accountID;
        match.Runner = runner = new FrameRunner(exception => Handle(exception));
        match.SetErrorHandler(this);
        match.SetMessageDispatcher(MessageDispatcher);
        match.SetWriteNewSaveData(SetSaveData);
        match.SetWriteSaveData(UpdateSaveData);

        session = SessionProvider.Find();
        metaProvider = Finder.FindOrThrow<SaveMetaDataProvider>();
        matchModel = Finder.TryFind<MatchModel>();
    }

    public virtual void Write(object message) => WriteToRules(message, null);

    public virtual void WriteFromAccount(object message, AccountID accountID) => WriteToRules(message, accountID);

    public virtual void WriteSimpleMessage(string name) => Write(new Dictionary<string, object>
    {
        ["name"] = name,
        ["value"] = new Dictionary<string, object> { ["counter"] = System.Random.Shared.Next(SimpleMessageCounters) },
    });

    public virtual void AddListener<T>(Action listener) => session.AddListener<T>(listener);

    public virtual void AddListener<T>(Action<T> listener) => session.AddListener(listener);

    public virtual void RemoveListener<T>(Action listener) => session.RemoveListener<T>(listener);

    public virtual void RemoveListener<T>(Action<T> listener) => session.RemoveListener(listener);

    /// <summary>Of several people at the device, it is the one in control who gives up.</summary>
    public void Resign() => Rules.Resign();

    /// <summary>On this device there is nobody to tell.</summary>
    public virtual IEnumerator LeavePlaymatWithoutResigning()
    {
        yield break;
    }

    public virtual void EveryFrame()
    {
        if (Failure.Succeeded)
            runner?.Step();
        WatchSaveKeys();
    }

    public virtual void OnDestroyed() => match?.MatchDisposed = true;

    /// <summary>Called in the midst of the rules, so it only takes note.</summary>
    public void Handle(ErrorInfo error) => Failure = error;

    protected void MessageDispatcher(AccountID? accountID, ZYVEvent message)
    {
        if (accountID is null || localAccountID is null || accountID == localAccountID || Rules.IsPassAndPlay)
            session.DispatchOfflineMessage(message, sanitize: false);
    }

    private void WriteToRules(object message, AccountID? sender) => Rules.Write(JSON.Deserialize(JSON.ToJSON(message))!, sender);
}
