using ravirorade.menus.commands;
using Stage;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>Opens the friends list, one at a time. A game with a list of its own derives its own.</summary>
public class FriendsListButtonBehaviour : Component
{
    private RunFriendsListFlow? running;

    public void Event_Show()
    {
        if (running is { Completed: false })
            return;
        running = newFlow();
        CommandUtil.Execute(running);
    }

    protected virtual RunFriendsListFlow newFlow() => new(shouldRestoreScroll: false);
}
