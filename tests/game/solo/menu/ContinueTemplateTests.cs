/*
 * Checks what the local play menu does with a game that was left: continue it, replace it, or cope
 * with a save that is damaged or can't be read. Before each test the set-up leaves one game of
 * each kind and restarts, so the tests meet saves that come from the disk. Game.Rules.IsRestart
 * then tells whether a table was resumed or newly begun. Several tests tamper with the save of the
 * game played alone and use the other to show that it is unharmed.
 */
using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Solo;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class ContinueTemplateTests : LocalPlayTest
{
    /// <summary>
    /// Path of the save of the game played alone, set anew before each test.
    /// </summary>
    private string file = "";

    [SetUp]
    public void SaveBothKinds()
    {
        Start();
        foreach (var kind in (string[])[ForTwo, Alone])
        {
            BeginGame(kind);
            Game.Leave();
        }
        // A save is named after the gameID of its setup.
        file = Path.Combine(Game.SaveFolder, $"{Setups.Solo().gameID}.json");
        Restart();
    }

    [Test]
    public void Escape_leaves_all_as_it_was_and_Enter_continues()
    {
        Choose(Alone, With.Keys);
        Await<ContinueOfflineGamePrompt>();
        Host.Press(Key.Escape);
        ExpectOnly<LocalPlayModePrompt>();
        Assert.That(Marked, Is.EqualTo([Alone, ForTwo]));

        // The local play menu is already open here, so the kind is pressed directly.
        Press(Alone, With.Keys);
        Await<ContinueOfflineGamePrompt>();
        Host.Press(Key.Enter);
        AwaitChoice();
        Assert.That(Game.Rules.IsRestart);
    }

    [Test]
    public void The_first_Enter_after_the_mouse_continues([Values(Alone, ForTwo)] string kind)
    {
        Choose(kind);
        // Finds the button without pressing it, so that Enter is the first key after the mouse.
        Control("Continue");

        Host.Press(Key.Enter);
        AwaitChoice();
        Assert.That(Game.Rules.IsRestart);
    }

    [TestCase(Alone, "Medium · ")]
    [TestCase(ForTwo, "")]
    public void It_tells_how_the_game_stood(string kind, string level)
    {
        Choose(kind);
        Press("Continue");
        AwaitChoice();
        Game.Play(choices: 30);
        // The points are a query that reads the players each time it is used, so the text below
        // has to be made before the table is left. Round 2 with 12 and 9 points reads "Medium ·
        // Round 2 · 12 : 9" when played alone.
        var (round, points) = (Game.Rules.RoundNumber(), Game.Rules.Players.Select(player => player.Points()));
        // Makes sure that thirty choices went past the first round and scored, or the text would
        // prove little.
        Assert.That((round > 1, points.Sum() > 0), Is.EqualTo((true, true)));
        var standing = $"{level}Round {round} · {string.Join(" : ", points)}";

        Game.Leave();
        Choose(kind);
        Control("Continue");

        Assert.That(Words, Does.Contain(standing));
    }

    [Test]
    public void The_menu_does_not_light_up_between_the_question_and_the_curtain()
    {
        // With animations skipped there would be no fade to catch.
        Host.SkipsAnimations = false;
        Choose(Alone);
        var goOn = Control("Continue");
        // Taken before the press, while the question is certainly on the screen.
        var night = goOn.GetAbove<VisibilityPromptAnimator>()!.Get<CanvasGroup>()!;

        Press(goOn);
        Game.RunUntil(static () => Prompts.OfType<Spinner>().Any());

        Assert.That(night.Alpha, Is.GreaterThan(0.8f));
    }

    [Test]
    public void A_new_game_deletes_the_save_before_the_set_up_opens()
    {
        Choose(Alone);
        Press("New game");
        ExpectOnly<ConfigureOfflineGamePrompt>();
        Assert.That(file, Does.Not.Exist);

        Press("back");
        ExpectOnly<LocalPlayModePrompt>();
        Assert.That(Marked, Is.EqualTo([ForTwo]));
    }

    [Test]
    public void A_damaged_save_is_not_offered_and_costs_only_itself([Values("New game", "Back")] string answer)
    {
        // Cutting the text after 500 characters breaks the JSON off in the middle. A shorter save
        // would make the range throw.
        File.WriteAllText(file, File.ReadAllText(file)[..500]);
        Choose(Alone);
        Await<ContinueOfflineGamePrompt>();
        Assert.That(Words, Does.Contain("Damaged save").And.Not.Contain("Continue"));
        Assert.That(Game.TakeErrors(), Has.Some.Contain("is damaged"));

        Press(answer);
        // After Back the damaged save is no longer marked, so pressing the kind leads straight to
        // the set-up, where both answers meet.
        if (answer == "Back")
        {
            ExpectOnly<LocalPlayModePrompt>();
            Assert.That(Marked, Is.EqualTo([ForTwo]));
            Press(Alone);
        }
        Press(Begin);
        AwaitChoice();
        Assert.That(Game.Rules.IsRestart, Is.False);

        Game.Leave();
        Choose(ForTwo);
        Press("Continue");
        AwaitChoice();
        Assert.That(Game.Rules.IsRestart);
    }

    [Test]
    public void A_save_that_the_disk_withholds_is_neither_deleted_nor_overwritten()
    {
        // While this handle is open with FileShare.None the game can't read the save; it is
        // released at the end of the block.
        using (File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Choose(Alone);
            Await<ConfirmOrDenyPrompt>();
            Press("Back");
            ExpectOnly<LocalPlayModePrompt>();
        }
        Assert.That(Game.TakeErrors(), Has.Exactly(1).Contain("Could not read"));

        // The same save continues once it can be read again, which shows that it was left as it
        // was.
        Press(Alone);
        Press("Continue");
        AwaitChoice();
        Assert.That(Game.Rules.IsRestart);
    }

    [Test]
    public void A_new_game_begins_only_if_a_save_that_the_disk_withholds_can_be_put_aside([Values] bool canBePutAside)
    {
        var (saved, aside) = (File.ReadAllText(file), file + ".unreadable");
        // A folder that already has the name keeps the save from being moved there.
        if (!canBePutAside)
            Directory.CreateDirectory(aside);

        using (File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Choose(Alone);
            Press("New game");
            // If the save can't be put aside, a message comes in place of the set-up and is closed
            // with OK.
            Press(canBePutAside ? Begin : "OK");
        }
        if (canBePutAside)
            AwaitChoice();
        else
            ExpectOnly<LocalPlayModePrompt>();

        // Read only after the handle is closed. The old save must be whole in either case, under
        // its new name or in its old place.
        Assert.That(File.ReadAllText(canBePutAside ? aside : file), Is.EqualTo(saved));
        Assert.That(Game.TakeErrors(), Has.Some.Contain("Could not read"));
    }
}
