/*
 * Loads a scene that holds nothing but a Bootstrap and checks that the game goes to Main first,
 * that Continue then runs the command for the chosen destination, and that a later load leaves it
 * alone.
 */
using Stage;
using vandry;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.Settings.StartUp;

public sealed class BootstrapTests : StageTest
{
    [TestCase(BootstrapDestination.Playmat, "to the table")]
    [TestCase(BootstrapDestination.MainMenu, "")]
    public void A_scene_opened_on_its_own_starts_the_game_once_and_goes_on_where_it_was_told(BootstrapDestination destination, string goesOn)
    {
        Scenes.Register("Main", () => [new SceneObject("Managers", Finder.TAG) { new PersistOnLoad(), new CommandExecutor(), new Match(Happened) }]);
        Scenes.Register("Table", () => [new SceneObject("Bootstrap") { new Bootstrap { Destination = destination } }]);

        Scenes.Load("Table");
        Host.RunFrames(3);
        Assert.That(Scenes.ActiveName, Is.EqualTo("Main"));
        var first = Bootstrap.instance!;
        first.Continue();
        Assert.That(TakeHappened(), Is.EqualTo(goesOn));

        Scenes.Load("Table");
        Host.RunFrames(3);
        // The second load brings a new Bootstrap with it. Only the first may be left, and the
        // scene must stay on the table instead of going through Main again.
        Assert.That((Scenes.ActiveName, Scenes.FindAll<Bootstrap>().Single()), Is.EqualTo(("Table", first)));
        Assert.That(Logged, Is.Empty);
    }

    private sealed class Match(List<string> happened) : MatchModel
    {
        public override Command BootstrapToPlaymat(Bootstrap bootstrap) => new AtomicAction(() => happened.Add("to the table"));
    }
}
