using Stage;
using Stage.UI;
using Tricks.Look;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>Rows, and the window in which they scroll.</summary>
internal static class Lists
{
    private const float Gap = 6;

    // Between the window's edge and the rows, for their focus rings.
    private const float Rim = 8;

    private static readonly PanelLook Groove = PanelLook.Plain(Palette.Hex(0xe2d3ae), Round);
    private static readonly PanelLook Thumb = Inked(Palette.Hex(0xc79a45), Round, 1.8f);
    private static readonly PanelLook ThumbLit = Inked(LitBrass, Round, 1.8f);
    private static readonly RowLook Low = new(10);
    private static readonly RowLook High = new(16);

    /// <summary>With a toggle it is chosen while that is on; with a button, see <see cref="ListRow"/>.</summary>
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
                new SceneObject("Rows") { view.Content, new VerticalLayout { Spacing = Gap }, new ContentFitter { Height = Fit.Preferred }, rows },
            },
            bar,
        }.Sized(400, 360);
    }

    public static SceneObject Bar(ScrollBar? control = null)
    {
        var (bar, skin, presence) = (control ?? new ScrollBar(), new Skin(), new CanvasGroup());
        bar.Handle = Place.Fill();
        return Parts.SilentControl("Scroll bar", bar, skin,
                new SceneObject("Groove") { Parts.Coat(Groove) },
                new SceneObject("Thumb")
                {
                    bar.Handle, Parts.Coat(Thumb), skin.Coat(Mood.Hovered, ThumbLit), skin.Coat(Mood.Pressed, ThumbLit), skin.Coat(Mood.Focused, RoundRing),
                    new GoneWhenIdle { Bar = bar, Presence = presence },
                })
            .With(presence).With(new SceneObject("Reach") { Place.Fill(-6, 0, -6, 0), new HitArea() }).Sized(10, 300);
    }

    private static SceneObject Row(RowLook look, Selectable control, SceneObject[] content)
    {
        var skin = new Skin();
        var ground = new SceneObject("Ground")
        {
            skin.Coat(Mood.Hovered, look.Hovered), skin.Coat(Mood.Focused, look.Hovered), skin.Coat(Mood.Own, look.Own),
            skin.Coat(Mood.On, look.Chosen), skin.Coat(Mood.Pressed, look.Pressed),
        };
        return Parts.Control("Row", control, skin, [ground, .. content]).With(new ListRow(), new Hairline()).With(Parts.Focus(skin, look.Ring));
    }

    private sealed class RowLook(float radius)
    {
        public PanelLook Hovered { get; } = PanelLook.Plain(Colour.White.At(0.75f), radius);
        public PanelLook Pressed { get; } = PanelLook.Plain(Palette.BrassDark.At(0.12f), radius);
        public PanelLook Own { get; } = Lined(Palette.Chosen, radius, Line(Palette.BrassDark, 1.4f));
        public PanelLook Chosen { get; } = Inked(Palette.Chosen, radius);
        public PanelLook Ring { get; } = FocusRing(radius, outside: 1);
    }

    /// <summary>In the gap above a row that has another one before it.</summary>
    private sealed class Hairline : Graphic
    {
        private static readonly PanelLook Look = PanelLook.Plain(Palette.BrassDark.At(0.35f));

        public Hairline() => BlocksRays = false;

        protected override Rect PaintedArea => Rectangle.Area.Grown(Gap);

        protected override void Paint(Painter painter)
        {
            var area = Rectangle.Area;
            if (transform.Index > 0 && transform.Parent!.Children[transform.Index - 1] is { gameObject.IsActive: true } before && before.Get<Hairline>() is not null)
                painter.Panel(new Rect(area.Left + 10, area.Top + Gap / 2 - 1, area.Width - 20, 1), Look);
        }
    }

    /// <summary>Sits on the thumb, whose length tells whether all is in view.</summary>
    private sealed class GoneWhenIdle : Component, IOnResized
    {
        [Authored]
        public ScrollBar Bar { get; init; } = null!;

        [Authored]
        public CanvasGroup Presence { get; init; } = null!;

        public void OnResized() => (Presence.Alpha, Presence.BlocksRays) = Bar.Size < 1 ? (1, true) : (0, false);
    }
}

/// <summary>What a screen knows about a row, and its control doesn't.</summary>
internal sealed class ListRow : Component
{
    /// <summary>It is about the player.</summary>
    public bool IsOwn
    {
        get => Skin.Has(Mood.Own);
        set => Skin.Insist(Mood.Own, value);
    }

    /// <summary>To be set only where the row is no toggle.</summary>
    public bool IsChosen
    {
        get => Skin.Has(Mood.On);
        set => Skin.Insist(Mood.On, value);
    }

    private Skin Skin => Get<Skin>()!;
}
