using Vesk;
using Vesk.data;

namespace ravirorade.menus;

/// <summary>Turns the set-up of a new game into that of a saved one.</summary>
public static class ResumedSetups
{
    extension(MatchInitData setup)
    {
        /// <summary>A clone that carries the save and its options.</summary>
        public MatchInitData Resuming(SaveMetaData meta, SaveData save)
        {
            var resumed = setup.Clone();
            resumed.gameState = save.currentState;
            resumed.saveData = save;
            resumed.currentTurnPlayer = save.activePlayer;
            resumed.createdAt = save.createdAt;
            foreach (var (key, value) in meta.options ?? [])
                resumed.AddOption(key, value);
            resumed.AddOption(JYGameOptions.GameType, save.matchType ?? "");
            return resumed;
        }

        /// <summary>A saved state knows only the accounts it began with. Since then somebody may have logged in or out.</summary>
        public void SeatAccountsOf(IEnumerable<PlayerInfoSaveData>? savedPlayers)
        {
            foreach (var (seat, saved) in setup.players.Zip(savedPlayers ?? []))
                seat.accountID = saved.AccountID ?? seat.accountID;
        }
    }
}
