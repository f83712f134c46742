/*
 * Tests how KeyGrip switches between named rigs of lights, cameras, canvases and fog animators,
 * and how AnimateFogSettings applies its values to the scene's fog. Rigs are put into the scene by
 * the Rig helper and are known to the grip after a frame has run; State then sums up which of
 * their parts are enabled.
 */
using ravirorade.animation;
using ravirorade.match.render;
using Stage;
using Stage.UI;
using zyv.core;

namespace Tests.match.camera;

public sealed class KeyGripTests : ClientTest
{
    private KeyGrip grip = null!;
    private Camera main = null!;

    [SetUp]
    public void MakeGrip()
    {
        grip = new SceneObject("Grip", Finder.TAG).EnterScene().Add<KeyGrip>();
        main = new SceneObject("Main", Camera.MainTag).EnterScene().Add<Camera>();
    }

    [Test]
    public void One_rig_is_on_at_a_time_and_a_wrong_name_changes_nothing()
    {
        var (day, night) = (Rig("Day", isDefault: true), Rig("Night"));
        // The main camera takes index 0, so the rig's own camera moves to index 1; that one, not
        // main, is expected as RigClearCamera.
        day.cameras.Insert(0, main);
        // Keeps main enabled when Night takes over, although main is listed among the cameras of
        // Day, which go off.
        night.includeMainCamera = true;
        Host.RunFrames();
        Assert.That((State(day), State(night), main.enabled), Is.EqualTo(("on", "off", true)));
        Assert.That((grip.MainCamera, day.RigClearCamera), Is.EqualTo((main, day.cameras[1])));

        grip.ActivateRig("Night");
        grip.ActivateRig("Dusk");

        // Only a light of Day is checked, because State would give "off and on" with main still
        // enabled among its cameras.
        Assert.That((State(night), day.lights[0].enabled, main.enabled), Is.EqualTo(("on", false, true)));
        Assert.That(Logged, Has.One.Contains("No NamedRigging found with name Dusk"));
    }

    [Test]
    public void A_second_rig_of_a_name_is_refused_and_does_not_take_the_first_with_it()
    {
        var (first, second) = (Rig("Day"), Rig("Day"));
        Host.RunFrames();
        // The accepted rig is no default and is switched off; the refused one is left on.
        Assert.That((State(first), State(second)), Is.EqualTo(("off", "on")));
        Assert.That(Logged, Has.One.Contains("name Day already"));

        // Removal has to look at the rig and not just at its name, or the refused one would
        // unregister the first.
        second.gameObject.DestroyNow();
        Assert.That(grip.GetRig("Day"), Is.SameAs(first));
        first.gameObject.DestroyNow();
        Assert.That(grip.GetRig("Day"), Is.Null);
    }

    [Test]
    public void Fog_begins_as_the_scene_has_it_and_keeps_what_a_clip_leaves_open()
    {
        (Fog.Current.StartDistance, Fog.Current.Density, Fog.Current.Colour) = (7, 0.5f, Colour.White);
        // Created after the fog is set, so it can take up those values. The start of -1 and the
        // default colour count as left open and keep 7 and white, while the end of 40 is applied.
        var fog = new SceneObject("Fog").EnterScene().Add<AnimateFogSettings>();

        (fog.show, fog.startDistance, fog.endDistance, fog.color) = (true, -1, 40, default);
        Host.RunFrames();

        var now = Fog.Current;
        Assert.That((now.IsShown, now.StartDistance, now.EndDistance, now.Density, now.Colour), Is.EqualTo((true, 7f, 40f, 0.5f, Colour.White)));
    }

    private static NamedRigging Rig(string name, bool isDefault = false)
    {
        // One part of each sort is enough for State to notice a kind that was not switched.
        var rig = new NamedRigging { rigName = name, isDefault = isDefault, lights = [new()], cameras = [new()], canvases = [new Canvas()], fogAnimators = [new()] };
        new SceneObject(name) { rig, rig.lights[0], rig.cameras[0], rig.fogAnimators[0], new SceneObject("Canvas") { rig.canvases[0] } }.EnterScene();
        return rig;
    }

    private static string State(NamedRigging rig)
    {
        // Distinct folds equal states into one word, so a half-switched rig reads "on and off" and
        // matches neither expected value.
        Component[] parts = [.. rig.lights, .. rig.cameras, .. rig.canvases, .. rig.fogAnimators];
        return string.Join(" and ", parts.Select(part => part.enabled ? "on" : "off").Distinct());
    }
}
