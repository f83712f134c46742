/*
 * Builds the plate that announces points, and the motion that brings it in and takes it away.
 * VantlePointsToastRenderer holds the two labels and the animator, and its trigger starts one of
 * two clips, with or without the message. The object carries Finder.TAG, and MoreScreens reaches
 * the toast through Finder.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using vorn.src.menus;
using zyv.core;

namespace Tricks.Older;

/// <summary>A plate that comes down at the upper edge, tells of points, and goes by itself.</summary>
internal static class PointsToast
{
    private const int Layer = 36;

    /// <summary>
    /// Both transitions wait for the same trigger, and the Description flag decides between them,
    /// so one trigger fits exactly one of the two. Nothing leads back to "Away", as each clip ends
    /// with the plate unseen.
    /// </summary>
    private static AnimatorController Motion => field ??= new AnimatorController { IsUnscaled = true }
        .State("Away")
        .State("Points", Coming(withMessage: false))
        .State("Points and why", Coming(withMessage: true))
        .GoFromAnywhere("Points and why", When.Triggered(VantlePointsToastRenderer.Achievement), When.On(VantlePointsToastRenderer.Description))
        .GoFromAnywhere("Points", When.Triggered(VantlePointsToastRenderer.Achievement), When.Off(VantlePointsToastRenderer.Description));

    public static SceneObject Build()
    {
        var toast = new VantlePointsToastRenderer { animator = new Animator { Controller = Motion } };
        return new SceneObject("Points", Finder.TAG)
        {
            Design.Canvas(Layer), toast,
            new SceneObject("Toast")
            {
                Place.Top(0, 24, 360, 64), new CanvasGroup { Alpha = 0, BlocksRays = false }, toast.animator, Parts.Coat(Surfaces.Plate),
                Marks.Icon("power", 30, Palette.Brass).At(Place.Left(18, 0, 30, 30)),
                Texts.Line("", Letters.Display(30).In(Palette.BrassLight)).Its(out toast.points).At(Place.AlongLeft(70, x: 60)),
                Texts.Line("", Letters.Text(16).In(Palette.Porcelain)).Its(out toast.message).Named("Message").At(Place.Fill(134, 0, 18, 0)),
            },
        };
    }

    /// <summary>
    /// The plate starts unseen and 40 off its place, arrives at 0.26 seconds, stays until 3 and has
    /// faded by 3.3. The message is switched on or off at 0, so words left from an earlier toast
    /// don't appear in one without a message.
    /// </summary>
    private static Clip Coming(bool withMessage) => new Clip()
        .On("Message").At(0).Active(withMessage)
        .On("").At(0).Alpha(0).Move(0, 40).At(0.26f, Easing.OutPast(0.12f)).Alpha(1).Move(0, 0).At(3).Alpha(1).At(3.3f, Easing.In).Alpha(0);
}
