/*
 * Registers at start how a DuzarozuvDetailsPrompt is built, and lays out the panel that it shows.
 * The behaviour comes first, as both buttons call into it and its page is the provider placed in
 * the panel, above the picture and the renderers of name and description. The finished panel is
 * lifted over the game as a modal, with the link focused first and the close button as the way
 * back. Panel needs no behaviour, only a provider and two buttons, so a caller can wire those as
 * it likes.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.duzaRozuv.messages;

[assembly: RunAtStart(typeof(NewsDetailsTemplate), nameof(NewsDetailsTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The page behind a piece of news: its picture, and beside that all of its words and the way on.</summary>
internal static class NewsDetailsTemplate
{
    private const float Margin = 36;
    private const float PictureWidth = 400;
    /// <summary>
    /// One margin before the picture and one after it: 400 + 2 * 36 = 472. The link, the title and
    /// the text all start from here.
    /// </summary>
    private const float WordsLeft = PictureWidth + 2 * Margin;

    /// <summary>
    /// Has no fill, so that it only outlines the picture. It is laid over the window as a sibling,
    /// where the mask that rounds the picture can't cut into the line.
    /// </summary>
    private static readonly PanelLook Rim = Paints.Lined(null, 18, Paints.Line(Palette.Ink, 3));

    public static void Register() => Templates.For<DuzarozuvDetailsPrompt>(static () =>
    {
        var details = new DuzarozuvDetailPromptBehaviour { page = new SubscriptionProvider() };
        var close = new Button().Calls(details, static details => details.Event_Hide());
        details.linkButton = new Button().Calls(details, static details => details.Event_LinkClicked());
        // The link's button stands before the page in the panel, so its label is the one found
        // here. With the title in front of it, linkText would receive the title's label.
        var panel = Panel(details.page, details.linkButton, close).Its(out details.linkText);
        return OverModal.Lift(Frames.Panel(panel, first: details.linkButton, back: close).With(details));
    });

    /// <summary>Also for the older screens. Its first label is that of the link.</summary>
    /// <param name="page">Will have the page's data.</param>
    public static SceneObject Panel(SubscriptionProvider page, Button link, Button close)
    {
        var text = Lists.Scrolling(Texts.Paragraph("", Letters.Text(18)).With(new DuzaRozuvDescriptionRenderer())).Its(out ScrollView view);
        // Only left and right lead away from the bar, which leaves up and down for scrolling the
        // words.
        view.VerticalBar!.Navigation = new Navigation(NavigationMode.Horizontal);
        return new SceneObject("News")
        {
            Place.Centre(990, 560), new Panel(Surfaces.Panel),
            Buttons.Brass("", link, icon: "link").At(Place.BottomLeft(WordsLeft, Margin, 260, 54)),
            new SceneObject("Page")
            {
                Place.Fill(), page,
                new SceneObject("Picture")
                {
                    Place.AlongLeft(PictureWidth, x: Margin, top: Margin, bottom: Margin),
                    new SceneObject("Window") { Place.Fill(), new Mask { Radius = 18 }, NewsPicture.Build() }, new SceneObject("Rim") { Parts.Coat(Rim) },
                },
                Texts.Line("", Letters.Display(32)).With(new DuzaRozuvNameRenderer()).At(Place.AlongTop(48, y: Margin, left: WordsLeft, right: 84)),
                text.At(Place.Fill(WordsLeft - 8, 92, 16, 110)),
            },
            Buttons.Round("close", close).At(Place.TopRight(28, 32, 42, 42)),
        };
    }
}
