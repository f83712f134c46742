using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Solo;
using tricks.vesk;
using vorn.src.challenges;
using zyv.core;

namespace Tests;

/// <summary>The whole game, and the way to its challenges. They go by their numbers here.</summary>
public abstract class ChallengesTest : WholeGameTest
{
    /// <summary>For other tests too, that have a case for each.</summary>
    public static IEnumerable<int> All => Enumerable.Range(1, ChallengeLadder.All().Count());

    protected static int Chosen => All.Single(number => Setup(number) == Scenes.Find<ChallengesSelectPromptBehaviour>()!.Selection.Selected);

    /// <summary>The catalogue's own entry.</summary>
    protected static TricksMatchInitData Setup(int number) =>
        (TricksMatchInitData)Finder.FindOrThrow<OfflineMatchesManager>().GetMatchInitData($"Challenge{number:00}")!;

    protected static Button ButtonOf(int number) => Scenes.FindAll<CategoryRow>().SelectMany(row => row.gameObject.GetAllBelow<Button>()).ElementAt(number - 1);

    protected static void MarkWon(params IEnumerable<int> numbers)
    {
        foreach (var number in numbers)
            ChallengeUtil.MarkChallengeComplete(Setup(number).scenarioName);
    }

    /// <summary>From the landing menu.</summary>
    protected void OpenChallenges(With device = With.Mouse)
    {
        Press("Play", device);
        Press("Challenges", device);
        Await<ChallengesSelectPrompt>();
        Host.RunSeconds(0.5f);
    }
}
