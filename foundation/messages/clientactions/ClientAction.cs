using Vesk.messages;

namespace Networking.eventtriggers.clientactions;

/// <summary>Makes the client do something that isn't part of the game itself, such as explaining a rule.</summary>
public abstract class ClientAction : GameMessage;
