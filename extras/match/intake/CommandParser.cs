using marro.match.selectionUnblocking;
using marro.match.timers;
using marro.matchMaking.commands;
using ravirorade.match.vesk;
using Stage;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.timer;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.messages.incoming;
using zyv.core.matchmaking.messages;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.session;

namespace marro.network;

/// <summary>
/// Hears every message of the server: has notices shown at once, and puts the rest into the table's queue. It outlives its scene,
/// so that notices reach the player between two matches too.
/// </summary>
/// <remarks>
/// Give it an object of its own, since that outlives the scene with it. The next scene's parser takes its place. Beside a
/// <see cref="ZOVMatchMessageDispatcher"/> or a <see cref="TimerMessageListener"/>, everything would come twice.
/// </remarks>
public sealed class CommandParser : Component, IOnStarted, IOnDestroyed
{
    private static readonly Dictionary<Type, Func<NetworkMessageEvent, Command>> handlers = new(
    [
        Handler<MatchFound>(MatchFoundCommand.FromMessage),
        Handler<MatchQueueEntered>(MatchQueueEnteredCommand.FromMessage),
        Handler<MatchQueuePlayerEntered>(MatchQueuePlayerEnteredCommand.FromMessage),
        Handler<SystemMessage>(SystemMessageCommand.FromMessage),
        Handler<SystemMessageULB>(SystemMessageULBCommand.FromMessage),
        Handler<DisplayTimer>(DisplayTimerCommand.FromMessage),
        Handler<HideTimer>(HideTimerCommand.FromMessage),
    ]);

    private CommandExecutor executor = null!;
    private GameMessageQueueBase gameQueue = null!;
    private SessionProvider? queue;

    public void OnStarted()
    {
        foreach (var earlier in Scenes.FindAll<CommandParser>().Where(parser => parser != this))
            earlier.GiveWay();

        executor = CommandExecutor.Find();
        gameQueue = Finder.FindOrThrow<GameMessageQueueBase>();
        queue = SessionProvider.Find();
        gameObject.SurviveSceneChanges();
        queue.AddListener<NetworkMessageEvent>(Handle);
    }

    public void OnDestroyed() => StopListening();

    private void GiveWay()
    {
        // It lives on to the end of the frame, in which messages may still come.
        StopListening();
        gameObject.Destroy();
    }

    private void StopListening()
    {
        queue.OrNone()?.RemoveListener<NetworkMessageEvent>(Handle);
        queue = null;
    }

    private void Handle(NetworkMessageEvent message)
    {
        if (handlers.TryGetValue(message.GetType(), out var commandFor))
            executor.Execute(commandFor(message));

        // The table may be gone by now.
        if (!gameQueue.IsLive())
            return;
        if (message is MatchFound found)
            gameQueue.MatchFound(found);
        else if (message is IGameMessage ofGame and not PlayerStillInGame)
            gameQueue.Enqueue(ofGame);
    }

    private static KeyValuePair<Type, Func<NetworkMessageEvent, Command>> Handler<T>(Func<T, Command> commandFor) where T : NetworkMessageEvent =>
        new(typeof(T), message => commandFor((T)message));
}
