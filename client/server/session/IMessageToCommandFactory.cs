using Vesk.json.events;
using zyv.core.commands;

namespace zyv.core.match.commands;

/// <summary>Turns a message into the command that plays it out.</summary>
public interface IMessageToCommandFactory
{
    /// <summary>None if the message needs no command.</summary>
    Command? Create(ZYVEvent message);
}
