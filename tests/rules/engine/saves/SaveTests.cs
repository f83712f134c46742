using Networking.selection.messages;
using Vesk;
using Vesk.actions;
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
        match.SetWriteSaveData((save, now) =>
        {
            written.Add((save, now));
            return Task.CompletedTask;
        });
        match.SaveInitialState(human.AccountID, first, [Info(human, true), Info(computer, false)]);
        match.SeatPeople(human.AccountID);
        match.Play([new Shuffled().Send(match)]);
    }

    private static PlayerInfoSaveData Info(PlayerEntity player, bool isHuman) => new() { AccountID = player.AccountID, IsHuman = isHuman };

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
        var account = completed switch { "human" => human.AccountID, "computer" => computer.AccountID, _ => null };
        var state = hasState ? new SerializedGameState() : null;

        match.SavePlayerTurn(account, computer.AccountID, state, 3, true, clears, clearsAll);

        Assert.That((Seen.displayActions!.Count == 1, Seen.lastState == first), Is.EqualTo((keepsReplay, keepsState)));
        Assert.That(match.SaveData!.currentState, Is.SameAs(state ?? first));
        Assert.That((written.Single().Save.turnNumber, written.Single().StoreNow), Is.EqualTo((3, true)));
    }

    [Test]
    public void A_writer_may_keep_its_record_while_the_game_goes_on()
    {
        match.SavePlayerTurn(null, human.AccountID, null, 1, false, false, false);
        var record = written.Single().Save;
        match.Play([new Shuffled().Send(match)]);

        Assert.That(record.playerStates![human.AccountID].displayActions, Has.Count.EqualTo(1));
        Assert.That(Seen.displayActions, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_request_saves_who_is_asked_and_a_broken_writer_only_reaches_the_log()
    {
        match.Play([new IntChoiceRequired { amount = 1 }.SendTo(match, human)]);
        Assert.That(written.Single().Save.selectionPlayers, Is.EqualTo([human.AccountID]));

        LoggedErrors.Take();
        match.SetWriteSaveData((_, _) => Task.FromException(new IOException("disk is full")));
        match.SavePlayerTurn(null, human.AccountID, null, 1, false, false, false);
        Assert.That(LoggedErrors.Take(), Has.Some.Contains("disk is full"));
    }

    [Test]
    public void Snapshots_and_messages_to_computers_are_not_replayed()
    {
        match.Play([new SerializedGameState().Send(match), new Shuffled().SendTo(match, human)]);
        Assert.That(Seen.displayActions, Has.Count.EqualTo(2));
    }

    [Test]
    public void A_match_without_saves_keeps_nothing()
    {
        var simulation = new TestMatch(listens: false) { KeepsSave = false };
        simulation.SaveInitialState(null, first, []);

        Assert.That((simulation.SaveData, simulation.HasAudience), Is.EqualTo(((SaveData?)null, false)));
    }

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
