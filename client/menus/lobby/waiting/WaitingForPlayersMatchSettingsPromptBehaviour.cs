/*
 * Fills three views once, in initialize, from the prompt's game data; nothing here refreshes them,
 * so a later change wouldn't show.
 */
using ravirorade.data;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Shows what was set for the game when it was created.</summary>
public sealed class WaitingForPlayersMatchSettingsPromptBehaviour : PromptBehaviour<WaitingForPlayersPrompt>
{
    [Authored] internal SceneObject hasPassword = null!;
    [Authored] internal Label timersText = null!;
    [Authored] internal Label aiDifficultyText = null!;

    protected override void initialize()
    {
        var config = Prompt.PromptData.GetOne<ZOVMatchConfigData>();
        hasPassword.IsActive = Prompt.PromptData.GetOne<PendingGameData>().HasPassword;
        timersText.Text = L.LT("waitingforplayers.timer.label", config.TimerDisplayString)!;
        // The level's name is itself a text key, so it is translated before it goes into the
        // label. With three names, level 7 takes index 2 and level -1 takes index 0; an empty list
        // would make Math.Clamp throw.
        aiDifficultyText.Text = L.LT("waitingforplayers.aidifficulty.label", L.LT(NameOf(config.AILevel)))!;
    }

    /// <summary>A level beyond the named ones counts as the nearest.</summary>
    private static string NameOf(int level) => ZOVConstants.AIDifficultyLevelNames[Math.Clamp(level, 0, ZOVConstants.AIDifficultyLevelNames.Count - 1)].Key;
}
