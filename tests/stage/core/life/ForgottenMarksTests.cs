/*
 * Checks the warnings that the engine logs for two slips: a component has a callback method
 * without its interface, or a template has a value that its copies won't get. Deaf and Forgetful
 * contain these slips on purpose. Warnings narrows the host's log to the texts of its warnings.
 */
using Stage;
using Stage.Events;

namespace Tests.Life;

public sealed class ForgottenMarksTests : StageTest
{
    private IEnumerable<string> Warnings => Host.Logged.Where(entry => entry.Type == LogType.Warning).Select(entry => entry.Text);

    [Test]
    public void A_callback_without_its_interface_is_named()
    {
        // Two components of the class must still give one warning for a method, not one for each
        // object.
        new SceneObject { new Deaf(), new Deaf() }.EnterScene();

        Assert.That(Warnings, Is.EquivalentTo([
            "The engine never calls Deaf.EveryFrame: the class lacks the interface IEveryFrame.",
            "The engine never calls Deaf.OnClick: the class lacks the interface IOnClick.",
        ]));
    }

    [Test]
    public void Each_value_that_the_copies_of_a_template_lose_is_named_once()
    {
        var pile = new SceneObject().EnterScene().transform;
        // Rank is marked [Authored], so it is copied and missing from the expected warnings; the
        // other three values are set but unmarked.
        var template = new SceneObject("Card") { new Forgetful { Rank = 7, Speed = 2, Pile = pile, Marks = ["new"] } };

        template.Copy();
        template.Copy();

        Assert.That(Warnings, Is.EquivalentTo(new[] { "Speed", "Pile", "Marks" }
            .Select(name => $"Card (Forgetful): {name} is set here, but copies don't get it. Mark it [Authored].")));
    }

    [Test]
    public void What_the_constructor_sets_or_a_live_object_has_come_by_is_no_loss()
    {
        var card = new SceneObject { new Forgetful() }.Copy().Get<Forgetful>()!;
        // The value changes on an object that is itself a copy, not on a template, so copying it
        // again must not warn.
        card.Speed = 2;
        card.Copy();

        Assert.That(Warnings, Is.Empty);
    }

    private sealed class Deaf : Component, IOnStarted
    {
        public void OnStarted() { }

        public void EveryFrame() => Destroy();

        public void OnClick(PointerEventData pointer) => Destroy();

        /// <summary>
        /// This is no callback of the engine, so it must not be reported.
        /// </summary>
        public void OnDealt() => Destroy();
    }

    private sealed class Forgetful : Component
    {
        public float Speed = 1;

        [Authored]
        public int Rank { get; set; }

        public Transform? Pile { get; init; }

        public List<string> Marks { get; set; } = [];

        /// <summary>
        /// Each instance makes its own object here, so the values of template and copy differ
        /// though nobody set them. That must not count as a loss.
        /// </summary>
        public object Lock { get; set; } = new();
    }
}
