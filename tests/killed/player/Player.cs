using System.Globalization;
using offlineChallenges;
using Tricks.Solo;
using tricks.vesk;
using Vesk.attributes;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.Killed;

/// <summary>
/// Goes on with the game in a folder, or begins it, and plays until it is killed. It writes its saves on another thread, as the
/// real game does, answers a choice only when that is stored, and prints what happens: a word, and where the game stands.
/// </summary>
internal sealed class Player(HeadlessGame game, int seed)
{
    /// <summary>There was no save.</summary>
    public const string Begins = "begins";

    /// <summary>The rules have come to another question, for a person or the computer.</summary>
    public const string Stands = "stands";

    public const string Writes = "writes";

    /// <summary>Nothing waits to be written, and the choice is about to be answered. A pick for a Gift is no choice of its own.</summary>
    public const string Stored = "stored";

    /// <summary>The rules have their winner, so the save may go.</summary>
    public const string Won = "won";

    /// <summary>The results have been reached, and the program ends by itself.</summary>
    public const string Ends = "ends";

    public const string Fails = "fails";

    private const int FramesOfPatience = 2000;

    private readonly Random random = new();
    private string? standing;

    private static void Main(string[] arguments)
    {
        using var game = new HeadlessGame(folder: arguments[0]);
        new Player(game, int.Parse(arguments[1], CultureInfo.InvariantCulture)).Play();
    }

    private static void Tell(string word, string? about = null) => Console.WriteLine($"{word} {about?.ReplaceLineEndings(" ")}");

    private void Play()
    {
        game.Saves.StartWriter = StartWriter;
        game.Host.AroundEachFrame = WatchFrame;
        if (game.Saves.GetGames() is [])
            Tell(Begins);
        var start = new PlayOrContinue(RandomSetups.Of(seed));
        CommandUtil.Execute(start);

        for (var waited = 0; !start.Completed || !game.HasEnded; waited++)
        {
            game.Host.RunFrames(1);
            game.TakeErrors().ForEach(error => Tell(Fails, error));
            if (game.Saves.IsSaving)
            {
                // The disk's time is not the game's.
                Thread.Sleep(1);
                waited--;
            }
            else if (game is { Choice: { } choice, Playable: [_, ..] cards })
            {
                if (!CountsWhatWasPraised())
                    Tell(Fails, $"The achievements don't count what the rules have praised: {standing}");
                if (choice.Kind != TricksPickerKinds.ChooseGiftForOther)
                    Tell(Stored, standing);
                game.Answer(choice.MayAdvance && random.OnceIn(2) ? null : random.OneOf(cards));
                waited = 0;
            }
            else if (waited > FramesOfPatience)
            {
                Tell(Fails, "The game sticks.");
                return;
            }
            else
            {
                game.WhileWaiting(game);
            }
        }
        Tell(Ends);
    }

    /// <summary>
    /// At a choice the table has caught up with the rules. After a kill at the results the folder sees a second game, which no longer counts
    /// for what the first one has completed.
    /// </summary>
    private bool CountsWhatWasPraised()
    {
        var store = Finder.FindOrThrow<OfflineChallenges>();
        if (store.CompletedChallenges > 0)
            return true;

        var person = game.Rules.Players.Find(player => !player.IsAI)!;
        var praised = store.ChallengesActive ? person.GetAttributeValue(JYAttributes.GeneralEvents, null)?.Count ?? 0 : 0;
        return store.Challenges.Sum(row => row.TurnProgress) == praised;
    }

    /// <summary>Also those that an answer runs: the computer is asked in one frame, and may have chosen by the next.</summary>
    private void WatchFrame(Action frame)
    {
        frame();
        TellStanding();
    }

    private Task StartWriter(Action write)
    {
        TellStanding();
        Tell(Writes);
        return Task.Run(write);
    }

    private void TellStanding()
    {
        if (Finder.TryFind<VeskMatch>()?.Match is not TricksMatch rules || Standing.Of(rules) == standing)
            return;
        Tell(Stands, standing = Standing.Of(rules));
        if (rules.IsGameOver())
            Tell(Won);
    }
}
