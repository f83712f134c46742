using marro;
using ravirorade.match.commands;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Solo;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace Tests;

/// <summary>
/// Plays whole games as badly as a person can: <see cref="Fidgets"/> at any moment, leaving and coming back. Between such spells it
/// lets go of everything and makes one proper move with any device, and that must always work.
/// </summary>
/// <remarks>It knows no test framework, and throws at the first thing that is unsound. The seed decides the game and all input.</remarks>
internal sealed class RestlessPlayer(HeadlessGame game)
{
    /// <summary>A game that takes more goes round in a circle.</summary>
    private const int MostMoves = 5000;

    private MirrorCheck mirror = new();
    private Random random = null!;
    private Fidgets fidgets = null!;
    private TricksMatch rules = null!;
    private int seed;
    private int comparisonsOfEarlierHosts;

    /// <summary>How often, in all its games, it has left or closed.</summary>
    public int Breaks { get; private set; }

    /// <summary>After how many sequences of all its games the mirror was held against the rules.</summary>
    public int Comparisons => comparisonsOfEarlierHosts + mirror.Comparisons;

    private bool IsOver => game.IsInMenus && !HeadlessGame.PendingWork.Any();

    /// <summary>In every fourth game some breaks close the program and open it again, which makes a new host.</summary>
    public static bool MayCloseTheProgram(int seed) => seed % 4 == 0;

    /// <summary>From the menus to the menus.</summary>
    public void PlayGame(int seed)
    {
        (this.seed, random) = (seed, new Random(seed));
        fidgets = new Fidgets(game.Host, random);
        BeginAsEveryGameDoes();
        Start();
        for (var moves = 0; !IsOver; moves++)
        {
            Require(moves < MostMoves, "The game never ends.");
            Fidget();
            if (random.OnceIn(25))
                TakeABreak();
            else
                MoveProperly();
            RequireNothingAmiss();
        }

        Require(rules.IsGameOver(), "The player is in the menus, but the game wasn't over.");
        Require(game.Saves.GetGames().Count == 0, "The game is over, but its save is still there.");
        mirror.LetGo();
        rules = null!;
        fidgets.LetGo();
    }

    private static void Require(bool condition, string otherwise)
    {
        if (!condition)
            throw new InvalidOperationException(otherwise);
    }

    /// <summary>So that a seed plays the same alone as after other games.</summary>
    private void BeginAsEveryGameDoes()
    {
        game.Run(new ChangeScene(SceneNames.Menus, forced: true));
        game.Host.Screen.Resize(1280, 800, fullScreen: false);
        game.Host.Click(Vector2.One);
        fidgets.LetGo();
    }

    /// <returns>Where the game stood when its rules had started.</returns>
    private (string? Question, string Standing) Start()
    {
        (string?, string)? standing = null;
        RunRestlessly(
            new PlayOrContinue(RandomSetups.Of(seed)),
            atTable: () => standing ??= (Standing.Question(game.Rules), Standing.Of(game.Rules)));
        Require(game.IsAtTable, $"The game didn't start: {string.Join('\n', game.TakeErrors())}");
        rules = game.Rules;
        return standing!.Value;
    }

    /// <summary>After a wait, so that it meets every moment of what the last move has set going.</summary>
    private void Fidget()
    {
        var second = game.Host.SkipsAnimations ? 6 : (int)(1 / game.Host.FrameLength);
        game.Host.RunFrames(random.OnceIn(2) ? 0 : random.Next(2 * second));
        for (var frames = random.Next(random.OnceIn(8) ? 6 * second : second); frames > 0; frames--)
        {
            Twitch();
            game.Host.RunFrames(1);
        }
    }

    /// <summary>In the settings everything is there to be pressed, but for the ways out: breaks are taken on purpose.</summary>
    private void Twitch()
    {
        // The menus are not its business, nor is another game after this one: it lets go of everything before they take input.
        if (game.IsInMenus || game.Prompts.OfType<EndOfGamePrompt>().Any() || Scenes.Find<TricksEndOfTutorialPromptBehaviour>() is not null)
        {
            BarNextGame();
            while (!fidgets.AreStill)
                fidgets.CalmDown();
            return;
        }

        // While one panel closes, another may open.
        Scenes.FindAll<WaysOut>().ForEach(static ways => ways.gameObject.GetComponentForced<CanvasGroup>().Interactable = false);
        fidgets.Twitch();
    }

    /// <summary>A finger that came down in the very frame in which its button appeared would begin it on being lifted.</summary>
    private static void BarNextGame() => Selectable.All.FirstOrDefault(static button => button.gameObject.Name == "lesson.play")?.Interactable = false;

    private void MoveProperly()
    {
        BarNextGame();
        fidgets.LetGo();
        new ProperMove(game, random).Make(unless: () => IsOver, atChoice: () =>
        {
            mirror.CompareAtRest();
            game.RunUntil(static () => Scenes.FindAll<CardView>().TrueForAll(LiesInItsPile));
        });
    }

    private static bool LiesInItsPile(CardView card) =>
        card.currentPosition?.MoveLayer == MoveLayers.Default && card.parent?.data == card.data?.Parent;

    /// <summary>Leaves the table or closes the program, whatever goes on, and comes back to the game.</summary>
    private void TakeABreak()
    {
        var closes = MayCloseTheProgram(seed) && random.OnceIn(2);
        if (!game.IsAtTable || (!closes && Finder.FindOrThrow<SimpleGameMessageQueue>().GameCompletedRcvd))
            return;

        Breaks++;
        RequireNothingAmiss();
        mirror.LetGo();
        if (closes)
        {
            game.Restart();
            (comparisonsOfEarlierHosts, mirror, fidgets) = (Comparisons, new MirrorCheck(), new Fidgets(game.Host, random));
        }
        else
        {
            RunRestlessly(new ZOVExitMatch(resign: false));
            Require(game.IsAtLandingMenu, $"Leaving did not lead to the landing menu, but to {string.Join(", ", game.Prompts)}.");
        }

        if (rules.IsGameOver() && game.Saves.GetGames().Count == 0)
        {
            game.Run(new ChangeScene(SceneNames.Menus, forced: true));
            return;
        }
        ComeBack();
    }

    /// <summary>The rules save every question to a person, but none within the exchange of gifts, nor all that the computer does.</summary>
    private void ComeBack()
    {
        var (question, left) = (Standing.Question(rules), Standing.Of(rules));
        var (questionNow, resumed) = Start();
        var isSound = question switch
        {
            null => questionNow is null || RandomSetups.Of(seed).DeckType == TricksDeckType.GiftsReplaceTreasures,
            TricksPrompts.ChooseGiftForOther => true,
            _ => resumed == left,
        };
        Require(isSound, $"The game was left at\n{left}\nand went on at\n{resumed}");
    }

    private void RunRestlessly(Command command, Action? atTable = null)
    {
        var isRestless = random.OnceIn(2);
        CommandUtil.Execute(command);
        game.RunUntil(() =>
        {
            if (Finder.TryFind<VeskMatch>()?.Match is not null)
                atTable?.Invoke();
            if (isRestless || game.IsInMenus)
                Twitch();
            else
                fidgets.CalmDown();
            return command.Completed;
        });
    }

    private void RequireNothingAmiss()
    {
        Require(mirror.Disagreement is null, mirror.Disagreement!);
        var errors = game.TakeErrors();
        Require(errors.Count == 0, string.Join('\n', errors));
    }
}
