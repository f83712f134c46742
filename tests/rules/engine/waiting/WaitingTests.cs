/*
 * Tests how several players are asked for a choice: all at once on separate devices, or in turn
 * when they share one. AskAll builds one question for each player, Answer replies to the latest
 * question that player was sent, and log shows who went on and when. Table adds to TestMatch the
 * list of players and the hand-over of the device.
 */
using Networking.selection.messages;
using Tests.Choices;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using zyv.core.match.messages.outgoing;

namespace Tests.Waiting;

public class WaitingTests
{
    private Table match = null!;
    private PlayerEntity ann = null!;
    private PlayerEntity bob = null!;
    private List<string> log = null!;

    [SetUp]
    public void SeatTwo()
    {
        (match, log) = (new Table(), []);
        (ann, bob) = (match.Seat("Ann"), match.Seat("Bob"));
    }

    /// <summary>
    /// A simultaneous question doesn't wait for its response, so the next player can be asked
    /// straight away. The entry is logged once the number is known.
    /// </summary>
    private Action AskAll() => new ActionsPerPlayer<Table, PlayerEntity>(
        match,
        _ => true,
        (player, isSimultaneous) => new AnonymousAction(context => log.Add($"{player.Name} {context.GetTarget<int>()}"), match)
            .Targeting(new AskForNumber(match, 3, waitForResponse: !isSimultaneous)).WithContext(player));

    /// <summary>
    /// The player must have been asked before, or Last throws. The reply carries the counter of
    /// that question, which ties it to the right one.
    /// </summary>
    private void Answer(PlayerEntity player, int number)
    {
        var request = match.Sent.Last(sent => sent.To == player.AccountID && sent.Message is IntChoiceRequired).Message;
        match.Write(new GameCustomChoice(match.GameID, number, ((IntChoiceRequired)request).Counter), player.AccountID);
    }

    [Test]
    public void All_choose_at_once_and_whoever_has_answered_goes_on()
    {
        match.Play([AskAll(), match.Do(() => log.Add("end"))]);
        // Both questions are out before anybody has answered.
        Assert.That(match.SentOf<IntChoiceRequired>().Count(), Is.EqualTo(2));

        Answer(bob, 2);
        Assert.That(log, Is.EqualTo(["Bob 2"]));
        Answer(ann, 1);
        // "end" has to wait for the slower player, though Bob's own action has already run.
        Assert.That(log, Is.EqualTo(["Bob 2", "Ann 1", "end"]));
    }

    [Test]
    public void On_one_device_the_players_act_in_turn_beginning_with_whoever_holds_it()
    {
        match.GameOptions!["matchType"] = "PassAndPlay";
        // Ann sits first, but Bob holds the device, so he must be asked first.
        match.Playmat.SetAttribute(JYAttributes.PassedToPlayerID, bob.AccountID);
        match.Play([AskAll()]);

        Answer(bob, 2);
        Answer(ann, 1);

        Assert.That(log, Is.EqualTo(["Bob 2", "Ann 1"]));
        // Bob needs no hand-over. The only one is to Ann, and the one game state sent goes with
        // it.
        Assert.That(match.SentOf<PassToPlayer>().Single().AccountID, Is.EqualTo(ann.AccountID));
        Assert.That(match.SentOf<SerializedGameState>().Count(), Is.EqualTo(1));
    }

    [Test]
    public void Elsewhere_a_hand_over_is_only_noted()
    {
        // The match type isn't PassAndPlay here, so the attribute changes but no message is sent.
        match.Play([match.passToPlayerAction(ann)]);

        Assert.That(match.Playmat.GetAttributeValue(JYAttributes.PassedToPlayerID, null), Is.EqualTo(ann.AccountID));
        Assert.That(match.SentOf<PassToPlayer>(), Is.Empty);
    }

    private sealed class Table : TestMatch, IHasPlayers<PlayerEntity>, IHasPassAndPlay<PlayerEntity>
    {
        public IEnumerable<PlayerEntity> PlayersEnumerable => Playmat.Children.OfType<PlayerEntity>();
        public Action passToPlayerAction(PlayerEntity player) => new PassToPlayerAction(player, this, [.. PlayersEnumerable]);
    }
}
