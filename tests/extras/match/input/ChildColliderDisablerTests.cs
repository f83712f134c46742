/*
 * Checks that the flag of a ChildColliderDisabler switches the colliders on its own object and on
 * the active child, off and on again, within a frame.
 */
using jy;
using Stage;

namespace Tests.match.input;

public sealed class ChildColliderDisablerTests : ClientTest
{
    [Test]
    public void One_flag_decides_for_the_object_and_all_active_ones_below()
    {
        var (own, child, hidden) = (new BoxCollider(), new BoxCollider(), new BoxCollider());
        var flag = new ChildColliderDisabler();
        new SceneObject("Fan") { flag, own, new SceneObject("Card") { child }, new SceneObject("Hidden", active: false) { hidden } }.EnterScene();
        // The third value belongs to the inactive object: it stays true while the flag is off,
        // because that collider is passed over.
        Assert.That(After(false), Is.EqualTo((false, false, true)));
        Assert.That(After(true), Is.EqualTo((true, true, true)));

        (bool, bool, bool) After(bool isOn)
        {
            flag.enableColliders = isOn;
            Host.RunFrames(1);
            return (own.enabled, child.enabled, hidden.enabled);
        }
    }
}
