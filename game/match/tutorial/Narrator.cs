/*
 * Builds the narrator's panel and stages each text on it. Build assembles the panel and keeps the
 * parts that vary in fields; initialize later takes the prompt's description key, looks up its
 * Lesson, and sets title, upshot, tips and position from it. It also asks LessonNight for
 * darkness, a wish that lasts until the panel is destroyed.
 */
using lib.ravirorade.src.localization;
using localization;
using ravirorade.match.tutorial;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Matches;

/// <summary>
/// The ivory panel from which the Quorl speaks. It takes the stand, the title and the light of its <see cref="Lesson"/>. If
/// there is a text for its key with <see cref="UpshotSuffix"/>, that follows in large letters: what to do, or to remember.
/// </summary>
internal sealed class Narrator : PromptBehaviour<TutorialPrompt>, IOnDestroyed
{
    public const string UpshotSuffix = ".upshot";

    private const float Width = 424;
    /// <summary>
    /// The layout already moves the heading in by this much, so the title's own inset subtracts it:
    /// 124 - 30 + 4 = 98, which starts the title 128 from the panel's edge, just past the
    /// portrait's width.
    /// </summary>
    private const float Margin = 30;
    private const float PortraitSize = 124;

    [Authored] private GlxLocalizer title = null!;
    [Authored] private Label upshot = null!;
    [Authored] private SceneObject leftTip = null!;
    [Authored] private SceneObject rightTip = null!;

    private LessonNight? night;

    /// <summary>
    /// Made on first use and then shared by all panels.
    /// </summary>
    private static AnimatorController PopsUp => field ??= new AnimatorController()
        .State("Away")
        .State("Here", new Clip().On("Portrait").At(0).Scale(0.85f).Turn(14).At(0.34f, Easing.OutPast(0.25f)).Scale(1).Turn(0))
        .Go("Away", "Here", When.On("Show"));

    /// <param name="buttons">In a row below the words, at the right.</param>
    public static SceneObject Build(TutorialPromptBehaviour behaviour, params SceneObject[] buttons)
    {
        var narrator = new Narrator
        {
            title = new GlxLocalizer(),
            upshot = Texts.Fitted("", Letters.Display(21), Alignment.Left),
            leftTip = Panels.Tip(Side.Left),
            rightTip = Panels.Tip(Side.Right),
        };
        // Only created here. The behaviour is handed in by the caller, and the label that this
        // localizer sits beside is built below.
        behaviour.description = new GlxLocalizer();
        var panel = new SceneObject("Narrator")
        {
            Place.Centre(Width, 0).WithPivot(0.5f, 0), new Panel(Surfaces.LessonPanel), new ContentFitter { Height = Fit.Preferred },
            new VerticalLayout { Padding = new Border(Margin, 18, Margin, 24), Spacing = 8 },
            behaviour, narrator, new Animator { Controller = PopsUp },
            narrator.leftTip.With(Apart()), narrator.rightTip.With(Apart()),
            new SceneObject("Portrait")
            {
                Place.TopLeft(-8, -64, PortraitSize, PortraitSize).WithPivot(0.5f, 0.5f), Parts.Picture("cards/medallions/KeysQuorl"), Apart(),
            },
            new SceneObject("Heading")
            {
                LayoutElement.Fixed(height: 36),
                Texts.Line("", Letters.Display(27)).At(Place.Fill(PortraitSize - Margin + 4, 0, 0, 0)).Named("Title").With(narrator.title),
            },
            new SceneObject("Words")
            {
                new Label("", Letters.Body) { LineSpacing = 1.08f, BlocksRays = false }, behaviour.description, new InputTypeLocalizationSubstitutor(),
            },
            new SceneObject("Upshot") { LayoutElement.Fixed(height: 36), narrator.upshot },
        };
        // Without buttons the row is left out altogether, or it would still take up spacing and
        // padding.
        return buttons.Length == 0 ? panel : panel.With(new SceneObject("Buttons")
        {
            new HorizontalLayout { Padding = new Border { Top = 4, Bottom = 6 }, Spacing = 14, Alignment = Alignment.Right }, buttons,
        });

        // For tips and portrait, which are placed by hand: the vertical layout would otherwise
        // stack them among the texts.
        static LayoutElement Apart() => new() { IgnoresLayout = true };
    }

    /// <summary>
    /// The night lasts while any wish is left, so this one has to go with the panel. There may have
    /// been no night, or it may be gone already.
    /// </summary>
    void IOnDestroyed.OnDestroyed() => night.OrNone()?.Release(this);

    protected override void initialize()
    {
        var key = Prompt.PromptData.GetOne<BasicDescription>().DescriptionKey;
        // For "tutorial1.intro" it looks up "tutorial1.intro.upshot". Without such a text the
        // whole row is switched off and takes no room.
        upshot.gameObject.IsActive = L.TryLocalize(key + UpshotSuffix, out var words);
        upshot.Text = words;

        var lesson = Lesson.Of(key);
        // Set for each prompt, since a lesson that waits for the other card would never see it
        // while the match is held.
        Prompt.HoldsMatch = !lesson.LetsAnswerCome;
        title.LocKey = lesson.Title;
        (leftTip.IsActive, rightTip.IsActive) = (lesson.Tip == Side.Left, lesson.Tip == Side.Right);

        // Left gives -1, so the panel hangs at 0.25 of the width with x -94; Middle gives 0.5 and
        // 0; Right gives 0.75 and 94.
        var side = lesson.Stand switch { Stand.Left => -1, Stand.Right => 1, _ => 0 };

        // It ends above the player's plate, or below the trump's chip.
        gameObject.Hung(0.5f + side / 4f, TableLook.RingHeight, x: side * 94, y: lesson.Stand == Stand.Left ? 128 : 108);

        night = Finder.TryFind<LessonNight>();
        // Even a lesson with Lit.Nothing brings the night, as the asker alone counts and the trick
        // is lifted in any case.
        night?.Fall(this, lesson.Lit);
    }
}
