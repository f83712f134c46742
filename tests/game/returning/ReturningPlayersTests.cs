using System.Text.Json.Nodes;
using marro.src.account;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Tricks;
using Tricks.Solo;
using tricks.match;
using tricks.vesk;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using static System.FormattableString;
using static localization.TextLocalization;

namespace Tests;

/// <summary>
/// Players come back after an update, and find all that was theirs. Each folder here is one that an earlier version has left,
/// with a list of what it holds for the player.
/// </summary>
/// <remarks>
/// A version that stores something new adds its own: let <see cref="Somebody_plays_and_leaves"/> do it too, run that test by its
/// name, and move artifacts/player here, under the name of the day.
/// </remarks>
public sealed class ReturningPlayersTests : AccountTest
{
    private const string List = "player.txt";

    /// <summary>Enough challenges for the second level.</summary>
    private const int Won = 3;

    private static readonly string Kept = Path.Combine(AppContext.BaseDirectory, "returning");

    private static IEnumerable<string> Days => new DirectoryInfo(Kept).EnumerateDirectories().Select(folder => folder.Name);

    private static TricksMatchInitData[] BegunGames => [Setups.Solo(), ChallengeLadder.All().ElementAt(Won)];

    private string Data => Folders.In(Game.Folder).Persistent;

    [SetUp]
    public void OpenTheWindowAsItWasLeft() => BeforeEachStart += static host =>
    {
        if (RememberedWindow.In(host.Preferences) is { IsFullScreen: false } place)
            (host.Screen.Width, host.Screen.Height) = (place.Width, place.Height);
    };

    [Test]
    public void Nothing_is_lost_that_belonged_to_a_player_of([ValueSource(nameof(Days))] string day)
    {
        AddMira();
        Launch();
        Restart(() => Copy(Path.Combine(Kept, day), Data));

        Assert.That(File.ReadAllLines(Path.Combine(Kept, day, List)).Except(Belongings()), Is.Empty);
    }

    [Test, Explicit("Leaves artifacts/player, to be kept here.")]
    public void Somebody_plays_and_leaves()
    {
        Start();
        Go("Settings", "Account", "Create an account");
        Fill<CreateAccountPrompt>(Email, "Mirabelle", Password, Password);
        Acknowledge("welcome");
        AcceptTerms();
        Await<SettingsPrompt>();
        var settings = Scenes.Find<SettingsPromptBehaviour>()!;
        (settings.musicVolume.Value, settings.effectsVolume.Value) = (0.2f, 0.7f);
        foreach (var control in (string[])["Mute all sound", "Smooth frames (V-sync)", "High", "Low: fewer effects", "Done"])
            Press(control);
        Await<LandingPrompt>();
        Prefs.SavedLocale.Set(Locale.fr_FR);
        Host.Screen.Resize(1100, 700, fullScreen: false);

        foreach (var challenge in ChallengeLadder.All().Take(Won))
        {
            challenge.tricksPlayers![0].startingPoints = challenge.victoryScore - 1;
            Game.Start(challenge);
            Game.Play();
            Scenes.Find<EndOfGamePromptBehaviour>()!.Event_Next();
            Await<LandingPrompt>();
        }
        foreach (var (seed, setup) in BegunGames.Index())
        {
            AwaitLogin();
            setup.randomSeed = 1 + seed;
            Game.Start(setup);
            Game.Play(4);
            Game.Leave();
        }

        var place = Path.Combine(AppContext.BaseDirectory, "../../../player");
        Restart(() => Copy(Data, place));
        File.WriteAllLines(Path.Combine(place, List), Belongings());
    }

    /// <summary>The settings by the keys under which they are stored, and the games by where they stand.</summary>
    private List<string> Belongings()
    {
        AwaitLogin();
        var preferences = JsonNode.Parse(File.ReadAllText(Path.Combine(Data, "preferences.json")))!.AsObject();
        List<string> belongings =
        [
            $"window: {Host.Screen.Width}x{Host.Screen.Height}",
            .. preferences.Select(entry => entry.Key).Where(PrefsManager.HasConfig).Select(key => Invariant($"{key}: {PrefsManager.FindConfig(key)!.Get().Get()}")),
            .. Finder.FindOrThrow<Challenges>().Challenges.Where(row => row.LastCheckedProgressCompleted).Select(row => $"achieved: {row.ChallengeID}"),
        ];
        foreach (var setup in BegunGames)
        {
            Game.Start(setup);
            Game.RunToChoice();
            belongings.Add($"{setup.scenarioName}: {Standing.Of(Game.Rules)}");
            Game.Leave();
        }

        Press("Play");
        Press("Achievements");
        Game.RunUntil(static () => Scenes.Find<LevelUtil>() is not null);
        belongings.Add($"level: {Scenes.Find<LevelUtil>()!.GetCurrentLevel()!.Level}");
        return belongings;
    }

    /// <summary>By itself, with the remembered password.</summary>
    private void AwaitLogin() =>
        Game.RunUntil(static () => AccountUtils.IsLoggedIn() && !CommandRegistry.GetRunningCommands().OfType<LoginIfNeeded>().Any());

    /// <summary>All but what each start makes anew.</summary>
    private static void Copy(string folder, string to)
    {
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            if (Path.GetExtension(file) is ".db" or ".cfg" or ".made-by-the-game")
                continue;
            var copy = Path.Combine(to, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }
}
