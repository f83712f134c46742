using ravirorade.commands;
using ravirorade.utils;
using zyv.core.commands;

namespace ravirorade.menus.commands;

/// <summary>A login from the game's own menus.</summary>
public sealed class ZOVLogin(string username, string password) : PlatformLogin(username, password, ZOVConstants.PlatformClient)
{
    private readonly ZOVCheckForReconnectableLiveGameCommand liveGame = new();

    /// <summary>The login itself is done, and goes on with a match of the player's. Without the account, that would lose its player.</summary>
    public bool IsEnteringMatch => liveGame.IsEnteringMatch;

    protected override Command LiveGame => liveGame;
}
