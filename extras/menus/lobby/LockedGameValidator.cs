using ravirorade.data;
using zyv.core.data;
using zyv.core.ui;

namespace ravirorade.menus;

/// <summary>For a control that is of use only where a lobby game asks for a password.</summary>
public sealed class LockedGameValidator : VersionedSubscriber<PendingGameData>, ISelectableValidator
{
    private bool hasPassword;

    public bool Validate() => hasPassword;

    protected override void dirtyUpdate() => hasPassword = Model.HasPassword;
}
