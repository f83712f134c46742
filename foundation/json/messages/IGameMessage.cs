using Vesk.utils.ids;

namespace Vesk.messages;

/// <summary>A message that belongs to one game.</summary>
public interface IGameMessage
{
    GameID? GameID { get; }
}
