using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.match.hud;

/// <summary>The table's own way to the question whether the player gives up.</summary>
public sealed class PlaymatResignButton : Component
{
    public void Open()
    {
        CommandUtil.Execute(Finder.FindOrThrow<ResignDialogRenderer>().FromPlaymat().Show());
        Finder.TryFind<VornClickAndDrag>()?.disableSelections = true;
    }
}
