/*
 * Holds back the writing of saves and checks that playing, leaving, resuming and resigning do not
 * wait for it. Each test starts at a choice with a HeldWriter in place, acts while writes are
 * pending, and calls FinishWriting to let them end. Then it checks the disk, the sign or the
 * picture.
 */
using Stage;
using Stage.Drawing;
using zyv.core.commands;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>A write that takes as long as the test likes, on a real thread. Its sign shares a prompter with the curtain.</summary>
public class SlowDiskTests : MatchTest
{
    private HeldWriter disk = null!;

    /// <summary>
    /// Evaluated anew at each use, so it counts the signs that are shown at that moment.
    /// </summary>
    private static IEnumerable<IPrompt> Spinners => Scenes.FindAll<GenericPrompter>().Select(prompter => prompter.CurrentPrompt).OfType<Spinner>();

    [SetUp]
    public void HoldTheDisk()
    {
        StartAtChoice(Solo());
        // The save from the start must be finished first, so that none is under way when the
        // writer is exchanged.
        Game.RunUntil(() => !Game.Saves.IsSaving);
        Host.SkipsAnimations = false;
        disk = new HeldWriter(Game.Saves);
    }

    [TearDown]
    public void ReleaseTheDisk() => disk.Dispose();

    [Test]
    public void Playing_leaving_and_starting_go_on_and_the_sign_goes_with_the_last_write([Values(Means.Clicks, Means.Keys)] Means means)
    {
        var player = new InputPlayer(Game, means);
        Assert.That(player.Play(new Random(1), choices: 3), Has.Count.EqualTo(3));
        var offered = Game.Choice!.AvailableSelections.ToList();

        Game.Leave();
        StartAtChoice(Solo());

        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        Assert.That(player.Play(new Random(1), choices: 2), Has.Count.EqualTo(2));
        offered = [.. Game.Choice!.AvailableSelections];
        // Several writes are due by now, but they share one sign.
        Assert.That(Spinners.Count(), Is.EqualTo(1));

        FinishWriting();
        Assert.That(Spinners, Is.Empty);
        // The restart makes the game come from the disk, which shows that the latest state was
        // written and not an earlier one.
        Game.Restart();
        StartAtChoice(Solo());
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
    }

    [Test]
    public void A_resignation_reaches_the_menus_and_its_deletion_follows_the_write()
    {
        Game.Play(1);

        Game.Leave(resign: true);

        // The list drops the game at once, while the write is still held. The deletion must come
        // after that write, or the file would reappear.
        Assert.That((Game.IsInMenus, Game.Saves.GetGames().Count), Is.EqualTo((true, 0)));
        FinishWriting();
        Assert.That(HeadlessGame.PendingWork, Is.Empty);
        Assert.That(Directory.GetFiles(Game.SaveFolder).Select(Path.GetFileName), Is.EqualTo(["_GameMetaData"]));
    }

    [Test]
    public void The_sign_leaves_no_trace_in_the_picture()
    {
        Game.Leave();
        Host.RunSeconds(2);
        var without = new Shot(Host.TakePicture());
        StartAtChoice(Solo());
        Game.Play(1);
        Game.Leave();
        Host.RunSeconds(2);
        Assert.That(new Shot(Host.TakePicture()), Is.Not.EqualTo(without));
        // Clears the wish that is outstanding, so that the one asserted below comes from the
        // vanishing sign.
        Host.TakeWishToDraw();

        FinishWriting();

        Assert.That(Host.TakeWishToDraw());
        Assert.That(new Shot(Host.TakePicture()), Is.EqualTo(without));
    }

    private void FinishWriting()
    {
        disk.Release();
        // The writer's end alone is not enough, as the saves must have noticed it too. The extra
        // frames let the sign go.
        Game.RunUntil(() => disk.HasEnded && !Game.Saves.IsSaving);
        Host.RunFrames(3);
    }
}
