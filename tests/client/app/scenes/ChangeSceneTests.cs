using Stage;
using zyv.core;
using zyv.core.commands;

namespace Tests;

public class ChangeSceneTests : ClientTest
{
    private SceneChangeModel model = null!;

    [SetUp]
    public void RegisterScenes()
    {
        model = new SceneChangeModel();
        new SceneObject("Scenes", Finder.TAG) { model, new SceneChangeEndorser() }.EnterScene().SurviveSceneChanges();
        Managers.SurviveSceneChanges();
        foreach (var name in new[] { SceneNames.Menus, SceneNames.Playmat, SceneNames.Loading })
            Scenes.Register(name, () => Built(name));
    }

    [TestCase(false, "Menus")]
    [TestCase(true, "Menus, Playmat")]
    public void While_a_change_runs_only_a_forced_one_gets_through(bool forced, string built)
    {
        Run(new ChangeScene(SceneNames.Menus), new ChangeScene(SceneNames.Playmat, forced));

        Assert.That(TakeHappened(), Is.EqualTo(built));
    }

    [TestCase("Nowhere")]
    [TestCase("Playmat")]
    public void A_change_that_fails_or_is_cut_off_refuses_no_later_one(string scene)
    {
        var first = new ChangeScene(scene);
        CommandUtil.Execute(first).Stop();
        Run(new ChangeScene(scene));
        Run(new ChangeScene(SceneNames.Menus));

        Assert.That((Scenes.ActiveName, model.CurrentScene, model.LoadingScene), Is.EqualTo(("Menus", "Menus", (string?)null)));
    }

    [Test]
    public void Leaving_a_match_leaves_a_way_back_until_a_match_is_entered()
    {
        Run(new ChangeScene(SceneNames.Playmat));
        Run(new ChangeScene(SceneNames.Menus));
        Assert.That((model.previousScene, model.PreviousStateCount), Is.EqualTo(("Playmat", 1)));

        model.AddPreviousSceneState(new PreviousSceneState(SceneNames.Playmat));
        model.RestorePreviousState();
        Host.RunFrames(10);

        Assert.That((Scenes.ActiveName, model.PreviousStateCount), Is.EqualTo(("Playmat", 0)));
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(false, "Menus")]
    [TestCase(true, "Loading, Menus")]
    public void A_device_with_little_memory_passes_through_the_loading_scene(bool isShort, string built)
    {
        Managers.Add(new MemoryWatchdog { forceMinSpec = isShort });
        Run(new ChangeScene(SceneNames.Menus));

        Assert.That(TakeHappened(), Is.EqualTo(built));
    }

    private SceneObject[] Built(string name)
    {
        Happened.Add(name);
        return [];
    }

    private void Run(params ChangeScene[] changes)
    {
        foreach (var change in changes)
            CommandUtil.Execute(change);
        Host.RunUntil(() => changes.All(change => change.Completed));
    }
}
