/*
 * Checks how hints find their views: by card and flavour through the hint manager, by selection
 * through an activator on a button, and by the steps of a choice. Each test starts with a fresh
 * table, on which HinterOn hangs a hinter before the manager is given hints for that card. Glow
 * supplies the views, and Lit reads their animator flags. Errors logged along the way fail a test
 * at its end, even if its own assertions hold.
 */
using marro;
using platformCore.session;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Vesk.utils.ids;
using zyv.core.input.compositeModule;
using zyv.core.input.context;
using zyv.core.match.selection;
using static marro.HintManager;
using static marro.HintViewModel.InstantiationMode;

namespace Tests.table.hints;

public sealed class HintTests : ClientTest
{
    private SmallTable table = null!;
    private HintManager hints = null!;

    [SetUp]
    public void OpenTable()
    {
        table = new SmallTable("Hand: Keys4 Moons9 Hat2 Bells7");
        hints = table.Services.Add<HintManager>();
        table.Open(Host);
    }

    [TearDown]
    public void ExpectNoErrors() => Assert.That(Logged, Is.Empty);

    [Test]
    public void A_hint_reaches_the_view_of_its_flavour_or_that_of_the_next_hinter_that_has_it()
    {
        var (own, lent) = (Glow.Build(), Glow.Build());
        var (hinter, fallback) = (HinterOn("Keys4", Part(Default, own)), HinterOn("Moons9", Part("Danger", lent)));
        hinter.AddFallback(fallback);

        // The new EntityID belongs to no card, and must not keep the hint from reaching Keys4.
        hints.SetHint([Id("Keys4"), new EntityID()], Default, Hinted, true);
        hints.SetHint(Id("Keys4"), "Danger", Strong, true);
        hints.SetHint(Id("Keys4"), "Unheard of", Strong, true);
        Assert.That((Lit(own), Lit(lent)), Is.EqualTo((Hinted, Strong)));

        hinter.RemoveFallback();
        // With the fallback gone, switching off no longer reaches the lent view, which therefore
        // stays at Strong.
        hints.SetHint(Id("Keys4"), "Danger", Strong, false);
        Assert.That(Lit(lent), Is.EqualTo(Strong));
    }

    [Test]
    public void A_view_is_made_at_its_first_hint_and_goes_when_that_has_gone_out_or_with_the_card()
    {
        var own = Glow.Build();
        HinterOn("Keys4", Part(Default, own), new HintViewModel { flavor = "Danger", instantiationMode = Prefab, prefab = Glow.Build() });
        HintView? Made() => table.Card("Keys4").gameObject.GetAllBelow<HintView>().Find(view => view != own);
        Assert.That(Made(), Is.Null);

        Light(true);
        var made = Made()!;
        Light(false);
        // The fade takes 0.2 seconds, so after 0.1 the view is still on its way out. The new hint
        // must take it back rather than make a second one, and the full second shows that the old
        // fade no longer removes it.
        Host.RunSeconds(0.1f);
        Light(true);
        Host.RunSeconds(1);
        Assert.That((Made(), Lit(made)), Is.EqualTo((made, Strong)), "lit again while it went out");

        Light(false);
        // A view given as an instance outlives its completion, unlike the one made from the
        // prefab, which is gone once its fade is over.
        own.OnHintComplete();
        Host.RunSeconds(0.5f);
        Assert.That((Made(), own.IsLive()), Is.EqualTo(((HintView?)null, true)));

        Light(true);
        made = Made()!;
        // This time the view is still lit, so it is the card's departure and not a fade that takes
        // it away.
        table.Card("Keys4").UnparentAndDespawn();
        Host.RunFrames();
        Assert.That(made.IsLive(), Is.False);

        hints.SetHint(Id("Keys4"), Default, Weak, true);
        Assert.That(Lit(own), Is.Empty, "the card has gone");

        void Light(bool isLit) => hints.SetHint(Id("Keys4"), "Danger", Strong, isLit);
    }

    [Test]
    public void Of_two_hinters_of_an_entity_the_later_one_counts_also_when_the_earlier_one_goes()
    {
        var (earlier, later) = (Glow.Build(), Glow.Build());
        var first = HinterOn("Keys4", Part(Default, earlier));
        HinterOn("Keys4", Part(Default, later));

        // Both hinters stand for the same entity, and the departure of the first must not take the
        // entry of the second with it.
        first.DestroyNow();
        hints.SetHint(Id("Keys4"), Default, Weak, true);

        Assert.That((Lit(earlier), Lit(later)), Is.EqualTo(("", Weak)));
    }

    [Test]
    public void What_a_gamepad_selects_lights_up_and_what_the_mouse_selects_does_not()
    {
        var (first, second) = (Glow.Build(), Glow.Build());
        var screen = new SceneObject("Screen")
        {
            new Canvas(), new CanvasRayCaster(), new CreateHeirarchicalInputContext(), Button(0, first), Button(100, second),
        }.EnterScene();
        var buttons = screen.GetAllBelow<Button>();
        Host.RunFrames(3);
        // The click makes the mouse the latest device, so the selection that follows lights
        // nothing.
        Host.Click(buttons[0]);
        EventSystem.Current!.Select(buttons[0].gameObject);
        Host.RunFrames(2);
        Assert.That((Lit(first), Lit(second)), Is.EqualTo(("", "")));

        Host.Press(GamepadButton.Down);
        EventSystem.Current.SelectIfAllowed(buttons[0]);
        Host.RunFrames(2);
        Assert.That((Lit(first), Lit(second)), Is.EqualTo((Hinted, "")));

        // A second strength is lit by hand, to show that losing the selection puts out both and
        // not just Hinted.
        first.SetHint(Weak, true);
        EventSystem.Current.SelectIfAllowed(buttons[1]);
        Host.RunFrames(2);
        Assert.That((Lit(first), Lit(second)), Is.EqualTo(("", Hinted)));
    }

    [Test]
    public void One_for_choices_looks_again_at_each_step_until_its_card_is_back_in_the_pool()
    {
        table.Services.Add(new PlatformSessionProvider());
        var choice = table.Services.Add<Selection>();
        var hinter = HinterOn("Keys4", Part(Default, Glow.Build()));
        var activator = hinter.gameObject.Add(new Looks { hintRoot = hinter.gameObject });
        Host.RunFrames(3);
        // Counts the updates that one step causes: the count starts at zero, and the frame after
        // the step lets the dirty update run.
        int RunsOf(Action step)
        {
            activator.Runs = 0;
            step();
            Host.RunFrames();
            return activator.Runs;
        }
        void Offer() => choice.BeginOffer(new MulliganChoiceRequired());

        Assert.That((RunsOf(Offer), RunsOf(choice.EndOffer)), Is.EqualTo((1, 1)));
        // Back in the pool the activator must no longer react, so the same two steps now give 0
        // and 0.
        table.Card("Keys4").UnparentAndDespawn();
        Assert.That((RunsOf(Offer), RunsOf(choice.EndOffer)), Is.EqualTo((0, 0)));
    }

    [Test]
    [Explicit("Only makes a picture.")]
    public void They_can_be_looked_at()
    {
        var strengths = new[] { Weak, Hinted, Strong };
        foreach (var (card, strength) in new[] { "Keys4", "Moons9", "Hat2" }.Zip(strengths))
        {
            HinterOn(card, Part(Default, Glow.Build()));
            hints.SetHint(Id(card), Default, strength, true);
        }
        Host.RunSeconds(1);
        Pictures.Keep("hints", Host);
    }

    private static HintViewModel Part(string flavor, HintView view) => new() { flavor = flavor, instance = view };

    /// <summary>
    /// Joins the flags that are on, from weak to strong, so one comparison also shows that the
    /// others are off; an unlit view gives an empty string. It reads flags and not the fade, so
    /// there is no need to wait for the animation.
    /// </summary>
    private static string Lit(HintView view) =>
        string.Join(" ", new[] { Weak, Hinted, Strong }.Where(strength => view.Get<Animator>()!.GetBool(strength)));

    private static SceneObject Button(float x, HintView view)
    {
        var button = new SceneObject("Button")
        {
            Place.Centre(80, 80, x), new HitArea(), new Button(), new PoolableItem(), new ViewHinter { hints = [Part(Default, view)] }, view.gameObject,
        };
        button.Add(new SelectableHintActivator { hintRoot = button });
        return button;
    }

    private EntityID Id(string card) => table.Mirror[card].EntityID;

    /// <summary>
    /// Hangs a hinter on a card and runs a frame before handing it back. Views given as instances
    /// go into the same holder, whereas a record with only a prefab adds nothing until a hint asks
    /// for it.
    /// </summary>
    private Hinter HinterOn(string card, params HintViewModel[] records)
    {
        var hinter = new Hinter { hints = [.. records] };
        var holder = new SceneObject("Hints") { hinter };
        foreach (var record in records)
        {
            if (record.instance is { } view)
                holder.Add(view.gameObject);
        }
        table.Card(card).gameObject.Add(holder);
        Host.RunFrames();
        return hinter;
    }

    private sealed class Looks : SelectionHintActivator
    {
        public int Runs { get; set; }

        public override void DirtyUpdate()
        {
            Runs++;
            base.DirtyUpdate();
        }
    }
}
