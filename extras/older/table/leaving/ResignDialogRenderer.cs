using marro.matchMaking.commands;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>Asks before the player gives the match up.</summary>
public sealed class ResignDialogRenderer : DialogRenderer
{
    private bool fromPlaymat;

    /// <summary>It was opened by the table's own button, so there is no menu that takes care of the table afterwards.</summary>
    public ResignDialogRenderer FromPlaymat()
    {
        fromPlaymat = true;
        return this;
    }

    public void Resign()
    {
        Clock.Scale = 1;
        Hide();
        CommandUtil.Execute(new ResignMatch());
        fromPlaymat = false;
    }

    public void Cancel()
    {
        if (fromPlaymat)
        {
            Clock.Scale = 1;
            Finder.TryFind<VornClickAndDrag>()?.disableSelections = false;
        }
        GoBack();
        fromPlaymat = false;
    }

    protected override void reactToBackKey() => Cancel();
}
