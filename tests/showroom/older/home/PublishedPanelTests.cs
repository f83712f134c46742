/*
 * Opens a published panel before and after its bundle has arrived. The bundle is delayed by 20
 * seconds, so the first visit finds the placeholder and one logged error, and the second the real
 * panel.
 */
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Tricks.Menus;
using Tricks.Older;
using vorn.src.menus;

namespace Tests;

public sealed class PublishedPanelTests : OlderGameTest
{
    [Test]
    public void A_panel_shows_as_soon_as_its_bundle_has_come()
    {
        BeforeEachStart += host => host.UseContent(Services);
        // The delay must be set before opening, so that it holds back the bundle from the
        // beginning.
        Services.Slowness = TimeSpan.FromSeconds(20);
        Services.Break(Fault.Slow, "assets.zip");
        Open();
        Press("More screens");
        AwaitScreen<MoreScreens>();
        Press("From the makers");
        AwaitScreen<BundledPrefabRenderer>();
        Assert.That(Words, Has.Member("Nothing here yet"));
        Assert.That(Game.TakeErrors(), Is.EqualTo(new[] { "Error: Failed to load prefab MoreGamesPanel" }));
        Host.Press(Key.Escape);

        // These 20 seconds alone match the whole delay, whatever time the first visit took.
        Host.RunSeconds(20);
        AwaitScreen<MoreScreens>();
        Press("From the makers");
        AwaitScreen<BundledPrefabRenderer>();
        Host.RunSeconds(0.5f);
        SavePicture("older-published");
        Assert.That(Words, Has.Member("The winter parade begins").And.No.Member("Nothing here yet"));
        Host.Press(Key.Escape);
        AwaitScreen<MoreScreens>();
        // Leaving the screen must also take the panel's tile out of the scene.
        Assert.That(Scenes.Find<BroadcastTile>(), Is.Null);
    }
}
