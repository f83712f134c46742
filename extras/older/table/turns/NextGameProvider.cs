using Stage;
using Vesk.utils.ids;

namespace marro.match.hud;

/// <summary>
/// Remembers through which games the player has gone, so that the <see cref="PlaymatNextGameButton"/> comes to all of them before it
/// leads to one again. It must outlive the table.
/// </summary>
public sealed class NextGameProvider : Component
{
    public List<GameID> previouslyVisitedGames { get; } = [];
}
