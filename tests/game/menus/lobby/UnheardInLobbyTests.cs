/*
 * Checks what becomes of chat lines typed while the lobby connection loses frames, is slow or
 * breaks. The setup opens a room, lays a BadRoad under the "lobby" service and says a first "Ha",
 * so the expected lists begin with that line. Tests then say lines through Say, damage the
 * connection through the road's switches or Break, and mend it. They compare what Bobby heard with
 * what the chat shows and with what went back into the input field.
 */
using marro;
using Networking.lobby.chat.responses;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Stage.Drawing;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>
/// What is said to all who are online while the connection breaks: it reaches them once and in its order, but soon, and from whoever said
/// it, or not at all.
/// </summary>
public sealed class UnheardInLobbyTests : LobbyFlowTest
{
    /// <summary>
    /// Made anew in the setup, and shared by the tests and Break, which switch its faults on and
    /// off.
    /// </summary>
    private BadRoad road = null!;

    private static ChatView Chat => Scenes.Find<ChatView>()!;

    private static IEnumerable<string> Shown => Chat.gameObject.GetAllBelow<ChatMessageView>().Select(static line => line.messageField.Text!);

    /// <summary>
    /// Evaluated afresh at each use, so a RunUntil condition sees lines that arrive while it waits.
    /// </summary>
    private IEnumerable<string> HeardByBobby => Opposite.Heard.OfType<LobbyChatMessageAdded>().Select(static added => added.Message!.Message!);

    [SetUp]
    public void BeginToChat()
    {
        EnterLobby(() =>
        {
            Opposite.Create();
            Services.Reroute("lobby", road = new BadRoad());
        });
        OpenRoom();
        Say("Ha");
        Host.RunUntil(() => HeardByBobby.Any());
    }

    /// <summary>
    /// With heardByLobby at 1, the first "Ha" reaches the lobby and "Anybody here?" is lost, but
    /// the player gets an answer to neither. Both must look alike to the game until the connection
    /// is back. "Ha" occurs twice here and once in the setup, so lines can't be told apart by their
    /// text.
    /// </summary>
    [Test]
    public void Lines_of_a_short_break_come_once_though_of_some_only_the_answer_was_lost([Values(0, 1, 2)] int heardByLobby, [Values(Fault.Refusing, Fault.Cut)] Fault fault)
    {
        string[] lines = ["Ha", "Anybody here?", "Ha", "Hello?"];
        road.IsPlayerDeaf = true;
        for (var line = 0; line < 2; line++)
        {
            road.IsLobbyDeaf = line >= heardByLobby;
            Say(lines[line]);
        }
        Break(fault);
        Say(lines[2]);
        Host.RunSeconds(1);
        Say(lines[3]);
        // Four lines are taken from the end because the setup's "Ha" stands above them. All four
        // wait, even those the lobby has heard.
        Assert.That((Shown.TakeLast(4), Words.Count(static words => words == "Sending…")), Is.EqualTo((lines, 4)));
        Assert.That(Proofreader.Faults(), Is.Empty);
        SavePicture("online-lobby-unheard");

        Services.Mend();
        Host.RunSeconds(5);
        Assert.That(HeardByBobby, Is.EqualTo(lines.Prepend("Ha")));
        Assert.That(Shown, Is.EqualTo(HeardByBobby));
        Assert.That(Words, Has.None.EqualTo("Sending…"));
        Say("Good evening!");
        Host.RunUntil(() => HeardByBobby.Last() == "Good evening!");
    }

    /// <summary>
    /// No time runs between the cut and the twenty lines, so they are handed over before the game
    /// can notice the break. As each is a different number, a lost, doubled or misplaced one shows.
    /// </summary>
    [Test]
    public void Whoever_speaks_before_the_end_of_the_connection_is_noticed_is_heard_once()
    {
        Services.Break(Fault.Cut, "lobby");
        string[] lines = [.. Enumerable.Range(0, 20).Select(static number => $"{number}")];
        foreach (var line in lines)
            Scenes.Find<ChatProvider>()!.AddChatMessage(line);
        Services.Mend();
        Host.RunSeconds(5);
        Assert.That(HeardByBobby, Is.EqualTo(lines.Prepend("Ha")));
    }

    [Test]
    public void In_a_silent_line_the_player_sees_them_wait()
    {
        // Longer than the two seconds before the first check and shorter than the 62 before the
        // second, so the lines wait at one and have arrived at the other, without a second copy.
        road.Delay = TimeSpan.FromSeconds(50);
        Say("1");
        Say("2");
        Host.RunSeconds(2);
        Assert.That((Shown, Words.Count(static words => words == "Sending…")), Is.EqualTo(((string[])["Ha", "1", "2"], 2)));
        Host.RunSeconds(60);
        Assert.That((Shown, Words.Count(static words => words == "Sending…")), Is.EqualTo(((string[])["Ha", "1", "2"], 0)));
    }

    [Test]
    public void What_the_network_may_still_deliver_is_not_said_twice([Values] bool isHeard)
    {
        (road.IsPlayerDeaf, road.IsLobbyDeaf) = (true, !isHeard);
        // The answer is lost in both cases. The lobby either has the line or doesn't, and the game
        // can't know which before it is back.
        Say("1");
        Host.Network.Pretended = Reachability.None;
        Host.RunSeconds(1);
        Say("2");
        (road.IsPlayerDeaf, road.IsLobbyDeaf) = (false, false);
        Host.Network.Pretended = null;
        Host.RunSeconds(5);
        // If "1" was heard, "2" follows it. If not, neither is sent again by itself: both return
        // to the field, joined by a space, for the player to decide.
        Assert.That((HeardByBobby, Chat.messageInput.Text), Is.EqualTo(isHeard ? ((string[])["Ha", "1", "2"], "") : (["Ha"], "1 2")));
    }

    [TestCase(20, true)]
    [TestCase(20_000, false)]
    public void Whoever_comes_back_late_finds_them_in_the_field(int seconds, bool isSaidByItself)
    {
        Break(Fault.Refusing);
        Say("Anybody here?");
        Say("I am new.");
        Host.Type("Is it");
        Host.RunSeconds(20);
        Await<ConfirmOrDenyPrompt>();
        // Twenty seconds have passed already, so the first case adds none and the second adds
        // 19,980.
        Host.RunSeconds(seconds - 20);
        Services.Mend();
        Press("Play online");
        OpenRoom();
        Host.RunSeconds(2);
        // The half-typed "Is it" survives both ways. It stays alone in the field after a short
        // absence, and follows the unsent lines after a long one.
        Assert.That(
            (HeardByBobby.Skip(1), Chat.messageInput.Text),
            Is.EqualTo(isSaidByItself ? ((string[])["Anybody here?", "I am new."], "Is it") : ([], "Anybody here? I am new. Is it")));
        Game.TakeErrors();
    }

    [Test]
    public void They_are_said_in_nobody_elses_name()
    {
        Break(Fault.Refusing);
        Say("Between you and me");
        Press("Settings");
        Press("Account");
        // The account changes while the line still waits. Afterwards it may neither be sent nor
        // turn up in the field, where the new player could send it.
        GoOnAsCorvin();
        Press("Done");
        Await<LandingPrompt>();
        Services.Mend();
        Press("Play online");
        OpenRoom();
        Say("Good evening!");
        Host.RunSeconds(2);
        Assert.That((HeardByBobby, Chat.messageInput.Text), Is.EqualTo(((string[])["Ha", "Good evening!"], "")));
        Game.TakeErrors();
    }

    private void OpenRoom()
    {
        Press("View");
        Await<WaitingForPlayersPrompt>();
        Host.RunSeconds(1);
        // The click puts the cursor into the field. Say types into whatever has the focus and
        // relies on this.
        Host.Click(Chat.messageInput.gameObject);
    }

    private void Say(string line)
    {
        Host.Type($"{line}\n");
        Host.RunSeconds(0.2f);
    }

    /// <summary>
    /// The cut ends the open connection, and the given fault then meets the attempts to connect
    /// again. Deafness goes last, so that no held-back answer slips through before the break, and
    /// the mended connection loses nothing.
    /// </summary>
    private void Break(Fault fault)
    {
        Services.Break(Fault.Cut, "lobby");
        Services.Break(fault, "lobby");
        (road.IsPlayerDeaf, road.IsLobbyDeaf) = (false, false);
    }

    /// <summary>It loses frames, or is slow, while the connection stays open.</summary>
    private sealed class BadRoad : IRoad
    {
        /// <summary>
        /// Volatile because the test sets these while frames may be handled on another thread.
        /// </summary>
        public volatile bool IsPlayerDeaf;
        public volatile bool IsLobbyDeaf;

        public TimeSpan Delay { get; set; }

        /// <summary>
        /// An empty sequence loses the frame. Delay isn't applied in this direction, so slowness
        /// lies on the way to the lobby alone.
        /// </summary>
        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame) => IsPlayerDeaf ? [] : [(frame, TimeSpan.Zero)];

        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame) => IsLobbyDeaf ? [] : [(frame, Delay)];
    }
}
