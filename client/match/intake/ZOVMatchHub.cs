using marro;
using marro.match.selectionUnblocking;
using offlineChallenges;
using ravirorade.data;
using Stage;
using Vesk.attributes;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.src.challenges.events;
using zyv.core;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.data;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.session;

namespace ravirorade.match.behaviours;

/// <summary>
/// Says which match its scene shows, and makes the mirror of the first state that arrives. As long as it lives, the
/// <see cref="MatchModel"/> says so too. It needs a <see cref="SubscriptionProvider"/> beside it.
/// </summary>
/// <remarks>
/// It hears that state before the dispatcher does, since it listens for the narrower type. So the queue already observes the game
/// when it is offered the same message.
/// </remarks>
public abstract class ZOVMatchHub : Component, IOnStarted, IOnDestroyed
{
    private SessionProvider? sessionProvider;

    /// <summary>The game's id, its options and whatever else its start knew. None until <see cref="SetGameData"/>.</summary>
    public DataComposition? MatchData { get; private set; }

    public bool Initialized => MatchData is not null;

    public void SetGameData(DataComposition data)
    {
        var provider = Get<SubscriptionProvider>()
            ?? throw new InvalidOperationException($"{Name} needs a {nameof(SubscriptionProvider)} beside its {GetType().Name}.");
        provider.Data = MatchData = data;
        MatchModel.Find().ConfigureMatch(data.GetOne<IDComponent<GameID>>().ID, data.GetOne<GameOptionsData>());
    }

    /// <summary>Binds all views to the mirror, which is made of that state unless there is one.</summary>
    public void Initialize(SerializedGameState gameState)
    {
        var provider = EntitiesProvider.Find();
        if (!provider.Initialized)
            provider.Initialize(createEntities(gameState));
        Finder.FindOrThrow<ViewManager>().OnDeserialize();
    }

    public void OnStarted()
    {
        sessionProvider = SessionProvider.Find();
        sessionProvider.AddListener<SequenceMessage>(TakeFirstState);
    }

    public void OnDestroyed()
    {
        StopListening();

        // Without options, it names a next match already.
        if (Finder.TryFind<MatchModel>() is { Options: not null } match)
            match.Uninitialize();
    }

    protected abstract Entities createEntities(SerializedGameState gameState);

    private void TakeFirstState(SequenceMessage message)
    {
        if (message.Msg is not SerializedGameState state)
            return;
        if (state.GameID != MatchData?.TryGetOne<IDComponent<GameID>>()?.ID)
            Log.Error("Got a SerializedGameState for a GameID other than the one we were expecting");

        Finder.FindOrThrow<GameMessageQueueBase>().MatchFound(
            new MatchFound { GameID = state.GameID, GameOptions = state.GameOptions, Players = state.PlayerAccounts });
        StopListening();
        if (Finder.TryFind<OfflineChallenges>() is { } progress)
        {
            progress.MatchStarted(state.GameID!);

            // A game that goes on brings along what it had earned before the break.
            foreach (var praise in EarlierPraise.UpTo(state))
                praise.Fire();
        }
        Initialize(state);
        MatchModel.Find().MatchInitialized = true;
    }

    private void StopListening()
    {
        sessionProvider.OrNone()?.RemoveListener<SequenceMessage>(TakeFirstState);
        sessionProvider = null;
    }
}
