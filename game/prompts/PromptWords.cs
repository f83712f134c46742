using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils;
using zyv.core.data;
using zyv.core.input.ui.selectable.advancedNavigation;

namespace Tricks.Prompts;

/// <summary>The title and the message that a prompt brings in its data. In a layout group, one that is missing takes no room.</summary>
internal static class PromptWords
{
    private const float BoxWidth = 520;
    private const float Margin = 44;

    private static readonly TextStyle BoxTitle = Letters.Display(32);

    public static TextStyle BoxMessage { get; } = Letters.Text(20);

    /// <summary>An ivory panel as high as title and message need, with a row of buttons below them. A long message scrolls.</summary>
    public static SceneObject Box(params SceneObject[] buttons) =>
        Box(Title(BoxTitle), ScrollingMessage(BarAbove([.. buttons.SelectMany(static button => button.GetAllBelow<Selectable>())])), buttons);

    /// <summary>The same, for a prompt that brings no words: the template names them.</summary>
    public static SceneObject Box(string titleKey, string messageKey, params SceneObject[] buttons)
    {
        foreach (var button in buttons)
            button.Add<AdvancedSelectableNavigation>();
        return Box(Texts.Line(titleKey, BoxTitle, Alignment.Centre), Texts.Paragraph(messageKey, BoxMessage, Alignment.Centre), buttons).Localized();
    }

    /// <summary>The same, for an older dialog, which writes its words itself.</summary>
    public static SceneObject Box(out Label title, out Label message, params SceneObject[] buttons) =>
        Box(Texts.Line("", BoxTitle, Alignment.Centre).Its(out title), Texts.Paragraph("", BoxMessage, Alignment.Centre).Its(out message), buttons);

    /// <summary>The round button that closes a <see cref="Box"/>, in its corner.</summary>
    public static SceneObject WithCross(this SceneObject box, Button close)
    {
        var cross = Buttons.Round("close", close).At(Place.TopRight(26, 26, 42, 42));
        (cross.Get<LayoutElement>() ?? cross.Add<LayoutElement>()).IgnoresLayout = true;

        // A title with a long name in it shrinks before it reaches the cross.
        box.GetBelow<Label>()!.Margins = new Border(40, 0);

        // It stands too far aside for arrows to find by themselves.
        foreach (var way in box.GetAllBelow<AdvancedSelectableNavigation>())
            way.NavigateUp.TargetSelectables.Add(close);
        return box.With(cross);
    }

    public static SceneObject Title(TextStyle style) =>
        Texts.Line("", style, Alignment.Centre).Named("Title").With(new LayoutElement { IgnoresLayout = true }, new TitleLabel());

    /// <summary>For a few lines in a frame without controls: more shrink, and are cut off in the end.</summary>
    /// <param name="width">Where its lines break.</param>
    public static SceneObject Message(TextStyle style, float width) => new("Message")
    {
        new Label("", style, Alignment.Centre) { SmallestFontSize = 13, Truncates = true, BlocksRays = false },
        new LayoutElement { IgnoresLayout = true, PreferredWidth = width }, new MessageLabel(),
    };

    private static SceneObject Box(SceneObject title, SceneObject message, SceneObject[] buttons) => new("Box")
    {
        Place.Centre(BoxWidth, 0), new Panel(Surfaces.Panel), new ContentFitter { Height = Fit.Preferred },
        new VerticalLayout { Padding = new Border(Margin, 40), Spacing = 12 },
        title, message,
        new SceneObject("Buttons") { new HorizontalLayout { Padding = new Border { Top = 16 }, Spacing = 20, Alignment = Alignment.Centre }, buttons },
    };

    private static SceneObject ScrollingMessage(SceneObject bar)
    {
        var view = new ScrollView { Content = Place.AlongTop(0), VerticalBar = bar.Get<ScrollBar>(), Movement = ScrollMovement.Clamped };
        var words = new SceneObject("Words")
        {
            view.Content, new Label("", BoxMessage, Alignment.Centre) { BlocksRays = false }, new ContentFitter { Height = Fit.Preferred },
        };
        return new SceneObject("Message")
        {
            new HitArea(), view, new LayoutElement { IgnoresLayout = true, PreferredWidth = BoxWidth - 2 * Margin }, new MessageLabel(),
            new SceneObject("Viewport") { Place.Fill(), new Mask { Margins = new Border(-4, 0) }, words },
            bar.At(Place.AlongRight(10, x: -Margin / 2)),
        };
    }

    /// <summary>It stands too far aside for arrows to find by themselves: up leads to it, and left or right back.</summary>
    private static SceneObject BarAbove(Selectable[] buttons)
    {
        var bar = Lists.SelectableBar(new ScrollBar { Size = 1 }).Its(out ScrollBar control);
        control.Navigation = new Navigation(NavigationMode.Explicit) { Left = buttons.LastOrDefault(), Right = buttons.LastOrDefault() };
        foreach (var button in buttons)
            button.gameObject.Add<AdvancedSelectableNavigation>().NavigateUp.TargetSelectables.Add(control);
        return bar;
    }

    private abstract class DataLabel<TPart> : VersionedSubscriber<TPart> where TPart : class, IVersionedModel
    {
        protected void Show(string? words)
        {
            GetBelow<Label>()!.Text = words ?? "";
            Get<LayoutElement>()!.IgnoresLayout = string.IsNullOrEmpty(words);
        }
    }

    private sealed class TitleLabel : DataLabel<NameLookup>
    {
        protected override void dirtyUpdate() => Show(Model.Name);
    }

    private sealed class MessageLabel : DataLabel<DescriptionLookup>
    {
        // So that the buttons below it stay in the window.
        private const float MostHeight = 440;

        protected override void dirtyUpdate()
        {
            Show(Model.Description);
            var room = Get<LayoutElement>()!;
            room.PreferredHeight = Math.Min(GetBelow<Label>()!.HeightAt(room.PreferredWidth), MostHeight);
        }
    }
}
