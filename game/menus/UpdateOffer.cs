using marro;
using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core;

namespace Tricks.Menus;

/// <summary>The look for a newer version, and the dialog that offers one. The dialog is built only when there is something to offer.</summary>
internal static class UpdateOffer
{
    private const float Width = 560;
    private const float Margin = 44;

    // Where questions lie in the scenes that have prompts: over all but the curtain.
    private const int Layer = 30;

    public static SceneObject Build() =>
        new("Update check", Finder.TAG) { new AutoUpdateCheck { MakeDialog = MakeDialog, confirmKey = "auto.update.open", cancelKey = "button.later" } };

    private static ConfirmOrCancelDialog MakeDialog()
    {
        var dialog = new ConfirmOrCancelDialog();
        var confirm = new Button().Calls(dialog, static dialog => dialog.Event_Confirm());
        var cancel = new Button().Calls(dialog, static dialog => dialog.Event_Cancel());
        var panel = new SceneObject("Offer")
        {
            Place.Centre(Width, 0), new Panel(Surfaces.Panel), new ContentFitter { Height = Fit.Preferred },
            new VerticalLayout { Padding = new Border(Margin, 40), Spacing = 12 },
            Texts.Line("auto.update.title", Letters.Display(32), Alignment.Centre).Localized(),
            Texts.Paragraph("", Letters.Text(20), Alignment.Centre).Its(out dialog.message).With(new LayoutElement { PreferredWidth = Width - 2 * Margin }),
            new SceneObject("Buttons")
            {
                new HorizontalLayout { Padding = new Border { Top = 16 }, Spacing = 20, Alignment = Alignment.Centre },
                Buttons.Plain("Cancel", cancel).Sized(206, 54).Its(out dialog.cancelButtonLabel),
                Buttons.Brass("Confirm", confirm).Sized(206, 54).Its(out dialog.confirmButtonLabel),
            },
        };
        var frame = Frames.Panel(panel, first: confirm, back: cancel);
        (dialog.animator, frame.IsActive) = (frame.Get<Animator>()!, false);

        // A dialog's model reports to an update manager, and "Main" has no other.
        new SceneObject("Update offer", Finder.TAG) { Design.Canvas(Layer), new CanvasRayCaster(), new UpdateManager(), dialog, frame }.EnterScene();
        return dialog;
    }
}
