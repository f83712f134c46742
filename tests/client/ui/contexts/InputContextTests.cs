/*
 * Checks a single InputContext: which control it offers as the initial selection, and how it keeps
 * its actions by input id. The first test asks the context directly, without adding it to the
 * manager. The second adds it and presses Escape to see which action answers.
 */
using Stage.UI;
using zyv.core;
using zyv.core.input.context;
using zyv.core.input.ui.selectable;

namespace Tests.ui.contexts;

public sealed class InputContextTests : ContextTest
{
    // The context holds A, B and C. B and C rank 5, C as the sum of two; X lies outside.
    [TestCase("", "", "B")]
    [TestCase("", "B", "C")]
    [TestCase("", "BC", "A")]
    [TestCase("", "ABC", null)]
    [TestCase("AC", "", "A")]
    [TestCase("AC", "A", "C")]
    [TestCase("XC", "", "A")]
    public void Keys_begin_at_a_preferred_control_or_else_at_the_first_of_the_highest_rank(string preferred, string disabled, string? first)
    {
        var buttons = "ABCX".ToDictionary(name => name, name => (Selectable)AddButton($"{name}"));
        // C gets two components with 2 and 3, which add up to the 5 of B. On that tie B wins,
        // because it comes first in the context.
        foreach (var (name, rank) in new[] { ('B', 5), ('C', 2), ('C', 3) })
            buttons[name].gameObject.Add(new Ranked(rank));
        var context = new InputContext(Named("ABC"), Named(preferred), [], false, 0);
        // The controls are disabled after the context was made, so it has to judge them when it is
        // asked. With all three disabled it answers null.
        foreach (var button in Named(disabled))
            button.Interactable = false;

        Assert.That(context.GetInitialSelection()?.Name, Is.EqualTo(first));

        IEnumerable<Selectable> Named(string names) => names.Select(name => buttons[name]);
    }

    [Test]
    public void An_id_has_one_action_which_may_be_anyones_second_id()
    {
        // Escape reaches this action only through its additional id, and that entry alone blocks
        // another action for Cancel.
        var twice = OnCancel("twice");
        (twice.InputId, twice.AdditionalInputIds) = ("Menu", ["Cancel"]);
        var context = new InputContext([], [], [twice], false, 0);
        Contexts.AddContext(context);

        Assert.That(() => context.AddInputAction(OnCancel("late")), Throws.InvalidOperationException.With.Message.EndWith("more than one entry for input Cancel."));
        Assert.That(AfterEscape(), Is.EqualTo("twice"));

        // Removal goes by id and not by object: a new action with the id Cancel takes out the
        // entry of "twice", whose Menu entry stays. A second removal is logged and does not throw.
        context.RemoveInputAction(new InputAction { InputId = "Cancel" });
        Assert.That((AfterEscape(), Logged.Count()), Is.EqualTo(("", 0)));
        context.RemoveInputAction(new InputAction { InputId = "Cancel" });
        Assert.That(Logged.Single(), Does.Contain("Key Lookups :\n [\"Menu\"] contains no entry for input Cancel."));
    }

    private sealed class Ranked(int rank) : InitialSelectionPriority
    {
        protected override int getPriority() => rank;
    }
}
