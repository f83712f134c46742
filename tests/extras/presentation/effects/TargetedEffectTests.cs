/*
 * Fires a TargetedEffect from card a to card b and checks which prefab it picks, what that shows
 * and when the effect completes. Register puts prefabs with tags into the Shots folder, where the
 * lookup of the MarroDriskFarm finds them. Drawer and Shows give the render system just enough to
 * work with, and the clip in each prefab sends the signal that the effect waits for.
 */
using marro.match.hud;
using Stage;
using Stage.Animation;
using vorn.src.match.effects.vornEffects;
using zyv.core;
using zyv.core.data;
using zyv.core.platformdependent;
using zyv.core.prefabs.implementations.byflavor;
using Visibilities = System.Collections.Generic.Dictionary<zyv.core.data.DataComposition, zyv.core.VisibilityConfiguration>;

namespace Tests;

public sealed class TargetedEffectTests : FlightTest
{
    [TestCase(PlatformFlavorProvider.Desktop, "Arrow")]
    [TestCase(PlatformFlavorProvider.Phone, "Small arrow")]
    public void It_fires_the_projectile_of_its_words_and_platform_and_waits_until_that_unblocks(int platform, string expected)
    {
        Lay("Hand: a b");
        // Flame fits the word Fire as well, but is no projectile. The effect is given Fire alone,
        // so picking an arrow shows that it looks for Projectile too.
        Register("Flame", "Fire");
        Register("Arrow", "Fire", "Projectile");
        Register("Small arrow", "Fire", "Projectile", "Phone");
        new SceneObject("Effects", Finder.TAG)
        {
            new MarroDriskFarm { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Shots") }, new Drawer(), new RendererManager(),
            new Shows([Mirror["a"], Mirror["b"]]),
        }.EnterScene();
        Host.RunFrames(2);
        // The platform has to be set before the effect starts, because the choice between the two
        // arrows depends on it.
        PlatformUtil.CurrentPlatform = (uint)platform;

        var effect = Start(new TargetedEffect(Mirror["a"].EntityID, Mirror["b"].EntityID, new PrefabFlavorContext("Fire")));
        // The clip unblocks at 0.5 s: 0.3 s is before that and the later 0.4 s lead past it, to
        // 0.7 s.
        Host.RunSeconds(0.3f);
        var shot = Scenes.Find<RenderAnimator>()!;

        // "Small arrow" does not start with "Arrow", so a prefix is enough to tell the two apart.
        Assert.That(shot.Name, Does.StartWith(expected));
        Assert.That(shot.Compositions, Is.EqualTo([(DataComposition)Mirror["b"]]));
        Assert.That(effect.Completed, Is.False);
        Host.RunSeconds(0.4f);
        Assert.That(effect.Completed);
    }

    /// <summary>
    /// The factory builds a new object at each call, so shots share neither components nor animator
    /// state.
    /// </summary>
    private static void Register(string name, params string[] tags) => Assets.Register($"Shots/{name}", () => new SceneObject(name)
    {
        new PrefabByFlavorMetadata(), new RenderAnimator(), new RenderRoot(),
        new Animator { Controller = AnimatorController.Playing(new Clip().At(0.5f).Signal(Signals.Unblock)) },
    }, tags);

    private sealed class Drawer : Component, IRenderProvider, IConfigurationFactory
    {
        public Bounds GetBoundsForData(DataComposition data, VisibilityConfiguration config) => default;
        /// <summary>
        /// Nothing is drawn; the test reads the data from the Compositions of the shot instead.
        /// </summary>
        public void ApplyDataToRenderers(Visibilities map) { }
        public void PrimeConfigurations() { }
        public VisibilityConfiguration GetConfiguration() => new DataComposition().Add(new VisibilityConfiguration());
    }

    private sealed class Shows(DataComposition[] cards) : RenderRequester
    {
        public override int Layer => 0;

        protected override void updateCards(Visibilities map)
        {
            // Both cards are asked for again at each update, at the origin, so that both stay
            // visible throughout.
            foreach (var card in cards)
                setVisibility(map, card, GlobalTransform.IdentityTransform, visible: true);
        }
    }
}
