using Stage;
using zyv.core.events;

namespace zyv.core.input.transforms;

/// <summary>A service that feeds its kinds of <see cref="IPressProcessor"/> from the scene's <see cref="InputManager"/>.</summary>
public abstract class PressDispatcher : Component, IOnStarted, IEveryFrame, IOnDestroyed
{
    private PressProcessors[] processors = [];
    private InputManager? input;

    public void OnStarted()
    {
        processors = MakeProcessors();
        input = InputManager.Find();
        foreach (var kind in processors)
            input.AddListener<PressEvent>(kind.Process);
    }

    public void EveryFrame()
    {
        // Starts and ends come first: a press must not grow long in the frame that ends it.
        _ = input?.Presses;
        foreach (var kind in processors)
            kind.Update(Clock.UnscaledTime);
    }

    public void OnDestroyed()
    {
        try
        {
            foreach (var kind in processors)
                input.OrNone()?.RemoveListener<PressEvent>(kind.Process);
        }
        catch (Exception failure)
        {
            Log.Info($"Can't clean up listener. Linked objects already destroyed. Happens on reset. {failure.Message}");
        }
    }

    protected abstract PressProcessors[] MakeProcessors();
}
