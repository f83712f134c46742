using Stage;
using Vesk.utils;
using zyv.core.data;

namespace zyv.core;

/// <summary>The list of cheats for a console. There are none, so it never becomes available.</summary>
public sealed class AllCheatDefinitions : Component, IAsyncData, IVersionedModel
{
    public bool Initialized => false;

    public ulong Version => 0;

    public void Request()
    {
    }
}
