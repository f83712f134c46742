/*
 * Plays seeded games on a disk that refuses and recovers at random, and counts saves that were
 * lost although the player was told nothing. The seeds are spread over lanes, and each game
 * belongs to one Doubter. It plays a few moves, notes where the game stands, breaks off in one of
 * three ways, comes back and compares. ComeBack keeps the tally, which Run adds up over all lanes.
 */
using System.Diagnostics;
using Stage;
using Tests;
using Tricks.Solo;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.utils.ids;
using zyv.core.ui.prompt.prompts;

namespace Benchmarks.game;

/// <summary>
/// Plays two hundred games on a <see cref="ReluctantDisk"/> that changes its mood at any moment, while the player leaves, closes the
/// window, or loses power. What the game hasn't called unsaved must be there at the next start. <c>disk 17</c> plays one seed again.
/// </summary>
public sealed class FullDisk : IBenchmark
{
    private const int Games = 200;
    /// <summary>
    /// Number of lanes and step between a lane's seeds in one; the two must agree, or seeds would
    /// be skipped or played twice.
    /// </summary>
    private const int LaneCount = 3;

    public string Name => "disk";
    public string Summary => "two hundred games on a disk that fills up, turns read-only and recovers: is one lost that was called saved?";

    public void Run()
    {
        var (first, last) = Lanes.Seeds(Games);
        var watch = Stopwatch.StartNew();
        // Without a result from the lanes there is nothing to add up, and Run ends without a
        // figure.
        if (Lanes.Share(LaneCount, first, last, from => PlayLane(from, last)) is not { } lanes)
            return;

        var all = lanes.SelectMany(lane => lane).ToList();
        // Both ends count: from 17 to 17 is one game.
        var games = last - first + 1;
        Soundness.Check(all.Count == games && all.TrueForAll(game => game.IsSound), "not every game came to its end");
        // A full run without a single warning would prove nothing about a bad disk. One seed alone
        // may well pass without one, so it is let off.
        Soundness.Check(games < Games || all.Sum(game => game.Warned) > 0, "the disk was never in the way");
        var lost = all.Sum(game => game.Lost);
        Console.WriteLine($"{all.Sum(game => game.Promised):N0} times the player was told that all is saved, {all.Sum(game => game.Warned):N0} times that it isn't.");
        Console.WriteLine($"{lost} saved games were lost in {games} games; {watch.Elapsed.TotalMinutes:0.0} minutes");
        if (lost > 0)
            Environment.ExitCode = 1;
    }

    private static List<Tally> PlayLane(int first, int last)
    {
        List<Tally> games = [];
        // With three lanes, the one that starts at 2 plays 2, 5, 8 and so on.
        for (var seed = first; seed <= last; seed += LaneCount)
        {
            using var player = new Doubter(seed);
            var isSound = Lanes.IsSound(seed, player.Game, player.Play);
            // The tally is taken even from a game that wasn't sound, so what it lost until then
            // still counts.
            games.Add(player.Tally with { IsSound = isSound });
        }
        return games;
    }

    private readonly record struct Tally(bool IsSound, int Promised, int Warned, int Lost);

    /// <summary>Plays one game, and checks after each break what it was told before.</summary>
    private sealed class Doubter : IDisposable
    {
        /// <summary>
        /// Bounds the length of a game: after twelve breaks it is played to its end without
        /// another.
        /// </summary>
        private const int MostBreaks = 12;

        private readonly int seed;
        private readonly Random random;
        /// <summary>
        /// The last folder is the one in use. Each loss of power adds one, and the older ones are
        /// kept until Dispose deletes them all.
        /// </summary>
        private readonly List<DirectoryInfo> folders = [Lanes.NewPlayerFolder()];
        private ReluctantDisk disk;

        public Doubter(int seed)
        {
            (this.seed, random) = (seed, new Random(seed));
            Game = new HeadlessGame(folders[0].FullName);
            disk = new ReluctantDisk(folders[0].FullName);
        }

        public HeadlessGame Game { get; private set; }

        public Tally Tally { get; private set; }

        /// <summary>Every third game is for two.</summary>
        private TricksMatchInitData Setup
        {
            get
            {
                // Built anew at each call, but the seed and the target score are the same each
                // time, so a game that is started again gets the rules it began with.
                var setup = seed % 3 == 0 ? Setups.PassAndPlay() : Setups.Solo();
                (setup.randomSeed, setup.victoryScore) = (seed, TricksGameLength.Short.PointsForGameLength());
                return setup;
            }
        }

        /// <summary>
        /// Taken from a fresh setup, so finding the save relies on Setups giving the same gameID
        /// each time.
        /// </summary>
        private GameID ID => Setup.gameID!;

        public void Play()
        {
            Game.Start(Setup);
            // Has no end condition of its own: the loop is left when RunToChoice finds no further
            // choice, which means that the game is over.
            for (var breaks = 0; ; breaks++)
            {
                // Between 1 and 19 moves, as the upper bound of Next is excluded. Before each move
                // the disk may change its mood, with a chance of one in four.
                for (var moves = random.Next(1, 20); moves > 0 && Game.RunToChoice(); moves--)
                {
                    if (random.OnceIn(4))
                        disk.Mood = random.OneOf<Mood>();
                    Game.Play(choices: 1, random);
                }
                if (!Game.RunToChoice())
                    break;
                if (breaks < MostBreaks)
                    TakeABreak();
            }

            Game.ConfirmResults();
            // With null for the standing, ComeBack neither starts the game nor counts anything;
            // the restart only serves to look for a save that should be gone.
            Restart(saved: null);
            if (Game.Saves.GetSaveForGame(ID) is not null)
                throw new InvalidOperationException("The game was over, and came back.");
        }

        public void Dispose()
        {
            Game.Dispose();
            folders.ForEach(folder => folder.Delete(recursive: true));
        }

        private void TakeABreak()
        {
            // Waits for a save that is under way, so that the standing and the word about it
            // belong to the same moment.
            Game.RunUntil(() => !Game.Saves.IsSaving);
            Game.Host.RunFrames(1);
            var standing = Standing.Of(Game.Rules);
            switch (random.Next(3))
            {
                case 0:
                    // Asked before leaving, because this is what the player was told at the time.
                    var isUnsaved = Game.Saves.IsUnsaved(ID);
                    Game.Leave();
                    ComeBack(standing, "after leaving", isUnsaved, isInMemory: true);
                    break;
                case 1:
                    Restart(standing);
                    break;
                default:
                    LosePower(standing);
                    break;
            }
        }

        /// <summary>By the window's cross. The disk may change its mood once more while a question is open.</summary>
        private void Restart(string? saved)
        {
            Game.Host.Quit();
            // Quitting ends in one of two ways, at once or with a question, and the loop has to
            // wait for whichever comes.
            Game.RunUntil(() => Game.Host.HasQuit || Game.Prompts.OfType<ConfirmOrDenyPrompt>().Any());
            var question = Game.Host.HasQuit ? null : Game.Prompts.OfType<ConfirmOrDenyPrompt>().First();
            // To be read, it must have opened.
            Game.Host.RunFrames(5);
            // Only a question whose words begin with "Your game" counts as a warning. Closing
            // without a question is a promise that all is saved.
            var isWarned = question is not null && OnScreen.Words.Exists(static words => words.StartsWith("Your game", StringComparison.Ordinal));
            // In half of the cases the disk recovers before the answer. The break still counts as
            // warned, so it is not held against the game if the save fails after all.
            if (question is not null && random.OnceIn(2))
                disk.Mood = Mood.Willing;
            question?.Resolve(true);
            Game.Restart();
            ComeBack(saved, "after closing the window", isWarned);
        }

        /// <summary>What the disk holds at this moment is all that is left.</summary>
        private void LosePower(string standing)
        {
            // Read before the copy is made, since a save that succeeds later doesn't reach the
            // copy.
            var isWarned = Game.Saves.IsUnsaved(ID);
            // The files are copied while the old game still lives, so whatever it writes when it
            // is disposed of can't get into the new folder. Links are left out.
            var (old, copy) = (folders[^1], Lanes.NewPlayerFolder());
            folders.Add(copy);
            foreach (var file in old.EnumerateFiles("*", SearchOption.AllDirectories).Where(static file => file.LinkTarget is null))
            {
                var place = Path.Combine(copy.FullName, Path.GetRelativePath(old.FullName, file.FullName));
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                file.CopyTo(place);
            }
            Game.Dispose();
            Game = new HeadlessGame(copy.FullName);
            // The new disk takes over the old one's mood: a loss of power doesn't mend a full
            // disk.
            disk = new ReluctantDisk(copy.FullName) { Mood = disk.Mood };
            ComeBack(standing, "after a loss of power", isWarned);
        }

        /// <param name="isInMemory">What the disk has refused is there all the same.</param>
        private void ComeBack(string? standing, string how, bool isWarned, bool isInMemory = false)
        {
            if (standing is null)
                return;
            Game.Start(Setup);
            Game.RunToChoice();
            // A different standing is a loss if nothing was said, or if the game was still in
            // memory. After a warning and a restart, it is the loss that was announced, and isn't
            // counted.
            var isLost = (!isWarned || isInMemory) && Standing.Of(Game.Rules) != standing;
            if (isLost)
                Console.Error.WriteLine($"Seed {seed}, {how}: it was left at\n{standing}\nand went on at\n{Standing.Of(Game.Rules)}");
            // Each break adds one to either Promised or Warned. A game lost after leaving with a
            // warning therefore counts under both Warned and Lost.
            Tally = Tally with
            {
                Promised = Tally.Promised + (isWarned ? 0 : 1),
                Warned = Tally.Warned + (isWarned ? 1 : 0),
                Lost = Tally.Lost + (isLost ? 1 : 0),
            };
        }
    }
}
