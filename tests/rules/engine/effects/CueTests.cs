/*
 * Tests the cues that actions send to the players' screens: effects played at a card and moves of
 * the camera. Played picks the messages of one type out of what the match has sent, in the order
 * of sending. CameraHelper keeps its last position and player between calls, so the order of its
 * calls decides what is sent.
 */
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.utils.ids;

namespace Tests.Effects;

public class CueTests
{
    private TestMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new TestMatch();

    private IEnumerable<T> Played<T>() => match.SentOf<EffectPlayed>().Select(played => played.EffectMessage).OfType<T>();

    [Test]
    public void An_effect_plays_at_the_target_and_nowhere_without_one()
    {
        var card = match.Lay("Card");
        match.Play(new PlayFXAt("Sparkle", match), card);
        // The same attribute is given twice, and the later value replaces the earlier one, which
        // leaves ["b"].
        match.Play(new PlayFXAt("Glow", match).WithAttribute(JYAttributes.GeneralEvents, ["a"]).WithAttribute(JYAttributes.GeneralEvents, ["b"]), card);
        // The context has a null target, so this effect sends nothing. That is why the last
        // message found below is "Glow" and not "Lost".
        match.Run("match", new PlayFXAt("Lost", match).WithContext(new Context(card, null)));

        var (plain, rich) = (Played<PlayFX>().First(), Played<PlayFX>().Last());
        Assert.That((plain.FXName, plain.LocationID, plain.Attributes), Is.EqualTo(("Sparkle", card.EntityID, (ReadOnlyAttributes?)null)));
        Assert.That(rich.FXName, Is.EqualTo("Glow"));
        Assert.That(rich.Attributes!.GetAttributeValue(JYAttributes.GeneralEvents, null), Is.EqualTo(["b"]));
    }

    [Test]
    public void The_camera_stays_where_it_was_last_sent()
    {
        var player = new AccountID();
        var camera = new CameraHelper("Deck");
        match.Play([
            camera.TransitionIn(match),
            camera.TransitionTo("Hand{0}", player, match),
            camera.TransitionOut(match),
            camera.TransitionTo("Trick", match),
            camera.TransitionIn(match),
        ]);

        // TransitionIn goes to the remembered place, at first "Deck" without a player.
        // TransitionOut goes to "EnvDrag" but doesn't forget the player, so "Trick" is sent with
        // the player from the move to the hand, and the last TransitionIn repeats "Trick".
        Assert.That(Played<CameraTransitionEffect>().Select(move => (move.CameraID, move.PlayerID, move.DelayAfter)), Is.EqualTo(new[]
        {
            ("Deck", null, 0.5f), ("Hand{0}", player, 0.5f), ("EnvDrag", null, 0.5f), ("Trick", player, 0.5f), ("Trick", player, 0.5f),
        }));
    }
}
