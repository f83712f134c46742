/*
 * Builds the action that carries a message to a player, or to all when the player is null; the
 * default hands every argument to a new MessageAction unchanged.
 */
using Vesk.entities;
using Vesk.json.events;

namespace Vesk.actions;

/// <summary>Decides which action sends a message.</summary>
public interface IMessageActionFactory
{
    Action Create(NetworkMessageEvent message, Match m, PlayerEntity? player, bool waitForResponse);
}

public sealed class DefaultMessageActionFactory : IMessageActionFactory
{
    public Action Create(NetworkMessageEvent message, Match m, PlayerEntity? player, bool waitForResponse) =>
        new MessageAction(message, m, player, waitForResponse);
}
