/*
 * Holds the JSON of saved records to the letter. Each case is read into its class and written
 * again, and must give the same text, with members in the same order; a SaveData must do so after
 * DeepCopy too. The second test reads a save with messages that can't be understood and expects
 * the rest of it intact.
 */
using Vesk;
using Vesk.actions;
using Vesk.gameLogs;
using Vesk.json;
using Vesk.logging;

namespace Tests.Saves;

/// <summary>Files on players' devices are written in these words and in this order.</summary>
public class RecordFormatTests
{
    /// <summary>
    /// Lower case with hyphens, because IDs are written back in just this spelling and the texts
    /// are compared exactly.
    /// </summary>
    private const string Game = "11111111-1111-1111-1111-111111111111";
    private const string Ann = "aaaaaaaa-aaaa-aaaa-aaaa-aaaaaaaaaaaa";

    /// <summary>
    /// The number of dollar signs is the number of braces that mark an inserted value. With two,
    /// {{Game}} is replaced and a single brace is plain JSON; texts in which closing braces pile up
    /// use three.
    /// </summary>
    [TestCase(typeof(MatchInitData), $$"""
        {"gameID":"{{Game}}","currentTurnPlayer":"{{Ann}}","options":{"matchType":"Solo"},
        "players":[{"name":"Ann","isHuman":false,"aiLevel":2,"metadata":{"k":"v"},"accountID":"{{Ann}}"}],
        "createdAt":1700000000000,"scenarioName":"s","gameType":"g",
        "ClientConfig":{"minPlayers":1,"maxPlayers":2,"minHumanPlayers":3,"maxHumanPlayers":4,"defaultPlayerNames":["a"],
        "prereqScenarios":["b"],"ScenarioImage":"i"},"Difficulty":"d","Category":"c","Description":"e"}
        """)]
    [TestCase(typeof(SaveData), $$$"""
        {"gameID":"{{{Game}}}","currentState":{"name":"SerializedGameState","value":{"gameID":"{{{Game}}}"}},"activePlayer":"{{{Ann}}}",
        "selectionPlayers":["{{{Ann}}}"],"playerStates":{"{{{Ann}}}":{"lastState":{"name":"SerializedGameState","value":{}},
        "displayActions":[{"name":"PostMulligan","value":{"gameID":"{{{Game}}}"}}]}},"turnNumber":3,"lastPlayed":1700000000002,
        "createdAt":1700000000001,"orderedPlayers":[{"accountID":"{{{Ann}}}","screenName":"Ann","isHuman":true,"aiLevel":0}],
        "scenarioKey":"","matchType":"Solo"}
        """)]
    [TestCase(typeof(SaveMetaData), $$"""
        {"gameID":"{{Game}}","options":{"k":"v"},"names":[],"activePlayer":"{{Ann}}","selectionPlayers":[],"turnNumber":3,
        "createdAt":1,"lastMove":2,"lastPlayed":3,"scenarioKey":"s","gameName":"n","gameResults":"r","matchType":"Solo"}
        """)]
    [TestCase(typeof(ZOVGameResults), $$$"""
        {"name":"ZOVGameResults","value":{"gameID":"{{{Game}}}",
        "results":[{"accountid":"{{{Ann}}}","playerName":{"id":"ann"},"winner":true}]}}
        """)]
    [TestCase(typeof(PassToPlayer), $$$"""{"name":"PassToPlayer","value":{"accountID":"{{{Ann}}}","username":"Ann"}}""")]
    [TestCase(typeof(GameLogEffect), """{"name":"GameLogEffect","value":{"log":{"attributes":[]}}}""")]
    [TestCase(typeof(ServerLoggingMessage), """{"name":"ServerLoggingMessage","value":{"msg":"line"}}""")]
    public void A_record_comes_back_as_the_same_text(Type type, string text)
    {
        var record = JSON.Deserialize(text, type);

        // TypeOf wants exactly this class; a derived one would fail.
        Assert.That(record, Is.TypeOf(type));
        // The line breaks in the cases are there for reading only and are removed before
        // comparing. The raw strings have lost their indentation already, so no stray blanks
        // remain.
        Assert.That(JSON.ToJSON(record, false), Is.EqualTo(text.ReplaceLineEndings("")));
        // Writers are handed a copy, so a member that DeepCopy forgot would be missing from the
        // stored file even though the record itself is complete.
        if (record is SaveData save)
            Assert.That(JSON.ToJSON(save.DeepCopy(), false), Is.EqualTo(text.ReplaceLineEndings("")), "what a writer gets");
    }

    /// <summary>A later version may know a message no longer, or by other members. That mustn't cost a player the game.</summary>
    [Test]
    public void A_save_is_read_without_the_messages_that_nobody_knows_any_more()
    {
        const string known = $$$"""{"name":"PostMulligan","value":{"gameID":"{{{Game}}}"}}""";
        // The wrapper is a known message and only its content is not. The whole entry has to go,
        // since a wrapper around nothing couldn't be replayed.
        const string unknown = """{"name":"SequenceMessage","value":{"msg":{"name":"CardShouted","value":{"loudness":[3]}}}}""";
        // Here the name is known, but a number stands where an ID belongs.
        const string unreadable = """{"name":"PostMulligan","value":{"gameID":7}}""";
        // Of the four entries only the third may remain. turnNumber comes after the list on
        // purpose of the check below: reading 3 shows that the reader found its place again behind
        // the skipped entries.
        var text = $$$"""{"gameID":"{{{Game}}}","playerStates":{"{{{Ann}}}":{"displayActions":[{"name":"Shouted"},{{{unknown}}},{{{known}}},{{{unreadable}}}]}},"turnNumber":3}""";

        var save = JSON.Deserialize<SaveData>(text);

        Assert.That(save?.turnNumber, Is.EqualTo(3));
        Assert.That(save!.playerStates!.Values.Single().displayActions!.Select(message => JSON.ToJSON(message)), Is.EqualTo([known]));
    }
}
