/*
 * Runs the command that shows a finished game's results and checks that "OK" leads on to the list
 * of running games, with no other screen left open.
 */
using System.Collections;
using ravirorade.menus;
using Vesk;
using vorn.match;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace Tests;

public sealed class ShowMatchResultsTests : OlderGameTest
{
    [Test]
    public void The_results_of_a_listed_game_give_way_to_the_list()
    {
        Open();
        LogInMira();
        CommandUtil.Execute(new InWords(new SaveMetaData { gameResults = "You win." }));
        Assert.That(AwaitScreen<OkDialog>().message.Text, Is.EqualTo("You win."));
        Press("OK");
        AwaitScreen<ContinueGameMenu>();
        Assert.That(Showing, Has.Count.EqualTo(1));
    }

    /// <summary>
    /// Supplies the dialog for the results, so the test can read the text of the saved data word
    /// for word in an OkDialog.
    /// </summary>
    private sealed class InWords(SaveMetaData game) : ShowMatchResults(game)
    {
        protected override IEnumerator showMatchResultsDialog(string? results)
        {
            var dialog = Finder.FindOrThrow<OkDialog>();
            // The dialog is handed to the base class's field before it is shown; the returned
            // enumerator then runs until "OK" is pressed.
            resultsDialog = dialog;
            dialog.WithMessage(results!, "");
            return dialog.ShowUntilOk();
        }
    }
}
