using Stage;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>Opens the options over whatever shows.</summary>
public sealed class OptionsMenuButton : Component
{
    /// <summary>Those of the table, if the scene has any.</summary>
    public void OpenPlaymatOptions()
    {
        if (Finder.TryFind<OptionsPlaymatRenderer>(out var ofTable))
            CommandUtil.Execute(ofTable.Show());
        else
            OpenOptions();
    }

    public void OpenOptions() => CommandUtil.Execute(Finder.FindOrThrow<OptionsMenuRenderer>().Show());
}
