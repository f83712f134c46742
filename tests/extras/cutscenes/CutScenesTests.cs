using marro;
using Stage;
using Stage.Drawing;
using Vesk.messages;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace Tests.cutscenes;

public sealed class CutScenesTests : ClientTest
{
    private Theatre theatre = null!;
    private ScriptedMatch match = null!;

    private static MatchCommandQueue Queue => Finder.FindOrThrow<MatchCommandQueue>();

    private static CutSceneManager Manager => Finder.FindOrThrow<CutSceneManager>();

    private bool IsAway => theatre.Table.CameraManager.currentPosition!.positionID == "Close";

    [SetUp]
    public void OpenTheatre()
    {
        var commands = new MessageCommands(static _ => false);
        match = new ScriptedMatch(message => Queue.Enqueue(commands.GetCommand(message)), "Bells11", "Keys4");
        theatre = new Theatre(new PlainEntities(match.Playmat.Serialize()));

        theatre.Add("lesson",
            new CutSceneSaveCameraAction(),
            new CutSceneCameraAction { cameraID = "Close" },
            new CutSceneSetHighlight { fxName = "Halo", isVisible = true, EndSignal = "enough" },
            new CutSceneSetHintsOnUnits { unitPaths = ["Unknown", "Trick"], hintValue = true, EndSignal = "enough" },
            new CutScenePlayAnimation { viewKey = "Lamp", param = new("Shine", Stage.Animation.ParameterKind.Trigger), blockOnAnimation = true },
            new CutScenePlayCutscene { cutSceneKey = "fireworks" },
            new CutSceneRequireInteractionWithUnits { interactions = [new("Trick", "tapped", "tap"), new("Unknown", "never", "tap")] },
            new CutSceneCameraDrag { dragEnabled = true, wait = false },
            new CutSceneWaitForSignal { signalName = "home", postDelay = 0.5f },
            new CutSceneLoadCameraAction());
        theatre.Add("fireworks", new CutScenePlayFX { viewKey = "Burst", blockOnAnimation = true }, new CutScenePlayFX { viewKey = "Unknown", blockOnAnimation = true });
        theatre.Add("tap", new CutSceneEmitSignal { signal = "tapped" }, new CutSceneEmitSignal { signal = "enough", initialDelay = 0.3f });
        theatre.Open(Host);
        Managers.SurviveSceneChanges();
    }

    [Test]
    public void A_script_of_the_match_plays_one_with_every_kind_of_action()
    {
        using var film = new Film();
        var script = new SceneObject().Add(new ScenarioTurn { turn = 3 });
        script.scenarioActions.Add(script.gameObject.Add(new ScenarioCutScene { cutSceneKey = "lesson" }));
        match.Play(script.GetAction(match));
        match.BeginTurn(0, 2);
        Assert.That(Queue.Active, Is.False);

        match.BeginTurn(0, 3);
        FilmUntil(static () => Scenes.Find<ShowCutSceneOnClick>() is not null);
        Assert.That((IsAway, theatre.Highlights.helperForKey("Halo")!.GetSpawnedFX("Halo") is not null, string.Join(" ", theatre.Lit)), Is.EqualTo((true, true, "Trick")));

        Host.Click(theatre.Table.OnScreen(theatre.Table.Card("Keys4").t.Position));
        FilmUntil(static () => !Queue.Active);
        film.Keep("cut-scene");

        Assert.That((IsAway, Scenes.FindAll<FXUnit>().Count, theatre.Lit.Count(), Scenes.Find<ShowCutSceneOnClick>()), Is.EqualTo((false, 0, 0, (ShowCutSceneOnClick?)null)));
        Assert.That(Logged, Is.Empty);

        void FilmUntil(Func<bool> happens)
        {
            for (var pictures = 0; !happens(); pictures++)
            {
                film.Keep("cut-scene");Console.WriteLine(theatre.Table.Camera.transform.Position+" "+theatre.Table.Camera.WorldToViewportPoint(new Vector3(0,0,-3)));
                Assert.That(pictures, Is.LessThan(Film.Length), () => string.Join("\n", CommandRegistry.GetRunningCommands().Concat<object>(Logged)));
                Host.RunSeconds(0.5f);
                if (film.Count < Film.Length)
                    film.Add(Host.TakePicture());
            }
        }
    }

    [Test]
    public void After_a_change_of_scene_in_its_middle_nothing_of_it_runs([Range(0, 5, 0.5f)] float seconds)
    {
        Scenes.Register("Menus", static () => []);
        CommandUtil.Execute(new ShowCutSceneCommand("lesson", null));
        Host.RunSeconds(seconds);
        Assert.That(CommandRegistry.GetRunningCommands(), Is.Not.Empty);

        Scenes.Load("Menus");
        Host.RunFrames(2);

        Assert.That(CommandRegistry.GetRunningCommands(), Is.Empty);
        Assert.That(Logged, Is.Empty);
    }
}
