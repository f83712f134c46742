/*
 * Builds the stage for the cut-scene tests from objects made in code. The constructor makes the
 * table, registers the services that cut-scene actions use, and places lamp, effects, camera
 * station and sign. Open must follow, because it opens the table and then equips each pile's view
 * with input and a hint bar. Add can be called before or after that to put scripts into the scene.
 * Signals, which the cut-scene manager shares, and Lit let tests send signals and read the hints.
 */
using jy;
using marro;
using marro.match.hud;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Tests.table;
using Tricks.Look;
using Tricks.Table;

namespace Tests.cutscenes;

/// <summary>
/// A <see cref="SmallTable"/> with a prop for each kind of action: the lamp "Lamp", the effects "Halo", which stays, and "Burst", a
/// station "Close" over the far pile, bars for hints below the piles, and a sign at the near end that says "home" when it is seen.
/// </summary>
internal sealed class Theatre
{
    public Theatre(PlainEntities mirror)
    {
        Table = new SmallTable(mirror);
        Signals = new SceneObject("Signals") { new ObelView() }.EnterScene().Get<ObelView>()!;
        Highlights = Table.Services.Add<HighlightRenderer>();
        Table.Services.Add<HintManager>();
        Table.Services.Add<CameraUpdateManager>();
        Table.Services.Add(new CutSceneManager { vv = Signals });

        Highlights.RegisterView("Lamp", BuildLamp().EnterScene().Get<ObelView>()!);
        Highlights.RegisterHelper(BuildEffects());
        Table.CameraManager.positions.Add(new SceneObject("Close")
        {
            new Transform { LocalPosition = new Vector3(0.5f, 5.5f, -1.7f), LocalEuler = new Vector3(60, 0, 0) },
            new EnvironmentCameraPosition { positionID = "Close" },
        }.EnterScene().Get<EnvironmentCameraPosition>()!);
        new SceneObject("Sign") { new Transform { LocalPosition = new Vector3(0, 0, -0.9f) }, new EmitSignalWhenVisible { signal = "home" } }.EnterScene();
    }

    public SmallTable Table { get; }

    public ObelView Signals { get; }

    public HighlightRenderer Highlights { get; }

    public List<HintView> Hints { get; } = [];

    /// <summary>
    /// Reads the animators' flag and not the picture, so a hint counts as lit from the moment it is
    /// told to, before its bar has grown. The names are those of the piles.
    /// </summary>
    public IEnumerable<string> Lit => Hints.Where(hint => hint.Get<Animator>()!.GetBool(HintManager.Hinted)).Select(hint => hint.Name);

    public Theatre Open(HeadlessHost host)
    {
        Table.Open(host);
        // Views are asked for only once the table is open. Each pile gets a click handler, without
        // which taps on it could not be tested, and a hint bar of its own.
        foreach (var pile in Table.Mirror.Playmat!.Children.Select(pile => pile.EntityName!))
        {
            var view = Table.Pile(pile).gameObject;
            view.Add<ClickAndDragInputHandler>();
            view.Add(BuildHint(pile));
        }
        host.RunFrames();
        return this;
    }

    /// <summary>
    /// The actions become components of one object, after the CutScene and in the order given,
    /// which is the order they play in. The object enters the scene last, with its script complete.
    /// </summary>
    public CutScene Add(string key, params CutSceneAction[] actions)
    {
        var scene = new SceneObject(key) { new CutScene { key = key } };
        foreach (var action in actions)
            scene.Add(action);
        return scene.EnterScene().Get<CutScene>()!;
    }

    /// <summary>
    /// Lays a panel flat on the table, drawn a hundred times too large and scaled down by as much:
    /// a width of 1.7 is drawn as 170. The clips scale the inner "Picture", so they leave this
    /// reduction alone.
    /// </summary>
    private static SceneObject Flat(string name, Vector2 size, PanelLook look) => new(name)
    {
        new Transform { LocalEuler = new Vector3(90, 0, 0), LocalScale = Vector3.One / 100 },
        new SceneObject("Picture") { new PanelRenderer { Size = size * 100, Look = look, SortingOrder = TableLayers.OnCards } },
    };

    private static SceneObject BuildLamp()
    {
        // Unblock comes at 0.5 seconds though the clip lasts 1, so a cut-scene that blocks on the
        // lamp goes on while it is still shrinking.
        var clips = new AnimatorController().Trigger("Shine").State("Dim")
            .State("Bright", new Clip().On("Disc/Picture").At(0).Scale(1).At(0.5f).Scale(1.8f).Signal(Stage.Animation.Signals.Unblock).At(1).Scale(1)).Go("Dim", "Bright", When.Triggered("Shine"));
        return new SceneObject("Lamp")
        {
            new Transform { LocalPosition = new Vector3(2.6f, 0.1f, 1.7f) }, new ObelView(), new Animator { Controller = clips },
            Flat("Disc", Vector2.One, PanelLook.Plain(Palette.Brass, radius: 999) with { Shadows = [new(Palette.BrassLight, 30, Spread: 10)] }),
        };
    }

    private static FXHelper BuildEffects()
    {
        var place = new SceneObject("Effects") { new Transform { LocalPosition = new Vector3(-0.8f, 0.1f, 1.3f) } }.EnterScene();
        var ring = new PanelLook { Radius = 30, Edges = [new(12, Palette.BrassLight)] };
        // The halo stays after "In" until "Out" is triggered. The end of that clip despawns the
        // unit, without which it would remain in the scene after the lesson.
        var halo = Unit("Halo", Flat("Ring", new Vector2(1.7f, 2.3f), ring), new AnimatorController()
            .State("In", new Clip().On("Ring/Picture").At(0).Scale(1.4f).At(0.3f).Scale(1))
            .State("Out", new Clip().On("Ring/Picture").At(0.3f).Scale(0).Call<FXUnit>(static unit => unit.FXDespawn())).Go("In", "Out", When.Triggered("Out")));
        // The burst needs no trigger to end: it unblocks at 0.5 seconds and despawns itself at
        // 0.8.
        var burst = Unit("Burst", Flat("Ring", Vector2.One, ring with { Radius = 999 }), new AnimatorController().State("Play", new Clip().On("Ring/Picture")
            .At(0).Scale(0.5f).At(0.5f).Scale(3).Signal(Stage.Animation.Signals.Unblock).At(0.8f).Scale(5).Call<FXUnit>(static unit => unit.FXDespawn())));
        return place.Add(new FXHelper { spawns = [new() { key = "Halo", unit = halo, spawnPoint = place.transform }, new() { key = "Burst", unit = burst, spawnPoint = place.transform }] });
    }

    /// <summary>
    /// The unit isn't put into the scene here; it only serves the helper as what to spawn.
    /// </summary>
    private static FXUnit Unit(string name, SceneObject look, AnimatorController clips) =>
        new SceneObject(name) { new FXUnit(), new PoolableItem(), new Animator { Controller = clips }, look }.Get<FXUnit>()!;

    private SceneObject BuildHint(string pile)
    {
        // The bar takes 0.2 seconds to grow or vanish, and follows the flag in both directions.
        var clips = new AnimatorController().Bool(HintManager.Hinted)
            .State("Dark", new Clip().On("Bar/Picture").At(0.2f).Scale(0)).State("Lit", new Clip().On("Bar/Picture").At(0.2f).Scale(1))
            .Go("Dark", "Lit", When.On(HintManager.Hinted)).Go("Lit", "Dark", When.Off(HintManager.Hinted));
        // One view is used in three places: in the list that Lit reads, in the Hinter that offers
        // it, and as a component of the object that bears the pile's name.
        var view = new HintView();
        Hints.Add(view);
        return new SceneObject("Hints")
        {
            new Hinter { hints = [new() { instance = view }] },
            new SceneObject(pile)
            {
                new Transform { LocalPosition = new Vector3(0, 0, -1.2f) }, new ObelView(), view, new Animator { Controller = clips },
                Flat("Bar", new Vector2(3, 0.12f), PanelLook.Plain(Palette.Opponent, radius: 999)),
            },
        };
    }
}
