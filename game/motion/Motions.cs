using ravirorade.menus;
using Stage.Animation;
using static ravirorade.match.tutorial.TutorialPromptBehaviour;
using static tricks.match.TrickMeterCurrentPlayerRotationRenderer;
using static tricks.match.TrickMeterPipRenderer;

namespace Tricks.Motion;

/// <summary>
/// The animations that screens share: <c>new Animator { Controller = Motions.Panel }</c>. Each is built when it is first asked for.
/// </summary>
internal static class Motions
{
    /// <summary>The flag of <see cref="Panel"/>, <see cref="Veil"/> and <see cref="Mark"/>.</summary>
    public const string Visible = "Visible";

    /// <summary>The trigger of <see cref="Shake"/> and <see cref="Prompt"/>.</summary>
    public const string Nudge = "Nudge";

    private const string ShutterBlades = "Room/Clockwork/Shutter/Blades";

    /// <summary>Comes and goes with a wooden slide. Its object needs a canvas group, and grows from its pivot.</summary>
    public static AnimatorController Panel => field ??= AnimatorController.ShownAndHidden(
        FadeIn().At(0).Sound(GameSounds.PanelOpen).At(0.26f, Easing.OutPast(0.12f)).Scale(1),
        FadeOut().At(0).Sound(GameSounds.PanelClose).At(0.16f, Easing.In).Scale(0.94f),
        Visible);

    /// <summary>Only fades, in step with a panel: the night behind it, the curtain between scenes. Needs a canvas group.</summary>
    public static AnimatorController Veil => field ??= AnimatorController.ShownAndHidden(FadeIn(), FadeOut(), Visible);

    /// <summary>For a menu that fills the window: it goes as softly as it comes, since one fades into another. Needs a canvas group.</summary>
    public static AnimatorController Screen => field ??= AnimatorController.ShownAndHidden(
        new Clip().At(0).BlocksRays(true).At(0.24f, Easing.Swing).Alpha(1),
        new Clip().At(0.24f, Easing.Swing).Alpha(0).BlocksRays(false),
        Visible);

    /// <summary>
    /// For the hand-over, with a canvas group: the clock's shutter winds shut as it fades in. It takes longer to open than a double
    /// click lasts, since its button lies over the hand.
    /// </summary>
    public static AnimatorController Shutter => field ??= AnimatorController.ShownAndHidden(
        new Clip().At(0).Sound(GameSounds.PanelOpen).Alpha(0).At(0.26f, Easing.OutCubic).Alpha(1)
            .On(ShutterBlades).At(0).Turn(40).At(0.36f, Easing.OutPast(0.06f)).Turn(0),
        new Clip().At(0).Sound(GameSounds.PanelClose).Alpha(1).At(0.3f, Easing.InOut).Alpha(0).At(0.42f).Alpha(0)
            .On(ShutterBlades).At(0).Turn(0).At(0.3f, Easing.In).Turn(40),
        Visible);

    /// <summary>Snaps round what has been chosen, and is gone at once. Needs a canvas group at alpha 0.</summary>
    public static AnimatorController Mark => field ??= AnimatorController.ShownAndHidden(
        new Clip().At(0).Scale(0.86f).At(0.14f, Easing.OutPast(0.12f)).Alpha(1).Scale(1), new Clip().At(0.06f).Alpha(0), Visible);

    /// <summary>Pops up on a button behind which somebody waits for an answer. Needs a canvas group at alpha 0.</summary>
    public static AnimatorController PendingRequests => field ??= AnimatorController.ShownAndHidden(
        new Clip().At(0).Scale(0.4f).At(0.1f, Easing.InOut).Alpha(1).Scale(1.3f).At(0.18f, Easing.InOut).Scale(1), new Clip().At(0.18f, Easing.In).Alpha(0),
        PendingFriendRequestRenderer.PendingRequests);

    /// <summary>Fades in by itself, and nobody waits for it. Needs a canvas group at alpha 0.</summary>
    public static AnimatorController Notice => field ??= AnimatorController.Playing(new Clip().At(0.26f, Easing.OutCubic).Alpha(1), unscaled: true);

    /// <summary>A <see cref="Notice"/> for what is mostly over before anybody could read it.</summary>
    public static AnimatorController LateNotice => field ??= AnimatorController.Playing(
        new Clip().At(0.3f).Alpha(0).At(0.8f, Easing.InOut).Alpha(1), unscaled: true);

    /// <summary>For the place of a taken trick: its child "Mark" pops when the flag "Show" goes on, and shrinks away when that goes off.</summary>
    public static AnimatorController SocketPop => field ??= new AnimatorController()
        .State("Empty")
        .State("Taken", new Clip().On("Mark").At(0).Active(true).Scale(0.4f).At(0.1f, Easing.InOut).Scale(1.3f).At(0.18f, Easing.InOut).Scale(1))
        .State("Cleared", new Clip().On("Mark").At(0).Active(true).At(0.18f, Easing.In).Scale(0))
        .GoFromAnywhere("Taken", When.On(Show))
        .Go("Taken", "Cleared", When.Off(Show))
        .Go("Cleared", "Empty");

    /// <summary>For the pointer as it is drawn, at the player. Its flag is the opponent's "PlayerTurnActive"; it signals "Unblock" after each half turn.</summary>
    public static AnimatorController TurnPointer => field ??= new AnimatorController()
        .State("Unmoved")
        .State("Opponent", PointerTo(180))
        .State("Player", PointerTo(0))
        .GoFromAnywhere("Opponent", When.On(PlayerTurnActive))
        .Go("Opponent", "Player", When.Off(PlayerTurnActive));

    /// <summary>For a graphic that is clear until its player's "PlayerTurnActive" goes on.</summary>
    public static AnimatorController TurnGlow => field ??= new AnimatorController()
        .State("Unlit")
        .State("Lit", new Clip().At(0.2f, Easing.Out).Alpha(1))
        .State("Faded", new Clip().At(0.2f, Easing.Out).Alpha(0))
        .GoFromAnywhere("Lit", When.On(PlayerTurnActive))
        .Go("Lit", "Faded", When.Off(PlayerTurnActive));

    /// <summary>Says no, sideways.</summary>
    public static AnimatorController Shake => field ??= new AnimatorController()
        .State("Still")
        .State("Shaking", new Clip().At(0).Move(0, 0)
            .At(0.05f, Easing.Out).Move(-7, 0).At(0.13f, Easing.Swing).Move(6, 0).At(0.21f, Easing.Swing).Move(-3, 0).At(0.28f, Easing.Swing).Move(0, 0))
        .GoFromAnywhere("Shaking", When.Triggered(Nudge))
        .Go("Shaking", "Still");

    /// <summary>
    /// For the table's prompt, with a canvas group at alpha 0: it fades in with its flag "Show", and swells when it is nudged. It goes at
    /// once, as its words do, and stays away while the narrator speaks.
    /// </summary>
    public static AnimatorController Prompt => field ??= new AnimatorController()
        .State("Hidden")
        .State("Shown", new Clip().At(0).Scale(0.96f).At(0.14f, Easing.OutCubic).Alpha(1).Scale(1))
        .State("Nudged", new Clip().At(0).Alpha(1).At(0.12f, Easing.Out).Scale(1.1f).At(0.36f, Easing.InOut).Scale(1))
        .Go("Hidden", "Shown", When.On(Show), When.Off(HideForTutorial))
        .GoFromAnywhere("Hidden", When.Off(Show))
        .GoFromAnywhere("Hidden", When.On(HideForTutorial))
        .GoFromAnywhere("Nudged", When.Triggered(Nudge), When.Off(HideForTutorial));

    /// <summary>For a chat whose child "Sheet", with a canvas group at alpha 0, unfolds unless the flag "Minimize" is on.</summary>
    public static AnimatorController Chat => field ??= new AnimatorController { IsUnscaled = true }
        .State("Minimized", new Clip().On("Sheet").At(0.14f, Easing.In).Alpha(0).Scale(0.9f).Active(false))
        .State("Open", new Clip().On("Sheet").At(0).Active(true).At(0.2f, Easing.OutCubic).Alpha(1).Scale(1))
        .Go("Minimized", "Open", When.Off("Minimize"))
        .Go("Open", "Minimized", When.On("Minimize"));

    /// <summary>For the spinner's twelve teeth: the lit one steps on eight times a second.</summary>
    public static AnimatorController Spinner => field ??= AnimatorController.Playing(
        new Clip { Loops = true }.At(0).Turn(0).At(12 / 8f, Easing.Steps(12)).Turn(-360), unscaled: true);

    /// <summary>For the lock of the sign-in room: its key turns to the other side and back, over and over.</summary>
    public static AnimatorController KeyTurning => field ??= AnimatorController.Playing(
        new Clip { Loops = true }.On("Key").At(0).Turn(0).At(0.7f, Easing.InOut).Turn(64).At(0.9f).Turn(64).At(1.6f, Easing.InOut).Turn(0).At(1.8f).Turn(0),
        unscaled: true);

    /// <summary>Swings upwards from where it stands. To send it elsewhere, move its parent.</summary>
    public static AnimatorController LessonPointer => field ??= AnimatorController.Playing(
        new Clip { Loops = true }.At(0).Move(0, 0).At(0.55f, Easing.Swing).Move(0, 8).At(1.1f, Easing.Swing).Move(0, 0), unscaled: true);

    private static Clip FadeIn() => new Clip().At(0).BlocksRays(true).At(0.26f, Easing.OutCubic).Alpha(1);

    private static Clip FadeOut() => new Clip().At(0.16f, Easing.In).Alpha(0).BlocksRays(false);

    // The tock falls on the moment at which the pointer first passes its mark.
    private static Clip PointerTo(float degrees) => new Clip()
        .At(0.1f).Sound(GameSounds.Pointer)
        .At(0.45f, Easing.OutPast(0.12f)).Turn(degrees).Signal(Signals.Unblock);
}
