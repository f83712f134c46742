/*
 * Damages saves, the game list, the texts, a setup or a rule, and checks that play goes on or that
 * a message leads back to the menus. Most tests play three choices, do the damage while the game
 * is closed or during its next start, start the same solo game again and compare it with what was
 * noted before. PlayAndClose prepares a save at rest, AssertTold checks the message and dismisses
 * it, and AssertInMenusWith adds that the player has ended in the menus. The tests meet the same
 * save again only because Solo() yields the same game ID at each call.
 */
using System.Text.Json.Nodes;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Vesk;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Whatever breaks, the player goes on or reaches the menus with a message, and no save that can be read is lost.</summary>
public class FailuresTests : MatchTest
{
    private string SaveFile => Path.Combine(Game.SaveFolder, $"{Solo().gameID}.json");

    /// <summary>
    /// The save is cut to its first 500 characters, which leaves JSON that breaks off. The copy
    /// beside it must have exactly that length, which shows that the broken text was kept and not
    /// the save of the new game. The save must hold at least 500 characters, or the range throws.
    /// </summary>
    [Test]
    public void A_damaged_save_is_put_aside_and_a_new_game_begins()
    {
        var file = PlayAndClose();
        Game.Restart(() => File.WriteAllText(file, File.ReadAllText(file)[..500]));

        Game.Start(Solo());

        AssertTold("match.save.damaged");
        Assert.That(File.ReadAllText(file + ".damaged"), Has.Length.EqualTo(500));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    /// <summary>Saves of earlier versions hold messages, and the classes of some may have gone since.</summary>
    [Test]
    public void A_save_with_a_message_that_nobody_knows_any_more_goes_on()
    {
        StartAtChoice(Solo());
        Game.Play(3);
        // Both are read before the restart: the standing is the measure for the resumed game, and
        // the path is used inside the callback.
        var (standing, file) = (Standing.Of(Game.Rules), SaveFile);
        Game.Restart(() =>
        {
            var save = JsonNode.Parse(File.ReadAllText(file))!;
            // The unknown message stands once inside a known SequenceMessage and once on its own,
            // so that reading has to cope with it at both depths.
            foreach (var (_, seen) in save["playerStates"]!.AsObject())
                seen!["displayActions"] = JsonNode.Parse("""[{"name":"SequenceMessage","value":{"msg":{"name":"CardShouted","value":{"loudness":[3]}}}},{"name":"CardShouted","value":{}}]""");
            File.WriteAllText(file, save.ToJsonString());
        });

        StartAtChoice(Solo());

        Assert.That(Standing.Of(Game.Rules), Is.EqualTo(standing));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    /// <summary>
    /// The broken list costs the device its account, which the changed local ID proves. The save
    /// still belongs to the old account, and yet the same cards must be on offer when the game is
    /// resumed.
    /// </summary>
    [Test]
    public void With_a_damaged_list_the_game_goes_on_though_the_device_has_new_accounts()
    {
        StartAtChoice(Solo());
        Game.Play(3);
        var (offered, person) = (Game.Choice!.AvailableSelections.ToList(), AccountUtils.GetLocalAccountID());
        Game.Restart(() => File.WriteAllText(Path.Combine(Game.SaveFolder, "_GameMetaData"), "{\"offl"));
        Assert.That(AccountUtils.GetLocalAccountID(), Is.Not.EqualTo(person));
        Assert.That(Game.TakeErrors(), Is.Not.Empty);

        StartAtChoice(Solo());

        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [Test]
    public void Without_a_folder_to_write_to_the_game_goes_on()
    {
        Game.Restart(() =>
        {
            // A plain file takes the name of the folder, so neither the folder nor anything in it
            // can be created until the file is gone.
            Directory.Delete(Game.SaveFolder, recursive: true);
            File.WriteAllText(Game.SaveFolder, "A file is in the way.");
        });

        StartAtChoice(Solo());
        Assert.That(Game.Play(10), Is.EqualTo(10));
        Game.Leave();

        Assert.That(Game.IsInMenus);
        // Ten choices are played without a place to save them, but the failure may be logged only
        // once, not at each attempt.
        Assert.That(Game.TakeErrors(), Has.Exactly(1).Contain("Could not write"));
    }

    /// <summary>
    /// The texts are spoilt while the game runs, either at the table or with the settings open
    /// above it. The game must end by itself with an explanation, and the next start must find both
    /// the old standing and readable texts.
    /// </summary>
    [Test]
    [Platform(Exclude = "Win", Reason = "There nobody can write into a locked file.")]
    public void When_the_texts_prove_damaged_the_player_reads_why_the_game_ends_and_goes_on_with_it([Values] bool isAsked)
    {
        StartAtChoice(Solo());
        Game.Play(3);
        var standing = Standing.Of(Game.Rules);
        if (isAsked)
            CommandUtil.Execute(new RunSettingsFlow(SettingsPromptTab.General));
        Host.RunFrames(5);

        var texts = Path.Combine(Host.Folders.Persistent, "LocalizationDB.db");
        // Sharing for reading and writing lets this handle open the file although the running game
        // may hold it too.
        using (var file = File.Open(texts, FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            // The first 4096 bytes stay as they are and the rest becomes zeros. The length does
            // not change, so the file still opens and the damage shows only when texts are read.
            file.Position = 4096;
            file.Write(new byte[file.Length - file.Position]);
        }
        Host.RunOutOfMemory();
        Host.RunFrames(5);
        // A text that cannot be read comes out as its own key, with or without arguments, instead
        // of throwing.
        Assert.That((L.LT("table.trump"), L.LT("table.round", 1)), Is.EqualTo(("table.trump", "table.round")));
        Game.RunUntil(() => Host.HasQuit);
        Assert.That(Host.LastWords, Does.Contain("damaged"));
        Assert.That(Game.TakeErrors(), Has.One.Contain("corrupt"));

        Game.Restart();
        StartAtChoice(Solo());
        // Reading "Trump" rather than the key shows that the spoilt texts are no longer in use
        // after the restart.
        Assert.That((Standing.Of(Game.Rules), L.LT("table.trump")), Is.EqualTo((standing, "Trump")));
    }

    /// <summary>
    /// Here the content is intact and only the access fails, so the answer differs from that to a
    /// damaged save: no new game may begin, since its first write would replace a good save. The
    /// exclusive handle is held for the whole start and closed before the text is compared.
    /// </summary>
    [Test]
    public void A_save_that_the_disk_withholds_is_not_overwritten_by_a_new_game()
    {
        var file = PlayAndClose();
        var saved = File.ReadAllText(file);

        using (File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Game.Start(Solo());

        AssertInMenusWith("match.save.unreadable");
        Assert.That(File.ReadAllText(file), Is.EqualTo(saved));
    }

    /// <summary>
    /// The setup asks for 99 cards and carries a foreign account for the first player. A failed
    /// start must leave no trace of either: the audio flag is down, the model knows no game, and
    /// the save and the local account are as before.
    /// </summary>
    [Test]
    public void A_set_up_that_the_rules_refuse_leads_to_the_menus_at_once_and_spares_the_save()
    {
        var file = PlayAndClose();
        var (saved, own) = (File.ReadAllText(file), AccountUtils.GetLocalAccountID());
        var setup = Solo();
        setup.numCardsToDeal = 99;
        setup.players[0].accountID = new AccountID();
        // The command is kept in a variable because its status code is checked after it has run.
        var start = new PlayOfflineMatch(setup);
        var began = Clock.UnscaledTime;

        Game.Run(start);

        Assert.That((start.Status().Code, marro.AudioUtil.MatchStartAudioSkip), Is.EqualTo((PlayMatchCommand.StartFailed, false)));
        Assert.That(MatchModel.Find().GameID, Is.Null);
        Assert.That(Clock.UnscaledTime - began, Is.LessThan(2));
        AssertInMenusWith("match.start.failure");
        Assert.That((File.ReadAllText(file), AccountUtils.GetLocalAccountID()), Is.EqualTo((saved, own)));
    }

    /// <summary>
    /// The file remains valid JSON but lacks its entities, so it can be parsed and fails only when
    /// the state is restored. It is then neither put aside nor replaced, and its text must stay the
    /// same.
    /// </summary>
    [Test]
    public void A_saved_state_that_breaks_the_rules_is_a_failed_start()
    {
        var file = PlayAndClose();
        var save = JsonNode.Parse(File.ReadAllText(file))!;
        Empty(save, "entities");
        File.WriteAllText(file, save.ToJsonString());

        Game.Start(Solo());

        AssertInMenusWith("match.start.failure");
        Assert.That(File.ReadAllText(file), Is.EqualTo(save.ToJsonString()));
    }

    [Test]
    public void A_rule_that_throws_is_told_and_the_game_can_be_continued_from_the_menus()
    {
        StartAtChoice(Solo());
        Game.Play(3);
        var offered = Game.Choice!.AvailableSelections.ToList();

        // The broken rule runs inside the live match, after three choices have been played. What
        // was on offer before it must be on offer again when the game is resumed from its save.
        Game.Rules.Run(MatchThread.MAIN_THREAD, new BrokenRule(Game.Rules));
        AssertTold("match.rules.failure");
        // AssertTold has already closed the message, and the way to the landing menu must follow
        // without further input.
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Host.RunSeconds(1);
        StartAtChoice(Solo());

        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
    }

    /// <summary>
    /// No table is open when the command arrives, so the game ID in it is enough to find the save.
    /// Both the file and its entry in the list must go.
    /// </summary>
    [Test]
    public void A_game_that_a_server_has_ended_loses_its_save_here()
    {
        var file = PlayAndClose();

        Game.Run(new StartMatchFailed(Solo().gameID!, "match.start.failure"));

        Assert.That((File.Exists(file), Game.Saves.GetGames().Count), Is.EqualTo((false, 0)));
    }

    /// <summary>
    /// Removes the member from this object and from objects nested directly in objects, at any
    /// depth. Arrays, plain values and null end the descent:
    /// {"a":{"entities":1},"b":[{"entities":2}]} becomes {"a":{},"b":[{"entities":2}]}.
    /// </summary>
    private static void Empty(JsonNode? node, string member)
    {
        if (node is not JsonObject record)
            return;
        // Removal comes before the loop because a record must not change while it is enumerated.
        // It also spares a walk through the part that is dropped.
        record.Remove(member);
        foreach (var (_, child) in record)
            Empty(child, member);
    }

    /// <returns>The file of the game that was begun.</returns>
    private string PlayAndClose()
    {
        // The restart leaves no table open, so a test can change the file before it starts the
        // game again.
        StartAtChoice(Solo());
        Game.Play(3);
        Game.Restart();
        return SaveFile;
    }

    /// <summary>
    /// The order matters: the message lies over the menus, and AssertTold presses the key that
    /// closes it. Only then can the landing menu be the place reached.
    /// </summary>
    private void AssertInMenusWith(string key)
    {
        Assert.That(Game.IsInMenus);
        AssertTold(key);
        Assert.That(Game.IsAtLandingMenu);
    }

    /// <summary>The message is shown, the log has the cause, and one key gets past it.</summary>
    private void AssertTold(string key)
    {
        Host.RunSeconds(1);
        // Single also fails when two prompts with data are open, so one failure must not be told
        // twice.
        Assert.That(Game.Prompts.OfType<IPromptWithData>().Single().PromptData!.GetOne<DescriptionLookup>().Description, Is.EqualTo(L.LT(key)));
        Assert.That(Game.TakeErrors(), Is.Not.Empty);

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        // Nothing but the landing prompt may remain. At a table there is none at all, which passes
        // as well.
        Assert.That(Game.Prompts.Where(prompt => prompt is not LandingPrompt), Is.Empty);
    }

    /// <summary>
    /// Yields one harmless action first, so the exception comes at the second step, when the rule
    /// is already under way.
    /// </summary>
    private sealed class BrokenRule(Match match) : Vesk.actions.Action(match)
    {
        public override IEnumerable<Vesk.actions.Action> execute()
        {
            yield return Match.Nothing;
            throw new InvalidOperationException("This rule is broken.");
        }
    }
}
