/*
 * Covers requests in which a player picks an entity, then one of its actions, then the targets of
 * that action. OpenActions sets up the usual request, and Do and After walk through it. Actions
 * casts the current choice, so it can be used only after an entity was picked and confirmed.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using Vesk.utils.ids;
using zyv.core.match.selection;

namespace Tests;

public sealed class SelectionWithTargetsAndActionsNodeTests : OfferTest
{
    private readonly AbilityID strike = new(Guid.NewGuid());
    private readonly AbilityID rest = new(Guid.NewGuid());

    private IActionSelection Actions => (IActionSelection)Selection.CurrentChoice!;

    [Test]
    public void The_answer_names_entity_action_and_targets()
    {
        OpenActions(forced: true);
        Do("a >");
        Assert.That(Actions.AvailableAbilities.Select(action => action.ActionID), Is.EqualTo(new[] { strike, rest }));
        Assert.That(Actions.Kind, Is.EqualTo("Power"));

        Actions.Select(strike);

        // The first move confirms the action, then d is picked as its target and confirmed. The
        // answer holds the pair of entity and action first and the list of target steps after it.
        Assert.That(After("> d >"), Is.EqualTo($"SelectionWithTargetsAndActions [[a,{(string?)strike}],[{{entityList:[d]}}]]"));
    }

    [Test]
    public void Backing_out_of_an_action_forgets_it_and_one_without_steps_answers_at_once()
    {
        OpenActions(forced: true);
        Do("a >");
        Actions.Select(strike);
        // This enters the target step of strike, backs out of it and tries to advance. The refusal
        // shows that strike is no longer chosen.
        Assert.That(After("> < >"), Is.EqualTo(Unsatisfied));

        Actions.Select(rest);

        Assert.That(After(">"), Is.EqualTo($"SelectionWithTargetsAndActions [[a,{(string?)rest}],[]]"));
    }

    /// <summary>
    /// In the longer row the first "&lt;" leads from the actions back to the entities, and only the
    /// second tries to cancel the request. That gives a null answer if it is free and a refusal if
    /// it is forced.
    /// </summary>
    [TestCase(false, ">", "SelectionWithTargetsAndActions null")]
    [TestCase(false, "b > < <", "SelectionWithTargetsAndActions null")]
    [TestCase(true, ">", Unsatisfied)]
    [TestCase(true, "b > < <", MayNotCancel)]
    public void Only_a_free_request_can_be_passed(bool forced, string moves, string expected)
    {
        OpenActions(forced);

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    [Test]
    public void Actions_of_several_kinds_are_an_error_and_have_no_kind()
    {
        Open(new SelectionWithTargetsAndActionsRequired { TargetMap = [Entry('a', strike, "Power"), Entry('a', rest, "Move")] });
        Do("a >");

        Assert.That(Actions.Kind, Is.Empty);
        Assert.That(Logged.Single(), Does.Contain("more than one kind: Power, Move"));
    }

    /// <summary>
    /// The two entries of a are not neighbours but must become two actions of one entity, in this
    /// order. The X step of the second has Selected false, so it asks nothing and leaves the target
    /// list of the answer empty.
    /// </summary>
    private void OpenActions(bool forced) => Open(new SelectionWithTargetsAndActionsRequired
    {
        forced = forced,
        TargetMap =
        [
            Entry('a', strike, "Power", Step("cd")),
            Entry('b', rest, "Power"),
            Entry('a', rest, "Power", new XTargetInformation { Selected = false }),
        ],
    });

    private TargetsAndActions Entry(char entity, AbilityID ability, string kind, params TargetInformation[] steps) =>
        new() { EntityID = Id(entity), SelectableAction = new() { ActionID = ability, SelectionType = kind }, TargetInfoList = steps };
}
