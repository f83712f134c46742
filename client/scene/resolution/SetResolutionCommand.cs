using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.util;

/// <summary>
/// Changes the size of the screen, and lets the scene prepare for that and follow it. The system may choose another size,
/// which is no failure.
/// </summary>
public class SetResolutionCommand(int width, int height, bool fullScreen) : Command
{
    protected override IEnumerator execute()
    {
        var wish = new ScreenSettings(new ScreenResolution(width, height), IsWindowed: !fullScreen);
        if (ScreenSettings.Current == wish)
            yield break;

        var handlers = Scenes.FindAll<IScreenResizeHandler>();
        yield return handlers.Select(handler => handler.PreScreenResize().AsCommand()).Parallel();

        Host.Current.Screen.Resize(width, height, fullScreen);
        yield return null;

        foreach (var handler in handlers.Where(handler => ((Component)handler).IsLive()))
            handler.PostScreenResize();
        if (ScreenSettings.Current != wish)
            Log.Info($"Asked for {wish}, but the system chose {ScreenSettings.Current}.");
    }
}
