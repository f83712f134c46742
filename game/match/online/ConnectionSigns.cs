using ravirorade.menus;
using ravirorade.ui;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;
using zyv.core;
using zyv.core.data;

namespace Tricks.Matches;

/// <summary>
/// What the table says of its connection to an online match: that it is being renewed, and that there is no network at all. Both
/// signs stand beside the corner's buttons, where neither cards nor their large view come, and play goes on. The lobby's screens have the first one too.
/// </summary>
internal static class ConnectionSigns
{
    /// <summary>Most cuts are mended before anybody could read of them.</summary>
    private const float BeforeReconnecting = 0.4f;

    internal static RectangleTransform BesideButtons => Place.TopLeft(138, 22, 0, 44);

    public static SceneObject[] Build()
    {
        var (reconnecting, offline) = (Coming(after: BeforeReconnecting), Coming(after: 0));
        return
        [
            new("Reconnecting", Finder.TAG)
            {
                Place.Fill(), reconnecting, new ConnectivityIcon { Animator = reconnecting },
                Reconnecting().At(BesideButtons),
            },
            new("No network", Finder.TAG)
            {
                Place.Fill(), offline, new DisconnectWarningDisplay { warningAnim = offline, warningParam = Motions.Visible },
                Alert("offline", "match.offline").At(BesideButtons),
            },
        ];
    }

    /// <summary>Over all menus, but below what they ask and tell.</summary>
    public static SceneObject OfLobby()
    {
        var coming = Coming(after: BeforeReconnecting);
        return new SceneObject("Lobby's connection")
        {
            Design.Canvas(Prompters.AboveMenus), coming, new LobbySign { Animator = coming }, Reconnecting().At(Place.TopRight(208, 22, 0, 44)),
        };
    }

    internal static SceneObject Alert(string icon, string words) =>
        Sign(Surfaces.Alert with { Radius = Surfaces.Plate.Radius }, Marks.Icon(icon, 28, Palette.Danger), words, Palette.Ink);

    private static SceneObject Reconnecting() => Sign(Surfaces.Plate with { Shadows = [] }, Marks.Spinner(28), "match.reconnecting", Palette.Porcelain);

    private static SceneObject Sign(PanelLook surface, SceneObject mark, string words, Colour ink) => new SceneObject("Sign", active: false)
    {
        new CanvasGroup { Alpha = 0, BlocksRays = false }, Parts.Coat(surface),
        new ContentFitter { Width = Fit.Preferred }, new HorizontalLayout { Padding = new Border(12, 0, 18, 0), Spacing = 10, Alignment = Alignment.Left },
        mark, new SceneObject("Words") { Texts.Fitted(words, Letters.Text(15, FontWeight.SemiBold).In(ink)) },
    }.Localized();

    internal static Animator Coming(float after) => new()
    {
        Controller = new AnimatorController()
            .State("Hidden", new Clip().On("Sign").At(0.16f, Easing.In).Alpha(0).Active(false))
            .State("Shown", new Clip().On("Sign").At(0).Active(true).At(after).Alpha(0).At(after + 0.2f, Easing.OutCubic).Alpha(1))
            .Go("Hidden", "Shown", When.On(Motions.Visible))
            .Go("Shown", "Hidden", When.Off(Motions.Visible)),
    };

    private sealed class LobbySign : VersionedView<LobbySessionProvider>
    {
        [Authored] internal Animator Animator = null!;

        public override void OnActivated()
        {
            Model = Finder.FindOrThrow<LobbySessionProvider>();
            base.OnActivated();
        }

        protected override void dirtyUpdate() => Animator.SetBool(Motions.Visible, Model!.IsOutOfTouch);
    }
}
