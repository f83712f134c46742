/*
 * Changes two steps of the inherited list: a finished game goes to a ViewFinishedGame command, and
 * the question before giving up depends on whether the first trick has ended, while fetching and
 * rows stay with the base class.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using Stage.UI;
using tricks.match;
using tricks.menus.commands;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.prompts;

namespace lib.tricks_client.match.prompts.behaviours;

/// <summary>The player's games of the card game, which has a summary of its own.</summary>
public sealed class TricksContinueGamePromptBehaviour : ContinueGamePromptBehaviour
{
    public override void Event_ViewResults(DataComposition data)
    {
        // May be null, which is passed on all the same: the command then tells the player that the
        // results are missing.
        var results = JSON.Deserialize<TricksGameResults>(data.GetOne<ReconnectableGameData>().GameResults);
        // The command itself asks the service to clear the game, so only the row is left to remove
        // here.
        CommandUtil.Execute(new ViewFinishedGame(data.GetOne<IDComponent<GameID>>(), results, whenCleared: () => Remove(data), data.GetOne<GameOptionsData>().Options));
    }

    /// <summary>It names the game, since a player may have several with the same opponent.</summary>
    protected override ConfirmOrDenyPrompt QuestionToResign(DataComposition game, bool isFirstTrick)
    {
        if (isFirstTrick)
            return CalledOffGame.NewQuestion();
        var data = game.GetOne<ReconnectableGameData>();
        // Escaped, or markup characters in the opponent's name would be read as formatting.
        var words = L.LT("games.giveup.question", Markup.Escape(data.OpponentName), data.CreatedAt.AsLocalTime);
        return new ConfirmOrDenyPrompt(new DataComposition(new BasicDescription(words), new BasicName(L.LT("settings.resign.title")))).WithFlavor(PromptFlavors.Resign);
    }
}
