using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;

namespace Vesk.gameLogs;

/// <summary>Writes the log of one match.</summary>
public sealed class GameLogManager<MatchWithGameLogs>(MatchWithGameLogs mwgl)
    where MatchWithGameLogs : Match, IHasGameLogs<MatchWithGameLogs>
{
    public Action logAction(GameLog log) => new LogAction(log, mwgl).WithContext(mwgl.Playmat);

    /// <summary>Writes one entry and shows it. The oldest make room for it.</summary>
    private sealed class LogAction(GameLog log, MatchWithGameLogs matchWithGameLogs) : Action(matchWithGameLogs)
    {
        private const int MAX_LOGS = 200;

        public override IEnumerable<Action> execute()
        {
            if (matchWithGameLogs.LogHolder is not { } holder)
            {
                matchWithGameLogs.LogHolder = holder = new Entity(Match, matchWithGameLogs.GetLogHolderName()).MoveTo(Match.Playmat);
                yield return new AddEntity(Match).WithContext(holder);
            }

            log.SetAttribute(JYAttributes.LogIndex, matchWithGameLogs.nextGameLogIndex());

            // Saved states still hold the old list. The players get the new one with the next state, and the entry right now.
            var entries = holder.GetAttributeValue(JYAttributes.GameLogs, null) ?? [];
            holder.SetAttribute(JYAttributes.GameLogs, [.. entries.TakeLast(MAX_LOGS - 1), log.ToSerializedLog()]);
            if (Match.HasAudience)
                yield return new GameLogEffect { log = log.ToSerializedLog() }.Play(Match);
        }
    }
}
