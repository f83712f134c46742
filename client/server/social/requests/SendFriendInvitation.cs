/*
 * Sends an invitation and waits for one of two answers: a change of the invitation list means
 * success, an AccountNotFound message means failure. The constructors only store which call to
 * make; Ask makes it, and StopListening takes the handler off at any end.
 */
using Vesk.utils.ids;
using zyv.core;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace platformCore.friend;

/// <summary>Asks somebody to be friends. It fails with <see cref="FriendRequest.NotFound"/> if there is no such player.</summary>
public sealed class SendFriendInvitation : FriendRequest
{
    private readonly Action<PlatformProvider> send;

    /// <param name="emailOrScreenname">An e-mail address, or "Name+1234".</param>
    public SendFriendInvitation(string emailOrScreenname) => send = provider => provider.AddFriend(emailOrScreenname);

    public SendFriendInvitation(AccountID inviteeAccountID) => send = provider => provider.AddFriendByAccountID(inviteeAccountID.ToString());

    protected override PlatformData? Ask(PlatformProvider provider)
    {
        // Answering here, before the base class begins its wait, ends the request at once with
        // this error.
        if (provider.platformSocket is null)
        {
            Answer(CoreErrors.GENERIC_DISCONNECTED);
            return null;
        }
        // The handler is in place before anything is sent, so the refusal can't come too early for
        // it.
        provider.AddHandler<AccountNotFound>(HandleNotFound);
        send(provider);
        return provider.Invitations;
    }

    protected override void StopListening(PlatformProvider provider) => provider.RemoveHandler<AccountNotFound>(HandleNotFound);

    private void HandleNotFound(AccountNotFound message) => Answer(NotFound);
}
