/*
 * Connects the platform service's friends and invitations to the three groups of the open list.
 * OnActivated subscribes to both lists, initialize gives each group its data, and from then on
 * every update replaces a group's content and its count. Each refresh ends in FollowSelected,
 * which keeps the selection in step with the new lists. The buttons only resolve the prompt;
 * whoever showed it reads the chosen row from the prompt's own data. The scroll position is
 * static, so it outlasts this instance.
 */
using System.Collections;
using ravirorade.data;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.data;
using zyv.core.platform.providers;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Fills the three groups of the friends list, and keeps them as the platform service says while the list is open.</summary>
public sealed class FriendsListPromptBehaviour : PromptBehaviour<FriendsListPrompt>, IOnActivated, IOnDeactivated
{
    private const float Top = 1;

    // The list is shown anew after each step, and the player should find it as it was.
    private static float savedScrollPosition = Top;

    [Authored] internal SubscriptionProvider invitesProvider = null!;
    [Authored] internal SubscriptionProvider onlineFriendsProvider = null!;
    [Authored] internal SubscriptionProvider offlineFriendsProvider = null!;
    [Authored] internal ScrollView scrollView = null!;

    /// <summary>For how many frames the restored position is set: so long it may take until all rows have their places.</summary>
    [Authored] internal int mScrollFrames = 3;

    private PlatformProvider? provider;
    private SelectedData<DataComposition>? selectedData;

    /// <summary>
    /// A static field would otherwise carry one host's scroll position over into the next.
    /// </summary>
    static FriendsListPromptBehaviour() => Host.Made += static () => savedScrollPosition = Top;

    /// <summary>
    /// One cache for all groups and for FollowSelected, so that a selected row and the row on show
    /// are the same object while the player's account, name and status stay the same.
    /// </summary>
    internal FriendRows Rows { get; } = new();

    public void OnActivated()
    {
        if (!Finder.TryFind(out provider))
            return;
        provider.Friends.OnUpdated += ShowFriends;
        provider.Invitations.OnUpdated += ShowInvitations;
        provider.IsWatched = true;
    }

    public void OnDeactivated()
    {
        if (provider is null)
            return;
        provider.Friends.OnUpdated -= ShowFriends;
        provider.Invitations.OnUpdated -= ShowInvitations;
        provider.IsWatched = false;
    }

    /// <summary>
    /// Needs initialize to have run, which takes selectedData from the prompt. Null clears the
    /// selection.
    /// </summary>
    public void UpdateSelectedData(DataComposition? data) => selectedData!.Selected = data;

    public void Event_AddFriend() => Prompt.Resolve(FriendsListPromptResult.AddFriend);

    public void Event_RemoveFriend() => Prompt.Resolve(FriendsListPromptResult.RemoveFriend);

    public void Event_InviteFriend() => Prompt.Resolve(FriendsListPromptResult.InviteFriend);

    public void Event_OnScrolled() => savedScrollPosition = scrollView.VerticalPosition;

    protected override void initialize()
    {
        selectedData = Prompt.PromptData.GetOne<SelectedData<DataComposition>>();
        invitesProvider.Data = Group("friends.category.invites", new FriendsInviteData());
        onlineFriendsProvider.Data = Group("friends.category.online", new FriendsListData());
        offlineFriendsProvider.Data = Group("friends.category.offline", new FriendsListData());
        // Both need the groups' data set above and do nothing without a provider, so the lists are
        // filled here only if OnActivated has already found one.
        ShowInvitations();
        ShowFriends();

        // A list that isn't to be restored also forgets the old position, so a later restore can't
        // bring it back.
        if (Prompt.PromptData.GetOne<ScrollPositionData>().ShouldRestoreScroll)
            StartRoutine(ScrollTo(savedScrollPosition));
        else
            savedScrollPosition = Top;
    }

    private static DataComposition Group(string titleKey, VersionedDataComponent list) =>
        new(new BasicName(L.LT(titleKey)), new BasicDescription(""), list);

    private static void Count(SubscriptionProvider group, int count) =>
        group.Data!.GetOne<BasicDescription>().SetDescriptionWithoutLocalization(L.LT("friends.category.count.label", count));

    private void ShowInvitations()
    {
        // An update can come once OnActivated has subscribed, even if initialize hasn't made the
        // groups yet.
        if (invitesProvider.Data is not { } group || provider is null)
            return;
        // Entries whose account isn't a GUID are dropped before counting, so two sent and three
        // received with one unreadable account show as 4, the number of rows.
        var sent = Array.FindAll(provider.Invitations.SentInvitations, static invitation => FriendRows.HasRow(invitation.To));
        var received = Array.FindAll(provider.Invitations.ReceivedInvitations, static invitation => FriendRows.HasRow(invitation.From));
        group.GetOne<FriendsInviteData>().UpdateInvites(sent, received);
        Count(invitesProvider, sent.Length + received.Length);
        FollowSelected();
    }

    private void ShowFriends()
    {
        if (onlineFriendsProvider.Data is null || provider is null)
            return;
        Show(onlineFriendsProvider, isOnline: true);
        Show(offlineFriendsProvider, isOnline: false);
        FollowSelected();

        void Show(SubscriptionProvider group, bool isOnline)
        {
            // ToList fixes the result once, so the stored friends and the count come from the same
            // pass.
            var friends = provider.Friends.All.Where(friend => friend.Online == isOnline && FriendRows.HasRow(friend.AccountID)).ToList();
            group.Data!.GetOne<FriendsListData>().UpdateFriends(friends);
            Count(group, friends.Count);
        }
    }

    /// <summary>Somebody who asked may have become a friend meanwhile, and a friend may be gone.</summary>
    private void FollowSelected()
    {
        // The row is looked up again by account: an accepted invitation's row becomes the friend's
        // row, and a player in none of the lists leaves nothing selected. Both callers have
        // checked the provider before.
        if (selectedData?.Selected is { } row)
            UpdateSelectedData(Rows.CurrentRowOf(row, provider!));
    }

    private IEnumerator ScrollTo(float position)
    {
        // The position comes in as a copy, so scroll events that overwrite savedScrollPosition
        // during these frames don't move the target. With 3 frames it is set three times, with 0
        // never.
        for (var frame = 0; frame < mScrollFrames; frame++)
        {
            scrollView.VerticalPosition = position;
            yield return null;
        }
    }
}
