using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.ui.prompt.behaviours;

[assembly: RunAtStart(typeof(TermsTemplate), nameof(TermsTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The terms of use. Whoever only reads them has the whole panel for the text.</summary>
internal static class TermsTemplate
{
    public static void Register() => Templates.For<EulaPrompt>(static () =>
    {
        var terms = new EulaPromptBehaviour { proceedWithRequirementsButton = new Button(), acceptTerms = new Toggle(), requestMarketing = new Toggle() };
        terms.proceedWithRequirementsButton.Calls(terms, static terms => terms.Event_AcceptTerms());
        var close = new Button().Calls(terms, static terms => terms.Event_Dismiss());
        var panel = Panel(close, terms.acceptTerms, terms.requestMarketing, terms.proceedWithRequirementsButton);
        return Frames.Panel(panel, back: close).With(terms, new PanelCrossFade(), new FirstFocus { Deciding = terms.acceptTerms, Reading = panel.GetBelow<ScrollBar>()! });
    });

    /// <summary>Nobody can go on who hasn't accepted.</summary>
    public static SceneObject Panel(Button close, Toggle accept, Toggle requestNews, Button proceed) =>
        Panels.Titled("settings.terms", close).Localized().Sized(780, 704).With(new SceneObject("Content")
        {
            Place.Fill(32, 96, 20, 36), new VerticalLayout(),
            Text().With(new LayoutElement { PreferredHeight = 100, FlexibleHeight = 1 }),
            // Else the upper half of a line of text would seem to belong to what stands below.
            new SceneObject("Edge") { LayoutElement.Fixed(height: 1.4f), Parts.Coat(PanelLook.Plain(Palette.BrassDark.At(0.6f))) },
            new SceneObject("Decision")
            {
                new VerticalLayout { Padding = new Border(8, 10, 20, 0), Spacing = 6 },
                Toggles.Row("terms.accept", accept.Calls(proceed, static (proceed, accepts) => proceed.Interactable = accepts)).Localized(),
                Toggles.Row("terms.news", requestNews).Localized(),
                Buttons.Brass("terms.continue", proceed).Localized().Sized(200, 56),
            },
        });

    private static SceneObject Text()
    {
        var text = Lists.Scrolling(Texts.Paragraph("terms.text", Letters.Text(16)).Localized()).Its(out ScrollView view);

        // Nothing in the text can be selected, so keys must be able to scroll it.
        view.VerticalBar!.Navigation = new Navigation(NavigationMode.Horizontal);
        return text;
    }

    /// <summary>Whoever reads only wants to scroll.</summary>
    private sealed class FirstFocus : PromptBehaviour<EulaPrompt>
    {
        [Authored]
        public Selectable Deciding { get; init; } = null!;

        [Authored]
        public Selectable Reading { get; init; } = null!;

        protected override void initialize() => FocusRank.MarkFirst(Prompt.ActionRequired ? Deciding : Reading);
    }
}
