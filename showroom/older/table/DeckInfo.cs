/*
 * Shows a short text over the table while the deck is held. On adds a hold area to the deck and
 * returns a canvas with an InfoViewManager, which the caller must put into the scene. The manager
 * gets a template view whose animator fades it in and, once triggered to go, fades it out and has
 * it destroyed.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using vorn.src.menus;
using zyv.core;

namespace Tricks.Older;

/// <summary>Says what the deck is, for as long as somebody holds it.</summary>
internal static class DeckInfo
{
    /// <summary>
    /// Built at first use and then shared by the views. The destroying call stands at the end of
    /// the fade of 0.16 seconds; without it a faded view would stay in the scene.
    /// </summary>
    private static AnimatorController Words => field ??= new AnimatorController()
        .State("Shown", new Clip().At(0.12f, Easing.Out).Alpha(1))
        .State("Gone", new Clip().At(0.16f, Easing.In).Alpha(0).Call<InfoView>(static view => view.DestroyFromAnimation()))
        .Go("Shown", "Gone", When.Triggered(InfoView.Out));

    /// <returns>What the scene needs besides.</returns>
    public static SceneObject On(Deck deck, Camera camera)
    {
        deck.gameObject.Add(new SceneObject("Hold") { Place.Fill(), new HitArea(), new ShowInfoViewOnTapAndHold { viewString = "older.deck", offset = new Vector3(70, 60, 0) } });
        var views = new InfoViewManager { cam = camera, canvasRect = Place.Fill(), defaultViewPrefab = Template() };
        // One transform serves as canvasRect and container, so it is placed in the tree just once,
        // under Views.
        views.container = views.canvasRect;
        return new SceneObject("Info views", Finder.TAG)
        {
            Design.Canvas(OlderDialogs.Layer), views, new SceneObject("Views") { views.container },
            new SceneObject("Templates", active: false) { views.defaultViewPrefab.gameObject },
        };
    }

    private static InfoView Template()
    {
        var view = new InfoView { anim = new Animator { Controller = Words } };
        view.label = new Label("", Letters.Text(15.5f).In(Palette.Porcelain), Alignment.Centre) { Wraps = false, Margins = new Border(14, 0), BlocksRays = false };
        // The object needs no variable: the view is one of its components and leads to it by
        // gameObject. Alpha starts at 0 for the fade to begin from, and the width follows the
        // unwrapped label.
        _ = new SceneObject("Info")
        {
            Place.BottomLeft(0, 0, 0, 38), new ContentFitter { Width = Fit.Preferred }, new CanvasGroup { Alpha = 0, BlocksRays = false },
            Parts.Coat(Surfaces.Tooltip), view.label, view.anim, view,
        };
        return view;
    }
}
