using ravirorade.menus.prompts.behaviours;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>On a row of the friends list: lets its control choose that player.</summary>
public sealed class SetSelectedFriendEntry : Subscriber
{
    private FriendsListPromptBehaviour list = null!;

    public void Event_Select() => list.UpdateSelectedData(Data);

    public void Event_ToggleSelected(bool selected) => list.UpdateSelectedData(selected ? Data : null);

    protected override void start() => list = GetAbove<FriendsListPromptBehaviour>()!;
}
