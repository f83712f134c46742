using ravirorade.menus;
using ravirorade.menus.commands;
using Stage;
using Tricks.Motion;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompters;

namespace Tricks.Older;

/// <summary>
/// Opens the older home screen when nothing else shows: at the start, and after a screen that hid with nothing beneath it. Once the
/// landing menu has opened, after a match, the scene is that menu's.
/// </summary>
internal sealed class HomeWhenEmpty : Component, IEveryFrame
{
    // Between one screen and the next, the room is empty for a few frames.
    private const float Patience = 0.25f;

    /// <summary>In seconds. On a busy machine a frame can last as long as the patience.</summary>
    private const float LongestFrame = 1 / 30f;

    private float emptyFor;

    private static bool IsBusy => MarroCameraFade.IsBlack() || Finder.FindOrThrow<ClickShield>().shield.BlocksRays
        || Finder.FindOrThrow<VornSpinner>() is { Animator: { } waiting } && waiting.GetBool(Motions.Visible)
        || CommandRegistry.IsRunning<ChangeScene>() || CommandRegistry.IsRunning<RunLandingFlow>();

    private static bool IsEmpty => !Scenes.FindAll<DialogRenderer>().Exists(static dialog => dialog.Visible)
        && !Scenes.FindAll<GenericPrompter>().Exists(static prompter => prompter.CurrentPrompt is not null);

    public void EveryFrame()
    {
        if (Scenes.FindAll<GenericPrompter>().Exists(static prompter => prompter.CurrentPrompt is ravirorade.menus.prompts.LandingPrompt))
        {
            enabled = Get<OlderLobby>()!.enabled = false;
            return;
        }

        emptyFor = IsBusy || !IsEmpty ? 0 : emptyFor + Math.Min(Clock.UnscaledFrameTime, LongestFrame);
        if (emptyFor > Patience)
        {
            emptyFor = 0;
            CommandUtil.Execute(Finder.FindOrThrow<DefaultDialogRenderer>().Show());
        }
    }
}
