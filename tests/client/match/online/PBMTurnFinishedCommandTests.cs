/*
 * Checks what the client asks of the lobby once a turn of a play-by-mail match is finished. A
 * recording Lobby takes the place of the session, MatchModel says which game is at the table, and
 * the command is run with the game whose turn has ended.
 */
using marro.matchMaking.commands;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;
using zyv.core.match;
using zyv.core.session;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

public sealed class PBMTurnFinishedCommandTests : ClientTest
{
    private static readonly GameID AtTable = new(Guid.NewGuid());
    private static readonly GameID Other = new(Guid.NewGuid());

    private static readonly IEnumerable<TestCaseData> Turns =
    [
        new TestCaseData(AtTable, true, 1).SetArgDisplayNames("of the game at the table"),
        new TestCaseData(Other, true, 0).SetArgDisplayNames("of another game"),
        new TestCaseData(AtTable, false, 0).SetArgDisplayNames("without a lobby"),
    ];

    [TestCaseSource(nameof(Turns))]
    public void After_a_turn_the_lobby_is_asked_for_the_next_one_of_that_game(GameID game, bool hasLobby, int requests)
    {
        var lobby = Managers.Add(new Lobby { Initialized = hasLobby });
        Managers.Add(new MatchModel()).ConfigureMatch(AtTable, MatchType.PBM);

        Run(new PBMTurnFinishedCommand(new PBMTurnFinished { GameID = game }));

        // Only requests for the finished game count, so one that named the table's game instead
        // would not pass for it.
        Assert.That(lobby.Heard.OfType<PlayPBMTurn>().Count(request => request.gameID == game), Is.EqualTo(requests));
    }

    private sealed class Lobby : SessionProvider
    {
        public List<object> Heard { get; } = [];

        public override bool Initialized { get; set; }

        /// <summary>
        /// Keeps the message instead of sending it, so the test needs no connection.
        /// </summary>
        public override void Write(object message) => Heard.Add(message);
    }
}
