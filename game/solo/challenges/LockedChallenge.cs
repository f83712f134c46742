using ravirorade.challenges;
using ravirorade.menus.prompts.behaviours;
using ravirorade.wyl;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Solo;

/// <summary>Tells what opens a locked challenge, and what awaits there, to a pointer that rests on it. Keys can't reach it.</summary>
internal sealed class LockedChallenge : Explanation, ITooltipSource
{
    private const float WordsWidth = 396;
    private const float HalfColumn = 39;
    private const float RowToPanelsEdge = 20;

    [Authored] private ChallengeBranchRenderer branch = null!;
    [Authored] private ChallengeDifficulties difficulty;

    public LockedChallenge() => tooltipPrefab = Bubbles.Tooltip(WordsWidth);

    /// <summary>For the middle of its button. The words stand beside the row, where they hide no other lock.</summary>
    public static SceneObject Build(ChallengeDifficulties difficulty, ChallengeBranchRenderer branch)
    {
        var column = CategoryRow.ColumnOf(difficulty);
        var words = CategoryRow.Width + RowToPanelsEdge - column;

        // With its first challenge the whole category is locked, and its name tells the same.
        var left = difficulty == ChallengeDifficulties.Normal ? -column : -HalfColumn;
        var area = Place.Centre(HalfColumn - left, CategoryRow.Height, (left + HalfColumn) / 2 - words, 0);
        return new SceneObject("Explained")
        {
            Place.Centre(0, 0, words, 0), new LockedChallenge { branch = branch, difficulty = difficulty }, new SceneObject("Area") { area, new HitArea() },
        };
    }

    public string GetLocalizedTooltip()
    {
        var challenge = branch.GetChallengeFromDifficulty(difficulty)!;
        var before = GetAbove<ChallengesSelectPromptBehaviour>()!.WhatOpens(challenge);
        return L.LT("challenges.locked.explained", ChallengeLadder.NameOf(challenge), L.LT(challenge.description), ChallengeLadder.NameOf(before));
    }
}
