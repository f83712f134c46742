using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.animation;

namespace Tricks.Menus;

/// <summary>
/// The first picture turns into the landing menu's: the name steps aside, the table's ring grows into the great clock, its hands
/// wind forward, and the parade comes up behind the rail. All pieces are built where they end.
/// </summary>
internal static class SplashScene
{
    private const string Play = "Play";
    private const float Seconds = 1.4f;

    private static readonly Vector2 Middle = Design.Size / 2;

    public static SceneObject[] Build()
    {
        var room = Room.Menu().Its(out TowerClock clock);
        var figures = clock.transform.Parent!.Children.Skip(1).OrderBy(static figure => figure.LocalPosition.X).ToList();
        clock.gameObject.Add(new CanvasGroup());
        room.transform.Find("Floor")!.gameObject.Add(new CanvasGroup());

        // One ground gives way to the other: an engraving that moved would be painted anew for every frame.
        room.transform.Find("Ground")!.gameObject.Add(new CanvasGroup());
        room.Add(Ground.Build().Named("First ground")).transform.MoveFirst();
        var ring = new SceneObject("Ring") { Place.Centre(FirstPicture.RingSize, FirstPicture.RingSize), Parts.Picture("table/ring") };

        var motion = Motion(figures.Select(static figure => figure.Name));
        var animator = new Animator
        {
            Controller = new AnimatorController { IsUnscaled = true }.State("Waiting").State("Playing", motion).Go("Waiting", "Playing", When.On(Play)),
        };
        var cue = new TriggeredBlockingAnimation { triggerName = Play, Animator = animator };
        return
        [
            new SceneObject("Splash") { new SplashBehaviour { introAnimations = [cue] }, new SceneObject("Intro", active: false) { cue } },
            new SceneObject("Splash picture")
            {
                Design.Canvas(sortingOrder: 1), animator, new SplashPicture { Cue = cue }, room, Room.Frame(ring, LandingTemplate.Wordmark()),
            },
        ];
    }

    private static Clip Motion(IEnumerable<string> figures)
    {
        var toClock = Way(Middle, Room.ClockInMenu);
        var fromMiddle = Way(LandingTemplate.WordmarkArea.Centre, Middle);
        var (glide, growth) = (Easing.InOutCubic, TowerClock.Size / FirstPicture.RingSize);
        var clip = new Clip()
            .On("Frame/Name").At(0).Move(fromMiddle.X, fromMiddle.Y).Scale(FirstPicture.NameWidth / LandingTemplate.WordmarkArea.Width)
            .At(0.66f, glide).Move(0, 0).Scale(1)
            .On("Frame/Ring").At(0.08f).Move(0, 0).Scale(1).Turn(0).At(0.8f, glide).Move(toClock.X, toClock.Y).Scale(growth).Turn(-60)
            .At(0.38f).Alpha(1).At(0.62f, Easing.InOut).Alpha(0)
            .On("Room/Ground").At(0).Alpha(0).At(1, Easing.InOut).Alpha(1)
            .On("Room/Frame/Clock").At(0).Move(-toClock.X, -toClock.Y).Scale(1 / growth).Turn(60).Alpha(0)
            .At(0.08f).Move(-toClock.X, -toClock.Y).Scale(1 / growth).Turn(60).At(0.8f, glide).Move(0, 0).Scale(1).Turn(0)
            .At(0.34f).Alpha(0).At(0.62f, Easing.InOut).Alpha(1)
            .On("Room/Frame/Clock/Minute hand").At(0).Turn(330).At(0.4f).Turn(330).At(1.25f, Easing.OutPast(0.02f)).Turn(0)
            .On("Room/Frame/Clock/Hour hand").At(0).Turn(28).At(0.4f).Turn(28).At(1.25f, Easing.OutCubic).Turn(0)
            .On("Room/Glow/Light").At(0).Alpha(0).At(0.45f).Alpha(0).At(1, Easing.InOut).Alpha(1)
            .On("Room/Shade").At(0).Alpha(0).At(0.8f, Easing.InOut).Alpha(1)
            .On("Room/Floor").At(0).Move(0, -100).Alpha(0).At(0.3f).Move(0, -100).Alpha(0).At(0.45f).Alpha(1).At(0.66f, Easing.OutCubic).Move(0, 0);

        foreach (var (index, figure) in figures.Index())
        {
            var start = 0.62f + 0.06f * index;
            clip.On($"Room/Frame/{figure}").At(0).Active(false).Move(0, -310).At(start).Active(true).Move(0, -310).At(start + 0.45f, Easing.OutCubic).Move(0, 0);
        }

        // The menu takes a few frames to come, in which the last figures settle.
        return clip.At(1.15f).Call<SplashPicture>(static picture => picture.LetMenuCome()).At(Seconds).Call<SplashPicture>(static picture => picture.Rest());
    }

    /// <summary>Between two places of the design, whose y goes down, as a clip moves.</summary>
    private static Vector2 Way(Vector2 from, Vector2 to) => new(to.X - from.X, from.Y - to.Y);
}
