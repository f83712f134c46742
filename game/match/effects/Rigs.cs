using marro;
using obel.drisk;
using Stage;
using Stage.Animation;
using zyv.core.prefabs.implementations.byflavor;

namespace Tricks.Matches;

/// <summary>
/// The frame that the effects on cards share. A rig shows nothing until its <see cref="EffectOnCard"/> gives the word, then plays its
/// clip once, and completes at the clip's last moment. Its looks lie below "Root", in the card's own units.
/// </summary>
internal static class Rigs
{
    /// <summary>One that nobody waits for.</summary>
    public static SceneObject Passing(Clip clip, EffectOnCard cue, params SceneObject[] looks) => Build(new Clip().Unblock(), clip, cue, looks);

    /// <summary>The match waits for the landing, and then for so many seconds of the clip.</summary>
    public static SceneObject Holding(float seconds, Clip clip, EffectOnCard cue, params SceneObject[] looks) =>
        Build(new Clip(), clip.At(seconds).Unblock(), cue, looks);

    private static SceneObject Build(Clip waiting, Clip playing, EffectOnCard cue, SceneObject[] looks)
    {
        var root = new SceneObject("Root")
        {
            new ObelRenderRoot(), new TransformBlendRootModule { positionEndBlend = 1, rotationEndBlend = 1, scaleEndBlend = 1 },
        };
        foreach (var look in looks)
        {
            look.IsActive = false;
            root.Add(look);
            playing.On($"Root/{look.Name}").At(0).Active(true);
        }

        var controller = new AnimatorController()
            .State("Waiting", waiting)
            .State("Playing", playing.At(playing.Length).Call<ObelRenderAnimator>(static rig => rig.Event_Complete()))
            .Go("Waiting", "Playing", When.Ended, When.On(EffectOnCard.Landed));
        return new SceneObject("Effect") { new PrefabByFlavorMetadata(), new ObelRenderAnimator(), new Animator { Controller = controller }, cue, root };
    }

    private static Clip Unblock(this Clip clip) => clip.Call<ObelRenderAnimator>(static rig => rig.Event_Unblock());
}
