/*
 * Holds the set-up screen's options as fixed lists of choices with their text keys, icon,
 * preference name and default. The screen's behaviour gets each as a ConfigureGameOption from
 * AsOption, while OptionSection takes the notes straight from the same list. The two meet again by
 * option name and by index, so a position must mean the same choice in both.
 */
using tricks;
using static ravirorade.menus.prompts.behaviours.ConfigureGamePromptBehaviour;
using static tricks.match.prompts.behaviours.TricksConfigureGamePromptBehaviour;

namespace Tricks.Solo;

/// <summary>What can be chosen on the set-up screen. The order of the choices is stored, and the rules read it: add at the end only.</summary>
internal static class SetupOptions
{
    /// <summary>
    /// SavedStanding also looks up a saved computer player's level by position here: 0 is Easy, 1
    /// Medium, 2 Hard.
    /// </summary>
    public static Choices Difficulty { get; } = new(
        DifficultyOption, "configuregame.option.difficulty", "computer", nameof(TricksPrefs.ConfigureGameDifficultyOption), Default: 1,
        new("Easy", "gameoptions.AIdifficultyEasy", "configuregame.choice.easy.note"),
        new("Medium", "gameoptions.AIdifficultyMedium", "configuregame.choice.medium.note"),
        new("Hard", "gameoptions.AIdifficultyHard", "configuregame.choice.hard.note"));

    public static Choices Length { get; } = new(
        GameLengthOption, "configuregame.option.gamelength", "trophy", nameof(TricksPrefs.ConfigureGameGameLengthOption), Default: 1,
        new("Short", "configuregame.choice.short", "configuregame.choice.short.note"),
        new("Normal", "configuregame.choice.normal", "configuregame.choice.normal.note"),
        new("Long", "configuregame.choice.long", "configuregame.choice.long.note"));

    public static Choices Chat { get; } = new(
        ChatOption, "configuregame.option.chat", "chat", nameof(TricksPrefs.ConfigureGameChatOption), Default: 0,
        new("On", "configuregame.choice.chaton", "configuregame.choice.chaton.note"),
        new("Off", "configuregame.choice.chatoff", "configuregame.choice.chatoff.note"));

    /// <param name="Note">The key of the line that says what it means.</param>
    public readonly record struct Choice(string Name, string Key, string Note);

    /// <summary>
    /// Default is a zero-based position in All: 1 of three is the middle choice, and 0 for the chat
    /// is On. Name is what OptionSection later asks the behaviour for.
    /// </summary>
    public sealed record Choices(string Name, string Key, string Icon, string Pref, int Default, params Choice[] All)
    {
        /// <summary>
        /// Keeps the order of All, so that value and the stepper's index point at the same choice.
        /// </summary>
        public ConfigureGameOption AsOption() => new()
        {
            name = Name,
            optionNameLocKey = Key,
            optionPrefName = Pref,
            value = Default,
            possibleChoices = [.. All.Select(choice => new ConfigureGameOptionChoice { choiceName = choice.Name, choiceLocKey = choice.Key })],
        };
    }
}
