/*
 * Checks that messages and sequences are matched with their command classes by the scan of loaded
 * types. The test starts a match, fills both command registries again from the scanned types, and
 * then asks them for a command for each expected row. A row reads "name: class"; Row rebuilds it
 * from what the registry really returns, so a mismatch shows up as a row that is left over. A new
 * message or sequence is covered by adding its row.
 */
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match.commands;

namespace Tests;

/// <summary>What the start makes known when a game brings these pieces along. A class in the wrong place would take a message from another.</summary>
public sealed class StartTests : MatchTest
{
    /// <summary>By name, as the scan finds them.</summary>
    private static readonly string[] messages =
    [
        "EntityAdded: ObelEntityAddedCommand", "EntityIntroduced: ObelEntityIntroducedCommand", "EntityDestroyed: ObelEntityDestroyedCommand",
        "EntityMoved: ObelEntityMovedCommand", "AttributeModified: ObelAttributeModifiedCommand", "AttributeRemoved: ObelAttributeRemovedCommand",
        "SetObjectActive: SetObjectActiveCommand", "AIDelayEffect: Delay", "AnimationDelayEffect: Delay",
        "GameEffectMessage: GameEffectMessageCommand", "GameLogMessage: GameLogMessageCommand",
        "ShowHighlightMessage: ShowHighlightMessageCommand", "SelectionWithTargetsRequired: SelectionOffer",
        "PBMTurnFinished: PBMTurnFinishedCommand", "ResignedFromGame: ResignedFromGameCommand", "IdleResignFromGame: IdleResignFromGameCommand",
        "PassToPlayer: PassToPlayerCommand", "DespawnFXUnit: DespawnFXUnitCommand", "PlayFX: PlayFXCommand",
        "CameraTransitionEffect: CameraTransitionEffectCommand", "PlayFXUnit: PlayFXUnitCommand", "ShowPopup: ShowPopupCommand",
        "AIDetailLoggingMessage: AIDetailLoggingCommand", "AIInfoMessage: AIInfoMessageCommand", "ServerLoggingMessage: ServerLoggingMessageCommand",
        "ZOVGameResults: GameResultsCommand", "TricksGameResults: TricksGameResultsCommand", "TutorialEvent: TricksTutorialEventCommand",
        "ShowCutScene: ShowCutSceneCommand", "EndOfRoundEffect: EndOfRoundEffectCommand",
    ];

    /// <summary>
    /// The rows have the same form as those of the messages, but their names are looked up by
    /// SequenceFor.
    /// </summary>
    private static readonly string[] sequences =
        ["GeneralEvent: GeneralEventSequence", "PassToPlayer: PassToPlayerSequence", "StartTurn: StartTurnSequence", "RunParallel: RunParallelSequence"];

    [Test]
    public void Every_message_and_sequence_has_its_command_and_the_scan_finds_nothing_wrong()
    {
        StartAtChoice(Solo());
        // Only classes derived from Command are passed on, and both registries get the same list.
        Type[] commands = [.. ReflectionTypeInitializer.Types.Where(type => type.IsSubclassOf(typeof(Command)))];
        // Each registry is reset before it is filled, so that the lookups below rest on this list.
        SequenceCommands.Reset();
        SequenceCommands.Initialize(commands);
        MessageCommands.Reset();
        MessageCommands.Initialize(commands);

        Assert.That(ReflectionTypeInitializer.Types, Has.Some.Property(nameof(Type.Assembly)).EqualTo(typeof(marro.network.CommandParser).Assembly));
        Assert.That(Game.TakeErrors(), Is.Empty);
        // Except works on sets, so the order does not matter. If PlayFX led to another class,
        // "PlayFX: PlayFXCommand" would be left over and named in the failure.
        Assert.That(messages.Except(messages.Select(row => Row(row, CommandFor))), Is.Empty);
        Assert.That(sequences.Except(sequences.Select(row => Row(row, SequenceFor))), Is.Empty);
    }

    private static string Row(string expected, Func<string, string?> find)
    {
        // Only the part before the colon is used for the lookup; the class after it has no
        // influence on the result.
        var name = expected.Split(':')[0];
        return $"{name}: {find(name)}";
    }

    private static string? CommandFor(string message)
    {
        // With two dollar signs only doubled braces insert a value, so the single ones stay part
        // of the JSON. The message is made from its name and an empty value.
        var sent = JSON.Deserialize($$"""{ "name": "{{message}}", "value": {} }""")!;
        // The empty value brings no attribute, so one is put in before the command is looked up.
        if (sent is AttributeModified change)
            change.Attribute = JYAttributes.LogIndex.Factory(1);
        return new MessageCommands(_ => false).GetCommand(sent).GetType().Name;
    }

    /// <summary>
    /// A missing sequence gives null, which makes a row without a class that equals none of the
    /// expected ones.
    /// </summary>
    private static string? SequenceFor(string name) => new SequenceCommands().GetCommand(SequenceID.Empty, name, null, [])?.GetType().Name;
}
