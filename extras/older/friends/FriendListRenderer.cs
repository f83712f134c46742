using System.Collections;
using Stage;
using zyv.core;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace vorn.src.menus.friendList;

/// <summary>A screen with a row for each friend. It follows the lists of the friends service.</summary>
public abstract class FriendListRenderer : DialogRenderer, IOnActivated, IOnDeactivated
{
    [Authored] protected internal Transform friendsList = null!;
    [Authored] protected internal FriendListMenuItem friendPrefab = null!;

    /// <summary>Stands in the place of the rows while there are none.</summary>
    [Authored] protected internal SceneObject? emptyList;

    /// <summary>Whether the way back from the next screen passes over this one, and so leads to where the player was before the login.</summary>
    [Authored] protected internal bool returnToLoginForm = true;

    private readonly List<FriendListMenuItem> rows = [];

    /// <summary>Friends without a row.</summary>
    protected internal IReadOnlyList<RosterEntry> hiddenFriends { get; protected set; } = [];

    protected internal RosterEntry? highlightedFriend { get; protected set; }

    protected PlatformProvider? provider { get; private set; }

    /// <summary>The service sends new entries for the same friends, so only their accounts tell who is who.</summary>
    private IEnumerable<RosterEntry> ShownFriends =>
        provider?.Friends.All.Where(friend => !hiddenFriends.Any(hidden => hidden.AccountID == friend.AccountID)) ?? [];

    public void OnActivated()
    {
        if (!Finder.TryFind(out PlatformProvider? found))
            return;
        provider = found;
        provider.Friends.OnUpdated += listUpdated;
        provider.Invitations.OnUpdated += listUpdated;
    }

    public void OnDeactivated()
    {
        provider?.Friends.OnUpdated -= listUpdated;
        provider?.Invitations.OnUpdated -= listUpdated;
    }

    protected override IEnumerator show()
    {
        isInterstitial = returnToLoginForm;
        listUpdated();
        yield break;
    }

    /// <summary>How many rows there are to fill.</summary>
    protected virtual int renderersCount() => ShownFriends.Count();

    /// <summary>Fills the rows above those of the friends.</summary>
    /// <returns>The next free row.</returns>
    protected virtual int populatePreFriendRenderers(int startingIndex) => startingIndex;

    protected FriendListMenuItem Row(int index) => rows[index];

    protected void listUpdated()
    {
        var count = renderersCount();
        for (; rows.Count > count; rows.RemoveAt(count))
            rows[count].gameObject.Destroy();
        while (rows.Count < count)
            rows.Add(friendPrefab.Copy(friendsList));

        // The service's list begins with those who are online.
        var index = populatePreFriendRenderers(0);
        foreach (var friend in ShownFriends)
            Row(index++).Configure(friend, highlighted: friend.AccountID == highlightedFriend?.AccountID);
        emptyList?.IsActive = index == 0;
    }
}
