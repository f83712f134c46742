using Stage;
using Vesk.messages.timer;
using zyv.core.commands;
using zyv.core.session;

namespace marro.match.timers;

/// <summary>
/// Starts the command of each timer message as it arrives. They pass the match's queue by: the rules count whatever the table
/// is still showing, and the table never waits for a timer.
/// </summary>
public sealed class TimerMessageListener : Component, IOnStarted, IOnDestroyed
{
    private SessionProvider? session;

    public void OnStarted()
    {
        session = SessionProvider.Find();
        session.AddListener<DisplayTimer>(Display);
        session.AddListener<HideTimer>(Hide);
    }

    public void OnDestroyed()
    {
        session.OrNone()?.RemoveListener<DisplayTimer>(Display);
        session.OrNone()?.RemoveListener<HideTimer>(Hide);
    }

    private void Display(DisplayTimer message) => CommandUtil.Execute(DisplayTimerCommand.FromMessage(message));

    private void Hide(HideTimer message) => CommandUtil.Execute(HideTimerCommand.FromMessage(message));
}
