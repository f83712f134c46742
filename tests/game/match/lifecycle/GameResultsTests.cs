/*
 * Runs GameResultsCommand with made-up results and checks the list of players, the fate of the
 * save and the way back to the landing menu. One test takes the normal course, with or without a
 * table; the other removes the object that counts progress, so that the command meets an error.
 */
using offlineChallenges;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;

namespace Tests;

public class GameResultsTests : MatchTest
{
    [Test]
    public void Plain_results_delete_the_save_and_are_listed_over_the_menus_with_the_winners_first([Values] bool atTable)
    {
        if (atTable)
            StartAtChoice(Solo());

        // Ann, Bob and Cy go in; Bob, Cy and Ann come out, as winners move up but keep their
        // order. The "<b>" must appear as typed, not as markup.
        Game.Run(new GameResultsCommand(new() { results = [Entry("Ann", false), Entry("<b>Bob", true), Entry("Cy", true)] }));
        Host.RunSeconds(1);

        var names = Scenes.Find<GameResultsPromptBehaviour>()!.playerEntryContainer!.gameObject.GetAllBelow<Label>().Select(label => (label.Text, label.IsRaw));
        Assert.That(names, Is.EqualTo([("<b>Bob", true), ("Cy", true), ("Ann", true)]));
        Assert.That((Game.IsInMenus, Game.Saves.GetGames().Count), Is.EqualTo((true, 0)));

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void A_game_whose_progress_cannot_be_counted_keeps_its_save_and_still_leads_to_the_menus()
    {
        StartAtChoice(Solo());
        // Without this object the count fails, which must log one error and keep the save.
        Finder.FindOrThrow<OfflineChallenges>().DestroyNow();

        Game.Run(new GameResultsCommand(new() { results = [Entry("Ann", true)] }));
        Host.RunSeconds(1);
        Assert.That((Game.TakeErrors().Count, Game.Saves.GetGames().Count), Is.EqualTo((1, 1)));

        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        Assert.That(Game.IsAtLandingMenu);
    }

    private static ZOVGameResultsEntry Entry(string name, bool isWinner) => new() { PlayerName = new LocalizableText(name), Winner = isWinner };
}
