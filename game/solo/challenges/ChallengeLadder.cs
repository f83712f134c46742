using ravirorade.data;
using ravirorade.menus.behaviours;
using ravirorade.vesk.data;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk;
using Vesk.utils.localization;
using static tricks.vesk.enums.TricksDeckType;
using static tricks.vesk.enums.TricksRuleSet;
using static tricks.vesk.enums.TricksScoreChart;
using static tricks.vesk.enums.TricksWinCondition;

namespace Tricks.Solo;

/// <summary>
/// All challenges. A category's first is Normal, its second Heroic, its third Legendary. Each opens with a win of the
/// one before it; a category's first with a win of the first of the category before.
/// </summary>
/// <remarks>No text names a goal, a level or a head start: the screen takes those from this table, so they may be tuned freely.</remarks>
internal static class ChallengeLadder
{
    private static readonly string[] Difficulties = ["Normal", "Heroic", "Legendary"];

    private static readonly Category[] Categories =
    [
        new("challenges.category.smallhours",
            new(01, Goal: 16, Level: 1, HeadStart: +4) { Chart = Meek, Deck = OnlyOneThroughSeven, Cards = 7 },
            new(02, Goal: 16, Level: 2, HeadStart: -1) { Chart = MeekHeroic, Deck = OnlyOneThroughFive, Cards = 5 },
            new(03, Goal: 35, Level: 3, HeadStart: -6) { Chart = Meek, Deck = OnlyOneThroughSeven, Cards = 7 }),
        new("challenges.category.quietbells",
            new(04, Goal: 21, Level: 1, HeadStart: +2) { Chart = HumbleBonus },
            new(05, Goal: 16, Level: 2, HeadStart: -2) { Chart = OnlyHumbleDefeated },
            new(06, Goal: 16, Level: 3, HeadStart: -6) { Chart = OnlyHumble }),
        new("challenges.category.highnoon",
            new(07, Goal: 21, Level: 1, HeadStart: 0) { Chart = OnlyDefeatedVictorious },
            new(08, Goal: 21, Level: 2, HeadStart: 0) { ComputerWins = AlsoOpponentEarned0Points },
            new(09, Goal: 21, Level: 3, HeadStart: -3) { Chart = OnlyVictorious }),
        new("challenges.category.treasurehunt",
            new(10, Goal: 21, Level: 1, HeadStart: +3) { Deck = GiftsReplaceTreasures },
            new(11, Goal: 21, Level: 2, HeadStart: 0) { PersonWins = AlsoRequire5Treasures },
            new(12, Goal: 21, Level: 3, HeadStart: -2) { PersonWins = AlsoRequire7Treasures }),
        new("challenges.category.fourthsuit",
            new(13, Goal: 21, Level: 1, HeadStart: +2) { Deck = ExtraSuit },
            new(14, Goal: 35, Level: 2, HeadStart: 0) { Deck = ExtraSuit, Chart = DarkWoods, PersonWins = AlsoNeedOneHumbleRound }),
        new("challenges.category.shiftingwheels",
            new(15, Goal: 16, Level: 1, HeadStart: +2) { Rule = LostInTheWoods },
            new(16, Goal: 35, Level: 3, HeadStart: 0) { Rule = LostInTheWoodsHeroic, Chart = DarkWoods }),
    ];

    /// <summary>Of the one challenge that is open from the start.</summary>
    public static string FirstGameID => Categories[0].Steps[0].GameID;

    public static int Count => Categories.Sum(static category => category.Steps.Length);

    /// <summary>Fresh ones, in the ladder's order. They need no running game.</summary>
    public static IEnumerable<TricksMatchInitData> All()
    {
        Step? opensCategory = null;
        foreach (var category in Categories)
        {
            foreach (var (index, step) in category.Steps.Index())
                yield return SetupOf(step, category.NameKey, Difficulties[index], index == 0 ? opensCategory : category.Steps[index - 1]);
            opensCategory = category.Steps[0];
        }
    }

    /// <summary>Such as "Small hours (Heroic)".</summary>
    public static string NameOf(MatchInitData challenge) =>
        L.LT("challenges.name", L.LT(challenge.category), L.LT(SelectedChallengeDifficultyRenderer.KeyOf(ChallengeDifficultyData.Of(challenge))));

    private static TricksMatchInitData SetupOf(Step step, string category, string difficulty, Step? prerequisite)
    {
        var setup = Setups.AgainstComputer(step.GameID, ZOVMatchTypes.ChallengeType, step.Scenario, step.Level);
        (setup.category, setup.difficulty) = (category, difficulty);
        (setup.description, setup.rulesDescription, setup.rulesDescriptionInGame) = (step.Text("description"), step.Text("goal"), step.Text("table"));
        setup.clientMatchOptions!.ScenarioImage = step.Scenario;
        setup.clientMatchOptions.PrerequisiteScenarios = prerequisite is null ? [] : [prerequisite.Scenario];

        (setup.victoryScore, setup.scoreChart, setup.DeckType, setup.numCardsToDeal) = (step.Goal, step.Chart, step.Deck, step.Cards);
        setup.RuleSet = step.Rule is { } rule ? [rule] : [];

        var (person, computer) = (setup.tricksPlayers![0], setup.tricksPlayers[1]);
        (person.startingPoints, person.winCondition) = (Math.Max(0, step.HeadStart), step.PersonWins);
        (computer.startingPoints, computer.winCondition) = (Math.Max(0, -step.HeadStart), step.ComputerWins);
        return setup;
    }

    private sealed record Category(string NameKey, params Step[] Steps);

    /// <param name="Number">Saves, progress and texts go by it. Never give it to another challenge.</param>
    /// <param name="Goal">16, 21 or 35 points: the lengths that have a name.</param>
    /// <param name="Level">Of the computer, from 1, which strays from its plan, to 3. At 0 it would play at random, and a win be none.</param>
    /// <param name="HeadStart">The points that the person begins with. Below 0, those of the computer.</param>
    private sealed record Step(int Number, int Goal, int Level, int HeadStart)
    {
        public TricksScoreChart Chart { get; init; }
        public TricksDeckType Deck { get; init; }
        public int Cards { get; init; } = 13;
        public TricksRuleSet? Rule { get; init; }
        public TricksWinCondition PersonWins { get; init; }
        public TricksWinCondition ComputerWins { get; init; }

        public string Scenario => $"Challenge{Number:00}";
        public string GameID => $"5f0c3a1e-7b52-4d86-9a41-0c6e2d8bc0{Number:00}";

        public string Text(string part) => $"challenges.{Number:00}.{part}";
    }
}
