/*
 * Builds small scenario trees, turns them into a match action and records which cut scenes start
 * between scripted moments. The match's callback and the loop over moments write to one shared
 * list, Happened, so its order shows which moment set off which scene. Group and Scene make the
 * nodes, and Disabled wraps a scene whose key must not turn up in any expected text.
 */
using marro;
using Stage;
using Vesk.messages;

namespace Tests.cutscenes.scenarios;

public sealed class ScenarioScriptsTests : StageTest
{
    /// <param name="moments">Events, and turns such as "1/3", Bob's third. One without a number changes no count.</param>
    /// <param name="expected">What plays after which of them.</param>
    [TestCase(typeof(ScenarioActionGroup), "Bell Bell", "a b | Bell | Bell")]
    [TestCase(typeof(ScenarioWhen), "Drum Bell Bell", "| Drum | Bell a b | Bell a b")]
    [TestCase(typeof(ScenarioWhenOnce), "Drum Bell Bell", "| Drum | Bell a b | Bell")]
    [TestCase(typeof(ScenarioRunOnePerEvent), "Drum Bell Bell", "| Drum | Bell a | Bell a")]
    [TestCase(typeof(ScenarioTurn), "1/ 1/2 0/3 1/3 1/3", "| 1/ | 1/2 | 0/3 | 1/3 a b | 1/3")]
    public void Each_kind_of_group_runs_its_children_at_its_own_moments(Type kind, string moments, string expected)
    {
        // Scene keys land in the same list as the moments below, and the expected text is that
        // list joined by spaces.
        var match = new ScriptedMatch(message => Happened.Add(((ShowCutScene)message).CutSceneKey!));
        var group = Group(kind, Scene("a"), Group(typeof(ScenarioActionGroup), Scene("b")), Disabled(Scene("never")));
        // Played before the first moment, so a plain group's "a b" stands ahead of the first bar.
        match.Play(group.GetAction(match));

        foreach (var moment in moments.Split(' '))
        {
            Happened.Add($"| {moment}");
            // "Bell" splits into one part and is fired as an event, while "1/" splits into "1" and
            // an empty text and begins a turn with null for its number.
            if (moment.Split('/') is [var seat, var turn])
                match.BeginTurn(int.Parse(seat), turn.Length == 0 ? null : int.Parse(turn));
            else
                match.Fire(moment);
        }

        Assert.That(string.Join(" ", Happened), Is.EqualTo(expected));
    }

    [Test]
    public void It_reads_as_a_list_and_a_node_without_a_kind_can_not_be_built()
    {
        // The last child is a bare ScenarioAction: the list can still be written, but GetAction
        // throws.
        var script = Group(typeof(ScenarioWhen), Scene("a"), new SceneObject().Add(new ScenarioAction()));

        Assert.That(script.ToString(), Does.StartWith("marro.ScenarioWhen event:Bell\nCutScene:a\n"));
        Assert.That(() => script.GetAction(new ScriptedMatch(_ => { })), Throws.Exception.With.Message.EqualTo("Please override me!"));
    }

    private static ScenarioAction Scene(string key) => new SceneObject().Add(new ScenarioCutScene { cutSceneKey = key });

    private static ScenarioActionGroup Disabled(params ScenarioAction[] children)
    {
        var group = Group(typeof(ScenarioActionGroup), children);
        group.disable = true;
        return group;
    }

    private static ScenarioActionGroup Group(Type kind, params ScenarioAction[] children)
    {
        var group = (ScenarioActionGroup)new SceneObject().Add(kind);
        group.scenarioActions = [.. children];
        // A plain ScenarioActionGroup matches no case and needs no trigger. The others get "Bell",
        // or the third turn of seat 1, to fit the moments in the test cases.
        switch (group)
        {
            case ScenarioWhen always:
                always.eventName = "Bell";
                break;
            case ScenarioWhenOnce once:
                once.eventName = "Bell";
                break;
            case ScenarioRunOnePerEvent onePerEvent:
                onePerEvent.eventID = "Bell";
                break;
            case ScenarioTurn turn:
                (turn.playerNum, turn.turn) = (1, 3);
                break;
        }
        return group;
    }
}
