namespace Stage;

// What the system and the player want of the program as a whole.
public abstract partial class Host
{
    private readonly List<Component> listeners = [];

    /// <summary>Whether the program may end now. One no is enough to go on.</summary>
    public event Func<bool>? QuitWished;

    /// <summary>The machine runs out of memory.</summary>
    public event Action? LowMemory;

    /// <summary>Ended for good: no further frame will come.</summary>
    public bool HasQuit { get; private set; }

    /// <summary>The system ends the program, and will soon kill it: there is no time to ask the player anything.</summary>
    public bool IsToldToEnd { get; private set; }

    /// <summary>
    /// Set by whoever ends the program though nobody wished it: what the player reads when the window has closed. It isn't translated,
    /// as the texts may be the very thing that is missing.
    /// </summary>
    public string? LastWords { get; set; }

    public bool IsPaused { get; private set; }

    public bool HasFocus { get; private set; } = true;

    /// <summary>Ends the program, unless a handler of <see cref="QuitWished"/> refuses. The window's close button asks the same way.</summary>
    public void Quit()
    {
        if (HasQuit || !MayQuit())
            return;
        HasQuit = true;
        Tell<IOnQuitting>(static component => ((IOnQuitting)component).OnQuitting());
        Preferences.Save();
    }

    protected void TellToEnd()
    {
        IsToldToEnd = true;
        Quit();
    }

    /// <summary>Minimised or back; a window that only lost the focus is not paused.</summary>
    protected void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Tell<IOnPauseChanged>(paused
            ? static component => ((IOnPauseChanged)component).OnPauseChanged(true)
            : static component => ((IOnPauseChanged)component).OnPauseChanged(false));
        Preferences.Save();
    }

    protected void SetFocus(bool focused)
    {
        if (HasFocus == focused)
            return;
        HasFocus = focused;
        Tell<IOnFocusChanged>(focused
            ? static component => ((IOnFocusChanged)component).OnFocusChanged(true)
            : static component => ((IOnFocusChanged)component).OnFocusChanged(false));
    }

    protected void ReportLowMemory()
    {
        if (LowMemory is not null)
            Callback.Run(LowMemory);
    }

    private bool MayQuit()
    {
        foreach (var mayQuit in Delegate.EnumerateInvocationList(QuitWished))
        {
            try
            {
                if (!mayQuit())
                    return false;
            }
            catch (Exception exception)
            {
                // A handler that fails must not keep the player in the program.
                Log.Exception(exception);
            }
        }
        return true;
    }

    private void Tell<T>(Action<Component> call) where T : class
    {
        listeners.Clear();
        foreach (var listener in Scenes.FindAll<T>())
            listeners.Add((Component)(object)listener);
        foreach (var listener in listeners)
        {
            if (listener is { IsDestroyed: false, IsActiveAndEnabled: true })
                Callback.Run(listener, call);
        }
    }
}
