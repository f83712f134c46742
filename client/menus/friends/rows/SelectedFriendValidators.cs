using ravirorade.data;
using zyv.core.data;
using zyv.core.ui;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus;

/// <summary>Lets a button be pressed only while a row is chosen that it can do something about.</summary>
public abstract class SelectedFriendValidator : VersionedSubscriber<SelectedData<DataComposition>>, ISelectableValidator
{
    private bool isValid;

    public bool Validate() => isValid;

    protected abstract bool Allows(FriendStatuses status);

    protected sealed override void dirtyUpdate() =>
        isValid = Model.Selected?.TryGetOne<FriendStatusData>() is { } player && Allows(player.Status);
}

/// <summary>Any friend, but nobody who has only been invited.</summary>
public sealed class RemoveFriendSelectableValidator : SelectedFriendValidator
{
    protected override bool Allows(FriendStatuses status) => status is FriendStatuses.Owned or FriendStatuses.Unowned;
}

/// <summary>A friend who doesn't play this game yet: for an invitation to get it, not for one to a match.</summary>
public sealed class InviteFriendSelectableValidator : SelectedFriendValidator
{
    protected override bool Allows(FriendStatuses status) => status == FriendStatuses.Unowned;
}
