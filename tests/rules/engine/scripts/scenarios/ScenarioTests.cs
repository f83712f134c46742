/*
 * Checks the actions that scenarios are made of: objectives that count and announce their
 * progress, a setup tied to one player's turn, and a cut scene that can be taken back. Each test
 * plays them on a new TestMatch, then reads the playmat's attributes, the names noted by listeners
 * or the messages sent.
 */
using skarn.match.actions.tutorial;
using Vesk.actions;
using Vesk.attributes;
using Vesk.events;
using Vesk.json;
using Vesk.messages;
using Vesk.tutorialScripts;

namespace Tests.Scripts;

public class ScenarioTests
{
    /// <param name="steps">"1+2" adds 2 to objective 1, "1=2" sets it. Both objectives are complete at 3.</param>
    [TestCase("1+2", "2 0", "", "Changed")]
    [TestCase("1+2 1+1 1+1", "3 0", "1", "Changed Changed Completed Completed_1")]
    [TestCase("1=3 1=4", "4 0", "1", "Changed Completed Completed_1 Changed")]
    [TestCase("1=3 1=2", "2 0", "", "Changed Completed Completed_1 Changed")]
    [TestCase("2=3 1+5", "5 3", "2 1", "Changed Completed Changed Completed Completed_1")]
    [TestCase("9+3 9=3", "0 0", "", "")]
    public void Objectives_advance_and_are_completed_once(string steps, string progress, string completed, string events)
    {
        var match = new TestMatch();
        var fired = new List<string>();
        // The listeners must be in place before the steps run. There is none for Completed_2, so
        // completing objective 2 shows only as "Completed".
        foreach (var name in "Changed Completed Completed_1".Split())
            match.Play(match.Do(() => fired.Add(name)).When(new Event($"Objective_{name}")));
        Objective[] objectives = [new() { id = 1, max = 3 }, new() { id = 2, max = 3 }];
        // A null objective is passed over: the list on the playmat still has two entries.
        match.Play([new SetObjective(match, objectives[0]), new SetObjective(match, null), new SetObjective(match, objectives[1])]);

        // One character each for ID, sign and amount, so only single digits work: "2=3" gives ID 2
        // and amount 3. An unknown ID such as 9 changes nothing and fires nothing.
        match.Play(steps.Split().Select(Action (step) => step[1] == '+'
            ? new IncrementAndCompleteObjective(step[0] - '0', step[2] - '0', match)
            : new SetAndCompleteObjective(step[0] - '0', step[2] - '0', match)));

        var playmat = match.Playmat;
        Assert.That(string.Join(" ", playmat.GetAttributeValue(JYAttributes.Objectives, null)!.Select(objective => objective.current)), Is.EqualTo(progress));
        // Objectives stand in the order of their completion, hence "2 1". Progress may pass the
        // maximum, as 5 of 3 does, and one set back from 3 to 2 leaves this list again.
        Assert.That(string.Join(" ", playmat.GetAttributeValue(JYAttributes.CompletedObjectives, null) ?? []), Is.EqualTo(completed));
        // True only once both objectives are complete, which one case alone reaches.
        Assert.That(playmat.GetAttributeValue(JYAttributes.CompletedScenarioTasks, false), Is.EqualTo(completed == "2 1"));
        Assert.That(string.Join(" ", fired), Is.EqualTo(events));
        Assert.That(objectives.Select(objective => objective.current), Is.All.Zero, "Earlier saves still hold these.");
    }

    [Test]
    public void A_turn_is_set_up_once_for_its_player()
    {
        var match = new TestMatch();
        var hands = new[] { match.Lay("Hand", match.Seat("Ann")), match.Lay("Hand", match.Seat("Bob")) };
        Array.ForEach(hands, hand => hand.SetPlayer((Vesk.entities.PlayerEntity?)hand.Parent));
        var story = new List<string>();
        // Players are counted from 0, so playerNum 1 is Bob.
        match.Play(new ScenarioTurnSetup(match, [new AnonymousAction(context => story.Add(context.Source.Name), match)], playerNum: 1, turn: 3));

        foreach (var (seat, turn) in new[] { (1, 2), (0, 3), (1, 3), (1, 3) })
        {
            story.Add($"{seat}/{turn}");
            match.Playmat.SetAttribute(JYAttributes.OnTurn, turn);
            match.Play(new Event("PrePlayerTurn").Fire(match), hands[seat]);
        }

        // Right player in the wrong turn, wrong player in the right turn, then a match, then the
        // same again: only the third sets up. The event is fired from Bob's hand, yet the step
        // runs with Bob himself as its source.
        Assert.That(string.Join(" ", story), Is.EqualTo("1/2 0/3 1/3 Bob 1/3"));
    }

    [Test]
    public void A_cut_scene_is_taken_back_by_a_message_without_a_key()
    {
        var match = new TestMatch();
        var cutScene = new ShowCutSceneAction(match, "intro");

        match.Play([cutScene, cutScene.Undo(new(match.Playmat))]);

        var wire = match.SentOf<ShowCutScene>().Select(message => JSON.ToJSON(message, false)).ToList();
        Assert.That(JSON.Deserialize<ShowCutScene>(wire[0])!.CutSceneKey, Is.EqualTo("intro"));
        // The key is left out of the JSON altogether, not written as null.
        Assert.That(wire[1], Does.Not.Contain("cutscenekey"));
    }
}
