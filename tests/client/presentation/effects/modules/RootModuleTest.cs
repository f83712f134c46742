using marro;
using Stage;
using Stage.Animation;
using zyv.core;

namespace Tests;

/// <summary>Each test puts the static path by hand where a clip would, and looks where card "a" comes to be.</summary>
public abstract class RootModuleTest : EffectTest
{
    protected static Transform Path => Scenes.Find<ObelStaticPath>()!.transform;

    protected GlobalTransform Pose => new(Card("a").t);

    protected static LocalTransform At(float x, float y, float roll = 0, float scale = 1) =>
        new(new Vector3(x, y, 0), Vector3.One * scale, Quaternion.FromEuler(0, 0, roll));

    /// <summary>The module that attaches the card stands first in the rig, and must run last all the same.</summary>
    protected void Fly(LocalTransform from, LocalTransform to, params ObelRootModule[] modules)
    {
        var request = new UnitPosition().Init(this, from, parent: null, MoveLayers.Moving);
        Card("a").AddPosition(request);
        var rig = Rig(new AnimatorController(), [new OnRoot(), .. modules]).Copy();
        rig.InitWithContext(Card("a"), request, to);
        rig.Play();
    }

    protected void MovePathTo(float x, float y, float z = 0)
    {
        Path.LocalPosition = new Vector3(x, y, z);
        Host.RunFrames();
    }
}
