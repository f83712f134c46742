/*
 * Checks that a GameChatProvider gets ready only in a match against others, and that it then takes
 * in the chat messages dispatched through the session, a batch as well as a single one.
 */
using marro;
using Stage;
using Vesk.game.messages.chat;
using zyv.core;
using zyv.core.session;

namespace Tests;

public sealed class GameChatProviderTests : MatchTest
{
    [TestCase("Solo", false)]
    [TestCase("PassAndPlay", false)]
    [TestCase("Friend", true)]
    public void Only_matches_against_others_have_a_chat(string kind, bool hasChat)
    {
        Game.Start(TricksTable.Deal("B8 B10", "K2 K4", people: kind == "PassAndPlay" ? 2 : 1, matchType: kind));
        var chat = new GameChatProvider();
        new SceneObject("Chat", Finder.TAG) { chat }.EnterScene();
        Host.RunFrames(3);
        Assert.That(chat.Initialized, Is.EqualTo(hasChat));
        if (!hasChat)
            return;

        // The rules on this device keep no history.
        Assert.That(Game.TakeErrors(), Has.One.Contains(nameof(GetGameChat)));
        var session = SessionProvider.Find();
        session.DispatchOfflineMessage(new GameChatMessages { Messages = [Line("second", 20), Line("first", 10)] }, sanitize: true);
        session.DispatchOfflineMessage(new GameChatAdded { Message = Line("third", 30) }, sanitize: true);
        // Lines stay in the order in which they came, not in that of their times: "second" (20)
        // stands before "first" (10). The most recent timestamp is 30, from the line added last.
        Assert.That((string.Join(' ', chat.Messages.Select(line => line.Message)), chat.MostRecentTimestamp), Is.EqualTo(("second first third", 30)));
    }

    private static GameChatMessage Line(string words, long timestamp) => new() { Message = words, Timestamp = timestamp };
}
