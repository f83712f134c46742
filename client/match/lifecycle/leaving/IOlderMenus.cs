using zyv.core.commands;

namespace zyv.core.match;

/// <summary>
/// The ways from a table into the older menus. Only a program that brings these along has them in its scenes; the card game's own
/// table takes none of these ways.
/// </summary>
public interface IOlderMenus
{
    Command AfterMatch(MatchModel match);

    Command ExitMatch(MatchModel match, bool returnToMenu);

    Command LeaveDueToError(string errorMessage);

    Command Reload(string clientID);
}
