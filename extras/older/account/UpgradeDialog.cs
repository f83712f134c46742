using System.Collections;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>This version is too old for online play. Where the newer one is to be had, its text says.</summary>
public class UpgradeDialog : DialogRenderer, IInterstitial
{
    public void Ok() => CommandUtil.Execute(Quit());

    private static IEnumerator Quit()
    {
        yield return null;
        yield return new ExitApplication(forced: true);
    }
}
