using zyv.core.platform.websocket.incoming;

namespace zyv.core.platform.providers;

/// <summary>Whom the player has invited to be a friend, and by whom the player was invited; by the name of whoever invites.</summary>
public sealed class PlatformInvitations : PlatformData
{
    private readonly List<InvitationEntry> invitations = [];
    private Func<string, bool>? checkIfBlocked;

    public PlatformInvitations() => All = invitations.AsReadOnly();

    public IReadOnlyList<InvitationEntry> All { get; }

    public InvitationEntry[] ReceivedInvitations => [.. invitations.Where(invitation => !IsOwn(invitation))];

    public InvitationEntry[] SentInvitations => [.. invitations.Where(IsOwn)];

    /// <summary>Invitations from accounts that pass this test are left out from now on.</summary>
    public void SetIsBlocked(Func<string, bool> test) => checkIfBlocked = test;

    public InvitationEntry? GetInvitationByID(string? from, string? to) =>
        invitations.Find(invitation => invitation.From == from && invitation.To == to);

    public void UpdateInvitations(Invitations? message) =>
        UpdateInvitations([.. message?.ReceivedInvites ?? [], .. message?.SentInvites ?? []]);

    public void UpdateInvitations(InvitationEntry[]? entries)
    {
        invitations.Clear();
        invitations.AddRange((entries ?? []).Where(IsWelcome));
        invitations.Sort();
        RaiseUpdated();
    }

    /// <summary>Announces a change even when it leaves the entry out: somebody may wait for the service's answer.</summary>
    public void AddInvitation(InvitationEntry entry)
    {
        if (GetInvitationByID(entry.From, entry.To) is null && IsWelcome(entry))
        {
            invitations.Add(entry);
            invitations.Sort();
        }
        RaiseUpdated();
    }

    public void RemoveInvitation(InvitationRemoval removal) => Remove(GetInvitationByID(removal.From, removal.To));

    /// <summary>Whoever has become a friend needs no invitation any more, whichever of the two sent it.</summary>
    public void RemoveInvitation(RosterEntry friend)
    {
        var self = Profile.Self?.AccountID;
        Remove(GetInvitationByID(self, friend.AccountID) ?? GetInvitationByID(friend.AccountID, self));
    }

    public void Clear() => UpdateInvitations([]);

    private void Remove(InvitationEntry? invitation)
    {
        if (invitation is null)
            return;
        invitations.Remove(invitation);
        RaiseUpdated();
    }

    private bool IsWelcome(InvitationEntry invitation) => invitation.From is null || checkIfBlocked?.Invoke(invitation.From) != true;

    private static bool IsOwn(InvitationEntry invitation) => invitation.From == Profile.Self?.AccountID;
}
