/*
 * Checks the rule book, which shows one page at a time in a scroll view. Open builds a book with
 * the named pages and initializes it, and the tests swap pages and look at what hangs under the
 * anchor and where the view stands. Frames are run after each step, so that pages are exchanged
 * and the view laid out before they are read.
 */
using ravirorade.settings;
using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

public sealed class RulesPromptBehaviourTests : ClientTest
{
    /// <summary>
    /// Position 1 is the top and 0 the bottom. Asking for the page already shown, or for one that
    /// doesn't exist, leaves both page and position alone.
    /// </summary>
    [TestCase("first", "first", 0)]
    [TestCase("missing", "first", 0)]
    [TestCase("second", "second", 1)]
    public void Only_another_page_that_exists_is_shown_and_from_its_top(string wanted, string shown, float position)
    {
        var book = Open("first", "second");
        // The view is moved to the bottom first; otherwise a jump to the top couldn't be told from
        // no move at all.
        book.contentsScrollRect.VerticalPosition = 0;
        Host.RunFrames(2);

        book.Event_SwapPage(wanted);
        Host.RunFrames(2);

        // Single also proves that the former page is gone and not just covered.
        Assert.That(book.contentsAnchor.Children.Single().Name, Is.EqualTo(shown));
        Assert.That(book.contentsScrollRect.VerticalPosition, Is.EqualTo(position).Within(0.001f));
    }

    [Test]
    public void Without_pages_it_is_empty() => Assert.That(Open().contentsAnchor.Children, Is.Empty);

    private RulesPromptBehaviour Open(params string[] names)
    {
        // The content is longer than the 300 of its frame, so there is something to scroll.
        var view = new ScrollView { Content = Place.AlongTop(900), VerticalBar = new ScrollBar() };
        var book = new RulesPromptBehaviour
        {
            pages = Array.ConvertAll(names, name => new RulesPromptBehaviour.NamedSection { Name = name, Prefab = new SceneObject(name) }),
            contentsAnchor = view.Content,
            contentsScrollRect = view,
        };
        new SceneObject("Rules")
        {
            // "Left over" lies where the pages go, as something forgotten in the scene would.
            // Opening the book has to clear it away, even when there are no pages to put in its
            // place.
            Place.Centre(400, 300), book, view,
            new SceneObject("Pages") { view.Content, new SceneObject("Left over") }, new SceneObject("Bar") { view.VerticalBar },
        }.EnterScene();
        book.Initialize(new FlavoredDismissablePrompt(new DataComposition(), "Rules"));
        Host.RunFrames(2);
        return book;
    }
}
