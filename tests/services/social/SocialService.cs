/*
 * Holds what all social lines share: the accounts, the relations and the list of lines that are
 * logged in. A line enters by Arrive after its login and goes by Leave, and both send the player's
 * friends a fresh roster entry. News for a player goes to each line online with that account, so
 * one who is away gets none and reads the state after the next login.
 */
namespace Services;

/// <summary>Tells players who their friends are, what those are doing, and who would like to be one.</summary>
internal sealed class SocialService(AccountBook accounts, TimeProvider time)
{
    public const int MostFriends = 200;

    private readonly List<SocialLine> online = [];
    /// <summary>
    /// Nothing is taken out when a line leaves, so a game once played stays known as long as the
    /// service lives.
    /// </summary>
    private readonly HashSet<(Account Player, string Client)> played = [];

    public AccountBook Accounts => accounts;

    public Relations Relations { get; } = new();

    public long Now => time.GetUtcNow().ToUnixTimeMilliseconds();

    public void Open(Door door) =>
        door.Socket("social", "/social/{client}", SocialLine.Frame("ServerError", new() { ["msg"] = "Out of order." }), line => new SocialLine(this, line));

    public bool IsOnline(Account player) => online.Exists(line => line.Player == player);

    public void Arrive(SocialLine line)
    {
        // Added before friends are told, since their entries take the online flag and the statuses
        // from this list.
        online.Add(line);
        played.Add((line.Player!, line.Client));
        TellFriends(line.Player!);
    }

    public void Leave(SocialLine line)
    {
        // Removed first, so that friends see the player offline, unless another device is still
        // there. A line without a login isn't in the list, and its missing Player is never used.
        if (online.Remove(line))
            TellFriends(line.Player!);
    }

    /// <summary>On all of the player's devices.</summary>
    public void Tell(Account player, string name, Dictionary<string, object?> body)
    {
        foreach (var line in online.Where(line => line.Player == player))
            line.Say(name, body);
    }

    public void TellFriends(Account player)
    {
        foreach (var (friend, since) in Relations.FriendsOf(player))
            TellOfFriend(friend, player, since);
    }

    public void TellOfFriend(Account player, Account friend, long since)
    {
        // Described anew for each line, since clientActivity depends on the game played there.
        foreach (var line in online.Where(line => line.Player == player))
            line.Say("RosterEntry", Describe(friend, since, line.Client));
    }

    /// <summary>
    /// A friend online on two devices has two statuses; one who is offline has an empty array. The
    /// client is that of the reader, not of the friend.
    /// </summary>
    public Dictionary<string, object?> Describe(Account friend, long since, string client) => new()
    {
        ["accountId"] = friend.ID,
        ["username"] = friend.FullName,
        ["created"] = since,
        ["online"] = IsOnline(friend),
        ["statuses"] = online.Where(line => line.Player == friend)
            .Select(line => new Dictionary<string, object?> { ["client"] = line.Client, ["status"] = line.Status }).ToArray(),
        ["clientActivity"] = played.Contains((friend, client)),
    };
}
