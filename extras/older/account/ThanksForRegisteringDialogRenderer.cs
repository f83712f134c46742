using Stage;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Thanks somebody who has registered, and leads on to a first game alone.</summary>
public class ThanksForRegisteringDialogRenderer : DialogRenderer, IInterstitial
{
    public void Ok()
    {
        Clock.Scale = 1;
        if (Finder.TryFind<SoloGameOpponentSelectMenu>(out var solo))
            Goto(solo);
        else
            Hide();
    }
}
