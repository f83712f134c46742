/*
 * Takes one effect through HighlightRenderer: shown by key, told of the player's interaction, then
 * hidden.
 */
using marro;
using marro.match.hud;
using Stage;
using Stage.Animation;

namespace Tests;

public class HighlightRendererTests : FlightTest
{
    [Test]
    public void An_effect_is_switched_by_its_key_and_shows_when_the_player_interacts()
    {
        var clips = new AnimatorController().Bool(HighlightRenderer.HintInteractive)
            .State("In", new Clip()).State("Out", new Clip().At(0.2f).Call<FXUnit>(static unit => unit.FXDespawn())).Go("In", "Out", When.Triggered("Out"));
        var glow = new SceneObject("Glow") { new Animator { Controller = clips } }.Add<FXUnit>();
        Pools.AddDefinitionFor(glow.gameObject.Add<PoolableItem>());
        Lay("Hand: a");
        var highlights = Managers.Add(new HighlightRenderer());
        // A helper that offers nothing stands first, so the renderer has to look past it to find
        // "Glow".
        highlights.RegisterHelper(Card("a").gameObject.Add(new SceneObject("None")).Add(new FXHelper()));
        highlights.RegisterHelper(Card("a").gameObject.Add(new SceneObject("Effects")).Add(new FXHelper { spawns = [new() { key = "Glow", unit = glow, spawnPoint = Card("a").t }] }));

        highlights.SetVisible("Unknown", true);
        highlights.SetVisible("Glow", true);
        // The unit doesn't come at once, and Single would fail without these frames.
        Host.RunFrames(3);
        var animator = Scenes.FindAll<FXUnit>().Single().Get<Animator>()!;

        highlights.AddInteractionResponder("Glow", true);
        highlights.RespondToInteraction(true);
        Assert.That(animator.GetBool(HighlightRenderer.HintInteractive));

        highlights.SetVisible("Glow", false);
        Host.RunSeconds(0.5f);
        // The responder is still registered although its effect has gone after the 0.2 seconds of
        // its exit. The call must pass quietly: the count of log entries below also covers the
        // unknown key.
        highlights.RespondToInteraction(false);
        Assert.That((Scenes.FindAll<FXUnit>().Count, Logged.Count()), Is.EqualTo((0, 0)));
    }
}
