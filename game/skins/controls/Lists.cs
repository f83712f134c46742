using Stage;
using Stage.UI;
using Tricks.Look;
using zyv.core.util;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>Rows, and the window in which they scroll.</summary>
internal static class Lists
{
    /// <summary>Between two rows.</summary>
    public const float Gap = 6;

    // Between the window's edge and the rows, for their focus rings.
    private const float Rim = 8;

    private static readonly PanelLook Nothing = new();
    private static readonly PanelLook Groove = PanelLook.Plain(Palette.Hex(0xe2d3ae), Round);
    private static readonly PanelLook Thumb = Inked(Palette.Hex(0xc79a45), Round, 1.8f);
    private static readonly PanelLook ThumbLit = Inked(Palette.Brass, Round, 1.8f);
    private static readonly RowLook Low = new(10);
    private static readonly RowLook High = new(16);

    /// <summary>With a toggle it is chosen while that is on; with a button, see <see cref="ListRow"/>.</summary>
    /// <param name="control">A plain <see cref="Selectable"/>, if pressing the row itself does nothing.</param>
    /// <param name="content">A row lays nothing out: give each piece its place.</param>
    public static SceneObject Row(Selectable control, params SceneObject[] content) => Row(Low, control, content).Sized(360, 52);

    /// <summary>For a portrait and two lines.</summary>
    public static SceneObject HighRow(Selectable control, params SceneObject[] content) => Row(High, control, content).Sized(360, 84);

    /// <summary>More rows go below its view's <see cref="ScrollView.Content"/>. The bar shows only while there is something to scroll.</summary>
    public static SceneObject Scrolling(params SceneObject[] rows)
    {
        var bar = Bar().At(Place.AlongRight(10, x: 2, top: Rim, bottom: Rim)).Its(out ScrollBar control);
        var view = new ScrollView { Content = Place.AlongTop(0), VerticalBar = control };
        return new SceneObject("List")
        {
            new RectangleTransform(), new HitArea(), view,
            new SceneObject("Viewport")
            {
                Place.Fill(Rim, Rim, Rim + 18, Rim), new Mask { Margins = -Rim },
                new SceneObject("Rows")
                {
                    view.Content, new VerticalLayout { Spacing = Gap }, new ContentFitter { Height = Fit.Preferred },
                    new VersionedParentTransform(), rows,
                },
            },
            bar,
        }.Sized(400, 360);
    }

    /// <summary>For a long text without controls: keys and gamepads can select it, and scroll by up and down.</summary>
    public static SceneObject SelectableBar(ScrollBar control)
    {
        control.Navigation = new Navigation(NavigationMode.Horizontal);
        return Bar(control);
    }

    public static SceneObject Bar(ScrollBar? control = null)
    {
        var (bar, skin, presence) = (control ?? new ScrollBar(), new Skin(), new CanvasGroup());
        bar.Handle = Place.Fill();
        return Parts.SilentControl("Scroll bar", bar, skin,
                new SceneObject("Groove") { Parts.Coat(Groove) },
                new SceneObject("Thumb")
                {
                    bar.Handle, skin.Coats(Thumb, (Mood.Hovered, ThumbLit), (Mood.Pressed, ThumbLit)), skin.Coat(Mood.Focused, RoundRing),
                    new GoneWhenIdle { Bar = bar, Presence = presence },
                })
            .With(presence).With(new SceneObject("Reach") { Place.Fill(-6, 0, -6, 0), new HitArea() }).Sized(10, 300);
    }

    private static SceneObject Row(RowLook look, Selectable control, SceneObject[] content)
    {
        var skin = new Skin();
        var ground = new SceneObject("Ground")
        {
            skin.Coats(Nothing, (Mood.Hovered, look.Hovered), (Mood.Focused, look.Hovered), (Mood.Own, look.Own), (Mood.On, look.Chosen)),
            new SceneObject("Light") { Place.Fill(1), skin.Coats(Nothing, (Mood.Hovered, look.Light), (Mood.Pressed, look.Pressed)) },
        };
        return Parts.Control("Row", control, skin, [ground, .. content]).With(new ListRow { Gap = Gap }).With(Parts.Focus(skin, look.Ring));
    }

    private sealed class RowLook(float radius)
    {
        public PanelLook Hovered { get; } = PanelLook.Plain(Colour.White.At(0.7f), radius);

        /// <summary>Lets a row that has a colour of its own answer the pointer too.</summary>
        public PanelLook Light { get; } = PanelLook.Plain(Colour.White.At(0.25f), radius - 1);

        public PanelLook Pressed { get; } = PanelLook.Plain(Palette.BrassDark.At(0.12f), radius - 1);
        public PanelLook Own { get; } = Lined(Palette.Chosen, radius, Line(Palette.BrassDark, 1.4f));
        public PanelLook Chosen { get; } = Inked(Palette.Chosen, radius);
        public PanelLook Ring { get; } = FocusRing(radius, inside: 3);
    }

    /// <summary>Sits on the thumb, whose length tells whether all is in view.</summary>
    private sealed class GoneWhenIdle : Component, IOnStarted, IOnResized
    {
        [Authored]
        public ScrollBar Bar { get; init; } = null!;

        [Authored]
        public CanvasGroup Presence { get; init; } = null!;

        public void OnStarted() => OnResized();

        public void OnResized()
        {
            (Presence.Alpha, Presence.BlocksRays) = Bar.Size < 1 ? (1, true) : (0, false);

            // Or the focus would vanish into a bar that can't be seen.
            if (Bar.Navigation.Mode != NavigationMode.None)
                Presence.Interactable = Bar.Size < 1;
        }
    }
}
