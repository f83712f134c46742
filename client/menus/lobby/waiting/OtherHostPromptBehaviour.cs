using ravirorade.data;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>
/// Tells whoever waits in a game that somebody else does the same in another, and takes a seat there. Else two players who want any
/// opponent would wait for each other.
/// </summary>
public sealed class OtherHostPromptBehaviour : PromptBehaviour<WaitingForPlayersPrompt>, IEveryFrame
{
    /// <summary>Active while there is somebody, whom its button names.</summary>
    [Authored] internal SceneObject offer = null!;
    [Authored] internal Label otherHostText = null!;

    private ZOVLobbyGameProvider games = null!;
    private ulong cachedGamesVersion;
    private GameID? otherGame;

    public void EveryFrame()
    {
        if (!games.Initialized || games.Version == cachedGamesVersion)
            return;
        cachedGamesVersion = games.Version;
        Offer(IsWaiting(Prompt.PromptData) ? games.All.Values.FirstOrDefault(IsOpenToAnybody) : null);
    }

    public void Event_JoinOtherGame()
    {
        if (Prompt.Resolved || otherGame is null)
            return;
        CommandUtil.Execute(new RunWaitingForPlayersFlow(otherGame));
        CommandUtil.Execute(new JoinExistingGame(otherGame, metadata: []));
    }

    protected override void initialize()
    {
        games = Finder.FindOrThrow<ZOVLobbyGameProvider>();
        Offer(null);
    }

    /// <summary>For anybody: whoever has locked the game knows for whom.</summary>
    private static bool IsWaiting(DataComposition game) => game.GetOne<PendingGameData>() is { AlreadyInGame: true, IsFull: false, HasPassword: false };

    private static bool IsOpenToAnybody(DataComposition game) =>
        game.GetOne<PendingGameData>() is { AlreadyInGame: false, IsFull: false, HasPassword: false, MatchIsEmpty: false };

    private void Offer(DataComposition? game)
    {
        otherGame = game?.GetOne<IDComponent<GameID>>().ID;
        offer.IsActive = game is not null;
        otherHostText.Text = L.LT("waitingforplayers.other", game?.GetOne<PendingGameData>().PlayersInGame[0].username.AsPlayerName() ?? "")!;
    }
}
