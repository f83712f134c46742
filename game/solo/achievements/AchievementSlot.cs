/*
 * Shows one achievement as a row and animates it as its count rises or the row comes and goes.
 * Build assembles the scene object and wires the parts that the base class drives. Render works
 * out the face first, and the overrides for name and icon then read it; ShowCount decides between
 * the look of an open row and that of a completed one. Before a count or an exit plays, the row is
 * scrolled into view.
 */
using System.Collections;
using offlineChallenges;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using vorn.src.challenges;

namespace Tricks.Solo;

/// <summary>A row of the list: a portrait, a name, what to do, and how far the player has come. Once that is all the way, a tick, and full colours.</summary>
internal sealed class AchievementSlot : ChallengeRenderer
{
    /// <summary>
    /// The layout starts at this height, and the motions for leaving and coming start and end at
    /// it, so a change here keeps them in step.
    /// </summary>
    private const float Height = 76;
    /// <summary>
    /// Shared by name, task and hairline, so that they line up. The portrait ends at 4 + 60 = 64,
    /// which leaves a gap of 10.
    /// </summary>
    private const float WordsLeft = 74;

    private static readonly PanelLook Hairline = PanelLook.Plain(Palette.BrassDark.At(0.35f));
    private static readonly PanelLook Seal = Paints.Inked(Palette.Brass, Paints.Round);
    private static readonly PanelLook OnlineDisc = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 1.6f));

    private readonly Label task = Texts.Fitted("", Letters.Text(15).In(Palette.QuietInk), Alignment.Left);
    private readonly ProgressBar bar = new();
    private readonly SceneObject veil = new("Veil") { Place.Fill(-0.5f), Parts.Coat(Surfaces.PortraitVeil) };
    private readonly SceneObject online = new("Online") { Place.BottomRight(-4, -2, 24, 24), Parts.Coat(OnlineDisc), Centred("globe", 17, Palette.BrassLight) };
    private readonly SceneObject tick = new("Tick") { Place.TopRight(10, 10, 30, 30), Parts.Coat(Seal), Centred("tick", 20, Palette.Ink) };

    /// <summary>
    /// Null until the first Render. NameOf and IconOf read it without a check.
    /// </summary>
    private AchievementFace face = null!;

    /// <summary>The count jumps at each step. A completed row shows off its tick, fades, and lets the others close up.</summary>
    private static AnimatorController Motion => field ??= new AnimatorController { IsUnscaled = true }
        .State("Rest")
        .State("Counting", new Clip().On("Progress").At(0).Scale(1.12f).At(0.18f, Easing.Out).Scale(1).Sound(GameSounds.Point))
        .State("Leaving", new Clip().At(0).Sound(GameSounds.LastPoint).At(0.6f).Alpha(1).At(0.8f).Alpha(0)
            .Set<LayoutElement>(row => row.PreferredHeight, Height).At(1, Easing.InOut).Set<LayoutElement>(row => row.PreferredHeight, 0).Signal(Unblock)
            .On("Tick").At(0).Scale(1).At(0.15f, Easing.Out).Scale(1.4f).At(0.4f, Easing.InOut).Scale(1))
        .State("Coming", new Clip().At(0.2f, Easing.InOut).Set<LayoutElement>(row => row.PreferredHeight, Height).Alpha(0).At(0.4f).Alpha(1).Signal(Unblock))
        .GoFromAnywhere("Leaving", When.Triggered(OutroTrigger))
        .GoFromAnywhere("Coming", When.Triggered(IntroTrigger))
        .GoFromAnywhere("Counting", When.Triggered(ChallengeProgressProperty));

    public static AchievementSlot Build()
    {
        var slot = new AchievementSlot
        {
            nameRenderer = Texts.Fitted("", Letters.Display(21), Alignment.Left),
            iconRenderer = new Image { BlocksRays = false },
            progressRenderer = Texts.Fitted("", Letters.Display(17), Alignment.Right),
            animator = new Animator { Controller = Motion },
            CountUpTick = 0.1f,
        };
        // The scene object needs no variable: the slot is a component in it, and callers reach it
        // through the slot's gameObject.
        _ = new SceneObject("Achievement")
        {
            new RectangleTransform(), new LayoutElement { PreferredHeight = Height }, new CanvasGroup(), slot.animator, slot,
            new SceneObject("Portrait") { Place.Left(4, 0, 60, 60), slot.iconRenderer, slot.veil, slot.online },
            new SceneObject("Name") { Place.AlongTop(30, y: 11, WordsLeft, right: 140), slot.nameRenderer },
            new SceneObject("Task") { Place.AlongTop(24, y: 40, WordsLeft), slot.task },
            new SceneObject("Progress")
            {
                Place.TopRight(10, 14, 130, 24),
                new SceneObject("Count") { Place.Fill(0, 0, 72, 0), slot.progressRenderer }, Marks.Progress(slot.bar).At(Place.Right(0, 0, 64, 12)),
            },
            slot.tick,
            new SceneObject("Hairline") { Place.AlongBottom(1.2f, y: 0, WordsLeft, right: 10), Parts.Coat(Hairline) },
        };
        return slot;
    }

    public override void Render(ChallengeDefinition challenge)
    {
        // Must come before the base call, because NameOf and IconOf answer from this face. Set
        // later, they would give the previous achievement's name and portrait, or fail on a new
        // row.
        face = AchievementFace.Of(challenge);
        (task.Text, online.IsActive) = (face.Task, face.IsOnline);
        base.Render(challenge);
    }

    public override IEnumerator CountUp() => InView(base.CountUp());

    public override IEnumerator TransitionOut() => InView(base.TransitionOut());

    protected override string NameOf(ChallengeDefinition challenge) => face.Name;

    protected override Sprite IconOf(ChallengeDefinition challenge) => face.Portrait;

    /// <summary>
    /// At 2 of 5 the bar stands at 0.4, the portrait is veiled and the tick hidden. At 5 of 5 the
    /// tick takes the corner where count and bar were, and the veil lifts.
    /// </summary>
    protected override void ShowCount(int count, int required)
    {
        base.ShowCount(count, required);
        // Without the cast this would be a whole-number division, and the bar would stay at 0
        // until the last step.
        bar.Done = (float)count / required;
        tick.IsActive = count == required;
        // The switch goes to the bar's parent, not to the bar alone, so the group that holds it
        // disappears as a whole.
        veil.IsActive = bar.transform.Parent!.gameObject.IsActive = count < required;
    }

    private static SceneObject Centred(string icon, float size, Colour colour) => Marks.Icon(icon, size, colour).At(Place.Centre(size, size));

    /// <summary>
    /// This is no iterator itself, so the scrolling happens at once when CountUp or TransitionOut
    /// is called, not at the first step of the returned motion. The row must lie inside a
    /// ScrollView.
    /// </summary>
    private IEnumerator InView(IEnumerator motion)
    {
        GetAbove<ScrollView>()!.Reveal((RectangleTransform)transform);
        return motion;
    }
}
