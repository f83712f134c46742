/*
 * Checks the order in which scenes end, are built and are announced. Scenes.Load only asks for a
 * change, which is carried out in a frame that Host.RunFrames runs. Diaries in the registered
 * scenes and the handlers for Loaded and Unloaded write to one Happened list, so the expected
 * strings show how object events and scene events follow each other.
 */
using Stage;

namespace Tests.Loading;

public sealed class SceneChangeTests : StageTest
{
    [SetUp]
    public void Subscribe()
    {
        Scenes.Loaded += HearLoaded;
        Scenes.Unloaded += HearUnloaded;
    }

    [TearDown]
    public void Unsubscribe()
    {
        // The events are static, so handlers left behind would go on writing for a test that is
        // over.
        Scenes.Loaded -= HearLoaded;
        Scenes.Unloaded -= HearUnloaded;
    }

    [Test]
    public void The_old_scene_ends_completely_before_the_new_one_is_built()
    {
        Register("Menus", Write("menu"), Write("button"));
        Register("Match", Write("table"));
        Scenes.Load("Menus");
        Host.RunFrames(1);
        TakeHappened();

        Scenes.Load("Match");
        Assert.That(Scenes.ActiveName, Is.EqualTo("Menus"));
        Host.RunFrames(1);
        // Deactivation goes through the objects in order and destruction in reverse; objects of
        // the new scene are created only after the old one is announced as unloaded.
        Assert.That(TakeHappened(), Is.EqualTo(
            "menu deactivated, button deactivated, button destroyed, menu destroyed, Menus unloaded, " +
            "table created, table activated, Match loaded, table started, table frame, table after"));
        Assert.That(Scenes.ActiveName, Is.EqualTo("Match"));
    }

    [Test]
    public void A_change_asked_for_while_a_scene_is_created_comes_after_its_first_frame()
    {
        Register("Match");
        // Load is called in the midst of building Intro, which still goes through its whole first
        // frame; the change comes in the second.
        Register("Intro", Write("intro").On("created", () => Scenes.Load("Match")));
        Scenes.Load("Intro");
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo(
            "intro created, intro activated, Intro loaded, intro started, intro frame, intro after, " +
            "intro deactivated, intro destroyed, Intro unloaded, Match loaded"));
    }

    [Test]
    public void Survivors_and_added_scenes()
    {
        Register("Main", Write("manager"));
        Register("Hud", Write("hud"));
        Register("Menus");
        Scenes.Load("Main");
        Scenes.LoadBeside("Hud");
        Host.RunFrames(1);
        var manager = Scenes.FindAt("manager")!;
        manager.SurviveSceneChanges();
        Assert.That(Scenes.ActiveName, Is.EqualTo("Main"));

        Scenes.Unloaded += StillFindable;
        Scenes.Load("Menus");
        Host.RunFrames(1);
        // TearDown removes only the two shared handlers, so this one has to go here.
        Scenes.Unloaded -= StillFindable;
        Assert.That(Scenes.FindAll<Diary>(), Is.EqualTo(new[] { manager.Get<Diary>() }));

        void StillFindable(string scene) => Assert.That(Scenes.FindAt("manager"), Is.SameAs(manager));
    }

    [Test]
    public void A_scene_can_be_held_back()
    {
        Register("Match");
        var load = Scenes.Load("Match");
        load.IsActivationAllowed = false;
        Host.RunFrames(3);
        // A load that is held back stops at 0.9; the rest comes with its activation, in the first
        // frame after it is allowed.
        Assert.That(load.Progress, Is.EqualTo(0.9f));
        Assert.That(load.IsDone, Is.False);

        load.IsActivationAllowed = true;
        Host.RunFrames(1);
        Assert.That(load.Progress, Is.EqualTo(1));
        Assert.That(Scenes.ActiveName, Is.EqualTo("Match"));
    }

    [Test]
    public void An_unknown_scene_is_refused_at_once() =>
        Assert.That(() => Scenes.Load("Mach"), Throws.ArgumentException.With.Message.Contains("no scene \"Mach\""));

    /// <summary>
    /// The diaries are made at registration, the objects around them only when the scene is built.
    /// A second build would put the same diaries into new objects, so a test loads a scene
    /// registered here once.
    /// </summary>
    private void Register(string name, params Diary[] diaries) =>
        Scenes.Register(name, () => [.. diaries.Select(diary => new SceneObject(diary.Title) { diary })]);

    private Diary Write(string name) => new(Happened, name);

    private void HearLoaded(string scene) => Happened.Add($"{scene} loaded");

    private void HearUnloaded(string scene) => Happened.Add($"{scene} unloaded");
}
