using ravirorade.menus;
using ravirorade.menus.commands;
using tricks.menus.commands;

namespace tricks.menus.behaviours;

/// <summary>What the card game's menus carry. From here on only the steps of the card game run.</summary>
public sealed class TricksFriendsListButtonBehaviour : FriendsListButtonBehaviour
{
    protected override RunFriendsListFlow newFlow() => new TricksRunFriendsListFlow(shouldRestoreScroll: false);
}
