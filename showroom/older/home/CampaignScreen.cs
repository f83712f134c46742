/*
 * Lists the campaigns in a scrolling panel, with a mark on each for won or begun. Build gives the
 * menu a row template, the keys of the scenarios and a container inside the scroll view; the menu
 * makes the buttons from these. Each row has its own animator, whose two flags choose the mark to
 * show.
 */
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The list of campaigns. The game has none of its own, so all of them stay locked.</summary>
internal static class CampaignScreen
{
    /// <summary>
    /// Used both for the child of the row and in the clips of Marks, as is the name below. They
    /// must match for the marks to change.
    /// </summary>
    private const string Done = "Done";
    private const string Saved = "Saved";

    /// <summary>
    /// Just one state fits any pair of flags, so the order of the lines doesn't decide. With both
    /// Completed and InProgress on, "Won" is ruled out and the row shows as "Begun".
    /// </summary>
    private static AnimatorController Marks => field ??= new AnimatorController()
        .State("Untouched", new Clip().At(0).On(Done).Active(false).On(Saved).Active(false))
        .State("Begun", new Clip().At(0).On(Done).Active(false).On(Saved).Active(true))
        .State("Won", new Clip().At(0).On(Done).Active(true).On(Saved).Active(false))
        .GoFromAnywhere("Won", When.On("Completed"), When.Off("InProgress"))
        .GoFromAnywhere("Begun", When.On("InProgress"))
        .GoFromAnywhere("Untouched", When.Off("Completed"), When.Off("InProgress"));

    public static SceneObject Build()
    {
        var menu = new SinglePlayerCampaignMenu { scenarioKeys = [1, 2, 3], buttonPrefab = Row(), buttonContainer = new PoolableItem() };
        var list = Lists.Scrolling().Its(out menu.scrollRect);
        // The scroll view is set by the line above, and its content must hold the container for
        // the rows to scroll.
        menu.scrollRect.Content!.gameObject.Add(menu.buttonContainer);
        var back = menu.GoingBack();
        var panel = Panels.Titled("older.campaigns", back).Localized().With(
            Texts.Paragraph("older.campaigns.locked", Letters.Body.In(Palette.QuietInk)).Localized().At(Place.AlongTop(52, y: 96, left: 44, right: 44)),
            list.At(Place.Fill(30, 160, 22, 36)));
        return Frames.Panel(panel, back: back).For(menu);
    }

    private static SinglePlayerCampaignButton Row()
    {
        var campaign = new SinglePlayerCampaignButton { animator = new Animator { Controller = Marks }, text = Texts.Fitted("", Letters.Display(20), Alignment.Left) };
        // The title leaves 60 on the right for a mark, which takes 18 + 26 = 44. Both marks lie in
        // the same place, since no state shows the two together.
        Lists.Row(new Button().Calls(campaign, static campaign => campaign.GotoScenario()),
                new SceneObject("Title") { Place.Fill(18, 0, 60, 0), campaign.text },
                Mark(Done, "tick"), Mark(Saved, "save"))
            .With(new PoolableItem(), campaign, campaign.animator);
        // Returns the component and not the row, because the menu's buttonPrefab is of that type.
        return campaign;
    }

    private static SceneObject Mark(string name, string icon) =>
        new(name, active: false) { Place.Right(18, 0, 26, 26), Parts.Icon(icon, Palette.Ink) };
}
