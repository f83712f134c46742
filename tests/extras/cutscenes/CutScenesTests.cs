/*
 * Tests cut-scenes from end to end: a scripted match sends messages, these become commands in the
 * match's queue, and the commands play actions on a small table full of props. SetUp builds the
 * match first and the theatre from its serialized playmat, and adds the scripts "lesson",
 * "fireworks" and "tap". Some tests go through the match, while others execute a
 * ShowCutSceneCommand directly to control time more closely. Short spoken actions record their
 * order in Happened, and Logged shows which failures were reported.
 */
using marro;
using Stage;
using Stage.Drawing;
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
        // The queue is looked up when a message arrives and not here, so the match can be built
        // before the theatre that needs its playmat.
        match = new ScriptedMatch(message => Queue.Enqueue(commands.GetCommand(message)), "Trick: Bells11 Keys4", "Hand: Moons9 Bells7 Keys1");
        theatre = new Theatre(new PlainEntities(match.Playmat.Serialize()));

        // The halo and the hints last until "enough", which only the cut-scene "tap" sends.
        // "Unknown" names nothing on the table and must be passed over quietly: nobody sends
        // "never", so waiting for it would hang the lesson.
        theatre.Add("lesson",
            new CutSceneSaveCameraAction(),
            new CutSceneCameraAction { cameraID = "Close" },
            new CutSceneSetHighlight { fxName = "Halo", isVisible = true, EndSignal = "enough" },
            new CutSceneSetHintsOnUnits { unitPaths = ["Unknown", "Trick"], hintValue = true, EndSignal = "enough" },
            new CutScenePlayAnimation { viewKey = "Lamp", param = new("Shine", Stage.Animation.ParameterKind.Trigger), blockOnAnimation = true, initialDelay = 0.5f },
            new CutScenePlayCutscene { cutSceneKey = "fireworks" },
            new CutSceneRequireInteractionWithUnits { interactions = [new("Trick", "tapped", "tap"), new("Unknown", "never", "tap")] },
            new CutSceneCameraDrag { dragEnabled = true, wait = false },
            new CutSceneWaitForSignal { signalName = "home", postDelay = 0.5f },
            new CutSceneLoadCameraAction());
        theatre.Add("fireworks", new CutScenePlayFX { viewKey = "Burst", blockOnAnimation = true }, new CutScenePlayFX { viewKey = "Unknown", blockOnAnimation = true });
        // The tap first releases the waiting lesson with "tapped"; "enough" follows 0.3 seconds
        // later, when the lesson has already moved on.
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
        // The script is meant for turn 3, so turn 2 must leave the queue idle.
        Assert.That(Queue.Active, Is.False);

        match.BeginTurn(0, 3);
        // A tap component on a pile shows that the lesson has come to its interaction and is
        // waiting for the player.
        FilmUntil(static () => Scenes.Find<ShowCutSceneOnClick>() is not null);
        Assert.That((IsAway, theatre.Highlights.helperForKey("Halo")!.GetSpawnedFX("Halo") is not null, string.Join(" ", theatre.Lit)), Is.EqualTo((true, true, "Trick")));

        // Keys4 lies in the pile "Trick", so a click on the card has to reach the pile's tap
        // component.
        Host.Click(theatre.Table.OnScreen(theatre.Table.Card("Keys4").t.Position));
        FilmUntil(static () => !Queue.Active);
        film.Keep("cut-scene");

        // All that the lesson changed must be undone: the camera is back, effects are despawned,
        // hints are dark and the tap component is gone.
        Assert.That((IsAway, Scenes.FindAll<FXUnit>().Count, theatre.Lit.Count(), Scenes.Find<ShowCutSceneOnClick>()), Is.EqualTo((false, 0, 0, (ShowCutSceneOnClick?)null)));
        Assert.That(Logged, Is.Empty);

        void FilmUntil(Func<bool> happens)
        {
            for (var pictures = 0; !happens(); pictures++)
            {
                // Bounds the wait, so a cut-scene that hangs fails with a list of the commands
                // still running. The count starts anew with each call, while the film goes on,
                // hence the separate check before adding a picture.
                Assert.That(pictures, Is.LessThan(Film.Length), () => string.Join("\n", CommandRegistry.GetRunningCommands().Concat<object>(Logged)));
                Host.RunSeconds(0.4f);
                if (film.Count < Film.Length)
                    film.Add(Host.TakePicture());
            }
        }
    }

    /// <summary>
    /// Nobody taps in this test, so the lesson is still running at each of these times, and the
    /// change of scene hits it in different actions.
    /// </summary>
    [Test]
    public void After_a_change_of_scene_in_its_middle_nothing_of_it_runs([Range(0, 3, 0.3f)] float seconds)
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

    /// <param name="actions">Each says its name and lasts a second. "-" isn't waited for, "." is the last, "!" fails, ">" plays "inner", which is "x. y".</param>
    /// <param name="atOnce">What is said in the step in which the cut-scene starts.</param>
    [TestCase("", "", "")]
    [TestCase("a b", "a", "a, b")]
    [TestCase("a- b- c", "a, b, c", "a, b, c")]
    [TestCase("a. b", "a", "a")]
    [TestCase("a-. b", "a", "a")]
    [TestCase("! b", "b", "b")]
    [TestCase("> b", "x", "x")]
    public void Actions_play_in_their_order_until_one_says_that_it_was_the_last(string actions, string atOnce, string inTheEnd)
    {
        theatre.Add("inner", Says("x."), Says("y"));
        theatre.Add("outer", [.. actions.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Says)]);
        Host.RunFrames();

        var command = new ShowCutSceneCommand("outer", null);
        CommandUtil.Execute(command);
        // Only an empty cut-scene and "a-. b" are over at once: the latter doesn't wait for a, and
        // a was the last. In "a- b- c" all three start in one step, but c is waited for.
        Assert.That((string.Join(", ", Happened), command.Completed), Is.EqualTo((atOnce, atOnce.Length == 0 || actions == "a-. b")));

        Host.RunSeconds(4);
        Assert.That((TakeHappened(), command.Completed, Logged.Count()), Is.EqualTo((inTheEnd, true, actions.Contains('!') ? 1 : 0)));
    }

    [Test]
    public void One_that_is_taken_back_or_ignored_plays_nothing_and_an_unknown_one_is_named()
    {
        theatre.Add("outer", Says("a"));
        Host.RunFrames();
        var scene = new Vesk.actions.ShowCutSceneAction(match, "outer");
        // Taken back before the session is told to ignore the scene, so that its silence can't
        // come from being ignored. The single log entry below shows that this step logged nothing.
        match.Play(scene.Undo(new(match.Playmat)));
        Finder.FindOrThrow<CutSceneSession>().Add(Manager.CutSceneForKey("outer")!);
        match.Play(scene);
        Assert.That(Logged, Is.EqualTo(["Log: [CutSceneManager] ignoring cutscene:outer"]));

        match.Play(new Vesk.actions.ShowCutSceneAction(match, "lost"));
        Host.RunFrames();
        // The last entry is compared with the last one that names "lost", so the two are equal
        // only if that message came last. The queue must be idle as well, as an unknown key may
        // not block the match.
        Assert.That((Happened.Count, Queue.Active, Logged.Last()), Is.EqualTo((0, false, Logged.Last(entry => entry.Contains("No cut-scene \"lost\"")))));
    }

    [Test]
    public void Hints_that_are_still_being_lit_stop_at_the_end_signal_and_go_one_by_one()
    {
        theatre.Add("hints", new CutSceneSetHintsOnUnits { unitPaths = ["Trick", "Hand"], hintValue = true, stagger = 1, EndSignal = "enough" });
        Host.RunFrames();
        var command = new ShowCutSceneCommand("hints", null);
        CommandUtil.Execute(command);
        Host.RunSeconds(0.5f);
        // With a stagger of 1 second, Hand would be lit only after a second, so at 0.5 Trick is
        // alone.
        Assert.That(theatre.Lit, Is.EqualTo(["Trick"]));

        theatre.Signals.AnimationSignal("enough");
        Host.RunFrames(3);
        Assert.That(command.Completed);
        Host.RunSeconds(0.8f);
        // By now 1.3 seconds have passed since the start, so Hand would be lit had the signal not
        // stopped it. Trick is still lit, and goes dark about one stagger after the signal,
        // between 0.8 and 1.2 seconds.
        Assert.That(theatre.Lit, Is.EqualTo(["Trick"]));
        Host.RunSeconds(0.4f);
        Assert.That(theatre.Lit, Is.Empty);
    }

    [Test]
    public void Piles_are_no_longer_tapped_for_an_action_that_failed()
    {
        var mirror = theatre.Table.Mirror;
        // Makes an entity that the mirror knows but the table shows no view for. Unlike an unknown
        // name this makes the action fail, and only after "Trick", listed first, has had its turn.
        mirror.Introduce(mirror.Add(new(), null, mirror.Playmat!.EntityID).EntityID, "Hidden", new());
        theatre.Add("outer", new CutSceneRequireInteractionWithUnits { interactions = [new("Trick", "tapped", "tap"), new("Hidden", "tapped", "tap")] }, Says("b"));
        Host.RunFrames();

        CommandUtil.Execute(new ShowCutSceneCommand("outer", null));
        Host.RunFrames(2);

        Assert.That((Scenes.Find<ShowCutSceneOnClick>(), TakeHappened(), Logged.Single().Contains("View Not Found For")), Is.EqualTo(((ShowCutSceneOnClick?)null, "b", true)));
    }

    [Test]
    public void A_tap_component_that_has_gone_no_longer_listens()
    {
        theatre.Add("outer", Says("a"));
        var tap = theatre.Table.Pile("Trick").gameObject.Add(new ShowCutSceneOnClick { cutSceneKey = "outer" });
        Host.RunFrames();
        var place = theatre.Table.OnScreen(theatre.Table.Card("Keys4").t.Position);
        Host.Click(place);
        Host.Click(place);
        Assert.That(TakeHappened(), Is.EqualTo("a, a"));

        tap.DestroyNow();
        Host.Click(place);
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void A_tap_where_cards_overlap_plays_it_once()
    {
        theatre.Add("outer", Says("a"));
        var (pile, below) = (theatre.Table.Pile("Trick"), theatre.Table.Card("Keys4").t);
        pile.gameObject.Add(new ShowCutSceneOnClick { cutSceneKey = "outer" });
        // Puts Bells11 just above Keys4, so that one click meets two cards of the same pile.
        theatre.Table.Card("Bells11").AddPosition(
            new UnitPosition().Init(this, new(below.LocalPosition + Vector3.Up * 0.05f, Vector3.One, Quaternion.Identity), below.Parent, MoveLayers.Moving));
        Host.RunFrames(2);

        Host.Click(theatre.Table.OnScreen(below.Position));

        Assert.That(TakeHappened(), Is.EqualTo("a"));
    }

    [Test]
    public void An_action_that_outlives_the_scene_is_no_longer_waited_for_but_keeps_its_pause()
    {
        var scene = theatre.Add("outer", Says("a"), Says("b"));
        scene.Get<CutSceneAction>()!.postDelay = 0.5f;
        Host.RunFrames();
        // The cut-scene's object outlives the change of scene here, so unlike in the test with the
        // lesson its command goes on.
        scene.gameObject.SurviveSceneChanges();
        Scenes.Register("Menus", static () => []);
        Scenes.LoadBeside("Menus");
        Host.RunFrames();
        CommandUtil.Execute(new ShowCutSceneCommand("outer", null));

        Scenes.Load("Menus");
        Host.RunSeconds(0.3f);
        // Undisturbed, b would come after 1.5 seconds: one for a and 0.5 for its pause. The change
        // of scene cuts the second short but not the pause, so b comes between 0.3 and 0.7.
        Assert.That(TakeHappened(), Is.EqualTo("a"));
        Host.RunSeconds(0.4f);
        Assert.That(TakeHappened(), Is.EqualTo("b"));
    }

    private CutSceneAction Says(string text) => text == ">"
        ? new CutScenePlayCutscene { cutSceneKey = "inner" }
        : new Speech(Happened) { line = text.TrimEnd('.', '-'), wait = !text.Contains('-'), isLast = text.Contains('.') };

    private sealed class Speech(List<string> happened) : CutSceneAction
    {
        public required string line;
        public bool isLast;

        public override string ToString() => line;

        public override Command Play(CutsceneContext context) => Speak(context).AsCommand();

        /// <summary>
        /// As an iterator it runs nothing until its first step, so "!" fails while the command runs
        /// and not in the call to Play. The flag is set before the wait, which lets "a-. b" stop at
        /// once though a isn't waited for.
        /// </summary>
        private System.Collections.IEnumerator Speak(CutsceneContext context)
        {
            if (line == "!")
                throw new InvalidOperationException(line);
            happened.Add(line);
            context.ShouldContinue = !isLast;
            yield return Wait.Seconds(1);
        }
    }
}
