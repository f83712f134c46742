using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform;
using zyv.core.platform.providers;

namespace platformCore.authentication;

/// <summary>Connects to the friends service, and ends when that has worked or the player has logged out.</summary>
public sealed class ConnectPlatformSocket(string platformServer, string client) : Command
{
    protected override IEnumerator execute()
    {
        var provider = Finder.FindOrThrow<PlatformProvider>();
        provider.Connect(platformServer, client);
        while (PlatformProvider.Token.IsValid() && !provider.Connected)
            yield return null;
    }
}
