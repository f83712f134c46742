/*
 * Runs the client's loop in a real window and scripts it by frame. A test plants Timetable
 * components through InFrame, or starts a routine, then calls Host.Run, which returns once the
 * application quits; so each test must arrange its own quit, and its assertions look at what is
 * left afterwards. Keys and window events go in through SDL's queue.
 */
using System.Collections;
using SDL;
using Stage;
using Stage.UI;
using Tricks;
using Tricks.Diagnostics;
using zyv.core;
using zyv.core.commands;
using zyv.core.session;
using static SDL.SDL3;

namespace Tests.runtime;

/// <summary>What the client promises about window and devices, in the real window.</summary>
public sealed unsafe class WindowTests : WindowTest
{
    private SceneObject managers = null!;

    /// <summary>
    /// NUnit runs OpenWindow of the base class first, so a host exists when these enter the scene.
    /// </summary>
    [SetUp]
    public void MakeManagers() => managers = new SceneObject("Managers", Finder.TAG)
    {
        new CommandExecutor(), new ExitApplicationControl(), new SessionProvider(),
    }.EnterScene();

    [Test]
    public void The_close_button_ends_the_game_in_good_order()
    {
        var farewell = managers.Add(new Farewell());
        var closedInFrame = 0;
        InFrame(3, () =>
        {
            Push(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
            closedInFrame = Clock.FrameNumber;
        });
        Host.Run();
        // Farewell starts counting no earlier than the closing frame: closed in frame 3, it holds
        // the quit until frame 8 at least, and HandleApplicationQuit must come later still.
        Assert.That(farewell.HeardInFrame, Is.GreaterThan(closedInFrame + Farewell.FramesToFinish));
    }

    [Test]
    public void Alt_and_M_show_frame_rate_and_memory()
    {
        DiagnosticsOverlay.Register();
        Assets.Load<SceneObject>(DiagnosticsOverlay.Name)!.Copy();
        InFrame(3, () =>
        {
            // No key-up follows, so Alt still counts as held when M arrives.
            Press(SDL_Keycode.SDLK_LALT);
            Press(SDL_Keycode.SDLK_M);
        });
        InFrame(45, ExitApplicationControl.GlobalForceQuit);
        Host.Run();

        Assert.That(Text("Frames"), Does.Match(@"^FPS: \d+\n\tMin: \d+\n\tMax: \d+$"));
        Assert.That(Text("Memory"), Does.Match(@"^Memory: \d+MiB\n"));
        using var picture = Display.TakePicture();
        Pictures.Keep("diagnostics", picture);
        // Looks along row 36 from x = 20 to 79, because a single pixel could fall between two
        // letters.
        var brightest = Enumerable.Range(20, 60).Max(x => picture.GetPixel(x, 36).Red);
        Assert.That(brightest, Is.GreaterThan(200), "white letters in the corner");
    }

    [Test]
    public void An_error_of_another_thread_reaches_a_handler_once()
    {
        var notebook = new Notebook();
        managers.Add(new ClientErrorReporter()).RegisterErrorHandler(notebook);
        InFrame(3, () => Task.Run(() =>
        {
            // Ten equal errors, of which the notebook may hold one in the end, so repeats have to
            // be dropped.
            for (var i = 0; i < 10; i++)
                Log.Write("lost connection", "", LogType.Error);
        }));
        InFrame(20, ExitApplicationControl.GlobalForceQuit);
        Host.Run();
        Assert.That(notebook.Errors, Is.EqualTo(new[] { "lost connection" }));
    }

    [Test]
    public void A_sound_played_by_its_name_reaches_the_device()
    {
        var output = Path.Combine(Directory.CreateDirectory(Host.Folders.Persistent).FullName, "sound.raw");
        // The disk driver writes to a file what would be played. Override priority beats a driver
        // named in the environment.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "disk"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, output);
        managers.transform.StartRoutine(PlayUntilHeard());
        Host.Run();
        Assert.That(IsHeard());

        // Silence is written as zeros, so one other byte proves a sound.
        bool IsHeard() => File.Exists(output) && File.ReadAllBytes(output).AsSpan().ContainsAnyExcept((byte)0);

        IEnumerator PlayUntilHeard()
        {
            GameSounds.Play(GameSounds.TableMusic);
            // The limit of 30 seconds lets a silent run end in a failed assertion instead of going
            // on for ever.
            yield return Stage.Wait.Until(() => IsHeard() || Clock.UnscaledTime > 30);
            ExitApplicationControl.GlobalForceQuit();
        }
    }

    private static string Text(string name) => Scenes.FindAt($"Diagnostics/Lines/{name}")!.Get<Label>()!.Text;

    private static void InFrame(int frame, Action action) => new SceneObject("Timetable") { new Timetable(frame, action) }.EnterScene();

    private static void Press(SDL_Keycode key)
    {
        var press = new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, down = true } };
        SDL_PushEvent(&press);
    }

    private static void Push(SDL_EventType type)
    {
        var happened = new SDL_Event { type = (uint)type };
        SDL_PushEvent(&happened);
    }

    private sealed class Timetable(int frame, Action action) : Component, IEveryFrame
    {
        public void EveryFrame()
        {
            // Equality lets the action run in that frame alone; if the frame is already past when
            // the component enters, it never runs.
            if (Clock.FrameNumber == frame)
                action();
        }
    }

    private sealed class Farewell : Component, IApplicationQuitHandler, IBlockingApplicationQuitHandler
    {
        public const int FramesToFinish = 5;

        public int HeardInFrame { get; private set; }

        public Command HandleBlockingApplicationQuit()
        {
            // Fixed once at the call, so that the goal doesn't move along with the clock.
            var until = Clock.FrameNumber + FramesToFinish;
            return new Until(() => Clock.FrameNumber >= until);
        }

        public void HandleApplicationQuit() => HeardInFrame = Clock.FrameNumber;
    }

    private sealed class Notebook : IClientErrorHandler
    {
        public List<string> Errors { get; } = [];

        public void HandleError(string errorMessage, string stackTrace, string additionalInfo) => Errors.Add(errorMessage);
    }
}
