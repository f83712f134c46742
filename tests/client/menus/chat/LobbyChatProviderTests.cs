/*
 * Drives the lobby chat provider against a local socket server and with lists of messages handed
 * to it directly. The tests cover what it sends, how it remembers the newest message read, and how
 * it shortens long text. Preferences carry the timestamp from one provider to the next, so a
 * provider opened later stands for the next run of the game.
 */
using lobbychat.data;
using marro;
using Networking.lobby.chat.responses;
using platform.websocket;
using Stage;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;

namespace Tests;

public sealed class LobbyChatProviderTests : ServerTest
{
    private static readonly AccountID Ada = new("00000000-0000-0000-0000-00000000000a");

    [Test]
    public void It_asks_for_the_history_and_sends_what_was_typed_which_shows_only_when_it_comes_back()
    {
        // The account and the two remembered name preferences must be set before the chat speaks,
        // since the line it sends carries the account ID and the name joined as "Ada+0001".
        var account = new SceneObject("Account", Finder.TAG) { new AccountProvider() }.EnterScene().Get<AccountProvider>()!;
        account.SetFactory(new marro.src.account.MarroAccountProvider());
        account.Initialize(new SerializableAccount { AccountID = Ada });
        Prefs.RememberedScreenname.Set("Ada");
        Prefs.RememberedScreennameID.Set("0001");
        // The server accepts the socket and only listens. As nothing is ever sent back, an empty
        // message list at the end shows that a typed line isn't added locally.
        var server = Serve(async visit => await visit.Listen(await visit.Upgrade()));
        using var socket = new ZYVWebSocket(server.SocketUrl);
        socket.Connect();
        Host.RunUntil(() => socket.IsConnected);

        var chat = OpenChat();
        chat.Init(socket);
        chat.AddChatMessage(" <b>Hi</b>");
        // Two messages are due, in this order: the request for the history, sent on Init, and then
        // the typed line.
        Host.RunUntil(() => server.Visits[0].Heard.Count == 2);

        Assert.That(server.Visits[0].Heard[0], Does.Contain("GetLobbyChat"));
        // The leading space and the tags are expected in the message just as they were typed.
        Assert.That(server.Visits[0].Heard[1], Does.Contain("AddLobbyChat").And.Contain("Ada+0001").And.Contain($"{Ada}").And.Contain("\" <b>Hi</b>\""));
        Assert.That(chat.Messages, Is.Empty);
    }

    /// <summary>
    /// With nothing stored, or with text that is no number, the timestamp is -1; "20" is read as
    /// 20.
    /// </summary>
    [TestCase(null, -1)]
    [TestCase("soon", -1)]
    [TestCase("20", 20)]
    public void Where_the_player_has_read_up_to_is_known_in_the_next_run(string? stored, long seen)
    {
        if (stored is not null)
            Prefs.RecentLobbyChatTimestamp.Set(stored);
        var chat = OpenChat();
        Assert.That(chat.MostRecentTimestamp, Is.EqualTo(seen));

        chat.Init();
        // The newest message comes first and a null lies between the two, so the provider has to
        // take the highest timestamp, 30, rather than the last one, and pass over the gap.
        chat.ChatMessagesAdded(new LobbyChatMessages { Messages = [new ChatMessage { Timestamp = 30 }, null!, new ChatMessage { Timestamp = 10 }] });
        chat.StoreMostRecentTimestamp();
        Assert.That(OpenChat().MostRecentTimestamp, Is.EqualTo(30));
    }

    /// <summary>
    /// The accented "e" is two characters long, so 100,000 repeats make 200,000, and a cut that
    /// spares the pair may land one character off the limit. Hence the tolerance of one below.
    /// </summary>
    [TestCase("x")]
    [TestCase("\n")]
    [TestCase("e\u0301")]
    public void Of_a_line_or_a_name_without_end_only_the_beginning_is_kept(string part)
    {
        var endless = string.Concat(Enumerable.Repeat(part, 100_000));
        var chat = OpenChat();
        chat.Init();
        chat.ChatMessagesAdded(new LobbyChatMessages { Messages = [new ChatMessage { Message = endless, ScreenName = endless }, new ChatMessage { Message = "Good evening!" }] });

        // A line of nothing but line breaks is held to about 20 characters, far below the general
        // limit. The second message, 13 characters long, shows that short ones stay whole.
        Assert.That(chat.Messages.Select(line => line.Message!.Length), Is.EqualTo(new[] { part == "\n" ? 20 : ChatProvider.LongestLine, 13 }).Within(1));
        Assert.That(chat.Messages[0].ScreenName, Has.Length.LessThan(200).And.EndsWith("…"));
    }

    private static LobbyChatProvider OpenChat() => new SceneObject("Chat") { new LobbyChatProvider() }.EnterScene().Get<LobbyChatProvider>()!;
}
