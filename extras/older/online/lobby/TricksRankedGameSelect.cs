/*
 * Keeps the list of joinable games in step with the lobby and turns a click on a row into a join.
 * The rows are bound once to a versioned list, which is refilled when the provider's version
 * moves. A click is checked again against the provider before the base class leads into the room.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;

namespace tricks.menus;

/// <summary>Lists the games with a free seat that the card game's lobby has.</summary>
public sealed class TricksRankedGameSelect : RankedGameSelect, IOnStarted, IEveryFrame
{
    [Authored] internal ProviderInstantiator rows = null!;
    [Authored] internal SceneObject noGames = null!;

    private readonly VersionedList<DataComposition> openGames = [];
    private ZOVLobbyGameProvider games = null!;
    private ulong cachedVersion;

    public void OnStarted() => (games, rows.Model) = (Finder.FindOrThrow<ZOVLobbyGameProvider>(), openGames);

    public void EveryFrame()
    {
        // Filtering runs only after the provider has changed, not in each frame.
        if (games.Version == cachedVersion)
            return;
        cachedVersion = games.Version;
        openGames.Set(games.Initialized ? games.All.Values.Where(static game => !game.GetOne<PendingGameData>().IsFull) : []);
        // While the lobby is closed the list is empty too, but that doesn't mean there are no
        // games.
        noGames.IsActive = games.Initialized && openGames.Count == 0;
    }

    /// <param name="game">The game's row.</param>
    public void Event_JoinGame(DataComposition game)
    {
        GameID gameID = game.GetOne<IDComponent<GameID>>();
        // A row may be clicked when the provider no longer has a record of its game; then nothing
        // happens.
        if (games.RecordOf(gameID) is not { } record)
            return;
        if (games.CanJoinGame(gameID))
            JoinGame(record);
        else
            Push<ErrorDialog>().WithMessage(L.LT("playonline.error.cannotjoingame"));
    }

    public override bool HasAlreadyPendingCasualGame() => games.Initialized && games.HasAlreadyPendingCasualGame();
}
