/*
 * Extends PlatformLogin with its outcome under the name error, and with a check for a live game to
 * rejoin, which takes the address and token at the moment LiveGame is read.
 */
using marro.matchMaking.commands;
using ravirorade.menus.commands;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace vorn.src.login.commands;

/// <summary>A login from the older screens.</summary>
public sealed class VornLogin(string username, string password, string client) : PlatformLogin(username, password, client)
{
    public ErrorInfo error => Outcome;

    protected override Command LiveGame => new CheckForReconnectableLiveGameCommand(Prefs.GameURL, PlatformProvider.TokenString, Client);
}
