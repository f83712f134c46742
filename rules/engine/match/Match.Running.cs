using System.Collections.Concurrent;
using Vesk.actions;
using Vesk.context;
using Vesk.entities;
using Vesk.messageRouters;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.errorInfo;
using zyv.core.match;

namespace Vesk;

// What runs: the executors, and the routines beside them.
public partial class Match
{
    private readonly ConcurrentDictionary<string, MatchThread> threads = [];
    private MatchThread? mainThread;
    private IHandleErrorInfo errorHandler = new ErrorLogger();

    /// <summary>Steps the decisions of computer players. A host without a screen sets a <see cref="QueuedRunner"/>.</summary>
    public IRoutineRunner Runner { get; set; } = TimedRunner.Instance;

    /// <summary>The action for where there is nothing to do. Everybody shares it, so its context means nothing.</summary>
    public NoopAction Nothing => field ??= new NoopAction(this) { IsShared = true };

    /// <summary>The clock of the turn timers.</summary>
    public TimeProvider Time { get; set; } = TimeProvider.System;

    /// <summary>Who asked for the resignation under way; none when the host itself did.</summary>
    public AccountID? ResigningAccountID { get; private set; }

    /// <summary>The executor of that name, made when it is first asked for.</summary>
    public MatchThread GetThread(string name) => name == MatchThread.MAIN_THREAD
        ? mainThread ??= FindOrAddThread(name)
        : FindOrAddThread(name);

    /// <summary>Held while the rules run. Whatever changes the game from outside them takes it first.</summary>
    protected internal Lock RulesLock => GetThread(MatchThread.MAIN_THREAD).Gate;

    private MatchThread FindOrAddThread(string name) =>
        threads.GetOrAdd(name, static (name, match) => new MatchThread(name, match), this);

    /// <summary>Starts an action on an executor and returns when that one stops.</summary>
    public void Run(string threadName, Action action)
    {
        // Always this lock first: a cheat reaches into the rules, and a deciding player logs on the executor for cheats.
        lock (RulesLock)
        {
            InstallRouterIfMissing();
            action.InheritContext(new Context(FindRoot()!));
            GetThread(threadName).Run(action);
        }
    }

    /// <summary>Drops the rules where they stand, and every awaited answer, and announces the results.</summary>
    public void Resign(AccountID? accountID = null)
    {
        lock (RulesLock)
        {
            try
            {
                DropRules();
                ResigningAccountID = accountID;
                HandleResignGame();
                Run(MatchThread.MAIN_THREAD, GetGameResults());
            }
            catch (Exception exception)
            {
                ReportFailure(exception);
            }
        }
    }

    /// <summary>
    /// Hears of errors that the game can't survive, so that the host can leave the table; the last save stays as it is.
    /// Like the receiver of messages it is called in the midst of the rules and must only enqueue.
    /// </summary>
    public void SetErrorHandler(IHandleErrorInfo handler) => errorHandler = handler;

    /// <summary>Drops the rules, so that no late answer takes them past the broken step and into the save.</summary>
    protected internal void ReportFailure(Exception exception, int code = MatchErrors.SERVER_CRASH)
    {
        DropRules();
        Logging.Debug.LogException(exception);
        errorHandler.Handle(new ErrorInfo { Code = code, Exception = exception });
    }

    /// <summary>The timer goes too, or it would punish a player who can't answer any more.</summary>
    private void DropRules()
    {
        lock (RulesLock)
        {
            GetThread(MatchThread.MAIN_THREAD).Clear();
            EndTimer(TimerID);
        }
    }

    private void InstallRouterIfMissing()
    {
        if (MessageRouter is not null)
            return;
        MessageRouter = new MainMessageRouter(this);
        MessageRouter.InstallSubrouter(ResignMatchRouter.RESIGN_MSG_NAME, new ResignMatchRouter(this));
    }

    private Entity? FindRoot()
    {
        foreach (var entity in Entities.Values)
        {
            if (entity.Parent is null)
                return entity;
        }
        return null;
    }
}
