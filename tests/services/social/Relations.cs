/*
 * Keeps friendships, invitations and blocks in three lists of the same record, in memory only.
 * Invitations and blocks have a direction, from one account to the other, while a friendship is
 * stored once and found from either side. Nothing here tells the players; callers do that, guided
 * by the results.
 */
namespace Services;

/// <summary>Who is whose friend, who would like to be, and who has blocked whom.</summary>
internal sealed class Relations
{
    private readonly List<Relation> friendships = [];
    private readonly List<Relation> invitations = [];
    private readonly List<Relation> blocks = [];

    /// <summary>
    /// Evaluated while it is enumerated, so the list must not change until the caller is done.
    /// </summary>
    public IEnumerable<(Account Friend, long Since)> FriendsOf(Account player) =>
        friendships.Where(each => each.Joins(player)).Select(each => (each.OtherThan(player), each.Created));

    /// <summary>
    /// Both tests together mean this very pair only if the two accounts differ.
    /// </summary>
    public bool AreFriends(Account one, Account other) => friendships.Exists(each => each.Joins(one) && each.Joins(other));

    /// <summary>Whoever has blocked the sender, doesn't see the invitation. The sender doesn't notice.</summary>
    public IEnumerable<Relation> InvitationsTo(Account player) => invitations.Where(each => each.To == player && !HasBlocked(player, each.From));

    public IEnumerable<Relation> InvitationsFrom(Account player) => invitations.Where(each => each.From == player);

    public Relation? Invitation(Account from, Account to) => invitations.Find(each => each.From == from && each.To == to);

    public IEnumerable<Relation> BlocksOf(Account player) => blocks.Where(each => each.From == player);

    public bool HasBlocked(Account player, Account other) => blocks.Exists(each => each.From == player && each.To == other);

    public Relation Invite(Account from, Account to, long now) => Add(invitations, from, to, now);

    /// <summary>Ends the invitations between them, whoever has sent them.</summary>
    public void Befriend(Account one, Account other, long now)
    {
        Add(friendships, one, other, now);
        // Both directions go, so no invitation outlives the friendship that it led to.
        invitations.RemoveAll(each => each.Joins(one) && each.Joins(other));
    }

    public Relation Block(Account player, Account other, long now) => Add(blocks, player, other, now);

    public bool EndInvitation(Account from, Account to) => invitations.RemoveAll(each => each.From == from && each.To == to) > 0;

    public bool EndFriendship(Account one, Account other) => friendships.RemoveAll(each => each.Joins(one) && each.Joins(other)) > 0;

    public bool Unblock(Account player, Account other) => blocks.RemoveAll(each => each.From == player && each.To == other) > 0;

    /// <summary>
    /// A pair is kept once for each direction. Asking again returns the old entry with its first
    /// time: invited at 1000 and again at 5000, it still says 1000.
    /// </summary>
    private static Relation Add(List<Relation> relations, Account from, Account to, long now)
    {
        if (relations.Find(each => each.From == from && each.To == to) is { } old)
            return old;
        relations.Add(new Relation(from, to, now));
        return relations[^1];
    }
}

internal sealed record Relation(Account From, Account To, long Created)
{
    public bool Joins(Account player) => From == player || To == player;

    /// <summary>
    /// The player must be one of the two; for a stranger this gives From.
    /// </summary>
    public Account OtherThan(Account player) => From == player ? To : From;
}
