/*
 * Tests how RendererManager merges the cards that RenderRequesters ask for, and how a
 * TargetedEffect flies a card over them. Show puts a Requester into the scene, a frame makes the
 * manager run a pass, and Drawer keeps the resulting map, from which DrawnAt reads a position.
 * Flight builds a RenderAnimator that takes part in the same passes on layer 1, above the default
 * layer 0 of Show, with Modules that compute the position. An effect needs both ends drawn
 * beforehand, so a frame has to run between Show and Execute.
 */
using Stage;
using Stage.Animation;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.animation.commands;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using Visibilities = System.Collections.Generic.Dictionary<zyv.core.data.DataComposition, zyv.core.VisibilityConfiguration>;

namespace Tests;

public sealed class RenderingTests : ClientTest
{
    private Drawer drawer = null!;
    private RendererManager manager = null!;
    private EntityComponent bell = null!;
    private EntityComponent swan = null!;

    [SetUp]
    public void MakeManager()
    {
        // Drawer fills both helper roles for the manager: it hands out configurations and receives
        // the finished map.
        drawer = Managers.Add<Drawer>();
        manager = Managers.Add<RendererManager>();
        (bell, swan) = (Entity("Bell"), Entity("Swan"));
    }

    [Test]
    public void The_highest_layer_has_the_last_word_and_within_a_layer_the_latest()
    {
        // Both share layer 10, so the one added later wins and x is 2.
        var (first, second) = (Show(bell, x: 1, layer: 10), Show(bell, x: 2, layer: 10));
        var lower = Show(bell, x: 3, layer: 5);
        Assert.That(DrawnAt(bell), Is.EqualTo(2));
        // A pass limited to layer 5 leaves out both requesters on layer 10.
        Assert.That(manager.GetCards(maxLayer: 5)[bell].Transform.position.X, Is.EqualTo(3));

        // The losers of a layer stay registered, so the earlier one takes over at once.
        second.enabled = false;
        Assert.That(DrawnAt(bell), Is.EqualTo(1));
        // Both ways of destroying must withdraw a requester. The extra frame gives a removal that
        // takes effect late its time before DrawnAt looks.
        first.Destroy();
        second.DestroyNow();
        Host.RunFrames(1);
        Assert.That(DrawnAt(bell), Is.EqualTo(3));
        lower.gameObject.IsActive = false;
        Assert.That(DrawnAt(bell), Is.Null);
    }

    /// <summary>
    /// The nested call is refused with an error and the card is missing from that frame, but the
    /// manager must recover: the next pass draws it again.
    /// </summary>
    [Test]
    public void A_pass_within_a_pass_costs_one_frame()
    {
        var requester = Show(bell, x: 1);
        requester.Before = () => manager.GetCards(0);
        // DrawnAt runs exactly one frame, hence the single log entry.
        Assert.That(DrawnAt(bell), Is.Null);
        Assert.That(Logged.Single(), Does.EndWith("GetCards may not be called during a getCards!"));

        requester.Before = null;
        // The requester already registered itself on entering the scene. A second registration is
        // logged and must not disturb the drawing.
        manager.Register(requester);
        Assert.That(DrawnAt(bell), Is.EqualTo(1));
        Assert.That(Logged.Last(), Does.EndWith("Area registered twice!"));
    }

    [Test]
    public void A_manager_without_its_helpers_says_so_once()
    {
        // This object has no Drawer of its own, and the one from MakeManager does not count for
        // it.
        new SceneObject("Alone") { new RendererManager() }.EnterScene();
        // Three frames could each report the lack, but one entry is expected.
        Host.RunFrames(3);
        Assert.That(Logged.Single(), Does.Contain("Alone").And.Contain("IConfigurationFactory"));
    }

    [Test]
    public void An_effect_flies_from_its_source_through_the_modules_in_order_until_it_is_unblocked()
    {
        Show(bell, x: 10);
        Show(swan, x: 50);
        Host.RunFrames(1);

        var effect = new Flight(bell, swan);
        CommandUtil.Execute(effect);
        Host.RunSeconds(0.5f);
        // Halfway through its first second the path is at 4. RawTransform puts the card there,
        // then Stretch doubles it and adds the source's x: 10 + 8 = 18. The tolerance covers the
        // frame that DrawnAt runs.
        Assert.That(DrawnAt(swan), Is.EqualTo(10 + 2 * 4).Within(1));
        Assert.That((DrawnAt(bell), effect.Completed), Is.EqualTo((10f, false)));

        // After about 1.2 seconds the clip has signalled Unblock at 1, so the effect counts as
        // complete although its animator lives on until 2.
        Host.RunSeconds(0.7f);
        Assert.That(effect.Completed);
        Host.RunSeconds(1);
        // The animator has destroyed itself, so the Requester on layer 0 is the highest again and
        // the card is back at 50.
        Assert.That(DrawnAt(swan), Is.EqualTo(50));
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(true, "Trying to fire a projectile to nowhere.")]
    [TestCase(false, "Trying to fire a projectile from nowhere.")]
    public void An_effect_with_an_end_that_is_not_drawn_is_left_out(bool isSourceDrawn, string error)
    {
        Show(isSourceDrawn ? bell : swan, x: 1);
        Host.RunFrames(1);

        var effect = new Flight(bell, swan);
        CommandUtil.Execute(effect);

        // No frame runs after Execute: the effect must complete at once, so that whatever waits
        // for it is not held up by a flight that cannot start.
        Assert.That((effect.Completed, Host.Logged.Single().Text), Is.EqualTo((true, error)));
    }

    [Test]
    public void A_root_that_still_rests_goes_to_its_card_and_one_without_a_card_is_an_error()
    {
        Show(bell, x: 7);
        Host.RunFrames(1);
        // The first root sits below an inactive object and the second below an active one. They
        // are matched with the entities in this order, the first with bell and the second with
        // swan.
        var animator = new SceneObject { new SceneObject(active: false) { new RenderRoot() }, new SceneObject { new RenderRoot() } }.Add<RenderAnimator>();
        animator.gameObject.EnterScene();

        Assert.That(() => animator.Initialize(manager.GetCards(0), [bell, swan]),
            Throws.ArgumentException.With.Message.EqualTo("No initital config found for entity: Swan"));
        // The first root was placed at 7 before the second failed, so the exception does not undo
        // earlier work.
        Assert.That(animator.transform.Children.Select(root => root.Position.X), Is.EqualTo(new[] { 7, 0 }));
    }

    private static EntityComponent Entity(string name) =>
        new DataComposition(new BasicName(name)).Add(new EntityComponent(new EntityID(Guid.NewGuid()), null, new MutableAttributes()));

    private static Requester Show(DataComposition card, float x, int layer = 0) => new SceneObject().EnterScene().Add(new Requester(card, x, layer));

    /// <summary>
    /// Runs one frame before it looks, so every call moves the time on and triggers a pass. The
    /// result is null when the card is not in the map.
    /// </summary>
    private float? DrawnAt(DataComposition card)
    {
        Host.RunFrames(1);
        return drawer.Drawn.GetValueOrDefault(card)?.Transform.position.X;
    }

    private sealed class Drawer : Component, IRenderProvider, IConfigurationFactory
    {
        public Visibilities Drawn { get; private set; } = [];

        public Bounds GetBoundsForData(DataComposition data, VisibilityConfiguration config) => default;
        /// <summary>
        /// Keeps a copy of the map, so that a later change to the manager's own map does not alter
        /// what a test reads. The configurations inside are shared, not copied.
        /// </summary>
        public void ApplyDataToRenderers(Visibilities map) => Drawn = new(map);
        public void PrimeConfigurations() { }
        /// <summary>
        /// Add returns the component it was given, which by then belongs to a composition.
        /// </summary>
        public VisibilityConfiguration GetConfiguration() => new DataComposition().Add(new VisibilityConfiguration());
    }

    private sealed class Requester(DataComposition card, float x, int layer) : RenderRequester
    {
        public override int Layer => layer;
        public Action? Before { get; set; }

        protected override void updateCards(Visibilities map)
        {
            // Runs inside the manager's pass, which is how a test can call GetCards while another
            // is under way.
            Before?.Invoke();
            setVisibility(map, card, GlobalTransform.IdentityTransform with { position = Vector3.Right * x }, visible: true);
        }
    }

    /// <summary>
    /// Wraps a function from the root and the position so far to a new position. What one module
    /// returns is the input of the next in ExecutionOrder.
    /// </summary>
    private sealed class Module(RenderRootModule.CoreExecutionLayers order, Func<RenderRoot, Vector3, Vector3> move) : RenderRootModule
    {
        public override int ExecutionOrder => (int)order;

        public override void UpdateCard(RenderRoot root, DataComposition card, VisibilityConfiguration config) =>
            config.Transform = config.Transform with { position = move(root, config.Transform.position) };
    }

    /// <summary>Its path goes 8 units in a second, and is stretched to twice that from where the card set out.</summary>
    private sealed class Flight(EntityComponent from, EntityComponent to) : TargetedEffect<string, string>(from.EntityID, to.EntityID, "")
    {
        protected override string ApplyContext(string context) => context;

        protected override EntityComponent GetEntity(EntityID entity) => entity == from.EntityID ? from : to;

        protected override RenderAnimator GetAnimator()
        {
            var path = new RenderRootStaticPath();
            // The three times matter to the test: the movement lasts until 1, which also unblocks
            // the effect, and the object removes itself at 2.
            var clip = new Clip().On("Path").At(0).Move(0, 0).At(1).Move(8, 0).Signal(Signals.Unblock)
                .At(2).Call<RenderAnimator>(static animator => animator.SelfDestruct());
            // Stretch is listed before RawTransform on purpose of order: RawTransform ignores the
            // position it gets, so if it ran last the stretching would be lost. ExecutionOrder has
            // to put it first.
            return new SceneObject("Flight")
            {
                new Animator { Controller = AnimatorController.Playing(clip) },
                new RenderAnimator { layer = 1 },
                new SceneObject("Path") { path },
                new SceneObject("Root")
                {
                    new RenderRoot { staticPath = path },
                    new Module(RenderRootModule.CoreExecutionLayers.Stretch, (root, place) => root.InitialConfig.Transform.position + place * 2),
                    new Module(RenderRootModule.CoreExecutionLayers.RawTransform, (root, _) => root.transform.Position),
                },
            }.EnterScene().Get<RenderAnimator>()!;
        }
    }
}
