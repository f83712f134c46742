using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;

namespace ravirorade.localization;

/// <summary>Gives the options of the drop-down on its object their texts, when it first appears.</summary>
public sealed class GlxDropdownLocalizer : Component, IOnActivated
{
    /// <summary>One for each option, in their order.</summary>
    [Authored]
    public List<string> dropdownKeys = [];

    private bool localizedDropdownItems;

    public void OnActivated()
    {
        if (localizedDropdownItems)
            return;
        var dropDown = this.GetComponentOrThrow<DropDown>();
        dropDown.Options = [.. dropDown.Options.Select((_, index) => L.LT(dropdownKeys[index]))];
        localizedDropdownItems = true;
    }
}
