/*
 * Runs the static fades of MarroCameraFade against a curtain built by hand and checks the alpha
 * they leave and what IsBlack reports.
 */
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;
using zyv.core;
using zyv.core.commands;

namespace Tests;

public sealed class MarroCameraFadeTests : ClientTest
{
    [Test]
    public void A_fade_ends_when_the_curtain_has_arrived()
    {
        var (group, curtain) = (new CanvasGroup { Alpha = 0 }, new ObelView());
        var fades = AnimatorController.ShownAndHidden(new Clip().At(0.5f).Alpha(1), new Clip().At(0.5f).Alpha(0));
        new SceneObject("Curtain", Finder.TAG) { group, new Animator { Controller = fades }, curtain, new SceneTransitionManager { curtain = curtain } }.EnterScene();

        // Black is asked for twice, so a fade towards the state already reached must also finish,
        // or RunUntil would wait for it in vain.
        foreach (var toBlack in (bool[])[true, true, false])
        {
            var fade = CommandUtil.Execute(toBlack ? MarroCameraFade.GetFadeToBlack() : MarroCameraFade.GetFadeFromBlack());
            Host.RunUntil(() => fade.IsDone);
            Assert.That((group.Alpha, MarroCameraFade.IsBlack()), Is.EqualTo((toBlack ? 1f : 0f, toBlack)));
        }
    }

    /// <summary>
    /// The first MoveNext returns false, so the caller goes on in the same frame, and IsBlack is
    /// true although the fade was one from black.
    /// </summary>
    [Test]
    public void Without_a_curtain_nobody_waits() =>
        Assert.That((MarroCameraFade.GetFadeFromBlack().MoveNext(), MarroCameraFade.IsBlack()), Is.EqualTo((false, true)));
}
