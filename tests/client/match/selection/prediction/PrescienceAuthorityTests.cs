/*
 * Checks how predicted effects are undone and when they are forgotten. Predictions are added to an
 * authority placed in the scene before each test; it hands out one rewind command for them and
 * empties itself. Changes of the offer clear it as well.
 */
using System.Collections;
using match.prediction;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace Tests;

public sealed class PrescienceAuthorityTests : OfferTest
{
    private PrescienceAuthority authority = null!;

    [SetUp]
    public void MakeAuthority() => new SceneObject("Predictions", Finder.TAG) { (authority = new PrescienceAuthority()) }.EnterScene();

    [Test]
    public void A_rewind_waits_for_all_predictions_and_then_undoes_the_last_first()
    {
        // Its rewind is null, so it adds nothing to undo, but while incomplete it holds up the
        // others. The order "c, a" shows that the last one added is undone first.
        var slow = new Prediction(null) { Completed = false };
        authority.Add(new Prediction(Undoing("a")));
        authority.Add(slow);
        authority.Add(new Prediction(Undoing("c")));

        CommandExecutor.Get().Execute(authority.GetRewindCommandAndClear()!);
        Host.RunFrames(5);
        Assert.That(Happened, Is.Empty);
        Assert.That(authority.GetRewindCommandAndClear(), Is.Null);

        slow.Completed = true;
        Host.RunFrames(5);
        Assert.That(TakeHappened(), Is.EqualTo("c, a"));
    }

    [Test]
    public void Predictions_outlive_neither_the_beginning_nor_the_end_of_an_offer()
    {
        var begin = () => Open(new MulliganChoiceRequired());
        // Beginnings and endings alternate because an offer can't begin while another is open. A
        // fresh prediction is added before each change, so each of the four has something to
        // clear.
        foreach (var change in new[] { begin, Selection.EndOffer, begin, Selection.EndOfferSilently })
        {
            authority.Add(new Prediction(null));
            change();
            Assert.That(authority.GetRewindCommandAndClear(), Is.Null);
        }
    }

    private Undo Undoing(string what) => new(Steps(what));

    private sealed class Undo(IEnumerator steps) : Command
    {
        /// <summary>
        /// Hands out the same enumerator on each call, so an Undo is good for one run.
        /// </summary>
        protected override IEnumerator execute() => steps;
    }

    private sealed class Prediction(Command? rewind) : IPrediction
    {
        public bool Completed { get; set; } = true;

        public Command? GetRewindCommand() => rewind;
    }
}
