/*
 * Plays the whole game with simulated input and reads the console back from the scene by its
 * paths. BeforeEachStart is set up first, and a test that needs other settings changes it before
 * it calls Start. StartMatch goes on to the first choice of a card, and Open brings up the
 * console. IsOpen, Field and Lines search the scene anew each time, so they show the state after
 * the last frame that ran.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Diagnostics;
using Tricks.Solo;
using vorn.src.preferences;

namespace Tests;

/// <summary>The console as a developer uses it, over the real game.</summary>
public sealed class ConsoleTests : WholeGameTest
{
    private const string Panel = "Diagnostics/Console/Panel";

    private static bool IsOpen => Scenes.FindAt(Panel) is not null;

    /// <summary>
    /// Can be read only while the console is open, as the path lies below the panel.
    /// </summary>
    private static TextField Field => Scenes.FindAt($"{Panel}/Log/Command line/Field")!.Get<TextField>()!;

    private static List<string> Lines => [.. Scenes.FindAt($"{Panel}/Log/List/Viewport/Rows")!.GetAllBelow<Label>().Select(label => label.Text)];

    /// <summary>
    /// Assigns instead of adding, so that nothing added by an earlier test remains.
    /// </summary>
    [SetUp]
    public void AllowDiagnostics() => BeforeEachStart = static _ => Prefs.AllowDiagnostics.SetWithoutSave(true);

    [TestCase(1280, 800)]
    [TestCase(960, 600)]
    public void What_is_typed_into_it_plays_no_card(int width, int height)
    {
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (width, height);
        StartMatch();
        // The same object after the typing shows that the game still waits for the same choice.
        var choice = Game.Choice;
        // Written before the console opens. The markup has to appear as plain characters, and the
        // line break at the end of the trace has to go.
        Log.Write("A <b>bold</b> move", "   at The.Table()\n   at The.Hand()\n", LogType.Warning);
        Open();

        Host.Type("play 4 of Keys");
        SavePicture("console");
        Host.Press(Key.Enter);
        Host.Type("v ");
        Host.Press(Key.Space);
        Host.Press(Key.Enter);
        Host.Press(Key.Right);
        Host.Press(Key.Enter);
        Host.RunFrames(5);

        Assert.That(Game.Choice, Is.SameAs(choice));
        Assert.That(Field.IsEditing);
        Assert.That(Lines, Does.Contain("Log: Running cheat: play 4 of Keys").And.Contain("Warning: A <b>bold</b> move\n   at The.Table()\n   at The.Hand()"));

        Press("console.objects");
        Host.RunFrames(2);
        SavePicture("console-objects");
        // Right and Enter did nothing to the table above. With the console closed they must make a
        // choice, which shows that the console had held them back.
        Host.Press(Key.F12);
        Host.Press(Key.Right);
        Host.Press(Key.Enter);
        Game.RunUntil(() => Game.Choice != choice);
    }

    [Test]
    public void The_table_below_it_can_be_played_with_the_mouse()
    {
        StartMatch();
        var choice = Game.Choice;
        Open();
        Host.Click(InputPlayer.ControlOf(Game.Playable[0]));
        Game.RunUntil(() => Game.Choice != choice);
        Assert.That(IsOpen);
    }

    [Test]
    public void Up_and_down_bring_back_commands_and_stay_in_the_field()
    {
        Start();
        Open();
        // Enter submits the command and leaves the field ready for the next one.
        foreach (var command in new[] { "first", "second" })
        {
            Host.Type(command);
            Host.Press(Key.Enter);
        }

        // Select is lazy: the keys are pressed while the assertion below walks the sequence, so
        // IsEditing must be checked after it. Down past the newest command gives an empty field,
        // twice here, and Up then starts from "second" again.
        var seen = new[] { Key.Up, Key.Up, Key.Down, Key.Down, Key.Down, Key.Up }.Select(key =>
        {
            Host.Press(key);
            return Field.Text;
        });
        Assert.That(seen, Is.EqualTo(["second", "first", "second", "", "", "second"]));
        Assert.That(Field.IsEditing);
    }

    [Test]
    public void While_it_is_hidden_it_keeps_the_newest_lines_which_can_be_copied_and_cleared()
    {
        Start();
        // Written from several threads while the console is closed. The 200 lines after them must
        // push out all 5000.
        Parallel.For(0, 5000, static i => Log.Info($"early {i}"));
        for (var i = 0; i < 200; i++)
            Log.Info($"line {i}");
        Host.RunFrames(2);
        Open();
        Assert.That(Lines, Is.EqualTo(Enumerable.Range(0, 200).Select(static i => $"Log: line {i}")));

        Press("console.copy");
        // The copy holds the bare texts, without the "Log: " that the rows show.
        Assert.That(Host.Clipboard.Text, Does.StartWith("line 0\nline 1\n").And.EndWith("line 199\n"));

        // Clearing must empty both the rows and what gets copied, so one new entry is all that
        // either holds afterwards.
        Press("console.clear");
        Log.Info("a new beginning");
        Host.RunFrames(2);
        Press("console.copy");
        Assert.That((Lines, Host.Clipboard.Text), Is.EqualTo((new List<string> { "Log: a new beginning" }, "a new beginning\n")));
    }

    [Test]
    public void Thousands_of_objects_need_few_rows()
    {
        Start();
        for (var i = 0; i < 3000; i++)
            new SceneObject($"Object {i}").EnterScene();
        Open();
        Press("console.objects");
        var view = Scenes.FindAt($"{Panel}/Objects/List")!.Get<ScrollView>()!;
        Assert.That(LastInView(), Is.Not.Null.And.Not.EqualTo("Object 2999"));

        // Position 0 is the end of the list, where the last object must come into view.
        view.VerticalPosition = 0;
        Host.RunFrames(1);
        Assert.That(LastInView(), Is.EqualTo("Object 2999"));
        // More than 3000 objects with fewer than 100 children: rows exist only for a part of the
        // list.
        Assert.That(view.Content!.Children, Has.Count.LessThan(100));

        // Compares the lower edges of row and viewport with a leeway of 1. It gives null if no row
        // fits, which the first assertion refuses.
        string? LastInView() => view.Content!.gameObject.GetAllBelow<HierarchyItemRenderer>()
            .LastOrDefault(row => ((RectangleTransform)row.transform).ScreenArea.Bottom >= view.Viewport.ScreenArea.Bottom - 1)?.nameLabel.Text;
    }

    [Test]
    public void It_outlives_scenes_and_escape_closes_it_alone()
    {
        StartMatch();
        Game.Leave();
        Open();
        // Counted while the console is open, so a prompt that either Escape brought up in the game
        // below would show as a difference.
        var prompts = Prompts;
        Host.Press(Key.Escape);
        Host.Press(Key.Escape);
        Host.RunFrames(5);
        Assert.That((IsOpen, Prompts), Is.EqualTo((false, prompts)));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Errors_open_it_if_the_configuration_says_so(bool isDisabled)
    {
        BeforeEachStart += _ => Prefs.DisableBugManager.SetWithoutSave(isDisabled);
        Start();
        // The second round shows that an error opens the console again after it was closed, and
        // that a warning still doesn't.
        for (var round = 0; round < 2; round++)
        {
            Log.Warning("not yet");
            Host.RunFrames(5);
            Assert.That(IsOpen, Is.False);

            Log.Error("now");
            Host.RunFrames(5);
            Assert.That(IsOpen, Is.Not.EqualTo(isDisabled));
            // F12 closes it, so that the next round starts with a hidden console.
            if (IsOpen)
                Host.Press(Key.F12);
        }
        Game.TakeErrors();
    }

    [Test]
    public void Players_have_no_part_of_it_in_any_scene()
    {
        // Drops the permission that the set-up gives, which leaves the game as players have it.
        BeforeEachStart = null;
        StartMatch();
        AssertAbsence();
        Game.Leave();
        AssertAbsence();

        // Goes by namespace and includes inactive objects, so a new diagnostic component in that
        // namespace is covered without a change here.
        static void AssertAbsence() => Assert.That(
            Scenes.Roots.SelectMany(static root => root.GetAllBelow<Component>(includeInactive: true)).Select(static part => part.GetType().Namespace),
            Has.None.EqualTo(typeof(ConsoleTemplate).Namespace));
    }

    /// <summary>
    /// The run to the first choice is asserted, because the tests go on to use Game.Choice and
    /// Game.Playable.
    /// </summary>
    private void StartMatch()
    {
        Start();
        Game.Start(Setups.Solo());
        Assert.That(Game.RunToChoice());
    }

    /// <summary>
    /// F12 toggles, so call this only while the console is closed.
    /// </summary>
    private void Open()
    {
        Host.Press(Key.F12);
        Host.RunFrames(3);
        Assert.That(IsOpen);
    }
}
