using zyv.core.commands;

namespace zyv.core.match;

/// <summary>Menus that aren't the game's own, and the ways from the table into them. The program that brings them along gives them to its scenes.</summary>
public interface IOtherMenus
{
    Command AfterMatch(MatchModel match);

    Command ExitMatch(MatchModel match, bool returnToMenu);

    Command LeaveDueToError(string errorMessage);

    Command Reload(string clientID);
}
