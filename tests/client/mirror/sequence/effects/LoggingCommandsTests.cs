/*
 * Tests commands for effects that carry text from the server or the AI. Short lines go to the log,
 * while detailed reasoning goes to an XML file in a folder that is made when needed.
 */
using marro;
using Vesk.logging;
using Vesk.messages.effect;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace Tests.match.sequence.effects;

public sealed class LoggingCommandsTests : ClientTest
{
    [Test]
    public void Lines_of_the_other_side_reach_the_log_unless_they_are_empty()
    {
        var commands = new MessageCommands(_ => false);
        // Two of the four have no text and must leave no line, so exactly two lines are expected.
        EffectMessage[] effects = [new ServerLoggingMessage { Message = "a" }, new ServerLoggingMessage(), new AIInfoMessage { Message = "b" }, new GameLogMessage()];

        foreach (var effect in effects)
            CommandUtil.Execute(commands.GetCommand(effect));

        Assert.That(Logged, Has.Exactly(2).Items.And.Some.EndsWith("From server: a").And.Some.EndsWith("From AI: b"));
    }

    [Test]
    public void The_opponents_reasoning_goes_into_a_file_and_a_folder_that_cannot_be_made_is_only_logged()
    {
        var folder = Paths.AppDataPath("reasoning");
        AIDetailLoggingCommand.Write(folder, "<thoughts/>");
        var file = Directory.GetFiles(folder, "AI_Detail_Logging_*.xml").Single();

        // The path runs through an existing file, so no folder can be made there. Write must log
        // this and not throw.
        AIDetailLoggingCommand.Write(Path.Combine(file, "below"), "<more/>");

        Assert.That(File.ReadAllText(file), Is.EqualTo("<thoughts/>"));
        Assert.That(Logged.Single(), Does.Contain("Could not write the opponent's log"));
    }
}
