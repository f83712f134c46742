using Vesk.attributes;
using Vesk.entities;

namespace Vesk.gameLogs;

/// <summary>A match that keeps a log for its players.</summary>
public interface IHasGameLogs<MatchWithGameLogs> where MatchWithGameLogs : Match, IHasGameLogs<MatchWithGameLogs>
{
    GameLogManager<MatchWithGameLogs> logManager { get; }

    /// <summary>The entity that has the entries. None until the first is written.</summary>
    Entity? LogHolder { get; set; }

    /// <summary>The name that the holder gets.</summary>
    string GetLogHolderName();
}

public static class HasGameLogsUtils
{
    /// <summary>Writes the entry when the action runs.</summary>
    public static Action addGameLog<MatchWithGameLogs>(this IHasGameLogs<MatchWithGameLogs> match, GameLog log)
        where MatchWithGameLogs : Match, IHasGameLogs<MatchWithGameLogs> => match.logManager.logAction(log);

    /// <summary>The number of the next entry. No number comes twice, even after old entries were dropped.</summary>
    public static int nextGameLogIndex<MatchWithGameLogs>(this IHasGameLogs<MatchWithGameLogs> match)
        where MatchWithGameLogs : Match, IHasGameLogs<MatchWithGameLogs>
    {
        var next = 0;
        foreach (var entry in match.LogHolder?.GetAttributeValue(JYAttributes.GameLogs, null) ?? [])
            next = Math.Max(next, 1 + (entry.attributes?.GetAttributeValue(JYAttributes.LogIndex, 0) ?? 0));
        return next;
    }
}
