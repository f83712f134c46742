/*
 * Plays small prepared deals on a headless table and checks the light, waves, guises and sounds
 * that go with the cards. Most tests begin with BeginWith, which brings the table to rest before
 * it calls Animate, so measuring starts from still cards. Play then sets a card going, and
 * TimeUntil steps through the frames until its condition holds and gives back the seconds that
 * passed. Some of those conditions also collect what they see, so they count on being asked once
 * per frame.
 */
using System.Reflection;
using marro;
using Stage;
using Stage.Drawing;
using Tricks;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Motion;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

/// <summary>In game time. The explicit test leaves films in artifacts/pictures.</summary>
public sealed class CardEffectsTests : WatchedTableTest
{
    /// <summary>
    /// Lit time is added up in steps of this length, so the sum is in seconds only while the host
    /// advances a sixtieth of a second per frame.
    /// </summary>
    private const float OneFrame = 1 / 60f;

    private static bool IsAnyEffectRunning => Scenes.Find<ObelRenderAnimator>() is not null;

    /// <summary>
    /// A panel that has faded to alpha zero counts as no light and gives null. SingleOrDefault
    /// throws if two are visible, so reading this also checks that there are not two lights at
    /// once.
    /// </summary>
    private static PanelRenderer? Light => Scenes.FindAll<PanelRenderer>().SingleOrDefault(panel => panel is { Name: "Light", Colour.A: > 0 });

    [Test]
    public void Every_effect_that_the_rules_can_name_has_a_rig()
    {
        // Public constants count as static fields too, so GetValue needs no instance. Each field
        // must hold a string, or the cast throws.
        var named = typeof(TricksFXNames).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetValue(null)!);
        // These names are put together from the suit, so Keys gives PlayKeys.
        var played = Enum.GetValues<TricksSuits>().Where(suit => suit != TricksSuits.Invalid).Select(suit => $"Play{suit}");
        StartAtChoice(Solo());
        var paths = Finder.FindOrThrow<ViewManager>().Get<PrefabByFlavorLoader>()!;

        // A missing prefab and a prefab without an animator both come out as null here, so a
        // failure lists the names of either kind.
        var withoutRig = named.Concat(played).Where(name => paths.GetPrefab(new PrefabFlavorContext([name]), paths)?.Get<ObelRenderAnimator>() is null);

        Assert.That(withoutRig, Is.Empty);
    }

    /// <summary>
    /// The answer of B4 loses to a lead of B10 and beats a lead of B2, so the light has to find the
    /// winner on either side of the table, and the bell changes with it.
    /// </summary>
    [TestCase("B10", "B4", "B10", GameSounds.TrickYours, Description = "the winner lies there already")]
    [TestCase("B2", "B4", "B4", GameSounds.TrickTheirs, Description = "the winner is the one that flies")]
    public void A_finished_trick_lies_still_with_its_winning_card_lit(string lead, string answer, string winner, string bell)
    {
        BeginWith(Dealt($"{lead} K2 K4", $"{answer} K8 K10"));
        Play(lead);
        // The pattern asks for exactly one card that has landed. Positions taken any earlier would
        // still change with the flight of the answer.
        TimeUntil(() => Seats.opponentPlayer.playAreaView.views is [CardView { IsFlying: false }]);
        CardView[] trick = [Card(lead), Card(answer)];
        var places = Array.ConvertAll(trick, card => card.t.Position);
        var lit = 0f;

        // The condition has two tasks: it adds up the lit time of each frame, and it ends the
        // measurement at the first change of either position, however small.
        var still = TimeUntil(() =>
        {
            // The light counts only within 0.01 of the winner, so a light on the losing card adds
            // nothing.
            lit += Light is { } light && Vector3.Distance(light.transform.Position, Card(winner).t.Position) < 0.01f ? OneFrame : 0;
            return !trick.Select(card => card.t.Position).SequenceEqual(places);
        });

        TestContext.Out.WriteLine($"still for {still:0.00} s, lit for {lit:0.00} s");
        Assert.That(still, Is.InRange(Timing.TrickRests - OneFrame, Timing.TrickRests + 0.1));
        Assert.That(lit, Is.GreaterThanOrEqualTo(Timing.TrickRests - OneFrame));
        // Comparing the whole list also fails if the bell rings twice or if both bells ring.
        Assert.That(Host.Heard.Select(heard => heard.Name).Where(name => name is GameSounds.TrickYours or GameSounds.TrickTheirs), Is.EqualTo([bell]));
    }

    [TestCase("Solo")]
    [TestCase("Tutorial")]
    public void The_light_of_a_trick_does_not_stay_behind_its_cards(string matchType)
    {
        BeginWith(TricksTable.Deal("B10 K2 K4", "B4 K8 K10", people: 1, matchType: matchType));
        Play("B10");
        TimeUntil(() => Light is not null);
        // The light has been seen by now, so the trick is lying on the table and this flight is
        // the one that takes the card away.
        TimeUntil(() => Card("B10").IsFlying);
        Host.RunSeconds(0.1f);

        // The card must still be in the air, or the missing light would prove nothing about the
        // time of the flight.
        Assert.That((Card("B10").IsFlying, Light), Is.EqualTo((true, (PanelRenderer?)null)));
    }

    [Test]
    public void The_card_that_is_led_makes_a_wave_as_it_lands_and_the_answer_none()
    {
        BeginWith(Dealt("K10 K2 B4", "K4 B8 B10"));
        // A set keeps one entry for a wave that lasts many frames. A wave seen while K10 is aloft,
        // or after an answer has landed, would add a second entry and fail the test.
        HashSet<(Colour, bool IsLeadAloft, int Answers)> waves = [];

        Play("K10");
        TimeUntil(() =>
        {
            foreach (var wave in Scenes.FindAll<PanelRenderer>().Where(panel => panel is { Name: "Wave", Colour.A: > 0 }))
                waves.Add((wave.Colour.At(1), Card("K10").IsFlying, Seats.opponentPlayer.playAreaView.views.Count(card => card is CardView { IsFlying: false })));
            return Game.Choice is not null;
        });

        Assert.That(waves, Is.EqualTo([(Palette.LightOf(TricksSuits.Keys), false, 0)]));
    }

    /// <summary>
    /// With M6 as the decree, Moons are trump. B9 therefore takes on a guise from Bells to Moons,
    /// while M9 belongs to that suit already and keeps a null guise.
    /// </summary>
    [TestCase("B9", true)]
    [TestCase("M9", false, Description = "she is trump anyway")]
    public void A_lone_witch_stands_on_the_ground_of_trump_until_she_is_gathered(string witch, bool changes)
    {
        BeginWith(Dealt($"{witch} K2 K4", "B10 K8 K10", deck: "M6"));
        // The picture is held from here on, because it is examined again after the card has left
        // the hand and the pile of tricks.
        var picture = Card(witch).Look.Picture;

        Play(witch);
        TimeUntil(() => Light is not null);
        Assert.That(picture.Guise, Is.EqualTo(changes ? (CardPictures.LoneWitch(TricksSuits.Bells, TricksSuits.Moons), 1f) : null));
        Assert.That(TimesHeard(GameSounds.LoneWitch), Is.EqualTo(changes ? 1 : 0));

        Host.SkipsAnimations = true;
        // The pile is checked after a play, since the trick just begun need not have reached it
        // yet. The loop ends once the pile is empty again.
        do
            Game.Play(1);
        while (Seats.localPlayer.takenTricksPileView.views.Count > 0);
        Assert.That(picture.Guise, Is.Null);
    }

    [TestCase("B3", Description = "the exchange")]
    [TestCase("B5", Description = "a drawn card")]
    [TestCase("B7", Description = "gifts")]
    [TestCase("B9", Description = "the Witch")]
    public void Every_effect_ends_by_itself_and_then_nothing_is_painted(string card)
    {
        // M6 becomes the decree and B6 is left to be drawn by B5. The deck type turns the sevens
        // into gifts for the case of B7.
        BeginWith(Dealt($"{card} K2 K4 M2", "B4 K8 K10 M8", deck: "M6 B6", TricksDeckType.GiftsReplaceTreasures));

        Play(card);
        // Answers one more choice, which for B3, B5 and B7 belongs to the power of the card.
        Game.Play(1);
        Host.RunSeconds(1);
        // This call throws away the wishes gathered so far, so the last assertion speaks only of
        // the second that follows.
        Host.TakeWishToDraw();
        Host.RunSeconds(1);

        Assert.That(IsAnyEffectRunning, Is.False);
        Assert.That(Host.TakeWishToDraw(), Is.False);
    }

    /// <summary>
    /// The last two numbers are the wait before the first picture and the length of the film. Where
    /// a second card is named, the first is played beforehand and the film shows the answer to its
    /// power.
    /// </summary>
    [TestCase("won", "K10 K2 B4", "K4 B8 B10", "K10", null, 0.2f, 1.8f)]
    [TestCase("lost", "B2 K2 K4", "B4 K8 K10", "B2", null, 0.9f, 1.1f)]
    [TestCase("moons", "M2 K2 K4", "M4 K8 K10", "M2", null, 0.25f, 0.6f)]
    [TestCase("witch", "B9 K2 K4", "B10 K8 K10", "B9", null, 1f, 1f)]
    [TestCase("decree", "B3 K2 K4", "B4 K8 K10", "B3", "K4", 0.55f, 0.9f)]
    [TestCase("gift", "B7 K2 K4", "B4 K8 K10", "B7", "K4", 0.6f, 1.4f)]
    [Explicit("Only makes pictures.")]
    public void Film_an_effect(string name, string own, string computers, string card, string? chosen, float after, float seconds)
    {
        BeginWith(Dealt(own, computers, deckType: TricksDeckType.GiftsReplaceTreasures));
        if (chosen is not null)
        {
            Play(card);
            Game.RunToChoice();
            Settle();
        }
        Play(chosen ?? card);
        Host.RunSeconds(after);
        Shoot(name, seconds);
    }

    /// <summary>
    /// Settle has to come before Animate, so that the deal is over and no flight of it runs into
    /// what a test measures.
    /// </summary>
    private void BeginWith(TricksMatchInitData setup)
    {
        StartAtChoice(setup);
        Settle();
        Animate();
    }
}
