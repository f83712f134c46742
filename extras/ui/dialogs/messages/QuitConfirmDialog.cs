using Stage;
using vorn.src.menus;

namespace ravirorade.menus;

/// <summary>Asks before the game ends.</summary>
public class QuitConfirmDialog : DialogRenderer
{
    public void Confirm() => Host.Current.Quit();

    public void Deny() => GoBack();
}
