/*
 * Reads a finished game's results from the JSON kept in its data and hands them to the command
 * that shows them and clears the game from the list.
 */
using System.Globalization;
using ravirorade.data;
using ravirorade.menus.prompts;
using tricks.menus.commands;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;

namespace lib.tricks_client.match.prompts.behaviours;

/// <summary>The player's games of the card game, which has a summary of its own.</summary>
public sealed class TricksContinueGamePromptBehaviour : ContinueGamePromptBehaviour
{
    public override void Event_ViewResults(DataComposition data)
    {
        // Null or incomplete results may pass from here, since ViewFinishedGame checks them and
        // shows a message instead.
        var results = JSON.Deserialize<TricksGameResults>(data.GetOne<ReconnectableGameData>().GameResults);
        CommandUtil.Execute(new ViewFinishedGame(data.GetOne<IDComponent<GameID>>(), results, whenCleared: () => Remove(data), GoalOf(data.GetOne<GameOptionsData>())));
    }

    /// <summary>
    /// An option of "300" gives 300; a missing one, or one such as "abc", gives the points of the
    /// Normal length.
    /// </summary>
    private static int GoalOf(GameOptionsData game) =>
        game.Options.TryGetValue(TricksGameOptions.VictoryScore, out var option) && int.TryParse(option, CultureInfo.InvariantCulture, out var goal)
            ? goal
            : TricksGameLength.Normal.PointsForGameLength();
}
