/*
 * Watches how the room of a menu fades when menus follow one another. The setup files a template
 * with a bare room and one button under a private prompt class, starts the game with its
 * animations on, shows one such menu and lets a second pass. The tests then dismiss that menu or
 * push it out with another, run frames, and read the alpha of the MenuCrossFade objects that exist
 * at that moment.
 */
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class MenuCrossFadeTests : WholeGameTest
{
    /// <summary>
    /// Searched anew at every read, so the count of entries also tells how many rooms are still
    /// there.
    /// </summary>
    private static List<float> Alphas => Scenes.FindAll<MenuCrossFade>().ConvertAll(static menu => menu.Get<CanvasGroup>()!.Alpha);

    [SetUp]
    public void OpenMenuWithRoom()
    {
        BeforeEachStart = static _ => Templates.For<MenuWithRoom>(static () => Frames.Menu(Room.Bare().With(Buttons.Plain("Stay").At(100, 100))));
        Start(skipsAnimations: false);
        Show();
        Host.RunSeconds(1);
    }

    [TestCase(null, TestName = "The_room_below_never_shows_when_one_menu_pushes_another_out")]
    [TestCase(4, TestName = "Nor_when_a_menu_ends_some_frames_before_the_next_begins")]
    public void Between_two_rooms(int? gap)
    {
        // With null the old menu is still open when the next one pushes it out. With 4 it is
        // dismissed first, and its room must stay opaque for the four frames in which no menu
        // follows.
        if (gap is { } frames)
        {
            Await<MenuWithRoom>().Dismiss();
            ExpectOneOpaque(frames);
        }
        Show();

        ExpectOneOpaque(frames: 20);
        Assert.That(Alphas, Is.EqualTo([1]));
    }

    [Test]
    public void A_room_fades_away_while_a_menu_without_one_comes_or_when_none_follows([Values] bool landingFollows)
    {
        // Taken before the dismissal, so that the checks below follow this room even if the
        // landing flow brings another.
        var room = Scenes.Find<MenuCrossFade>()!.Get<CanvasGroup>()!;
        Await<MenuWithRoom>().Dismiss();
        if (landingFollows)
            CommandUtil.Execute(new RunLandingFlow());

        // Stops in the middle of the fade, when the room is still visible but its button must no
        // longer be usable.
        Host.RunUntil(() => room.Alpha is > 0.2f and < 0.8f, seconds: landingFollows ? 0.25f : 1);
        Assert.That(room.GetBelow<Button>()!.IsUsable, Is.False);
        Host.RunSeconds(0.3f);
        Assert.That(Alphas, Has.Count.EqualTo(landingFollows ? 1 : 0));
    }

    private static void Show() => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Menus, new MenuWithRoom()));

    private void ExpectOneOpaque(int frames)
    {
        // Looks after every single frame, since a dip that lasts one frame would be gone by the
        // end.
        for (var frame = 0; frame < frames; frame++)
        {
            Host.RunFrames(1);
            Assert.That(Alphas, Has.Some.EqualTo(1), $"frame {frame}");
        }
    }

    private sealed class MenuWithRoom : ZOVTopLevelMenuPrompt
    {
        public override string SceneName => "";

        public override bool UnloadOnResolve => false;

        public override string CameraAnimName => "";
    }
}
