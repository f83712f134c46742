/*
 * Pins down what a match keeps in its SaveData and when it hands a record to the host's writers.
 * StartSaving seats a person and a computer, hooks up a writer that notes each call in `written`,
 * saves the initial state and sends one Shuffled. So every test begins with the state `first`, one
 * message in the person's replay list and no call noted yet. The tests then save turns, send
 * requests or set flags, and compare the live save, seen through `Seen`, with what the writers
 * got.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests.Saves;

public class SaveTests
{
    private TestMatch match = null!;
    private PlayerEntity human = null!;
    private PlayerEntity computer = null!;
    private List<(SaveData Save, bool StoreNow)> written = null!;
    private SerializedGameState first = null!;

    [SetUp]
    public void StartSaving()
    {
        match = new TestMatch();
        (human, computer, written, first) = (match.Seat(), match.Seat(), [], new SerializedGameState());
        // Neither the initial save nor the Shuffled below reaches this writer. Tests rely on that
        // when they take the Single call after one save.
        match.SetWriteSaveData((save, now) => Note(written, (save, now)));
        match.SaveInitialState(human.AccountID, first, [Info(human, true), Info(computer, false)]);
        match.SeatPeople(human.AccountID);
        match.Play([new Shuffled().Send(match)]);
    }

    /// <summary>
    /// IsHuman decides who gets an entry in playerStates; both players are listed in
    /// orderedPlayers.
    /// </summary>
    private static PlayerInfoSaveData Info(PlayerEntity player, bool isHuman) => new() { AccountID = player.AccountID, IsHuman = isHuman };

    /// <summary>
    /// Gives back a finished task, so a writer made from it is done as soon as it is called.
    /// </summary>
    private static Task Note<T>(List<T> calls, T call)
    {
        calls.Add(call);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Looks into the live save at each use, unlike the records in `written`. It throws if the
    /// person has no entry.
    /// </summary>
    private PlayerSaveData Seen => match.SaveData!.playerStates![human.AccountID];

    [Test]
    public void A_new_save_keeps_what_people_see()
    {
        Assert.That(match.SaveData!.playerStates!.Keys, Is.EqualTo([human.AccountID]));
        Assert.That(match.SaveData.orderedPlayers, Has.Count.EqualTo(2));
        Assert.That((match.SaveData.turnNumber, match.SaveData.createdAt), Is.EqualTo((0, match.startTime)));
        Assert.That((Seen.lastState, Seen.displayActions!.Count), Is.EqualTo((first, 1)));
    }

    // Whose turn ended, whether a state comes along, the two flags; then whether the replay list and the last state remain.
    [TestCase("human", true, true, false, false, false)]
    [TestCase("human", true, false, false, true, true)]
    [TestCase("human", false, true, false, false, true)]
    [TestCase("computer", true, true, false, true, true)]
    [TestCase("nobody", true, true, true, false, false)]
    [TestCase("nobody", true, true, false, true, false)]
    [TestCase("nobody", false, true, true, true, true)]
    public void Three_flags_decide_whose_replay_begins_anew(
        string completed, bool hasState, bool clears, bool clearsAll, bool keepsReplay, bool keepsState)
    {
        // "nobody" becomes a null account, meaning that no single player's turn has ended.
        var account = completed switch { "human" => human.AccountID, "computer" => computer.AccountID, _ => null };
        var state = hasState ? new SerializedGameState() : null;

        match.SavePlayerTurn(account, computer.AccountID, state, 3, true, clears, clearsAll);

        // A named player who clears loses the replay even if no state comes along, and gets a new
        // last state only if one does. A computer's turn leaves the person's entry alone. With
        // nobody named, a new state replaces the last one in any case, but the replay goes only if
        // clearsAll is set too; without a state, clearsAll does nothing.
        Assert.That((Seen.displayActions!.Count == 1, Seen.lastState == first), Is.EqualTo((keepsReplay, keepsState)));
        // Without a new state the current one stays.
        Assert.That(match.SaveData!.currentState, Is.SameAs(state ?? first));
        Assert.That((written.Single().Save.turnNumber, written.Single().StoreNow), Is.EqualTo((3, true)));
    }

    [Test]
    public void A_writer_may_keep_its_record_while_the_game_goes_on()
    {
        match.SavePlayerTurn(null, human.AccountID, null, 1, false, false, false);
        var record = written.Single().Save;
        match.Play([new Shuffled().Send(match)]);

        // The writer's record still counts one message while the live list has grown to two. If
        // both shared a list, a host that stores later would write a mixture of two moments.
        Assert.That(record.playerStates![human.AccountID].displayActions, Has.Count.EqualTo(1));
        Assert.That(Seen.displayActions, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_request_saves_who_is_asked_and_a_broken_writer_only_reaches_the_log()
    {
        match.Play([new IntChoiceRequired { amount = 1 }.SendTo(match, human)]);
        // Sending a request is itself a reason to save, without any call to SavePlayerTurn.
        Assert.That(written.Single().Save.selectionPlayers, Is.EqualTo([human.AccountID]));

        LoggedErrors.Take();
        // The writer doesn't throw but returns a failed task, so the match has to look at the task
        // to notice. SavePlayerTurn must come back normally all the same.
        match.SetWriteSaveData((_, _) => Task.FromException(new IOException("disk is full")));
        match.SavePlayerTurn(null, human.AccountID, null, 1, false, false, false);
        Assert.That(LoggedErrors.Take(), Has.Some.Contains("disk is full"));
    }

    [Test]
    public void Snapshots_and_messages_to_computers_are_not_replayed()
    {
        match.Play([new SerializedGameState().Send(match), new Shuffled().SendTo(match, human)]);
        // One message from the setup plus the Shuffled; the snapshot adds nothing.
        Assert.That(Seen.displayActions, Has.Count.EqualTo(2));

        // Only a seat that was a person's has a replay to which they could be added.
        human.SetAttribute(JYAttributes.IsAIPlayer, true);
        // Even an explicit shouldStoreDisplayAction doesn't outweigh the attribute that marks the
        // seat as a computer's.
        match.DispatchMessage(human.AccountID, new Shuffled(), shouldStoreDisplayAction: true);
        Assert.That(Seen.displayActions, Has.Count.EqualTo(2));
    }

    [Test]
    public void While_several_choose_their_writer_hears_who_is_done_and_who_is_awaited()
    {
        var heard = new List<(SaveData Save, AccountID? Done, IEnumerable<AccountID> Awaited)>();
        match.SetWriteSimultaneousSaveData((save, done, awaited) => Note(heard, (save, done, awaited)));
        var state = new SerializedGameState();

        match.SaveSimultaneousPlayers(human.AccountID, [computer.AccountID], state, 4);

        var (record, whoIsDone, whoIsAwaited) = heard.Single();
        // The active player in the record is the one still awaited, not the one who is done.
        Assert.That((record.currentState, record.turnNumber, record.activePlayer), Is.EqualTo((state, 4, computer.AccountID)));
        Assert.That((whoIsDone, whoIsAwaited.Single()), Is.EqualTo((human.AccountID, computer.AccountID)));
        // The player who is done begins a new replay from the state just saved, so the Shuffled
        // from the setup is gone.
        Assert.That(Seen.displayActions, Is.Empty);
    }

    [Test]
    public void The_host_gets_the_state_that_a_resigning_player_leaves()
    {
        var heard = new List<(SerializedGameState, AccountID)>();
        match.SetWritePlayerResignedState((state, account) => Note(heard, (state, account)));

        match.SetPlayerResignedState(first, human.AccountID);

        Assert.That(heard, Is.EqualTo([(first, human.AccountID)]));
    }

    [Test]
    public void While_a_player_comes_back_the_save_stays_as_it_is()
    {
        // Both writers note into `written`, so a single check for emptiness covers all three ways
        // to save below.
        match.SetWriteSimultaneousSaveData((save, _, _) => Note(written, (save, true)));
        match.reconnectingPlayer = true;

        match.SavePlayerTurn(human.AccountID, computer.AccountID, new SerializedGameState(), 3, true, true, false);
        match.SaveSimultaneousPlayers(human.AccountID, [computer.AccountID], new SerializedGameState(), 4);
        match.Play([new IntChoiceRequired { amount = 1 }.SendTo(match, human)]);

        Assert.That(written, Is.Empty);
        // State, turn number and replay are those of the setup; the request just sent isn't added
        // to the replay either.
        Assert.That((match.SaveData!.currentState, match.SaveData.turnNumber, Seen.displayActions!.Count), Is.EqualTo((first, 0, 1)));
    }

    [Test]
    public void A_match_without_saves_keeps_nothing()
    {
        // KeepsSave has to be off before the initial state is saved. The call is then accepted,
        // even with no account and no players, and leaves SaveData null.
        var simulation = new TestMatch(listens: false) { KeepsSave = false };
        simulation.SaveInitialState(null, first, []);

        Assert.That((simulation.SaveData, simulation.HasAudience), Is.EqualTo(((SaveData?)null, false)));
    }

    /// <summary>
    /// Null and empty differ: an empty key gives the bare ID, a missing one still puts the dash in
    /// front.
    /// </summary>
    [TestCase("Solo", "Solo-{0}")]
    [TestCase("", "{0}")]
    [TestCase(null, "-{0}")]
    public void Old_file_names_begin_with_the_scenario(string? scenario, string expected)
    {
        var save = new SaveData { gameID = new GameID(), scenarioKey = scenario };
        Assert.That(save.GetLegacyFilename(), Is.EqualTo(string.Format(expected, save.gameID)));
        Assert.That(save.GetSaveFileName(), Is.EqualTo(save.gameID.ToString()));
    }
}
