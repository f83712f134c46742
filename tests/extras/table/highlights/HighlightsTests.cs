/*
 * A lamp registers its view and its effects with the HighlightRenderer, and FXPlayHighlight then
 * sets its animator by key. The renderer is added before the lamp enters the scene, so that there
 * is something to register with.
 */
using marro;
using marro.match.hud;
using Stage;
using Stage.Animation;

namespace Tests.table.highlights;

public sealed class HighlightsTests : ClientTest
{
    [Test]
    public void What_is_spawned_registers_once_and_can_be_set_off_by_its_key()
    {
        var table = new SmallTable("Hand: Keys4");
        var renderer = table.Services.Add<HighlightRenderer>();
        var effects = new FXHelper { spawns = [new() { key = "Spark" }] };
        var lamp = new SceneObject("Lamp")
        {
            new PoolableItem(), new ObelView(), new Animator { Controller = new AnimatorController().Bool("Lit") },
            new RegisterViewAsHighlight { viewKey = "Lamp" }, new RegisterFxAsHighlights { highlights = effects }, effects,
        }.EnterScene();
        var play = table.Services.Add(new FXPlayHighlight { highlights = [new("shine", "Lamp", new("Lit", boolValue: true)), new("lost", "Unknown", new("Lit"))] });
        table.Open(Host);
        // Spawning is raised by hand on a lamp that is already in the scene, and the helper must
        // still be listed only once.
        lamp.Get<PoolableItem>()!.OnSpawn.Raise(lamp.Get<PoolableItem>()!);
        Assert.That((renderer.helperForKey("Spark"), renderer.fxHelpers.Count), Is.EqualTo((effects, 1)));

        // "lost" is a known highlight whose view is not registered, "unheard of" is no highlight
        // at all. Both do nothing, and the count at the end shows that neither logs.
        foreach (var key in new[] { "lost", "unheard of" })
            play.PlayHighlightFX(key);
        Assert.That(lamp.Get<Animator>()!.GetBool("Lit"), Is.False);
        play.PlayHighlightFX("shine");
        Assert.That((lamp.Get<Animator>()!.GetBool("Lit"), Logged.Count()), Is.EqualTo((true, 0)));
    }
}
