/*
 * Runs one invitation from start to end: it logs the attempt, sends the request under a spinner,
 * shows a dialog that fits the status, and then calls OnSuccess. The two constructors differ only
 * in whether the person is given by typed text or by account, and both fill the same fields.
 */
using System.Collections;
using analytics;
using marro.src.account;
using platformCore.friend;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.analytics.messages;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>Invites somebody to be a friend, and lets the scene's dialogs tell how that went. It always ends as a success.</summary>
public sealed class SendFriendInvitationUIFlow : Command
{
    private const float LongestWait = 10;

    private readonly SendFriendInvitation invitation;
    /// <summary>
    /// The typed text as it stands, or the account's ID as a string.
    /// </summary>
    private readonly string nameForAnalytics;

    /// <param name="onSuccess">Called in the end, however it went: a form can empty its field then.</param>
    public SendFriendInvitationUIFlow(string emailOrScreenname, Action? onSuccess) =>
        (invitation, nameForAnalytics, OnSuccess) = (new SendFriendInvitation(emailOrScreenname), emailOrScreenname, onSuccess);

    /// <inheritdoc cref="SendFriendInvitationUIFlow(string, Action?)"/>
    public SendFriendInvitationUIFlow(AccountID inviteAccountID, Action? onSuccess) =>
        (invitation, nameForAnalytics, OnSuccess) = (new SendFriendInvitation(inviteAccountID), inviteAccountID.ToString(), onSuccess);

    public Action? OnSuccess { get; }

    /// <summary>
    /// Used for the success dialog only; the error dialogs get no title from here.
    /// </summary>
    public string successTitleLocKey { get; init; } = "success";

    protected override IEnumerator execute()
    {
        // Logged before sending, so the event counts attempts and not friendships.
        AnalyticsSingleton.getManager().logAnalyticsMessage(
            new AnalyticsFriendUpdate("FriendAdded", AccountUtils.GetLocalAccountID().ToString(), nameForAnalytics));
        yield return invitation.InterruptAfter(LongestWait).WithSpinner();
        // The status is read only after the wait above, when the request has ended.
        yield return Finder.FindOrThrow<DialogRendererStack>().ShowOnStack(HowItWent(invitation.Status()));
        OnSuccess?.Invoke();
    }

    /// <summary>
    /// The order matters: an unknown account has its own message and must be matched before the
    /// last case, which takes every other failure.
    /// </summary>
    private ConfirmDialog HowItWent(ErrorInfo status) => status switch
    {
        { Succeeded: true } => Finder.FindOrThrow<OkDialog>().WithMessage(L.LT("friends.invitationSent"), L.LT(successTitleLocKey)),
        { Code: FriendRequest.NotFound } => Finder.FindOrThrow<ErrorDialog>().WithMessage(L.LT("dialogmessages.addfriend.accountnotfound")),
        _ => Finder.FindOrThrow<ErrorDialog>().WithMessage(L.LT("dialogmessages.addfriend.invitefailure")),
    };
}
