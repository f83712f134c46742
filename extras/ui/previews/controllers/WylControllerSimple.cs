using Stage;

namespace zyv.core.ui.wyl.implementations;

/// <summary>Previews whichever markup its watcher finds under the pointer, in a content that lies ready in the scene.</summary>
public class WylControllerSimple : WylContentHandler
{
    [Authored]
    public WylMarkupWatcher? watcher;

    [Authored]
    public WylContentSimpleBase? content;

    protected override void start()
    {
        if (!watcher.IsLive())
            throw new Exception("Wyl Watcher is required!");
        CurrentContent = content.OrNone() ?? throw new Exception("Wyl Content is required!");
        base.start();
    }

    protected override void update()
    {
        CurrentSource = watcher.OrNone()?.CurrentWylSource;
        base.update();
    }
}
