/*
 * Takes two kinds of server message from their JSON to the alert that the player confirms. The
 * name in the JSON picks the message type, the type picks the command, and the command puts one
 * alert into the queue.
 */
using Vesk.json;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core.alerts;
using zyv.core.commands;

namespace Tests.Older;

public sealed class SystemMessageTests : ClientTest
{
    [TestCase("""{"name":"SystemMessage","value":{"message":"Back in an hour"}}""", "Back in an hour")]
    [TestCase("""{"name":"SystemMessage","value":{"message":"$server.closes$"}}""", "The server closes.")]
    [TestCase("""{"name":"SystemMessageULB","value":{"message":{"token":"x","bundle":{"en_US":"Hello","de_DE":"Hallo"}}}}""", "Hello")]
    [TestCase("""{"name":"SystemMessageULB","value":{"message":{"token":"x","bundle":{"de_DE":"Hallo"}}}}""", "")]
    public void A_message_of_the_server_becomes_an_alert_to_confirm(string json, string text)
    {
        // Pairs are set before the command runs: the text between dollar signs is a key, so
        // "$server.closes$" turns into "The server closes."
        L.Localizer.SetPairs([new("server.closes", "The server closes."), new("common.dialog.ok", "OK")]);
        var alerts = Managers.Add(new AlertQueue());

        Command command = JSON.Deserialize(json) switch
        {
            SystemMessage message => SystemMessageCommand.FromMessage(message),
            SystemMessageULB message => SystemMessageULBCommand.FromMessage(message),
            var other => throw new AssertionException($"It was read as {other}."),
        };
        CommandUtil.Execute(command);
        Host.RunFrames(2);

        Assert.That(command.Completed);
        // The bundle is read in English; if it has none, the text is empty, and neither the German
        // text nor the token "x" takes its place.
        Assert.That((alerts.Count, alerts.Peek().Message.DisplayText, alerts.Peek().Confirm.DisplayText), Is.EqualTo((1, text, "OK")));
    }
}
