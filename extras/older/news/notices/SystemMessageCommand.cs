using System.Collections;
using localization;
using zyv.core;
using zyv.core.alerts;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>Queues a message of the server for the player, and doesn't wait until it is read.</summary>
public class SystemMessageCommand(SystemMessage msg) : Command
{
    public SystemMessage msg { get; } = msg;

    public static SystemMessageCommand FromMessage(SystemMessage message) => new(message);

    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<AlertQueue>().Enqueue(new SystemMessageAlert(msg.Message ?? ""));
        yield return null;
    }
}

/// <summary>A <see cref="SystemMessageCommand"/> in the player's language, or else in English.</summary>
public class SystemMessageULBCommand(SystemMessageULB msg) : Command
{
    public SystemMessageULB msg { get; } = msg;

    public static SystemMessageULBCommand FromMessage(SystemMessageULB message) => new(message);

    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<AlertQueue>().Enqueue(new SystemMessageAlert(new TextBundle { Bundle = msg.message?.bundle }.Text.ID));
        yield return null;
    }
}
