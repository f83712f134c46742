using Stage;
using zyv.core;

namespace marro;

/// <summary>A pose together with what it is relative to, so that it goes along when that moves.</summary>
internal readonly record struct Spot(Transform? Parent, LocalTransform Pose)
{
    public static Spot Of(Transform thing) => new(thing.Parent, new LocalTransform(thing));

    /// <summary>Exactly on the anchor.</summary>
    public static Spot On(Transform anchor) => new(anchor, LocalTransform.IdentityTransform);

    /// <summary>The same place in the world, told from another parent.</summary>
    public Spot Below(Transform? parent) => parent == Parent ? this : new(parent, Pose.ToGlobal(Parent).ToLocal(parent));

    public void Put(Transform thing)
    {
        thing.SetParent(Parent, keepWorldPose: false);
        Pose.ApplyToTransform(thing);
    }
}
