/*
 * Checks how templates are chosen by platform, with the tablet as fallback, and how their copies
 * are placed. The instantiators keep track of the one copy they have made, so asking twice,
 * clearing and asking again are tested together. Further tests cover rectangles, the challenge
 * dialog, a missing template and the on-demand choice.
 */
using core.src.platform;
using Stage;
using Stage.UI;
using vorn.src.challenges;
using zyv.core.platformdependent;

namespace Tests;

public sealed class PlatformInstantiatorTests : PlatformTest
{
    /// <summary>
    /// The phone's copy is put at sibling index 0, before Cloth. The desktop has no entry, takes
    /// the tablet's, and the copy goes to the end.
    /// </summary>
    [TestCase(Phone, "Small, Cloth")]
    [TestCase(Desktop, "Cloth, Large")]
    public void The_template_of_this_or_the_default_platform_is_copied_once_until_it_is_cleared(uint platform, string children)
    {
        PlatformUtil.CurrentPlatform = platform;
        var template = new PlatformDependentTransformInstantiator
        {
            createInAwake = true,
            PlatformPrefabs = [new(Tablet, new(new SceneObject("Large"))), new(Phone, new(new SceneObject("Small"), siblingIndex: 0))],
        };
        var tray = new SceneObject("Tray") { template, new SceneObject("Cloth") }.Copy().Get<PlatformDependentInstantiator>()!;
        Assert.That(tray.Instantiated);

        // The copy was already made on waking, so this must return it; a second one would be left
        // among the children after the clearing.
        var first = tray.Instantiate();
        tray.ClearInstance();
        tray.Event_Instantiate();
        Host.RunFrames(1);

        Assert.That(first.IsLive(), Is.False);
        Assert.That(string.Join(", ", tray.transform.Children.Select(child => child.Name)), Is.EqualTo(children));
    }

    [Test]
    public void A_rectangle_fills_its_parent_but_for_its_offsets()
    {
        var panel = new SceneObject("Panel") { Place.Centre(10, 10) };
        var holder = new PlatformDependentRectTransformInstantiator { PlatformPrefabs = [new(Phone, new(panel) { offsetMin = new(20, 0) })] };
        new SceneObject { Place.Centre(300, 200), holder }.EnterScene();

        Assert.That(holder.Instantiated, Is.False);
        // The panel's own size of 10 by 10 gives way to the parent's 300 by 200, less the 20 at
        // the left.
        Assert.That(holder.Instantiate<RectangleTransform>()!.Size, Is.EqualTo(new Vector2(280, 200)));
    }

    [Test]
    public void The_dialog_of_this_platform_keeps_its_own_size_wherever_its_place_lies()
    {
        var dialog = new SceneObject("Dialog") { Place.Centre(300, 200, x: 40) };
        var place = new SceneObject("Place") { Place.Centre(10, 10), new PlatformChallengeRenderer { prefabs = new(new(Tablet, null), new(Phone, dialog)) } };
        new SceneObject("Screen") { new Canvas(), place }.EnterScene();
        Host.RunFrames(2);

        var copy = (RectangleTransform)place.transform.Children.Single();
        // The size is the dialog's, not the 10 by 10 of its place, while its shift of 40 is
        // dropped and it sits where the place is.
        Assert.That((copy.Size, copy.Position), Is.EqualTo((new Vector2(300, 200), place.transform.Position)));
    }

    [Test]
    public void Without_an_entry_it_fails_and_says_where()
    {
        // Goes through a named scene because the message has to name it.
        Scenes.Register("Table", () => [new SceneObject("Tray") { new PlatformDependentTransformInstantiator { createInAwake = true } }]);
        Scenes.Load("Table");
        Host.RunFrames(1);
        Assert.That(Logged.Single(), Does.Contain("No prefab in Table for Phone defined! GameObject: Tray"));
    }

    /// <summary>
    /// An entry is a platform digit and a template name, or a dash for none. For the phone, 2, the
    /// empty entry is passed over and C is the first template. For the default, 1, the last entry
    /// decides: B in the second case, but nothing in the third, although A comes before it.
    /// </summary>
    [TestCase("2- 2C 2D 1A", "C")]
    [TestCase("1A 3D 1B", "B")]
    [TestCase("1A 1-", null)]
    [TestCase("3D", null)]
    public void On_demand_the_first_template_of_this_platform_counts_or_else_the_last_entry_of_the_default_one(string entries, string? expected)
    {
        var choice = new OnDemandPlatformPrefab(
            [.. entries.Split(' ').Select(entry => new OnDemandPlatformPrefab.Pair(uint.Parse(entry[..1]), entry[1] == '-' ? null : new SceneObject(entry[1..])))]);

        Assert.That(choice.GetPrefab<Transform>()?.Name, Is.EqualTo(expected));
        Assert.That(Logged, Has.Exactly(expected is null ? 1 : 0).EqualTo("Error: No prefab found for current or default platform"));
    }
}
