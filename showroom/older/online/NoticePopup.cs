/*
 * Builds the popup for news of online games, with two rows of buttons in one box. The dialog holds
 * the rows in separate fields, so it can show the pair that offers to play or the single one that
 * just closes.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>What has happened in the player's online games, in words and with the buttons of the twin's questions.</summary>
internal static class NoticePopup
{
    private const float ButtonWidth = 206;

    public static SceneObject Build()
    {
        var notice = new NotificationPopupDialog();
        // GoingBack is called once for the cross and again for each closing button below, as every
        // one of them needs a button of its own in the tree.
        var (play, cross) = (new Button().Calls(notice, static notice => notice.GoToGame()), notice.GoingBack());
        notice.actionableButtons = Row(
            Buttons.Plain("button.later", notice.GoingBack()).Localized().Sized(ButtonWidth, 54), Buttons.Brass("notices.play", play).Localized().Sized(ButtonWidth, 54));
        notice.nonActionableButtons = Row(Buttons.Brass("common.dialog.ok", notice.GoingBack()).Localized());
        var panel = PromptWords.Box(out notice.title, out notice.body, notice.actionableButtons, notice.nonActionableButtons).WithCross(cross);
        return Frames.Panel(panel, first: play, back: cross).For(notice).With(new VornNotifications());
    }

    private static SceneObject Row(params SceneObject[] buttons) =>
        new("Row") { new RectangleTransform(), new HorizontalLayout { Spacing = 20, Alignment = Alignment.Centre }, buttons };
}
