/*
 * Handles the messages of one social connection. Hear unpacks a frame and lets only pings and
 * logins through until there is a player; later requests either read the state or change a
 * relation to another account. Changes go to the service's shared Relations and are then told
 * through the service, to each line of the players concerned, while replies to reads and errors go
 * to this line alone. A change that finds nothing to do makes the line send its roster and
 * invitations again.
 */
using Vesk.json;
using zyv.core.platform.authentication;

namespace Services;

/// <summary>One player on one device, from the login on. Each request is answered by the news that it makes.</summary>
internal sealed class SocialLine(SocialService service, Line line) : ILineOwner
{
    /// <summary>None before the login.</summary>
    public Account? Player { get; private set; }

    /// <summary>The game that is played there.</summary>
    public string Client { get; private set; } = "";

    public string Status { get; private set; } = "";

    private Relations Relations => service.Relations;

    public static string Frame(string name, Dictionary<string, object?> body) => JSON.ToJSON(new Dictionary<string, object> { ["c"] = name, ["v"] = body });

    public void Say(string name, Dictionary<string, object?> body) => line.Say(Frame(name, body));

    /// <summary>
    /// Also right for a line that never logged in: the service doesn't have it among those online
    /// and tells nobody.
    /// </summary>
    public void HangUp() => service.Leave(this);

    public void Hear(string frame)
    {
        var envelope = JSON.Deserialize<Envelope>(frame);
        // Without a body all fields read as null or 0, so the handlers needn't check for one.
        var body = envelope?.Body ?? new Words();
        if (envelope?.Name == "Ping")
            Say("Pong", new() { ["time"] = body.Time });
        else if (envelope?.Name == "Authenticate")
            LogIn(body);
        else if (Player is null)
            Say("ServerError", new() { ["msg"] = "Who is there?" });
        else
            Answer(Player, envelope?.Name, body);
    }

    private void LogIn(Words body)
    {
        try
        {
            // If the token is refused, the assignment doesn't happen and Player stays as it was.
            Player = service.Accounts.Owner(body.Token);
        }
        catch (Refusal refusal)
        {
            Say("ServerError", new() { ["msg"] = refusal.Body });
            return;
        }
        // Must be set before Arrive, which records the player together with this client and
        // describes the line to friends.
        Client = body.Client ?? "";
        Say("Authenticated", new() { ["accountID"] = Player.ID, ["username"] = Player.Email });
        service.Arrive(this);
    }

    private void Answer(Account player, string? request, Words body)
    {
        switch (request)
        {
            case "GetProfile":
                Say("Profile", new() { ["roster"] = Roster(player), ["invitations"] = Invitations(player), ["blocks"] = Blocks(player), ["maxRosterLimit"] = SocialService.MostFriends });
                break;
            case "GetRoster":
                Say("Roster", new() { ["entries"] = Roster(player) });
                break;
            case "GetInvitations":
                Say("Invitations", Invitations(player));
                break;
            case "GetBlockedAccounts":
                Say("BlockedAccounts", new() { ["blocks"] = Blocks(player) });
                break;
            case "SetStatus":
                Status = body.Status ?? "";
                // Friends get a whole new roster entry, which reads the status from this line, so
                // it has to be stored first.
                service.TellFriends(player);
                break;
            case "Chat":
                Chat(player, service.Accounts.ByID(body.To), body);
                break;
            default:
                Relate(player, request, body);
                break;
        }
    }

    private void Relate(Account player, string? request, Words body)
    {
        // An ID wins over a name; the name counts only if the ID finds nobody. The player's own
        // account is treated as not found, which keeps relations between two different accounts.
        var other = service.Accounts.ByID(body.OtherID) ?? service.Accounts.ByName(body.Username);
        if (other is null || other == player)
            Say("AccountNotFound", new() { ["username"] = body.Username });
        else if (!Change(player, other, request))
            SayAllAgain(player);
    }

    /// <returns>False if there was nothing to change, as when the other one was quicker.</returns>
    private bool Change(Account player, Account other, string? request) => request switch
    {
        "CreateInvitation" or "CreateInvitationByAccountID" => Relations.Invitation(other, player) is null ? Invite(player, other) : Befriend(other, player),
        "AcceptInvitation" => Befriend(other, player),
        "DeclineInvitation" => EndInvitation(other, player),
        "RemoveInvitation" => EndInvitation(player, other),
        "RemoveRelationship" => EndFriendship(player, other),
        "Block" => Block(player, other),
        "RemoveBlocked" => Unblock(player, other),
        _ => false,
    };

    private bool Invite(Account player, Account other)
    {
        if (Relations.AreFriends(player, other))
            return false;
        // If the player has already invited the other, this is the old entry with its old time,
        // and it is told again.
        var entry = Describe(Relations.Invite(player, other, service.Now));
        service.Tell(player, "InvitationEntry", entry);
        // The invitation is kept all the same, and InvitationsTo shows it once the block is gone.
        if (!Relations.HasBlocked(other, player))
            service.Tell(other, "InvitationEntry", entry);
        return true;
    }

    private bool Befriend(Account from, Account to)
    {
        // Without an invitation from that side there is no friendship. This also covers accepting
        // one that was withdrawn meanwhile: the player gets the lists again and sees that it is
        // gone.
        if (Relations.Invitation(from, to) is null)
            return false;
        // Read once, so that the stored friendship and the news to both carry the same time.
        var now = service.Now;
        Relations.Befriend(from, to, now);
        service.TellOfFriend(from, to, now);
        service.TellOfFriend(to, from, now);
        return true;
    }

    private bool EndInvitation(Account from, Account to) =>
        Relations.EndInvitation(from, to) && TellBoth("InvitationRemoval", from, to, _ => new() { ["from"] = from.ID, ["to"] = to.ID });

    private bool EndFriendship(Account player, Account other) =>
        Relations.EndFriendship(player, other) && TellBoth("RosterRemoval", player, other, gone => new() { ["accountId"] = gone.ID });

    private bool Block(Account player, Account other)
    {
        // Either may find nothing to end, and the block is made regardless, so the results aren't
        // used. The other one hears of the lost friendship or invitation, but not of the block. An
        // invitation that the player has sent stays.
        EndFriendship(player, other);
        EndInvitation(other, player);
        // Blocking twice tells the first block again, with its first time.
        service.Tell(player, "BlockedAccountEntry", DescribeBlock(Relations.Block(player, other, service.Now)));
        return true;
    }

    private bool Unblock(Account player, Account other)
    {
        if (!Relations.Unblock(player, other))
            return false;
        // Only the block goes; a friendship that it ended doesn't come back.
        service.Tell(player, "BlockedRemoval", new() { ["blockId"] = other.ID });
        return true;
    }

    private void Chat(Account player, Account? other, Words body)
    {
        // A stranger, a missing account and a friend who is away all get the same reply, on this
        // line only.
        if (other is null || !Relations.AreFriends(player, other) || !service.IsOnline(other))
        {
            Say("AccountOffline", new() { ["id"] = body.To });
            return;
        }
        // The sender gets the message too, on each device that is online.
        TellBoth("ChatReceived", player, other, _ => new()
        {
            ["from"] = player.ID, ["fromUsername"] = player.FullName, ["to"] = other.ID, ["toUsername"] = other.FullName, ["msg"] = body.Text, ["ts"] = service.Now,
        });
    }

    /// <param name="body">For each of them, by the other one.</param>
    private bool TellBoth(string name, Account one, Account other, Func<Account, Dictionary<string, object?>> body)
    {
        service.Tell(one, name, body(other));
        service.Tell(other, name, body(one));
        // True, so that it can end a condition whose first half made the change.
        return true;
    }

    private void SayAllAgain(Account player)
    {
        Say("Roster", new() { ["entries"] = Roster(player) });
        Say("Invitations", Invitations(player));
    }

    /// <summary>
    /// Made into an array here, so the entries show the state of this moment. Client is passed on
    /// because an entry says whether the friend has played the same game as this line.
    /// </summary>
    private object Roster(Account player) => Relations.FriendsOf(player).Select(each => service.Describe(each.Friend, each.Since, Client)).ToArray();

    /// <summary>
    /// Seen from the player: "from" holds those received, less the ones from blocked senders, and
    /// "to" those sent.
    /// </summary>
    private Dictionary<string, object?> Invitations(Account player) => new()
    {
        ["from"] = Relations.InvitationsTo(player).Select(Describe).ToArray(),
        ["to"] = Relations.InvitationsFrom(player).Select(Describe).ToArray(),
    };

    private object Blocks(Account player) => Relations.BlocksOf(player).Select(DescribeBlock).ToArray();

    private static Dictionary<string, object?> Describe(Relation invitation) => new()
    {
        ["from"] = invitation.From.ID,
        ["fromUsername"] = invitation.From.FullName,
        ["to"] = invitation.To.ID,
        ["toUsername"] = invitation.To.FullName,
        ["created"] = invitation.Created,
    };

    private static Dictionary<string, object?> DescribeBlock(Relation block) =>
        new() { ["accountId"] = block.To.ID, ["username"] = block.To.FullName, ["created"] = block.Created };

    private sealed class Envelope
    {
        [JsonName("c")] public string? Name { get; init; }
        [JsonName("v")] public Words? Body { get; init; }
    }

    /// <summary>All that any request may say.</summary>
    private sealed class Words
    {
        [JsonName("client")] public string? Client { get; init; }
        [JsonName("token")] public PlatformToken? Token { get; init; }
        [JsonName("username")] public string? Username { get; init; }
        [JsonName("accountId")] public string? AccountID { get; init; }
        [JsonName("account_id")] public string? WithdrawnID { get; init; }
        [JsonName("acctID")] public string? InvitedID { get; init; }
        [JsonName("status")] public string? Status { get; init; }
        [JsonName("to")] public string? To { get; init; }
        [JsonName("msg")] public string? Text { get; init; }
        [JsonName("time")] public long Time { get; init; }

        /// <summary>
        /// Requests name the other account under different keys, and the first one present counts.
        /// With only "acctID" given, the first two are null and that one is used.
        /// </summary>
        public string? OtherID => AccountID ?? WithdrawnID ?? InvitedID;
    }
}
