using ravirorade.menus.commands;
using zyv.core;

namespace ravirorade.match.commands;

/// <summary>A command that takes the player to a table. While it runs, no other may lead to another table.</summary>
/// <remarks><see cref="EnterOnlineGame"/> isn't one, but its start is: until that begins, it gives way to any other.</remarks>
public interface ILeadsToTable : ILeadsElsewhere;
