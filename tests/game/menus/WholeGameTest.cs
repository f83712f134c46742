using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Tricks.Menus;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>
/// The game as a player starts it, from "Main" on and on a folder of its own. Any logged error fails the test.
/// <code>Start(); Press("Quit", With.Keys); Await&lt;MessagePrompt&gt;(); Restart();</code>
/// </summary>
public abstract partial class WholeGameTest
{
    private HeadlessGame? game;

    /// <summary>What the machine says about itself at the next start.</summary>
    protected DeviceFacts Device { get; set; } = new();

    protected string[] CommandLine { get; set; } = [];

    /// <summary>Runs in each new host before its first frame: the place to size the screen, or to set a preference or the configuration.</summary>
    protected Action<HeadlessHost>? BeforeEachStart { get; set; }

    /// <summary>It can also start a match without the menus, and play it.</summary>
    protected HeadlessGame Game => game ?? throw new InvalidOperationException($"Call {nameof(Start)} or {nameof(Launch)} first.");

    protected HeadlessHost Host => Game.Host;

    /// <summary>The newest prompt of each scope, from the lowest scope to the highest.</summary>
    protected static List<IPrompt> Prompts => [.. Prompters.Select(prompter => prompter.CurrentPrompt).OfType<IPrompt>()];

    protected static List<string> Words => OnScreen.Words;

    private static IEnumerable<GenericPrompter> Prompters => Scenes.FindAll<GenericPrompter>().OrderBy(prompter => prompter.GetScopes()[0]);

    [TearDown]
    public void EndGame()
    {
        using var ended = game;
        (game, Device, CommandLine, BeforeEachStart) = (null, new(), [], null);
        Assert.That(ended?.TakeErrors() ?? [], Is.Empty);
    }

    /// <summary>Runs until the landing menu takes input.</summary>
    protected void Start(bool skipsAnimations = true)
    {
        Launch(skipsAnimations);
        Await<LandingPrompt>();
    }

    /// <summary>Starts the program, but runs no frame.</summary>
    protected void Launch(bool skipsAnimations = true) => game = new HeadlessGame(skipsAnimations: skipsAnimations, open: folder =>
    {
        var host = new HeadlessHost(folder: folder, device: Device, commandLine: CommandLine);
        BeforeEachStart?.Invoke(host);
        Load();
        return host;
    });

    /// <summary>What the program does once its host stands.</summary>
    protected virtual void Load() => MainScene.Load();

    /// <summary>Closes the window and starts again on the same folder, up to the landing menu.</summary>
    /// <param name="meanwhile">What happens to the files while the game is closed.</param>
    protected void Restart(Action? meanwhile = null)
    {
        Game.Restart(meanwhile);
        Await<LandingPrompt>();
    }

    /// <summary>Runs until an unanswered prompt of that kind is the newest of its scope, and all prompts have come to rest.</summary>
    protected T Await<T>() where T : class, IPrompt
    {
        Game.RunUntil(() => Unanswered() is not null && !IsInputBlocked);
        return Unanswered()!;

        static T? Unanswered() => Prompts.OfType<T>().LastOrDefault(prompt => !prompt.Resolved);
    }

    /// <summary>Writes what is on the screen to <c>artifacts/pictures</c>, with the screen's width behind the name.</summary>
    protected void SavePicture(string name) => Pictures.Keep($"{name}-{Host.Screen.Width}", Host);
}
