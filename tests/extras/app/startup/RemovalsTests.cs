/*
 * Builds one menu whose children carry different removal components, and checks which of them
 * survive on a platform and in a demo build.
 */
using marro;
using Stage;
using vorn.src.preferences;
using zyv.core;

namespace Tests;

public sealed class RemovalsTests : ClientTest
{
    [TestCase(RuntimePlatform.Linux, false, "Quit Shop Hint")]
    [TestCase(RuntimePlatform.Switch, false, "Shop Hint")]
    [TestCase(RuntimePlatform.Linux, true, "Quit (Hint)")]
    public void Only_what_makes_sense_here_is_left_of_a_scene(RuntimePlatform platform, bool isDemo, string left)
    {
        ZYVApplication.PretendedPlatform = platform;
        Prefs.DemoBuild.SetWithoutSave(isDemo);
        var menu = new SceneObject("Menu")
        {
            new SceneObject("Quit") { new RemoveOnPlatform { platforms = [RuntimePlatform.Switch] } },
            new SceneObject("Shop") { new DisableOnDemoBuild { ShouldDestroy = true } },
            new SceneObject("Hint") { new DisableOnDemoBuild() },
            new SceneObject("Ruler") { new DestroyOnStartup() },
        }.EnterScene();
        Host.RunFrames(2);

        // A destroyed child is missing from the text, a merely disabled one stands in brackets: in
        // the demo Shop is gone, while Hint remains as (Hint).
        Assert.That(string.Join(' ', menu.transform.Children.Select(child => child.gameObject.IsActive ? child.Name : $"({child.Name})")), Is.EqualTo(left));
    }
}
