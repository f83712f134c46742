/*
 * Runs the way back as a command that darkens the screen, requests the menu scene and then
 * brightens the screen, even if the change was refused.
 */
using System.Collections;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.match.hud;

/// <summary>Leads from an online game to the menus. The game waits meanwhile, and its server is told nothing.</summary>
public sealed class PlaymatBackButton : Component, IOnStarted
{
    private bool goingBack;

    public void OnStarted()
    {
        if (MatchModel.Find().IsOfflineMatch)
            SetActive(false);
    }

    public void Back()
    {
        if (goingBack)
            return;
        // Set before the command starts, so a second press during the fade starts nothing.
        goingBack = true;
        CommandUtil.Execute(Leave());
    }

    public void SetButtonActive(bool interactable) => Get<Button>()?.Interactable = interactable;

    public void SetActive(bool active) => gameObject.IsActive = active;

    private IEnumerator Leave()
    {
        yield return MarroCameraFade.GetFadeToBlack();
        var change = new ChangeScene(SceneNames.Menus);
        yield return change;
        // A refused change makes this false, so the button works again; otherwise it stays true.
        goingBack = !change.WasRefused;
        yield return MarroCameraFade.GetFadeFromBlack();
    }
}
