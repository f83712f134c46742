using ravirorade.data;
using ravirorade.menus;
using ravirorade.menus.prompts;
using zyv.core;
using zyv.core.data;

namespace tricks.match.prompts.behaviours;

/// <summary>Keeps players of the card game from beginning more games than they can finish.</summary>
public sealed class TricksOnlineMatchesPromptBehaviour : OnlineMatchesPromptBehaviour
{
    private const int MostActiveGames = 5;

    private bool HasEnoughGames => Prompt.PromptData.GetOne<ReconnectableGamesData>().Games.Count >= MostActiveGames;

    public override void Event_JoinGame(DataComposition data)
    {
        // Whoever waits in a game must get back to its room, if only to leave it.
        if (HasEnoughGames && !data.GetOne<PendingGameData>().AlreadyInGame)
            Refuse("playonline.error.maximum");
        else
            base.Event_JoinGame(data);
    }

    public override void Event_CreateGame()
    {
        if (HasEnoughGames)
            Refuse("playonline.error.maximum");
        else if (Finder.FindOrThrow<ZOVLobbyGameProvider>().HasAlreadyPendingCasualGame())
            Refuse("playonline.error.cannotcreateasyncgame");
        else
            base.Event_CreateGame();
    }
}
