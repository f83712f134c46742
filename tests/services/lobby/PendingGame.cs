/*
 * Holds a game between its creation and its start. The creator's request stays as it came, while
 * the lobby service adds and removes players. Fullness, password check, description and match
 * options are worked out from both whenever they are asked for. The options are a new dictionary,
 * in which match type and name replace entries with the same keys.
 */
using Networking.game;
using Networking.lobby;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.ids;

namespace Services;

/// <summary>A game that waits in the lobby for its second player.</summary>
internal sealed class PendingGame(Account creator, CreateLobbyGame wanted)
{
    public GameID ID { get; } = new();

    /// <summary>In the order in which they came.</summary>
    public List<Account> Players { get; } = [creator];

    public bool IsFull => Players.Count == wanted.NumberOfPlayers;

    private bool HasPassword => !string.IsNullOrEmpty(wanted.Password);

    /// <summary>What the match begins with.</summary>
    public Dictionary<string, string> Options => new(wanted.Options ?? [])
    {
        [JYGameOptions.MatchType] = wanted.MatchType ?? "",
        ["name"] = wanted.Name ?? "",
    };

    /// <summary>
    /// A null or empty password in the request means none, and then anything is accepted, even
    /// null. Otherwise the text must match exactly, including case.
    /// </summary>
    public bool Accepts(string? password) => !HasPassword || password == wanted.Password;

    /// <param name="reader">For whom it is meant.</param>
    public ZYVPendingGameMetadata Describe(Account reader) => new()
    {
        GameID = ID,
        CreatorID = new AccountID(creator.ID),
        MaximumPlayerSessionCount = wanted.NumberOfPlayers,
        AIPlayerCount = wanted.NumberOfAIPlayers,
        Name = wanted.Name,
        CurrentPlayerSessionCount = Players.Count,
        PlayersInGame = Players.ConvertAll(Introduce),
        AlreadyInGame = Players.Contains(reader),
        HasPassword = HasPassword,
        MatchType = wanted.MatchType,
        Options = wanted.Options,
    };

    public static AccountIDUsernameMetadata Introduce(Account player) => new() { accountID = new AccountID(player.ID), username = player.ScreenName, metadata = [] };
}
