/*
 * Fills the scene's subpage view with the data of the pressed tile, activates it and raises the
 * animator's flag. The base class calls in here after its own checks. Hiding lowers the flag again
 * or, without an animator, switches the view off.
 */
using Stage;
using Stage.Animation;
using zyv.core.data;
using zyv.core.duzaRozuv.data;

namespace zyv.core.duzaRozuv;

/// <summary>Shows the page behind a tile in a view that the scene has for it.</summary>
public class ShowDuzaRozuvNewsSubpage : ShowZoreDeroNews
{
    [Authored]
    public SubscriptionProvider? subpage;

    /// <summary>Without one, the view only goes.</summary>
    [Authored]
    public Animator? subpageAnim;

    /// <summary>The animator's flag.</summary>
    [Authored]
    public string subpageParam = "ZorederoVisible";

    protected override bool preventShowing() => false;

    protected override void showSubpage(ZoreDeroTileNewsSubpageData? data)
    {
        if (!subpage.IsLive())
        {
            Log.Warning("Unable to open page because subpage is not attached.");
            return;
        }
        if (data is null)
        {
            Log.Warning("Unable to open page because now data was provided.");
            return;
        }
        // The data goes in before the view is activated, so that it doesn't appear with the former
        // page.
        subpage.Data = data.GetTileSubpageData();
        subpage.gameObject.IsActive = true;
        subpageAnim.OrNone()?.SetBool(subpageParam, true);
    }

    protected override void hideSubpage()
    {
        // With an animator the view stays active here, as switching it off at once would cut off
        // the closing animation.
        if (subpageAnim.IsLive())
            subpageAnim.SetBool(subpageParam, false);
        else
            subpage.OrNone()?.gameObject.IsActive = false;
    }
}
