/*
 * Checks the life of RunVFXDrisk: it takes cards or pooled units, lets a copy of a rig move them,
 * stops blocking when the rig unblocks and completes when the rig does or its outro ends. The
 * tests start effects with Play, or with Start after UseShower, and then let frames pass, trigger
 * the outro or cut the effect short. Whatever ends an effect, its cards, units, rig copies and
 * pool requests must be given back, which most tests leave to AssertAtRest at their end.
 */
using marro;
using marro.drisk;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public class RunVFXDriskTests : EffectTest
{
    public enum Mishap { RigDestroyed, RigDestroyedAtOnce, OnlyItsComponentDestroyed, Interrupted, Stopped }

    [Test]
    public void A_rig_carries_a_card_unblocks_and_gives_it_back()
    {
        // The slot is read before the effect starts, because the card's position moves with the
        // rig afterwards.
        var (card, slot) = (Card("a"), Card("a").t.Position);
        RunVFXDrisk effect = null!;

        RunSmoothly(10, first: () => effect = Play(Lifting(), Carrying("a")));
        Assert.That(effect.Blocking);
        Assert.That(PathCopies.Single().Name, Is.EqualTo("Rig_Path_FXUnit"));
        Assert.That(card.t.Position, Close.To(slot + Scenes.Find<ObelStaticPath>()!.transform.LocalPosition), "it is where the clip is in this very frame");

        // The clip unblocks at half a second, which lies between the 10th and the 16th frame. The
        // card is then just past its peak of 150 and so still above 135.
        RunSmoothly(6);
        Assert.That((effect.Blocking, effect.AllComplete, effect.Completed), Is.EqualTo((false, false, false)));
        Assert.That(card.t.Position.Y, Is.GreaterThan(0.9f * Lift));

        RunSmoothly(16);
        Assert.That((effect.Completed, effect.Interrupted, card.t.Parent), Is.EqualTo((true, false, Pile("Hand").t)));
        AssertAtRest();
    }

    [Test]
    public void A_persistent_effect_stays_until_its_outro_has_played()
    {
        var effect = Play(Persistent(), Carrying("b"));
        Host.RunSeconds(5);
        Assert.That((effect.Blocking, effect.Completed), Is.EqualTo((false, false)));
        // Card b is the middle one of three, so its slot is at 0, and the rig holds it at the
        // height of 150 until it is told to go.
        Assert.That(Card("b").t.Position, Close.To(0, Lift, 0));

        RunSmoothly(10, first: effect.TriggerOutro);
        Assert.That(effect.Completed, Is.False);

        // The outro takes half a second, more than 10 frames and at most 17. The second trigger
        // must not start it again, or these 7 frames would not be enough.
        RunSmoothly(7, first: effect.TriggerOutro);
        Assert.That(effect.Completed);
        AssertAtRest();
    }

    [Test]
    public void The_outro_of_the_unit_goes_before_that_of_the_rig()
    {
        UnitTemplate.gameObject.Add(new SceneObject("Look") { new HideVFXDrisk(), new Animator { Controller = WithOutro(new Clip(), new Clip().At(2)) } });
        var effect = Play(Persistent(), Carrying());
        Host.RunSeconds(1);

        effect.TriggerOutro();
        // The unit's outro lasts 2 seconds and the rig's 0.5. Still running at 1.5, the effect
        // must be waiting for the unit's; complete at 2.1, it has not played the rig's afterwards,
        // which would have taken 2.5.
        Host.RunSeconds(1.5f);
        Assert.That(effect.Completed, Is.False);

        Host.RunSeconds(0.6f);
        Assert.That(effect.Completed);
        AssertAtRest();
    }

    [Test]
    public void An_outro_that_is_hidden_with_its_anchor_is_not_waited_for()
    {
        UnitTemplate.gameObject.Add(new SceneObject("Look") { new HideVFXDrisk(), new Animator { Controller = WithOutro(new Clip(), new Clip().At(2)) } });
        var rig = Persistent();
        // Puts the effect below the pile, so that hiding the pile also stops the unit's outro.
        // That clip would need 2 seconds, but the effect has to complete within two frames.
        rig.parentToDestination = true;
        var effect = Play(rig, new FlavoredVFXMoveContext { FXAnchorView = Pile("Trick") });
        Host.RunFrames();

        effect.TriggerOutro();
        Pile("Trick").gameObject.IsActive = false;
        Host.RunFrames(2);

        Assert.That(effect.Completed);
        AssertAtRest();
    }

    [TestCase(false, 0)]
    [TestCase(true, 1)]
    public void Without_an_outro_that_plays_the_rig_completes_at_once(bool hasHider, int errors)
    {
        // Lifting has no state for an outro and no "Hide" trigger. Without a hider that is no
        // error; with one, the failed trigger is reported once. Either way the effect completes
        // within the call.
        var rig = Lifting();
        if (hasHider)
            rig.gameObject.Add<HideVFXDrisk>();
        var effect = Play(rig, Carrying("a"));
        Host.RunFrames(3);

        effect.TriggerOutro();
        Assert.That((effect.AllComplete, effect.Blocking), Is.EqualTo((true, false)));

        Host.RunFrames();
        // Also holds when there are no errors, so the expected number is checked separately below.
        Assert.That(Errors, Is.All.Contains("VFX Drisk Rig_Path_FXUnit, but that animation doesn't have a trigger named 'Hide'."));
        AssertAtRest(errors);
    }

    [Test]
    public void An_effect_that_is_told_to_go_before_it_starts_never_shows()
    {
        Flights.Path = Persistent();
        var effect = new RunVFXDrisk(Carrying(), fxData: null);

        effect.TriggerOutro();
        Assert.That(effect.Completed);

        // Starting it after it has completed must take no unit and no path.
        Start(effect);
        AssertAtRest();
    }

    [Test]
    public void Units_are_chosen_by_the_effects_words_bound_to_its_data_and_unseen_until_their_turn()
    {
        var context = Carrying().WithFlavor("Shower");
        UseShower();
        var effect = Start(new RunVFXDrisk(context, Mirror["c"]));

        List<int> seen = [];
        for (var step = 0; step < 3; step++)
        {
            // The first unit shows after one frame. Seven more frames cover one stagger of 0.2
            // seconds but not two, so each further step adds exactly one unit.
            Host.RunFrames(step == 0 ? 1 : 7);
            seen.Add(Units.Count);
        }

        Assert.That(seen, Is.EqualTo([1, 2, 3]));
        // The effect fills in the slots itself, one for each unit, though the context named no
        // cards.
        Assert.That(context.slots, Is.EqualTo([0, 1, 2]));
        Assert.That(Units.Select(unit => unit.data), Is.All.SameAs(Mirror["c"]));
        effect.TriggerOutro();
        Host.RunSeconds(1);
        Assert.That(effect.Completed);
        AssertAtRest();
    }

    [Test]
    public void Units_that_still_wait_for_their_turn_go_back_with_the_others([Values] bool isInterrupted)
    {
        UseShower();
        var effect = Start(new RunVFXDrisk(Carrying().WithFlavor("Shower"), fxData: null));
        // Two frames are less than one stagger, so two of the three units are still waiting when
        // the effect ends.
        Host.RunFrames(2);

        (isInterrupted ? effect.Interrupt : (Action)effect.TriggerOutro)();
        Host.RunSeconds(1);

        Assert.That((effect.Completed, effect.Interrupted), Is.EqualTo((true, isInterrupted)));
        AssertAtRest();
    }

    [Test]
    public void When_animations_are_skipped_neither_stagger_nor_outro_takes_time()
    {
        Host.SkipsAnimations = true;
        UseShower();

        var effect = Start(new RunVFXDrisk(Carrying().WithFlavor("Shower"), fxData: null));
        Host.RunFrames();
        // All three units are out after one frame and nobody is blocked, but the effect stays: a
        // persistent rig still waits for its outro.
        Assert.That((effect.Blocking, effect.Completed, Units.Count), Is.EqualTo((false, false, 3)));

        effect.TriggerOutro();
        Host.RunFrames(2);
        Assert.That(effect.Completed);
        AssertAtRest();
    }

    /// <summary>
    /// Three cards lie 100 apart around 0, so a is at -100 and c at 100, and Trick lies one row up.
    /// The destination is set in each case, and the first case has all three, which shows their
    /// order of precedence.
    /// </summary>
    [TestCase(true, true, -100, 0)]
    [TestCase(false, true, 100, 0)]
    [TestCase(false, false, 0, RowDistance)]
    public void It_plays_at_the_anchor_else_at_the_view_else_at_the_destination(bool hasAnchor, bool hasView, float x, float y)
    {
        Play(Rig(new AnimatorController()), new FlavoredVFXMoveContext
        {
            FXAnchorTransform = hasAnchor ? Card("a").t : null,
            FXAnchorView = hasView ? Card("c") : null,
            dest = Pile("Trick"),
        });
        Host.RunFrames();

        Assert.That(Units.Single().t.Position, Close.To(x, y, 0));
    }

    [Test]
    public void A_card_returns_to_the_place_among_its_siblings_that_is_asked_for()
    {
        var context = Carrying("a");
        // Counted from zero, so card a comes back between b and c.
        context.SiblingIndex = 1;

        Play(Lifting(), context);
        Host.RunSeconds(1.1f);

        Assert.That(Pile("Hand").t.Children, Is.EqualTo([Card("b").t, Card("a").t, Card("c").t]));
    }

    [Test]
    public void A_rig_that_completes_without_unblocking_blocks_no_longer()
    {
        // This clip never calls Event_Unblock, so completing has to lift the block as well, or
        // whoever waits for the effect would wait forever.
        var effect = Play(Rig(new AnimatorController().State("Flash", new Clip().At(0.1f).Call<ObelRenderAnimator>(static rig => rig.Event_Complete()))), Carrying());

        Host.RunSeconds(0.2f);

        Assert.That((effect.Blocking, effect.Completed), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_completed_rig_leaves_its_request_to_the_next_taker()
    {
        var effect = Play(Lifting(), Carrying("a"));
        Host.RunFrames(3);
        var rig = (ObelRenderAnimator)PathCopies.Single();

        effect.Complete(rig);
        // The rig is already done, so the second call must not give its request back again, when
        // it may belong to another taker.
        effect.Complete(rig);
        Host.RunFrames();

        Assert.That((rig.UnitPosition!.Parent, effect.Completed), Is.EqualTo(((Transform?)null, true)));
        AssertAtRest();
    }

    /// <summary>
    /// Runs each mishap with cards and with an effect unit. The persistent rig would otherwise
    /// stay, so only the mishap can have ended the effect.
    /// </summary>
    [Test]
    public void An_effect_that_is_cut_short_blocks_nobody_and_leaves_nothing([Values] Mishap mishap, [Values] bool carriesCards)
    {
        var effect = Play(Persistent(), carriesCards ? Carrying("a", "c") : Carrying());
        Host.RunFrames(3);

        Action cutShort = mishap switch
        {
            Mishap.RigDestroyed => () => PathCopies.ForEach(rig => rig.gameObject.Destroy()),
            Mishap.RigDestroyedAtOnce => () => PathCopies.ForEach(rig => rig.gameObject.DestroyNow()),
            Mishap.OnlyItsComponentDestroyed => () => PathCopies.ForEach(rig => rig.DestroyNow()),
            Mishap.Interrupted => effect.Interrupt,
            _ => effect.Dispose,
        };
        cutShort();
        Host.RunFrames(2);

        Assert.That((effect.Blocking, effect.AllComplete, effect.Completed), Is.EqualTo((false, true, true)));
        // Matters above all when only the component is destroyed: the rig's object and its root
        // are then still there and have to be removed too.
        Assert.That(Scenes.FindAll<ObelRenderRoot>(), Is.Empty);
        AssertAtRest();
    }

    [Test]
    public void A_card_that_somebody_else_takes_away_counts_as_unblocked_and_completed([Values] bool isDestroyed)
    {
        // No outro is triggered, so completion can only come from the loss of the card.
        var effect = Play(Persistent(), Carrying("a"));
        Host.RunFrames(3);

        (isDestroyed ? Card("a").gameObject.Destroy : (Action)Views.Clear)();
        Host.RunFrames(3);

        Assert.That((effect.Blocking, effect.Completed), Is.EqualTo((false, true)));
        Assert.That(PathCopies, Is.Empty);
        Assert.That(Errors, Is.Empty);
    }

    [Test]
    public void A_unit_that_was_despawned_and_serves_another_effect_is_left_to_that()
    {
        var first = Play(Persistent(), Carrying());
        var unit = Units.Single();
        // Sends the unit back to the pool behind the first effect's back, and the next Play takes
        // that same unit. The first effect still remembers it, but must neither despawn nor move
        // it when interrupted.
        unit.UnparentAndDespawn();
        Play(Persistent(), Carrying());

        first.Interrupt();
        Host.RunSeconds(1);

        Assert.That(Units, Is.EqualTo([unit]));
        Assert.That(unit.t.Position, Close.To(0, Lift, 0));
    }

    [Test]
    public void A_change_of_scene_ends_it_without_complaint([Values] bool carriesCards)
    {
        Managers.SurviveSceneChanges();
        UseShower();
        var effect = Start(new RunVFXDrisk((carriesCards ? Carrying("a", "b") : Carrying()).WithFlavor("Shower"), fxData: null));
        // With a stagger of 0.2 seconds the effect is still bringing in its units when the scene
        // goes.
        Host.RunFrames(2);

        Scenes.Register("Menu", () => []);
        Scenes.Load("Menu");
        Host.RunSeconds(1);

        Assert.That((effect.Blocking, effect.Completed), Is.EqualTo((false, true)));
        Assert.That(Errors, Is.Empty);
    }

    [TestCase("none", null)]
    [TestCase("a card path", "Tag every card path")]
    [TestCase("a rig without a root", "Give it an active ObelRenderRoot")]
    [TestCase("a rig whose module fails", "no way to go")]
    public void Without_a_usable_rig_it_ends_at_once(string template, string? error)
    {
        var effect = Play(template switch
        {
            "none" => null,
            "a card path" => Straight(unblockAt: 0),
            "a rig without a root" => new SceneObject().Add<ObelRenderAnimator>(),
            _ => Rig(new AnimatorController(), new Lost()),
        }, Carrying());

        // Checked before any frame has run, so the effect must end within its start. Only a
        // missing rig is accepted in silence; the other three each report one error.
        Assert.That((effect.Blocking, effect.Completed), Is.EqualTo((false, true)));
        Host.RunFrames();
        Assert.That(Errors, Is.All.Contains(error ?? ""));
        AssertAtRest(error is null ? 0 : 1);
    }

    /// <summary>The word "Shower" chooses a persistent rig for three units, a fifth of a second apart.</summary>
    private void UseShower()
    {
        // Equal minimum and maximum delays make the stagger exactly 0.2 seconds, so tests can
        // count frames. Tests that call this start the effect with Start, since Play would set
        // Flights.Path and the rig is to be chosen by its word here.
        Assets.Register("Paths/Shower", () =>
        {
            var rig = Persistent().gameObject;
            rig.Add(new PrefabByFlavorMetadata());
            rig.Add(new MultiMoveData { FXUnitCount = 3, minimumStaggerDelay = 0.2f, maximumStaggerDelay = 0.2f });
            return rig;
        }, "Shower");
        Views.gameObject.Add(new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Paths") });
        UsePaths(new FlavoredPathProvider());
    }

    /// <summary>
    /// Throws while the rig is being configured, which gives a rig that has a root and still cannot
    /// be used.
    /// </summary>
    private sealed class Lost() : ObelRootModule(CoreExecutionLayers.RawTransform), IConfigurableRootModule
    {
        public void Configure(MoveContext context) => throw new InvalidOperationException("no way to go");

        public override void UpdateConfig(ObelRenderRoot root, UnitView unit, VisibilityConfiguration config) { }
    }
}
