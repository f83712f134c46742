/*
 * Lets the player step through the options of a card game and hands the choices on when the game
 * is created. The stepping handlers change an option's selected index and redraw its label;
 * nothing else is written until Event_OnGameCreate. That handler copies the indexes into the
 * prompt's data and then resolves the prompt, with true for an offline set-up or with a lobby
 * request for any other. The data must be complete by then, since resolving an offline prompt
 * seats the players from it.
 */
using System.Globalization;
using Networking.lobby;
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using ravirorade.utils;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using zyv.core.account;

namespace tricks.match.prompts.behaviours;

/// <summary>The card game's set-up screen: difficulty, length and chat. What is chosen goes into an offline set-up, or to the lobby.</summary>
public sealed class TricksConfigureGamePromptBehaviour : ConfigureGamePromptBehaviour
{
    /// <summary>The index of its choice is the computer's level.</summary>
    public const string DifficultyOption = "difficulty";

    /// <summary>The index of its choice is a <see cref="TricksGameLength"/>.</summary>
    public const string GameLengthOption = "gamelength";

    public const string ChatOption = "chat";
    public const string TurnTimerOption = "turntimer";
    public const string VictoryScore = TricksGameOptions.VictoryScore;

    [Authored] internal Label difficultyTextName = null!;
    [Authored] internal Label difficultyOptionText = null!;
    [Authored] internal Label gameLengthTextName = null!;
    [Authored] internal Label gameLengthOptionText = null!;
    [Authored] internal Label chatTextName = null!;
    [Authored] internal Label chatOptionText = null!;
    [Authored] internal TextField passwordInputField = null!;

    public void Event_ChangeDifficultyOption(int step) => Step(DifficultyOption, step, difficultyOptionText);

    public void Event_ChangeLengthOption(int step) => Step(GameLengthOption, step, gameLengthOptionText);

    public void Event_ChangeChatEnabled(int step) => Step(ChatOption, step, chatOptionText);

    public void Event_OnGameCreate()
    {
        // A second press stops here, before it could add another TricksMatchConfigData to the
        // prompt.
        if (Prompt.Resolved)
            return;

        var config = Prompt.PromptData.GetOne<ZOVMatchConfigData>();
        // Must be set before Resolve: the offline prompt gives this level to the seats that the
        // computer plays.
        config.AILevel = GetOptionValueSelected(DifficultyOption);
        // No handler here changes the timer, so the first amount holds for both kinds of game.
        config.TurnTimer = ZOVConstants.TurnTimerAmounts[0];
        // The index is cast as it stands, so the order of the choices has to follow the values of
        // TricksGameLength.
        var length = (TricksGameLength)GetOptionValueSelected(GameLengthOption);
        Prompt.PromptData.Add(new TricksMatchConfigData { GameLength = length, Chat = GetOptionValueSelected(ChatOption) });

        if (Prompt is ConfigureOfflineGamePrompt offline)
        {
            ((TricksMatchInitData)offline.MatchData.Match).victoryScore = length.PointsForGameLength();
            offline.Resolve(true);
        }
        else
        {
            Prompt.Resolve(RequestFor(config, length));
        }
    }

    protected override void initialize()
    {
        base.initialize();
        Show(DifficultyOption, difficultyTextName, difficultyOptionText);
        Show(GameLengthOption, gameLengthTextName, gameLengthOptionText);
        Show(ChatOption, chatTextName, chatOptionText);
    }

    private void Show(string option, Label heading, Label choice) =>
        (heading.Text, choice.Text) = (GetOptionNameLocalizedText(option), GetOptionSelectedLocalizedText(option));

    /// <summary>
    /// Wraps round at both ends. With 3 choices, a step of -1 from 0 gives (0 - 1 + 3) % 3 = 2, and
    /// a step of 1 from 2 gives 0. Without the added count the first would be -1, as % keeps the
    /// sign. If the option is missing or has no choices, the label is merely redrawn.
    /// </summary>
    private void Step(string option, int step, Label choice)
    {
        if (GetGameOption(option) is { possibleChoices.Length: > 0 and var count, value: var index })
            SelectOptionByValue(option, (index + step + count) % count);
        choice.Text = GetOptionSelectedLocalizedText(option);
    }

    /// <summary>
    /// The options travel as text, so the length goes out twice: as the name of its enum value and
    /// as the points that it stands for.
    /// </summary>
    private CreateLobbyGame RequestFor(ZOVMatchConfigData config, TricksGameLength length) => new()
    {
        Name = $"{AccountProvider.Find().Account.GetAttribute(CoreAttributes.ScreenName).Value}'s Game",
        MatchType = ZOVMatchTypes.CasualType,
        NumberOfAIPlayers = 0,
        NumberOfPlayers = 2,
        Password = passwordInputField.Text,
        PlayerMetadata = [],
        Options = new()
        {
            [GameLengthOption] = length.ToString(),
            [VictoryScore] = Whole(length.PointsForGameLength()),
            [ZOVGameOptions.AIDifficulty] = Whole(config.AILevel),
            [ZOVGameOptions.Timers] = Whole(config.TurnTimer.TotalSeconds),
        },
    };

    /// <summary>
    /// Gives digits without decimals or group separators, whatever the device's language: 90
    /// seconds become "90".
    /// </summary>
    private static string Whole(double number) => number.ToString("F0", CultureInfo.InvariantCulture);
}
