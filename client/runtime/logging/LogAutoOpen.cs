using Stage;
using Stage.Animation;

namespace zyv.core;

/// <summary>Opens the game's console when something goes wrong, unless the <see cref="IDebugLogOpenControl"/> beside it objects.</summary>
public class LogAutoOpen : Component, IOnActivated, IOnDeactivated
{
    /// <summary>The flag of the console's animator that opens it.</summary>
    [Authored]
    public string openParam = "Open";

    /// <summary>None for the nearest above.</summary>
    [Authored]
    public LogDispatcher? dispatcher;

    private IDebugLogOpenControl? openControl;

    protected virtual bool shouldOpen => openControl is null || openControl.ShouldOpen;

    public void OnActivated()
    {
        dispatcher ??= GetAbove<LogDispatcher>()
            ?? throw new InvalidOperationException($"{typeof(LogDispatcher).FullName} not found.");
        dispatcher.logMessageReceived += HandleLog;
        openControl = Get<IDebugLogOpenControl>();
    }

    public void OnDeactivated()
    {
        if (dispatcher is not null)
            dispatcher.logMessageReceived -= HandleLog;
    }

    private void HandleLog(string text, string stackTrace, LogType type)
    {
        if (type is LogType.Error or LogType.Assert or LogType.Exception && shouldOpen)
            Get<Animator>()?.SetBool(openParam, true);
    }
}

/// <summary>Says whether errors may open the console now.</summary>
public interface IDebugLogOpenControl
{
    bool ShouldOpen { get; }
}
