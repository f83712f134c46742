/*
 * Checks what saved games survive: restarts, merged requests, deletions, a quit, and files that
 * the disk refuses, withholds or gives back damaged. A typical test stores games, disturbs the
 * folder or holds the writer with HeldWriter, and compares what the provider offers with what lies
 * on disk. Restart in between separates what was only in memory from what was written. A directory
 * at the path ending in ".new" makes a write fail, and a file opened without sharing makes a read
 * fail.
 */
using Vesk;
using Vesk.json;
using Vesk.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using RulesRoutines = Utils.commands.CommandUtil;

namespace Tests.match.saves;

public sealed class SavedGamesTests : SavedGamesTest
{
    private static string ListFile => Path.Combine(Folder, "_GameMetaData");

    [Test]
    public void Four_offline_accounts_are_made_once_and_outlive_all_games()
    {
        // The range runs from -1 to 4. Both ends lie outside the four accounts and give
        // Guid.Empty, so four accounts and one shared empty value make the 5 distinct ones below.
        var accounts = Enumerable.Range(-1, 6).Select(Saves.GetOfflineGuid).ToList();
        Store(Game());
        Saves.ClearSaves();
        Restart();

        Assert.That(accounts.Distinct().Count(), Is.EqualTo(5));
        Assert.That((accounts[0], accounts[5]), Is.EqualTo((Guid.Empty, Guid.Empty)));
        Assert.That(Enumerable.Range(-1, 6).Select(Saves.GetOfflineGuid), Is.EqualTo(accounts));
        // The list has to outlive ClearSaves because it also holds the offline accounts.
        Assert.That(Directory.GetFiles(Folder).Select(Path.GetFileName), Is.EqualTo(new[] { "_GameMetaData" }));
        Assert.That(File.ReadAllText(ListFile), Does.Contain($"\"offlineIDs\":[\"{accounts[1]}\"").And.Contain("\"gamesMeta\":{}"));
    }

    [Test]
    public void The_next_run_finds_a_game_by_id_scenario_and_kind()
    {
        var (solo, shared) = (Game(turn: 4, scenario: "Challenge01"), Game(matchType: "PassAndPlay"));
        Store(solo, shared);
        Restart();

        var entry = Saves.GetSaveForGame(solo.gameID!)!;
        Assert.That((entry.gameName, entry.options!["turn"], entry.names![1].username), Is.EqualTo(("OfflineSaveGame", "4", "Corvin")));
        Assert.That(Saves.GetFirstMatchOfType(zyv.core.match.MatchType.PassAndPlay)!.gameID, Is.EqualTo(shared.gameID));
        // Challenge01 belongs to the Solo game, and a PassAndPlay game exists too, but no entry
        // matches both, so the pair must find nothing.
        Assert.That(Saves.GetMetaDataForScenarioKeyAndMatchType("Challenge01", "PassAndPlay"), Is.Null);

        var loaded = Saves.GetGameContainingScenarioKey("Challenge01")!;
        Assert.That(loaded.turnNumber, Is.EqualTo(4));
        Assert.That(Logged, Is.Empty);
    }

    [TestCase(false, 0)]
    [TestCase(true, 1)]
    public void What_a_person_saw_last_stays_with_the_rules_unless_files_are_to_hold_it(bool saveLocalFile, int expected)
    {
        Saves.saveLocalFile = saveLocalFile;
        var game = Game();
        var seen = game.playerStates!.Values.Single();
        seen.displayActions!.Add(new PostMulligan());

        Store(game);

        var stored = Saves.GetFirstGame()!.playerStates!.Values.Single();
        Assert.That((stored.lastState is null, stored.displayActions!.Count), Is.EqualTo((!saveLocalFile, expected)));
        // The game that was handed in is still being played, so it must keep its lastState and its
        // one action whatever is left out of the stored one.
        Assert.That((seen.lastState is null, seen.displayActions!.Count), Is.EqualTo((false, 1)));
    }

    [Test]
    public void Requests_merge_within_one_game_only()
    {
        using var writer = new HeldWriter(Saves);
        var (first, other) = (Game(turn: 1), Game(turn: 9));
        Ask(first);
        // These frames let the write of turn 1 begin. Without them it could merge with the later
        // requests for the same game, and the count of passes would drop.
        Host.RunFrames(2);
        Ask(Game(first.gameID, turn: 2), other, Game(first.gameID, turn: 3));
        Assert.That(RulesRoutines.Paused);

        writer.Release();
        Host.RunUntil(() => writer.HasEnded && !Saves.IsSaving);

        // One pass is the held turn 1, one is turns 2 and 3 merged into the newest, and one is the
        // other game, which came between those two and must not be swallowed by them.
        Assert.That(writer.Passes, Is.EqualTo(3));
        Assert.That((StoredTurn(first), StoredTurn(other), RulesRoutines.Paused), Is.EqualTo((3, 9, false)));
    }

    [Test]
    public void A_save_goes_on_when_the_command_that_asked_is_dropped()
    {
        var game = Game(turn: 2);
        var request = Saves.SaveGame(game, []).AsCommand();
        // One step is enough to hand the request over. Disposing of the enumerator then plays the
        // part of a dropped command, after which the file must still appear and the pause must
        // still end.
        request.MoveNext();
        request.Dispose();
        Host.RunFrames(3);

        Assert.That((StoredTurn(game), RulesRoutines.Paused), Is.EqualTo((2, false)));
    }

    [Test]
    public void A_deleted_game_stays_gone([Values] bool wasStored, [Values] bool isBeingWritten)
    {
        var game = Game();
        if (wasStored)
        {
            Store(game);
            // A leftover of an interrupted write has to go along with its game, since the last
            // check allows a single file, the list.
            File.WriteAllText(FileOf(game) + ".new", "left by a kill");
        }
        using var writer = new HeldWriter(Saves);
        if (isBeingWritten)
        {
            Ask(game);
            Host.RunFrames(2);
        }
        // This request is still waiting when the deletion comes, behind a held write if there is
        // one. It must be dropped, or it would bring the game back.
        Ask(game);

        var status = new DeleteStatus();
        CommandUtil.Execute(Saves.DeleteSaveGame(game, legacy: false, status));
        Host.RunFrames(5);
        Assert.That(Saves.GetGames(), Is.Empty);
        // The writer is let go only after the deletion was asked for, so a pass that ends late
        // gets its chance to put the file back.
        writer.ReleaseSoon();
        Saves.gameObject.Destroy();
        Host.RunFrames();
        Restart();

        // A request that was merely waiting leaves nothing to delete, so with neither a stored
        // file nor a write under way the status stays false.
        Assert.That(status.deleted, Is.EqualTo(wasStored || isBeingWritten));
        Assert.That(Saves.GetGames(), Is.Empty);
        Assert.That(Directory.GetFiles(Folder), Has.Length.EqualTo(1));
    }

    [Test]
    public void A_new_game_under_the_id_of_one_whose_deletion_still_waits_is_kept()
    {
        using var writer = new HeldWriter(Saves);
        var old = Game(turn: 9);
        Ask(old);
        Host.RunFrames(2);
        CommandUtil.Execute(Saves.DeleteSaveGame(old));
        // The new game has the lower turn, so the order of the requests has to decide what is
        // kept, not the turn number. The deletion that still waits concerns only what was asked
        // before it.
        Ask(Game(old.gameID, turn: 1));

        writer.Release();
        Host.RunUntil(() => writer.HasEnded && !Saves.IsSaving);

        Assert.That((Saves.GetFirstGame()!.turnNumber, StoredTurn(old)), Is.EqualTo((1, 1)));
    }

    [Test]
    public void A_game_goes_on_from_its_newest_state_though_the_disk_has_refused_that()
    {
        var game = Game(turn: 1);
        Store(game);
        Directory.CreateDirectory(FileOf(game) + ".new");
        Store(Game(game.gameID, turn: 2));

        // The write fails at the ".new" path, so the finished file still holds turn 1, while the
        // provider goes on from turn 2 in memory.
        Assert.That((Saves.GetFirstGame()!.turnNumber, StoredTurn(game)), Is.EqualTo((2, 1)));
        Assert.That(Logged, Has.Exactly(1).Contain("Could not write"));
    }

    [Test]
    public void A_quit_writes_what_still_waits()
    {
        Managers.Add(new ExitApplicationControl());
        using var writer = new HeldWriter(Saves);
        var game = Game(turn: 1);
        Ask(game);
        Host.RunFrames(2);
        Ask(Game(game.gameID, turn: 2));

        // Arranged before the quit, which has to wait for the held pass of turn 1 and then for
        // turn 2 behind it. If it waited only for the pass under way, turn 1 would remain on disk.
        writer.ReleaseSoon();
        ExitApplicationControl.GlobalForceQuit();
        Host.RunUntil(() => Host.HasQuit);

        Assert.That(StoredTurn(game), Is.EqualTo(2));
    }

    [Test]
    public void A_game_that_the_disk_refuses_goes_on_from_memory_but_not_in_the_next_run()
    {
        var game = Game(turn: 5);
        Directory.CreateDirectory(FileOf(game) + ".new");
        Store(game);
        Store(Game());

        Assert.That((Saves.GetGames().Count, Saves.IsUnsaved(game.gameID!), Saves.GetFirstGame()!.turnNumber), Is.EqualTo((2, true, 5)));
        // Saving the second game gives the refused one another try, which fails again. The log
        // must still hold one message, not one for each attempt.
        Assert.That(Logged, Has.Exactly(1).Items.And.All.Contain("Could not write"));
        Restart();
        Assert.That(Saves.GetGames(), Has.Count.EqualTo(1));
    }

    /// <summary>
    /// Once the obstacle is gone, three occasions must each lead to a new attempt: time passing
    /// without any call, the save of another game, and the quit. The restart afterwards shows that
    /// the turn comes from the file and not from memory.
    /// </summary>
    [Test]
    public void What_the_disk_has_refused_is_offered_again([Values("by itself", "with another game", "at the quit")] string when)
    {
        var game = Game(turn: 5);
        var obstacle = Directory.CreateDirectory(FileOf(game) + ".new");
        Store(game);

        obstacle.Delete();
        if (when == "at the quit")
            CommandUtil.Execute(Saves.HandleBlockingApplicationQuit());
        else if (when == "with another game")
            Store(Game());
        else
            Host.RunSeconds(6);

        Assert.That(Saves.HasUnsavedGames, Is.False);
        Restart();
        Assert.That(Saves.LoadDataFromMeta(Saves.GetSaveForGame(game.gameID!)!)!.turnNumber, Is.EqualTo(5));
    }

    [Test]
    public void A_game_that_ends_on_a_full_disk_stays_gone()
    {
        var game = Game();
        Store(game);
        // This keeps the list from being rewritten while the game's own file can still be deleted.
        // The next run must therefore not offer a game on the word of an old list alone.
        Directory.CreateDirectory(ListFile + ".new");
        CommandUtil.Execute(Saves.DeleteSaveGame(game));
        Restart();

        Assert.That(Saves.GetGames(), Is.Empty);
    }

    [Test]
    public void A_game_that_ends_while_nothing_can_be_deleted_goes_as_soon_as_it_can([Values] bool anotherFollows)
    {
        var game = Game(turn: 5);
        Store(game);
        using var writer = new HeldWriter(Saves);
        using (new ReadOnlyFolder(Folder))
        {
            CommandUtil.Execute(Saves.DeleteSaveGame(game));
            // The game disappears for the player at once, although its file cannot be removed yet.
            // The deletion stays owed until the folder can be changed again.
            Assert.That((Saves.GetGames().Count, File.Exists(FileOf(game))), Is.EqualTo((0, true)));
            if (anotherFollows)
                Ask(Game(game.gameID, turn: 1));
            Host.RunFrames(2);
        }
        writer.Release();
        Host.RunUntil(() => writer.HasEnded && !Saves.IsSaving);
        CommandUtil.Execute(Saves.HandleBlockingApplicationQuit());
        Restart();

        // Without a successor the old turn 5 must not come back. With one, the late deletion must
        // spare turn 1, which now has the same ID and so the same path.
        Assert.That(Saves.GetFirstGame()?.turnNumber, Is.EqualTo(anotherFollows ? 1 : null));
    }

    [TestCase("")]
    [TestCase("{}")]
    [TestCase("{\"gameID\":")]
    [TestCase("{\"gameID\":\"ID\"}")]
    public void A_damaged_game_is_kept_aside_and_costs_only_itself(string text)
    {
        var (damaged, sound) = (Game(), Game());
        Store(damaged, sound);
        // Only the last case contains the placeholder. It becomes well-formed JSON with the right
        // ID and nothing else, so neither parsing nor a comparison of IDs is enough to find the
        // damage.
        File.WriteAllText(FileOf(damaged), text = text.Replace("\"ID", $"\"{damaged.gameID}"));

        // The first call meets the damaged game, gives null and puts the file aside. The second
        // call then reaches the sound one.
        Assert.That(Saves.GetFirstGame(), Is.Null);
        Assert.That(Saves.GetFirstGame()!.gameID, Is.EqualTo(sound.gameID));
        Assert.That(File.ReadAllText(FileOf(damaged) + ".damaged"), Is.EqualTo(text));
    }

    /// <summary>
    /// The cases are broken JSON, missing members, the same account twice, and a single account
    /// beside a null entry. Each counts as damage to the whole list, so the games are found from
    /// their own files and the accounts are filled up to four again.
    /// </summary>
    [TestCase("[")]
    [TestCase("{}")]
    [TestCase("""{"offlineIDs":["6f9619ff-8b86-d011-b42d-00c04fc964ff","6f9619ff-8b86-d011-b42d-00c04fc964ff"],"gamesMeta":{}}""")]
    [TestCase("""{"offlineIDs":["6f9619ff-8b86-d011-b42d-00c04fc964ff"],"gamesMeta":{"6f9619ff-8b86-d011-b42d-00c04fc964ff":null}}""")]
    public void A_damaged_list_is_kept_aside_and_its_games_are_found_again(string text)
    {
        var game = Game(turn: 3);
        Store(game);
        File.WriteAllText(ListFile, text);
        Restart();

        Assert.That(Saves.GetFirstGame()!.turnNumber, Is.EqualTo(3));
        Assert.That(Saves.GetOfflineGuid(3), Is.Not.EqualTo(Guid.Empty));
        Assert.That(File.ReadAllText(ListFile + ".damaged"), Is.EqualTo(text));
    }

    [Test]
    public void A_game_that_the_disk_withholds_keeps_its_file_and_its_entry()
    {
        var game = Game(turn: 3);
        Store(game);

        // A locked file is not a damaged one. It may be neither put aside nor struck from the
        // list, or the second call, after the lock is gone, would find nothing.
        using (File.Open(FileOf(game), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.That(Saves.GetFirstGame(), Is.Null);

        Assert.That(Saves.GetFirstGame()!.turnNumber, Is.EqualTo(3));
    }

    [Test]
    public void A_list_that_the_disk_withholds_is_not_overwritten_and_no_game_is_lost()
    {
        var account = Saves.GetOfflineGuid(0);
        Store(Game());
        // Only the restart falls within the lock, so the provider starts without its list. The
        // Store that follows must not write a fresh list over the old one, which would cost the
        // first account and the first game.
        using (File.Open(ListFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Restart();
        Store(Game());
        Restart();

        Assert.That((Saves.GetOfflineGuid(0), Saves.GetGames().Count), Is.EqualTo((account, 2)));
    }

    /// <summary>Both may come from a backup that belongs to somebody else. Unlisted, the game would be overwritten by the next of its kind.</summary>
    [Test]
    public void A_game_that_the_disk_withholds_along_with_the_list_is_found_again()
    {
        var game = Game(turn: 3);
        Store(game);
        File.WriteAllText(ListFile, "");
        using (File.Open(FileOf(game), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Restart();
            // With an empty list and a locked file, only the file's name still tells of the game,
            // and that must be enough for an entry.
            Assert.That(Saves.GetSaveForGame(game.gameID!), Is.Not.Null);
        }
        Restart();

        // The two names are the seats stored in the file, so they show that the bare entry was
        // filled in once the file could be read.
        Assert.That(Saves.GetFirstMatchOfType(zyv.core.match.MatchType.Solo)?.names, Has.Count.EqualTo(2));
    }

    [Test]
    public void What_is_put_aside_never_takes_the_place_of_what_was_put_aside_before()
    {
        var game = Game();
        foreach (var turn in (int[])[1, 2, 3])
        {
            Store(Game(game.gameID, turn));
            // Each round puts a file of the same ID aside, so a fixed target name would leave only
            // the last of the three turns.
            Assert.That(Saves.PutAside(Saves.GetSaveForGame(game.gameID!)!));
        }
        Restart();

        var aside = Directory.GetFiles(Folder, "*.unreadable").Select(file => JSON.Deserialize<SaveData>(File.ReadAllText(file))!.turnNumber);
        Assert.That(aside, Is.EquivalentTo([1, 2, 3]));
        Assert.That(Saves.GetGames(), Is.Empty);
    }

    [Test]
    public void A_game_under_its_old_name_is_taken_over_only_on_request([Values] bool supported)
    {
        var game = Game(turn: 7, scenario: "Challenge02");
        Store(game);
        File.Move(FileOf(game), Path.Combine(Folder, $"SaveGame-Challenge02-{game.gameID}.json"));
        Prefs.SupportLegacySaveFiles.SetWithoutSave(supported);

        Assert.That(Saves.GetFirstGame()?.turnNumber, Is.EqualTo(supported ? 7 : null));
        // Without support nothing lies at the expected path, so the entry goes as well. With
        // support the game is found at its new path and stays listed.
        Assert.That((Saves.GetGames().Count == 1, File.Exists(FileOf(game))), Is.EqualTo((supported, supported)));
    }

    /// <summary>
    /// Reads the file itself, past the provider, so that a state held only in memory cannot pass
    /// for a written one. It throws if the file is missing.
    /// </summary>
    private static int StoredTurn(SaveData game) => JSON.Deserialize<SaveData>(File.ReadAllText(FileOf(game)))!.turnNumber;
}
