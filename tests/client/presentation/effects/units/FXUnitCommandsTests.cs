/*
 * Runs the commands that play and remove effect units, and checks which effects are left and how
 * long a command holds up the match. OfferCheer builds the effect, its pool and the helper that
 * offers it; Message makes the message for each command. Timing rests on the clips: the signal
 * comes after 1 second, and the exit takes 0.2.
 */
using marro;
using marro.match.hud;
using Networking.game.messages.effect;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.messages.effect;
using Vesk.utils.localization;
using vorn.src.match.sequences.vornCommands;
using zyv.core.commands;

namespace Tests;

/// <summary>The trick offers the pooled effect "Cheer", which unblocks after a second, and so does the table itself.</summary>
public class FXUnitCommandsTests : SequenceTest
{
    private static List<FXUnitWithLabel> Effects => [.. Scenes.FindAll<FXUnitWithLabel>()];

    [SetUp]
    public void OfferCheer()
    {
        var clips = new AnimatorController().State("In", new Clip().At(1).Signal(Signals.Unblock))
            .State("Out", new Clip().At(0.2f).Call<FXUnit>(static unit => unit.FXDespawn())).Go("In", "Out", When.Triggered("Out"));
        var cheer = new FXUnitWithLabel { label = new Label("") };
        _ = new SceneObject("Cheer") { cheer, new PoolableItem(), new Animator { Controller = clips }, new SceneObject("Text") { new Canvas(), cheer.label } };
        Pools.AddDefinitionFor(cheer.Get<PoolableItem>()!);
        Lay("Hand: a b, Trick: d, Won:");
        // The piles exist only after Lay, so the helper is added here. It is also registered with
        // the renderer, and messages without a place are expected to find "Cheer" too.
        var helper = Pile("Trick").gameObject.Add(new FXHelper { spawns = [new() { key = "Cheer", unit = cheer, spawnPoint = Pile("Trick").t }] });
        Managers.Add(new HighlightRenderer()).RegisterHelper(helper);
    }

    /// <summary>
    /// The second message replaces the first effect instead of adding to it, so after a second one
    /// label is left, empty if no text came. The half second after the despawn covers the exit of
    /// 0.2, and nothing may have been logged.
    /// </summary>
    [Test]
    public void An_effect_that_stays_goes_when_it_is_named_again_with_or_without_a_text([Values("Trick", null)] string? place, [Values("Hurray", null)] string? text)
    {
        Start(new PlayFXUnitCommand(Message(place, text: "Earlier", persists: true)));
        Start(new PlayFXUnitCommand(Message(place, text, persists: true)));
        Host.RunSeconds(1);
        Assert.That(Effects.Select(effect => effect.label.Text), Is.EqualTo([text ?? ""]));

        Start(new DespawnFXUnitCommand(new DespawnFXUnit { FX = "Cheer", LocationID = place is null ? null : Id(place) }));
        Host.RunSeconds(0.5f);
        Assert.That(Logged.Concat(Effects.Select(effect => effect.Name)), Is.Empty);
    }

    [Test]
    public void The_match_waits_for_one_that_blocks_but_not_once_it_has_gone([Values] bool goes)
    {
        var command = Start(new PlayFXUnitCommand(Message("Trick", blocks: true)));
        Host.RunSeconds(0.5f);
        Assert.That(command.Completed, Is.False);

        if (goes)
        {
            // The next one comes out of the pool as the same object.
            Effects.Single().FXDespawn();
            Start(new PlayFXUnitCommand(Message("Trick")));
        }
        // The reused object would signal only a second after its new start, so completion within
        // 0.1 shows that the command waits for the earlier life. If the effect stays, 0.5 + 0.6
        // seconds take it past its signal at 1.
        Host.RunSeconds(goes ? 0.1f : 0.6f);
        Assert.That(command.Completed);
    }

    /// <summary>
    /// No helper sits on "Won", so even a blocking message completes on the spot.
    /// </summary>
    [Test]
    public void Where_nothing_offers_it_nobody_waits() =>
        Assert.That(Start(new PlayFXUnitCommand(Message("Won", blocks: true))).Completed);

    [Test]
    public void In_a_sequence_it_plays_between_the_flights_before_and_after_it()
    {
        Start(new ParseAndRunSequenceCommand([.. Commands("a>Trick1"), new PlayFXUnitCommand(Message("Trick", blocks: true)), .. Commands("d>Won0")], "Play"));
        // The mirror is already at the end of the sequence, while the table has only begun the
        // first flight.
        Assert.That((Mirror.ToString(), TakeHappened(), Effects.Count), Is.EqualTo(("Hand: b, Trick: a, Won: d", "a>Trick", 0)));

        Host.RunUntil(() => Effects.Count > 0);
        // 0.9 seconds fall short of the signal and 1.1 go past it, so the second flight may begin
        // only in between.
        Host.RunSeconds(0.9f);
        Assert.That(TakeHappened(), Is.Empty);
        Host.RunSeconds(0.2f);
        Assert.That(TakeHappened(), Is.EqualTo("d>Won"));
    }

    private PlayFXUnit Message(string? place, string? text = null, bool persists = false, bool blocks = false) => new()
    {
        FX = "Cheer", LocationID = place is null ? null : Id(place), Text = text is null ? null : new LocalizableTextVariables(text), Persist = persists, ShouldBlock = blocks,
    };
}
