using System.Collections;
using marro.matchMaking.commands;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core.commands;
using zyv.core.notifications;

namespace ravirorade.menus;

/// <summary>Tells of an online game, and may offer to open it. A player who has turned one such offer down gets no further one in this scene.</summary>
public class NotificationPopupDialog : DialogRenderer
{
    [Authored] internal Label? title;
    [Authored] internal Label body = null!;

    /// <summary>Holds the buttons for a notice with a game to open.</summary>
    [Authored] internal SceneObject? actionableButtons;

    [Authored] internal SceneObject? nonActionableButtons;

    private NotificationPopupData? popupData;
    private bool goingToGame;

    /// <summary>Otherwise a notice is better kept for another visit.</summary>
    internal bool shouldShow { get; private set; } = true;

    public void Show(NotificationPopupData data)
    {
        popupData = data;
        StartRoutine(ShowOnStack());
    }

    public override IEnumerator ShowOnStack()
    {
        if (!shouldShow || popupData is null)
            yield break;
        goingToGame = false;
        title?.Text = popupData.Title;
        body.Text = popupData.Body;
        actionableButtons?.IsActive = popupData.IsActionable;
        nonActionableButtons?.IsActive = !popupData.IsActionable;

        // It lies over a screen, from which the player then goes on.
        var screen = Top;
        yield return base.ShowOnStack();
        Top = screen;
    }

    public override void Hide()
    {
        if (popupData is { IsActionable: true })
            shouldShow = false;
        popupData = null;
        base.Hide();
    }

    /// <summary>Once for each notice, however often the button is pressed.</summary>
    public void GoToGame()
    {
        if (goingToGame || popupData is not { IsActionable: true, GameID: { } gameID })
            return;
        goingToGame = true;
        if (Get<VornNotifications>() is { } notifications)
            notifications.GoToGame();
        else
            CommandUtil.Execute(new MoveToPBMPlaymat(gameID));
    }

    /// <summary>With that the player has read the notice.</summary>
    protected override void reactToBackKey()
    {
        if (Get<VornNotifications>() is { } notifications)
            notifications.AcknowledgeNotification();
        else
            Hide();
    }
}
