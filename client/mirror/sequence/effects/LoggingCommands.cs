using System.Collections;
using Stage;
using Vesk.logging;
using Vesk.messages.effect;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Passes on what the other side has to say to developers. It is logged as an error, so that every build keeps it.</summary>
public abstract class RemoteLogCommand(string prefix, string? message) : Command
{
    protected override IEnumerator execute()
    {
        if (!string.IsNullOrEmpty(message))
            Log.Error(prefix + message);
        yield break;
    }
}

[method: MessageCommandConstructor]
public sealed class AIInfoMessageCommand(AIInfoMessage effect) : RemoteLogCommand("From AI: ", effect.Message);

[method: MessageCommandConstructor]
public sealed class ServerLoggingMessageCommand(ServerLoggingMessage effect) : RemoteLogCommand("From server: ", effect.Message);
