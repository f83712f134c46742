/*
 * Tests the game log that a match keeps as a list attribute on a holder entity. Writing an entry
 * numbers it, stores it and shows it to the players as an effect. The list is bounded while the
 * numbers go on growing, and an undo adds cancelling entries instead of removing old ones. Entries
 * and Indices read the holder anew at each use, so they show the current state.
 */
using Tests.Undo;
using Vesk.attributes;
using Vesk.gameLogs;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.undo;

namespace Tests.Logs;

public class GameLogTests
{
    private UndoMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new UndoMatch();

    /// <summary>
    /// Needs at least one written entry, since the first one brings the holder into being.
    /// </summary>
    private List<SerializedGameLog> Entries => match.LogHolder!.GetAttributeValue(JYAttributes.GameLogs, null)!;
    private IEnumerable<int> Indices => Entries.Select(entry => entry.attributes!.GetAttributeValue(JYAttributes.LogIndex, -1));

    private void Write(int number)
    {
        for (var entry = 0; entry < number; entry++)
            match.Play(match.addGameLog(new GameLog("card.played", null)));
    }

    [Test]
    public void The_first_entry_makes_the_holder_known_and_each_is_shown()
    {
        Write(1);
        var saved = Entries;
        Write(1);

        Assert.That((match.LogHolder!.Name, match.LogHolder.Parent), Is.EqualTo(("Log", match.Playmat)));
        Assert.That(match.SentOf<EntityAdded>().Single().EntityID, Is.EqualTo(match.LogHolder.EntityID));
        Assert.That(Indices, Is.EqualTo([0, 1]));
        // The second write must put a new list in place of the old; appending to it would change
        // states saved earlier.
        Assert.That(saved, Has.Count.EqualTo(1), "A saved state still holds this list");
        Assert.That(match.SentOf<EffectPlayed>().Select(played => ((GameLogEffect)played.EffectMessage!).log!.ToString()),
            Is.EqualTo(["SerializedGameLog: card.played", "SerializedGameLog: card.played"]));
    }

    [Test]
    public void Old_entries_make_room_and_no_number_comes_twice()
    {
        Write(250);

        // Of the numbers 0 to 249 the last 200 stay, which are 50 to 249. The next is 250, so it
        // can't be taken from the length of the list.
        Assert.That(Indices, Is.EqualTo(Enumerable.Range(50, 200)));
        Assert.That(match.nextGameLogIndex(), Is.EqualTo(250));
    }

    [Test]
    public void An_undo_cancels_the_entries_of_its_node()
    {
        match.Play(match.CreateNewUndoEntry(null, null, out var node));
        // Without a node the entry takes number 0 but is not noted for undo, so the node lists
        // just 1 and 2.
        match.Play(match.tryAddUndoableGameLog(new GameLog("outside", null), null));
        match.Play(match.tryAddUndoableGameLog(new GameLog("first", null), node));
        match.Play(match.tryAddUndoableGameLog(new GameLog("second", null), node));
        Assert.That(node.GetAttributeValue(JYAttributes.LogIndices, null), Is.EqualTo([1, 2]));

        match.Play(match.undoGameLogs(node));

        Assert.That(Indices, Is.EqualTo([0, 1, 2, 3, 4]));
        // Entries 3 and 4 are the cancelling ones and point back to 1 and 2; -1 marks entries that
        // cancel nothing.
        Assert.That(Entries.Select(entry => entry.attributes!.GetAttributeValue(JYAttributes.ActionLogUndoIndex, -1)), Is.EqualTo([-1, -1, -1, 1, 2]));
        Assert.That(Entries[4].attributes!.GetAttributeValue(JYAttributes.LogText, null)!.TextVars!.Apply("no [index]"), Is.EqualTo("no 2"));
    }
}
