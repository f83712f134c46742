/*
 * Fills the label on its own object from the saved state that the prompt carries: the computer's
 * level if there is one, the round and the players' points, joined by dots. Without state,
 * attributes or children it leaves the label as it is.
 */
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Stage.UI;
using Tricks.Table;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Solo;

/// <summary>Beside a label: how a saved game stood when it was left. Only a game against the computer was set up with a level.</summary>
internal sealed class SavedStanding : PromptBehaviour<ContinueOfflineGamePrompt>
{
    protected override void initialize()
    {
        if (Prompt.State?.Entities is not { Attributes: { } table, Children: { } entities })
            return;

        var players = entities.Where(entity => entity.OwningPlayerID is not null).ToList();
        var setup = table.GetAttributeValue(TricksAttributes.MatchInitData, null);
        var level = setup?.gameType == ZOVMatchTypes.SoloType ? setup.tricksPlayers?.Find(player => !player.isHuman)?.aiLevel : null;
        List<string> facts =
        [
            TableWords.Round(table.GetAttributeValue(TricksAttributes.RoundNumber, 1)),
            string.Join(" : ", players.Select(player => player.Attributes?.GetAttributeValue(TricksAttributes.Points, 0) ?? 0)),
        ];
        // The level is an index into the stored order of choices, so 2 gives Hard, put before the
        // round. An index outside the list yields a default Choice with a null Key, and the level
        // is left out.
        if (level is { } index && SetupOptions.Difficulty.All.ElementAtOrDefault(index) is { Key: { } key })
            facts.Insert(0, L.LT(key));
        Get<Label>()!.Text = string.Join(" · ", facts);
    }
}
