using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Stage;
using Stage.Drawing;
using Tricks;
using Tricks.Solo;
using tricks.vesk;
using Vesk.data;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;

namespace Tests;

/// <summary>
/// The whole program without a window, on a player's folder of its own, and somebody who plays it through the selection tree.
/// Tests and benchmarks share it, so it knows no test framework: it throws when the game sticks, and collects what was logged.
/// </summary>
public sealed partial class HeadlessGame : IDisposable
{
    /// <summary>In the host's time. Nothing that the player waits for takes as long.</summary>
    private const float Patience = 60;

    private readonly Func<string, HeadlessHost> open;
    private readonly bool ownsFolder;
    private readonly List<string> errorsOfEarlierRuns = [];
    private int entriesTaken;

    /// <param name="folder">The player's. Without one, a fresh one that goes with this object.</param>
    /// <param name="open">Makes each host on that folder, and starts the program in it. Without it only the services are started.</param>
    public HeadlessGame(string? folder = null, bool skipsAnimations = true, Func<string, HeadlessHost>? open = null)
    {
        this.open = open ?? WithServices;
        ownsFolder = folder is null;
        Folder = folder ?? Directory.CreateTempSubdirectory("player-").FullName;
        Open(skipsAnimations);
    }

    /// <summary>The running commands that should come to an end. The music never does, and the landing menu waits for the player.</summary>
    public static IEnumerable<Command> PendingWork => CommandRegistry.GetRunningCommands()
        .Where(command => command is not (marro.PlayAudioSequence or DisplayGenericPrompt { Prompt: LandingPrompt }));

    public string Folder { get; }

    public string SaveFolder => Path.Combine(Folders.In(Folder).Persistent, "savedgames");

    /// <summary>Another one after each <see cref="Restart"/>.</summary>
    public HeadlessHost Host { get; private set; } = null!;

    public SaveMetaDataProvider Saves => Finder.FindOrThrow<SaveMetaDataProvider>();

    public bool IsAtTable => Scenes.Find<VeskMatch>() is not null;

    public bool IsInMenus => Scenes.ActiveName == SceneNames.Menus;

    /// <summary>One has opened, and nothing else is shown: where every way back ends.</summary>
    public bool IsAtLandingMenu => IsInMenus && Prompts.ToList() is [LandingPrompt { TheySeenMe: true }]
        && CommandRegistry.GetRunningCommands().OfType<DisplayGenericPrompt>().Count() == 1;

    /// <summary>Of a match on this device. They run ahead of the screen, but stand while a choice is open.</summary>
    public TricksMatch Rules => (TricksMatch)Finder.FindOrThrow<VeskMatch>().Match!;

    /// <summary>The results have been reached, or the table is gone.</summary>
    public bool HasEnded =>
        !IsAtTable || (Finder.FindOrThrow<SimpleGameMessageQueue>().GameCompletedRcvd && IsPlayedOut);

    /// <summary>The table has caught up with the rules. Those on a server have no save here that would tell.</summary>
    private bool IsPlayedOut => Finder.FindOrThrow<VeskMatch>().Match is { GameID: { } game }
        ? Saves.GetSaveForGame(game) is null
        : Prompts.OfType<tricks.match.EndOfGamePrompt>().Any();

    /// <summary>Begins that game, or goes on with its save, and runs until the curtain has lifted.</summary>
    /// <param name="setup">One of <see cref="Setups"/>, or any other. One that names no kind is solo, or for two if it seats two people.</param>
    public void Start(TricksMatchInitData setup)
    {
        var kind = setup.players.Count(player => player.isHuman) == 2 ? ZOVMatchTypes.PassAndPlayType : ZOVMatchTypes.SoloType;
        setup.gameType ??= setup.ValueForOption(JYGameOptions.MatchType, kind);
        setup.AddOption(JYGameOptions.MatchType, setup.gameType);
        Run(new PlayOrContinue(setup));
    }

    /// <summary>Runs until the curtain has lifted on the menus.</summary>
    public void Leave(bool resign = false) => Run(new ZOVExitMatch(resign));

    /// <summary>Closes the program as its window's button does, and opens it again on the same folder.</summary>
    /// <param name="meanwhile">What happens to the files while it is closed.</param>
    public void Restart(Action? meanwhile = null)
    {
        var skipsAnimations = Host.SkipsAnimations;
        Host.Quit();
        RunUntil(() => Host.HasQuit);
        Host.Dispose();
        errorsOfEarlierRuns.AddRange(TakeErrors());
        meanwhile?.Invoke();
        Open(skipsAnimations);
    }

    public void Run(Command command)
    {
        CommandUtil.Execute(command);
        RunUntil(() => command.Completed);
    }

    public void RunUntil(Func<bool> condition)
    {
        try
        {
            Host.RunUntil(condition, Patience);
        }
        catch (TimeoutException timeout)
        {
            var running = string.Join('\n', CommandRegistry.GetRunningCommands());
            throw new TimeoutException($"The game sticks in \"{Scenes.ActiveName}\".\nRunning:\n{running}\nLogged:\n{string.Join('\n', TakeErrors())}", timeout);
        }
    }

    /// <summary>The errors and exceptions that were logged since the last call, across restarts.</summary>
    public List<string> TakeErrors()
    {
        var logged = Host.Logged;
        List<string> errors = [.. errorsOfEarlierRuns, .. logged.Skip(entriesTaken).Where(IsError).Select(entry => entry.ToString())];
        errorsOfEarlierRuns.Clear();
        entriesTaken = logged.Count;
        return errors;

        static bool IsError(LogEntry entry) => entry.Type is not (LogType.Log or LogType.Warning);
    }

    /// <summary>Drops what the host has kept for tests to look at, except errors that haven't been taken.</summary>
    public void Forget()
    {
        errorsOfEarlierRuns.AddRange(TakeErrors());
        Host.Forget();
        entriesTaken = 0;
    }

    public void Dispose()
    {
        Host.Dispose();
        if (ownsFolder)
            Directory.Delete(Folder, recursive: true);
    }

    private void Open(bool skipsAnimations)
    {
        Host = open(Folder);
        Host.SkipsAnimations = skipsAnimations;
        entriesTaken = 0;
    }

    private static HeadlessHost WithServices(string folder)
    {
        var host = new HeadlessHost(folder: folder);
        Managers.Start();
        return host;
    }
}
