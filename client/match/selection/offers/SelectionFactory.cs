/*
 * Maps each of the two messages to a new command that opens or ends the offer when it runs;
 * nothing else is stored, so one instance is shared.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using zyv.core.commands;
using zyv.core.match.tovarin;

namespace zyv.core.match.selection;

/// <summary>Tells the intake how offers are opened and ended.</summary>
public sealed class SelectionFactory : ISelectionCommandParser
{
    public static SelectionFactory Instance { get; } = new();

    public Command GetCommand(SelectionMessage message) => new SelectionOffer(message);

    public Command GetCommand(SelectionFinished message) => new SelectionEndOffer(message);
}
