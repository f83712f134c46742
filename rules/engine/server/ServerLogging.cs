using Vesk.actions;
using Vesk.json;
using Vesk.messages.effect;

namespace Vesk.logging;

/// <summary>The place from which the rules may speak to a client's log. Nothing is sent: the lines are for developers.</summary>
public static class ServerLogging
{
    public static Action LogToClient(Match match, string toLog) => new NoopAction(match);
}

/// <summary>A log line of the server, in the form in which a client would get it.</summary>
public class ServerLoggingMessage : EffectMessage
{
    [JsonName("msg")] public string Message = "";
}
