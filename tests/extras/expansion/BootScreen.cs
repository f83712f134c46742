/*
 * Puts together the scene in which the expansion file is fetched. One RaviroradeObbBehaviour holds
 * the words for each stage and also gets references to the texts, the bar and the two panels that
 * it drives. Build returns the tree without entering it into a scene. Control comes back from the
 * player through two buttons, which call the behaviour to leave or to try again.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using tricks.client;
using Tricks.Look;
using Tricks.Skins;
using zyv.core.obb;
using static localization.TextLocalization;

namespace Tests;

/// <summary>The first scene of a game whose pictures must still come: what it does, how far it is, and what to do when it fails.</summary>
internal static class BootScreen
{
    /// <summary>
    /// Shared by the title, the bar and the error panel, so that they line up. Text in the panel is
    /// 80 narrower, which leaves 40 on either side.
    /// </summary>
    private const float Width = 520;

    public static SceneObject Build()
    {
        // Made before the tree, because building the tree fills in its other fields. A list of
        // words may lack a language, as most here do, but each has English to fall back on.
        var behaviour = new RaviroradeObbBehaviour
        {
            initializingTitle = [new(Locale.en_US, "One moment"), new(Locale.de_DE, "Einen Augenblick")],
            downloadingTitle = [new(Locale.en_US, "Fetching the pictures")],
            verifyingTitle = [new(Locale.en_US, "Looking at the pictures")],
            errorTitle = [new(Locale.en_US, "That didn't work")],
            networkError = [new(Locale.en_US, "The server can't be reached. Is there a network?")],
            diskError = [new(Locale.en_US, "There is too little room on this device.")],
            generalError = [new(Locale.en_US, "Something went wrong.")],
        };
        // One white pixel is enough: it is stretched over the bar, and the bar's colour tints it.
        var white = new Sprite(PictureLoader.Shared.FromPixels("white", 1, 1, [new(255, 255, 255)]));
        // The assignments and out arguments inside the initializer give the behaviour its
        // references, so a part that is taken out here leaves a field unset. The bar starts empty
        // and the error panel inactive. The buttons are 206 wide and centred 118 to either side,
        // which leaves a gap of 30 between them. Their handlers get the behaviour passed in and
        // capture nothing.
        return new SceneObject("Boot")
        {
            new EventSystem(), new PlainInputModule(), Design.Canvas(), new CanvasRayCaster(), new Panel(Palette.Table),
            new TricksObbConfiguration(), behaviour,
            Texts.Line("", Letters.Display(28).In(Palette.Porcelain), Alignment.Centre).Its(out behaviour.stateText).At(Place.Centre(Width, 40, y: -40)),
            (behaviour.showIfShouldDownload = new SceneObject("Progress")
            {
                Place.Centre(Width, 12, y: 12), new Panel(Palette.Lacquer),
                new SceneObject("Bar") { (behaviour.progressBar = new Image(white) { Colour = Palette.Brass, FillAmount = 0 }) },
            }),
            (behaviour.errorDialog = new SceneObject("Error", active: false)
            {
                Place.Centre(Width, 250), new Panel(Surfaces.Panel),
                Texts.Line("", Letters.Display(32), Alignment.Centre).Its(out behaviour.errorTitleText).At(Place.Top(0, 34, Width - 80, 44)),
                Texts.Line("", Letters.Body, Alignment.Centre).Its(out behaviour.errorBodyText).At(Place.Top(0, 98, Width - 80, 30)),
                Buttons.Plain("Exit", new Button().Calls(behaviour, static behaviour => behaviour.Event_Exit())).At(Place.Bottom(-118, 34, 206, 54)),
                Buttons.Brass("Retry", new Button().Calls(behaviour, static behaviour => behaviour.Event_HandleRetryRequest())).At(Place.Bottom(118, 34, 206, 54)),
            }),
        };
    }
}
