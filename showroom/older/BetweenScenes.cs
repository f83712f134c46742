using marro;
using marro.match.hud;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using zyv.core;

namespace Tricks.Older;

/// <summary>What the older screens need while one scene gives way to another: a curtain of their own, and the games that the player has gone through.</summary>
internal static class BetweenScenes
{
    /// <summary>Below the game's own curtain, which may fall in front of it.</summary>
    private const int Layer = 39;

    public static void Install()
    {
        var curtain = new ObelView { Animator = new Animator { Controller = Motions.Veil } };
        new SceneObject("Between older scenes", Finder.TAG)
        {
            new marro.OlderMenus(), new NextGameProvider(), new SceneTransitionManager { curtain = curtain }, Design.Canvas(Layer), new CanvasRayCaster(),
            new SceneObject("Curtain") { Place.Fill(), new CanvasGroup { Alpha = 0, BlocksRays = false }, curtain.Animator, curtain, Ground.Build() },
        }.EnterScene().SurviveSceneChanges();
    }
}
