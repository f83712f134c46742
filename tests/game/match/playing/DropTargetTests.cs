/*
 * Brings up each kind of question by playing a card first, then checks its prompt and drags B1 to
 * wrong and right places. A wrong drop must leave the same choice open; the right one must answer
 * it with B1.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests.Playing;

public class DropTargetTests : PlayingTest
{
    /// <summary>
    /// Disabled labels are left out, so a word counts only while its label is switched on.
    /// </summary>
    private IEnumerable<string> WordsOnTable => Table.gameObject.GetAllBelow<Label>().Where(label => label.enabled).Select(label => label.Text);

    [TestCase("", "Lead any card", "Ring", "Play", "lead")]
    [TestCase(Loser, "Follow with <style=Bells><sprite name=\"Bells\"> Bells</style>", "Ring", "Play", "follow")]
    [TestCase("B3", "Quorl: you may exchange a card for the decree to set trump", "Decree", "Exchange", "quorl")]
    [TestCase("K5", "You drew the 7 of <style=Bells><sprite name=\"Bells\"> Bells</style>. Put any card under the deck", "Deck", "Put under", "woodcutter")]
    [TestCase("K7", "Choose a card to give to your opponent", "Deck", "Give", "gift")]
    public void Each_question_has_its_prompt_and_one_target_that_says_what_a_drop_does(string played, string prompt, string target, string word, string name)
    {
        Play(played);
        Assert.That(Table.Prompt.Text, Is.EqualTo(prompt));
        Assert.That(InputPlayer.DeclineButton.IsUsable, Is.EqualTo(target == "Decree"));
        KeepPicture($"playing-{name}");

        var choice = Game.Choice;
        var pieces = new Component[] { Table.Ring, Table.Deck, Table.Decree }.ToLookup(piece => piece.Name == target);
        // When the ring is the target, the deck and the decree are both tried as wrong places; for
        // the other questions only the ring is.
        foreach (var wrong in pieces[false].Where(piece => piece is Tricks.Table.TrickRing || target == "Ring"))
        {
            Host.Drag(Card("B1"), wrong);
            Host.RunFrames(2);
        }
        Assert.That(Game.Choice, Is.SameAs(choice));

        // Held over the target without release, because the word for the drop is checked during
        // the drag.
        Host.Drag(Card("B1"), pieces[true].Single(), release: false);
        Host.RunFrames(2);
        Assert.That(WordsOnTable.Intersect(["Play", "Exchange", "Put under", "Give"]), Is.EqualTo([word]));
        KeepPicture($"playing-{name}-drag");

        Host.ReleaseMouse();
        Assert.That(choice!.PreviousSelections, Is.EqualTo([Id("B1")]));
    }
}
