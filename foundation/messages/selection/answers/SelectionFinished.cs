using Vesk.messages;

namespace Networking.selection.messages.outgoing;

/// <summary>Tells that a selection has been made, so that whoever still shows it can put it away.</summary>
public class SelectionFinished : GameMessage;
