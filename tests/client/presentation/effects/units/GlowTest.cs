using marro;
using Stage;
using Stage.Animation;

namespace Tests;

/// <summary>Card "a" offers the pooled effect "Glow", which signals after a fifth of a second and needs as long to go out.</summary>
public abstract class GlowTest : FlightTest
{
    protected FXUnit Glow { get; private set; } = null!;

    protected FXHelper Helper { get; private set; } = null!;

    protected static List<FXUnit> Effects => [.. Scenes.FindAll<FXUnit>()];

    [SetUp]
    public void OfferGlow()
    {
        var clips = new AnimatorController()
            .State("In", new Clip().At(0.2f).Signal(Signals.Unblock))
            .State("Out", new Clip().At(0.2f).Call<FXUnit>(static unit => unit.FXDespawn()))
            .Go("In", "Out", When.Triggered("Out"));
        Glow = new SceneObject("Glow") { new Animator { Controller = clips } }.Add<FXUnit>();
        Pools.AddDefinitionFor(Glow.gameObject.Add<PoolableItem>());
        Lay("Hand: a b, Trick:");
        Helper = Card("a").gameObject.Add(new SceneObject("Effects")).Add(new FXHelper { spawns = [new() { key = "Glow", unit = Glow, spawnPoint = Card("a").t }] });
    }
}
