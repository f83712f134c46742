/*
 * Loads a published prefab from the content service into a canvas of its own, then checks that its
 * words, picture and link work in the game's tile.
 */
using marro;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;

namespace Tests;

public sealed class BroadcastTileTests : OnlineGameTest
{
    [Test]
    public void Published_words_pictures_and_links_show_in_the_games_own_tile()
    {
        // The content source has to be set before Start, which launches the host.
        BeforeEachStart = host => host.UseContent(Services);
        Start();
        var loader = new BundledPrefabLoader();
        new SceneObject("Published") { Design.Canvas(sortingOrder: 900), new CanvasRayCaster(), new SceneObject("Place") { Place.Centre(360, 440), loader } }.EnterScene();
        // The instance stays null until the bundle has been loaded, so nothing can be read before
        // then.
        Host.RunUntil(() => loader.instance is not null);
        Host.RunFrames(2);

        Assert.That(Words, Has.Member("The winter parade begins"));
        SavePicture("broadcast-tile");
        Press("Read more");
        Assert.That(Host.Browser.Opened.Single().ToString(), Is.EqualTo("https://example.org/parade"));
    }
}
