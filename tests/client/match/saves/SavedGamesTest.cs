/*
 * Gives tests a provider of saved games over a real folder. Restart runs before each test and can
 * be called again within one, which puts a new provider over the files that the last one left, as
 * the next run of the program would. Game makes the data, Ask starts the saves, and Store also
 * runs the host until none is under way.
 */
using Stage;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.match.saves;

/// <summary>A folder of saved games, at first without any.</summary>
public abstract class SavedGamesTest : ClientTest
{
    protected static string Folder => Paths.AppDataPath("savedgames");

    protected SaveMetaDataProvider Saves { get; private set; } = null!;

    [SetUp]
    public void Restart()
    {
        new SceneObject("Saves") { (Saves = new SaveMetaDataProvider()) }.EnterScene();
        Saves.Init();
    }

    protected static SaveData Game(GameID? id = null, int turn = 0, string scenario = "", string matchType = "Solo")
    {
        var person = new AccountID();
        List<PlayerInfoSaveData> seats = [new() { AccountID = person, ScreenName = "Mira" }, new() { AccountID = new(), ScreenName = "Corvin" }];
        return new SaveData(id ?? new GameID(), new SerializedGameState(), person, [person], turn, 0, 0, seats, scenario, matchType, null);
    }

    protected static string FileOf(SaveData game) => Path.Combine(Folder, $"{game.gameID}.json");

    /// <summary>Has them saved, without waiting for it.</summary>
    protected void Ask(params SaveData[] games)
    {
        foreach (var game in games)
            CommandUtil.Execute(Saves.SaveGame(game, new() { ["turn"] = $"{game.turnNumber}" }));
    }

    /// <summary>
    /// Ends when IsSaving turns false, which a refused write reaches too, so a return does not
    /// prove that a file exists.
    /// </summary>
    protected void Store(params SaveData[] games)
    {
        Ask(games);
        Host.RunUntil(() => !Saves.IsSaving);
    }
}
