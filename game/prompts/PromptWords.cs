using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils;
using zyv.core.data;

namespace Tricks.Prompts;

/// <summary>The title and the message that a prompt brings in its data. In a layout group, one that is missing takes no room.</summary>
internal static class PromptWords
{
    private const float BoxWidth = 520;
    private const float Margin = 44;

    /// <summary>An ivory panel as high as title and message need, with a row of buttons below them.</summary>
    public static SceneObject Box(params SceneObject[] buttons) => new("Box")
    {
        Place.Centre(BoxWidth, 0), new Panel(Surfaces.Panel), new ContentFitter { Height = Fit.Preferred },
        new VerticalLayout { Padding = new Border(Margin, 40), Spacing = 12 },
        Title(Letters.Display(32)),
        Message(Letters.Text(20), BoxWidth - 2 * Margin),
        new SceneObject("Buttons") { new HorizontalLayout { Padding = new Border { Top = 16 }, Spacing = 20, Alignment = Alignment.Centre }, buttons },
    };

    public static SceneObject Title(TextStyle style) =>
        Texts.Line("", style, Alignment.Centre).Named("Title").With(new LayoutElement { IgnoresLayout = true }, new TitleLabel());

    /// <param name="width">Where its lines break.</param>
    public static SceneObject Message(TextStyle style, float width) => new("Message")
    {
        new Label("", style, Alignment.Centre) { SmallestFontSize = 13, Truncates = true, BlocksRays = false },
        new LayoutElement { IgnoresLayout = true, PreferredWidth = width }, new MessageLabel(),
    };

    private abstract class DataLabel<TPart> : VersionedSubscriber<TPart> where TPart : class, IVersionedModel
    {
        protected void Show(string? words)
        {
            Get<Label>()!.Text = words ?? "";
            Get<LayoutElement>()!.IgnoresLayout = string.IsNullOrEmpty(words);
        }
    }

    private sealed class TitleLabel : DataLabel<NameLookup>
    {
        protected override void dirtyUpdate() => Show(Model.Name);
    }

    private sealed class MessageLabel : DataLabel<DescriptionLookup>
    {
        // A longer one shrinks, so that the buttons below it stay in the window.
        private const float MostHeight = 440;

        protected override void dirtyUpdate()
        {
            Show(Model.Description);
            var room = Get<LayoutElement>()!;
            room.PreferredHeight = Math.Min(Get<Label>()!.HeightAt(room.PreferredWidth), MostHeight);
        }
    }
}
