using marro;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

/// <summary>A table with "Hand: a b c, Trick:" and pooled effect units, on which <see cref="Play"/> runs an effect with any rig.</summary>
public abstract class EffectTest : FlightTest
{
    /// <summary>How far <see cref="Lifting"/> raises its unit.</summary>
    protected const float Lift = 150;

    protected UnitView UnitTemplate { get; private set; } = null!;

    protected List<UnitView> Units => [.. Scenes.FindAll<UnitView>().Where(view => view.Get<PrefabByFlavorMetadata>() is not null)];

    [SetUp]
    public void LayTable()
    {
        Assets.Register("Units/Spark", () => new SceneObject("Spark") { new PrefabByFlavorMetadata(), new UnitView(), new PoolableItem() }, "FXUnit");
        UnitTemplate = Assets.Require<UnitView>("Units/Spark");
        Pools.AddDefinitionFor(UnitTemplate.Get<PoolableItem>()!);
        new SceneObject("Effects", Finder.TAG)
        {
            new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Units") },
            new FlavoredUnitViewProvider(),
            new VFXUnitProvider(),
        }.EnterScene();
        Lay("Hand: a b c, Trick:");
    }

    /// <summary>A rig whose clips move "Path" and set the modules on "Root".</summary>
    protected static ObelRenderAnimator Rig(AnimatorController clips, params ObelRootModule[] modules)
    {
        var (rig, path) = (new ObelRenderAnimator(), new ObelStaticPath());
        var root = new SceneObject("Root") { new ObelRenderRoot { staticPath = path } };
        foreach (var module in modules)
            root.Add(module);
        _ = new SceneObject("Rig") { rig, new Animator { Controller = clips }, new SceneObject("Path") { path }, root };
        return rig;
    }

    /// <summary>Up in half a second, where it unblocks, and down in another.</summary>
    protected static ObelRenderAnimator Lifting() => Rig(
        new AnimatorController().State("Lift", Rise().At(1).Move(0, 0).Call<ObelRenderAnimator>(static rig => rig.Event_Complete())),
        new AlongClip(), new OnRoot());

    /// <summary>Like <see cref="Lifting"/>, but it comes down only as its outro.</summary>
    protected static ObelRenderAnimator Persistent()
    {
        var rig = Rig(WithOutro(Rise(), new Clip().On("Path").At(0.5f).Move(0, 0)), new AlongClip(), new OnRoot());
        rig.gameObject.Add<HideVFXDrisk>();
        return rig;
    }

    protected static AnimatorController WithOutro(Clip intro, Clip outro) => new AnimatorController()
        .State("In", intro).State("Out", outro.Call<HideVFXDrisk>(static hide => hide.Event_HideComplete()))
        .Go("In", "Out", When.Triggered("Hide"));

    /// <summary>An effect on the hand that carries those cards, or effect units if none is named.</summary>
    protected FlavoredVFXMoveContext Carrying(params string[] cards) => new([.. cards.Select(Card)], null, null, Pile("Hand"));

    protected RunVFXDrisk Play(PathAnimator? rig, FlavoredVFXMoveContext context)
    {
        Flights.Path = rig;
        return Start(new RunVFXDrisk(context, fxData: null));
    }

    private static Clip Rise() => new Clip().On("Path").At(0.5f).Move(0, Lift).Call<ObelRenderAnimator>(static rig => rig.Event_Unblock());

    /// <summary>Lets the root go as the clip does, seen from where its unit began.</summary>
    protected sealed class AlongClip() : ObelRootModule(CoreExecutionLayers.Blend)
    {
        public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config) =>
            root.Transform.Position = root.InitialConfig.Transform.TransformPoint(root.StaticPath!.transform.LocalPosition);
    }

    /// <summary>Puts the unit on the root.</summary>
    protected sealed class OnRoot() : ObelRootModule(CoreExecutionLayers.ConfigureRenderer)
    {
        public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config) =>
            config.Transform = new GlobalTransform(root.Transform);
    }
}
