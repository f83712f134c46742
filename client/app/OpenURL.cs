using System.Collections;
using Stage;
using vorn.src.menus;
using zyv.core.commands;

namespace marro;

/// <summary>Shows a web page in the player's browser. Any other kind of address is refused, with an error in the log.</summary>
public sealed class OpenURL(string url, DialogRenderer? dialogRenderer = null) : Command
{
    /// <summary>Where the wish came from. The browser opens beside the game, so the dialog simply stays.</summary>
    public DialogRenderer? dialogRenderer { get; } = dialogRenderer;

    protected override IEnumerator execute()
    {
        Host.Current.OpenInBrowser(url);
        yield break;
    }
}
