using skarn.vesk.selectionfilters;
using static tricks.vesk.enums.TricksSuits;

namespace tricks.vesk.selectionfilters;

/// <summary>The cards that the learner plays in the first tutorial. From the eighth trick on the choice is free.</summary>
public sealed class TricksTutorial1HumanSelectionFiltering(TricksMatch match) : TricksPlayerSelectionFiltering(match)
{
    public override void init() => filters =
    [
        SelectCard(4, Moons).With(During(turn: 1, round: 1)),
        SelectCard(1, Bells).With(During(turn: 2, round: 1)),
        SelectCard(5, Moons).With(During(turn: 3, round: 1)).With(SSFUtils.MatchesPrompt(TricksPrompts.PickLeadCard)),
        SelectCard(2, Keys).With(During(turn: 3, round: 1)).With(SSFUtils.MatchesPrompt(TricksPrompts.ReturnCardToDeckBottom)),
        SelectCard(1, Moons).With(During(turn: 4, round: 1)),
        SelectCard(11, Keys).With(During(turn: 5, round: 1)),
        SelectCard(9, Keys).With(During(turn: 6, round: 1)),
        SelectCard(3, Moons).With(During(turn: 7, round: 1)).With(SSFUtils.MatchesPrompt(TricksPrompts.PickLeadCard)),
        SelectCard(3, Keys).With(During(turn: 7, round: 1)).With(SSFUtils.MatchesPrompt(TricksPrompts.MayExchangeWithDecree)),
    ];
}

/// <summary>The cards that the computer plays in the first tutorial. From the tenth trick on it thinks for itself.</summary>
public sealed class TricksTutorial1AISelectionFiltering(TricksMatch match) : TricksPlayerSelectionFiltering(match)
{
    public override void init() => aiFilters =
    [
        SelectCard(2, Moons).With(During(turn: 1, round: 1)),
        SelectCard(4, Bells).With(During(turn: 2, round: 1)),
        SelectCard(6, Moons).With(During(turn: 3, round: 1)),
        SelectCard(2, Bells).With(During(turn: 4, round: 1)),
        SelectCard(1, Keys).With(During(turn: 5, round: 1)),
        SelectCard(10, Keys).With(During(turn: 6, round: 1)),
        SelectCard(10, Moons).With(During(turn: 7, round: 1)),
        SelectCard(9, Moons).With(During(turn: 8, round: 1)),
        SelectCard(11, Moons).With(During(turn: 9, round: 1)),
    ];
}
