/*
 * Hands its credentials to PlatformLogin, gives that login's outcome as error and supplies a Noop
 * for LiveGame.
 */
using ravirorade.menus.commands;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.login.commands;

/// <summary>A login from the older screens.</summary>
public sealed class VornLogin(string username, string password, string client) : PlatformLogin(username, password, client)
{
    public ErrorInfo error => Outcome;

    protected override Command LiveGame => new Noop();
}
