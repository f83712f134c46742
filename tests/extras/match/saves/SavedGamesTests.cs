/*
 * Checks the list of saved games against real files in the savedgames folder. Restart puts a
 * SaveMetaDataProvider into the scene and initialises it before each test. Game builds the data,
 * Store saves it through the provider and waits, and FileOf gives the path at which the test then
 * spoils a file.
 */
using Stage;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.match.saves;

public sealed class SavedGamesTests : ClientTest
{
    private SaveMetaDataProvider saves = null!;

    private static string Folder => Paths.AppDataPath("savedgames");

    [SetUp]
    public void Restart()
    {
        new SceneObject("Saves") { (saves = new SaveMetaDataProvider()) }.EnterScene();
        saves.Init();
    }

    [Test]
    public void A_list_of_all_games_leaves_a_damaged_one_out()
    {
        Assert.That(All(), Is.Empty);
        var (damaged, sound) = (Game(), Game(turn: 4));
        Store(damaged, sound);
        File.WriteAllText(FileOf(damaged), "{");
        Assert.That(All().Select(game => (game.gameID, game.turnNumber)), Is.EqualTo([(sound.gameID, 4)]));

        List<SaveData> All()
        {
            // The command finishes some frames after it is executed, so Games is read only once
            // Completed is set.
            var reading = new GetLocalSaveGames();
            CommandUtil.Execute(reading);
            Host.RunUntil(() => reading.Completed);
            return reading.Games;
        }
    }

    private static SaveData Game(GameID? id = null, int turn = 0, string scenario = "", string matchType = "Solo")
    {
        var person = new AccountID();
        List<PlayerInfoSaveData> seats = [new() { AccountID = person, ScreenName = "Mira" }, new() { AccountID = new(), ScreenName = "Corvin" }];
        // Without a given ID the game gets a new one, which keeps two games from sharing a file,
        // as the ID is the file name.
        return new SaveData(id ?? new GameID(), new SerializedGameState(), person, [person], turn, 0, 0, seats, scenario, matchType, null);
    }

    private static string FileOf(SaveData game) => Path.Combine(Folder, $"{game.gameID}.json");

    private void Ask(params SaveData[] games)
    {
        foreach (var game in games)
            CommandUtil.Execute(saves.SaveGame(game, new() { ["turn"] = $"{game.turnNumber}" }));
    }

    private void Store(params SaveData[] games)
    {
        Ask(games);
        // A save that was still under way could overwrite what a test writes into the file next.
        Host.RunUntil(() => !saves.IsSaving);
    }
}
