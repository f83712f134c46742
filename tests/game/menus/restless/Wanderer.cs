using ravirorade.match.commands;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using Tricks.Menus;
using tricks.match;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;

namespace Tests;

/// <summary>
/// Starts the whole program on an empty folder and can't keep still in it: <see cref="Fidgets"/> on every screen, and the window's
/// close button at any moment. Chance alone would seldom get past the second menu, so in between it follows an errand or plays on.
/// </summary>
/// <remarks>It knows no test framework, and throws at the first thing that is unsound. The seed decides all input and every deal.</remarks>
internal sealed class Wanderer : IDisposable
{
    private const int Spells = 120;

    /// <summary>The controls that lead somewhere. Of those on the screen, the last is taken.</summary>
    private static readonly string[][] Errands =
    [
        ["menu.tutorial"],
        ["menu.solo", "localplay.solo", "configuregame.begin", "continuegame.continue"],
        ["menu.solo", "localplay.fortwo", "configuregame.begin", "continuegame.continue"],
        ["menu.solo", "localplay.challenges", "challenges.play", "continuegame.continue"],
        ["menu.solo", "localplay.achievements"],
        ["menu.rules"],
        ["Settings", "settings.feedback", "feedback.send"],
    ];

    private static readonly string[] TableErrand = ["Settings", "settings.resign", "settings.fortwo.end", "settings.tutorial.leave.yes"];
    private static readonly string[] Typings = ["a@b.example", "Nice game!", "<b>{0}</b> [suit]", "🂡 Żółć\n", " "];

    private readonly Random random;
    private readonly int seed;
    private Fidgets fidgets = null!;
    private string[] errand;

    /// <param name="folder">The player's. Without one, a fresh one.</param>
    public Wanderer(int seed, string? folder = null)
    {
        (this.seed, random) = (seed, new Random(seed));
        errand = Errands[seed % Errands.Length];
        Game = new HeadlessGame(folder, skipsAnimations: seed % 4 == 0, Open);
    }

    public HeadlessGame Game { get; }

    public Travels Travels { get; } = new();

    private HeadlessHost Host => Game.Host;

    private int Second => Host.SkipsAnimations ? 6 : (int)(1 / Host.FrameLength);

    private bool IsAtTable => !Host.HasQuit && Scenes.ActiveName == SceneNames.Playmat;

    public void Wander()
    {
        Fidget();
        for (var spell = 0; spell < Spells; spell++)
        {
            Action next = random.Next(100) switch
            {
                _ when Host.HasQuit => StartAgain,
                < 1 => Close,
                < 5 => GoHome,
                < 9 => Look,
                < 50 => Fidget,
                < 85 when IsAtTable => PlayOn,
                _ => PressSomething,
            };
            next();
            RequireNoError();
        }

        GoHome();
        Host.Quit();
        Game.RunUntil(() => Host.HasQuit);
        RequireNoError();
    }

    public void Dispose() => Game.Dispose();

    private HeadlessHost Open(string folder)
    {
        var host = new HeadlessHost(folder: folder);
        fidgets = new Fidgets(host, random);
        host.AroundEachFrame = frame =>
        {
            frame();
            if (host.HasQuit)
                return;
            Travels.NoteFrame();

            // A set-up that comes from a menu is seeded by the clock.
            foreach (var start in CommandRegistry.GetRunningCommands().OfType<PlayOfflineMatch>())
                start.Setup.randomSeed = seed * 1000 + Travels.Starts + 1;
        };

        // Feedback has a form only where a server is named. This one stays out of reach.
        Prefs.NotificationURL.SetWithoutSave("https://localhost/");
        host.Network.Pretended = Reachability.None;
        MainScene.Load();
        return host;
    }

    /// <summary>After a wait, so that it meets every moment of what went before.</summary>
    private void Fidget()
    {
        Host.RunFrames(random.OnceIn(2) ? 0 : random.Next(Second));
        for (var frames = 1 + random.Next(random.OnceIn(8) ? 4 * Second : Second); frames > 0 && !Host.HasQuit; frames--)
        {
            fidgets.Twitch();
            if (EventSystem.Current?.Selected?.Get<TextField>() is not null && random.OnceIn(4))
                Host.Type(random.OneOf(Typings));
            else
                Host.RunFrames(1);
        }
    }

    /// <summary>Some faults show only in paint.</summary>
    private void Look() => Host.TakePicture();

    private void PressSomething()
    {
        fidgets.LetGo();
        for (var frames = 0; frames < 3 * Second && !Host.HasQuit && OnScreen.Controls is []; frames++)
            Host.RunFrames(1);
        if (Host.HasQuit || OnScreen.Controls is not [_, ..] controls)
            return;

        var wanted = (IsAtTable ? TableErrand : errand).Select(controls.Called).LastOrDefault(static control => control is not null);
        if (wanted is null && !IsAtTable && random.OnceIn(5))
        {
            GoHome();
            return;
        }

        var control = wanted is null || random.OnceIn(IsAtTable ? 2 : 6) ? random.OneOf(controls) : wanted;
        if (random.OnceIn(2))
            Host.Click(control);
        else
            Host.Tap(control);

        // What a press sets going is most easily upset in its first frames.
        if (random.OnceIn(20))
            Close();
    }

    /// <summary>A few moves or very many. It leaves the last summary to the other spells.</summary>
    private void PlayOn()
    {
        fidgets.LetGo();
        var moves = random.OnceIn(4) ? random.Next(120) : random.Next(4);
        do
            new ProperMove(Game, random).Make(unless: IsOver);
        while (moves-- > 0 && !IsOver());

        bool IsOver() => !IsAtTable || Game.Prompts.OfType<EndOfGamePrompt>().Any();
    }

    /// <summary>Whatever goes on, with all that the hands hold.</summary>
    private void Close()
    {
        Host.RunFrames(random.Next(Second));
        Travels.Note(IsAtTable ? "closed at the table" : "closed elsewhere");
        Host.Quit();
        Game.RunUntil(() =>
        {
            if (!Host.HasQuit)
                fidgets.Twitch();
            return Host.HasQuit;
        });
    }

    private void StartAgain()
    {
        Travels.Note("started again");
        Game.Restart();
        if (random.OnceIn(2))
            errand = random.OneOf(Errands);
    }

    private void GoHome()
    {
        fidgets.LetGo();
        if (Host.HasQuit)
            StartAgain();
        new WayHome(Game).Go();
        if (!random.OnceIn(3))
            errand = random.OneOf(Errands);
    }

    private void RequireNoError()
    {
        if (Game.TakeErrors() is [_, ..] errors)
            throw new InvalidOperationException(string.Join('\n', errors));
        Game.Forget();
    }
}
