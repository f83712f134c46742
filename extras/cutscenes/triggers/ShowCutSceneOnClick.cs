using jy;
using Stage;
using zyv.core.commands;
using zyv.core.match;

namespace marro;

/// <summary>Plays a cut-scene at each click on its object, if a <see cref="ClickAndDragInputHandler"/> lies beside it. A button can be wired to it too.</summary>
public class ShowCutSceneOnClick : Component, IOnStarted, IOnDestroyed
{
    [Authored]
    public string cutSceneKey = "";

    private ClickAndDragInputHandler? handler;
    private int lastClicked = -1;

    void IOnStarted.OnStarted()
    {
        handler = Get<ClickAndDragInputHandler>();
        handler?.OnClick.Add(OnClick);
    }

    void IOnDestroyed.OnDestroyed() => handler?.OnClick.Remove(OnClick);

    public virtual void OnClick(EntityComponent entity)
    {
        // Where cards of a pile overlap, one click tells of each of them.
        if (lastClicked == Clock.FrameNumber)
            return;
        lastClicked = Clock.FrameNumber;
        OnClick();
    }

    public virtual void OnClick() => CommandUtil.Execute(new ShowCutSceneCommand(cutSceneKey, null));
}
