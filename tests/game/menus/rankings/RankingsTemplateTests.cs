/*
 * Shows the rankings with made-up data in the running game, without a login or a service. Open
 * starts the game, puts the prompt from Rankings on the current modal and waits until it stands;
 * the tests then press its buttons or take pictures of it.
 */
using Stage;
using Stage.UI;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class RankingsTemplateTests : WholeGameTest
{
    [Test]
    public void Any_device_changes_between_everyone_and_friends_and_the_players_own_place_stays_in_sight([Values] With device)
    {
        Open(players: 24);
        Assert.That(Words, Is.SupersetOf(["Bastian", "2,163 points", "<b>Ida</b>", "38"]));
        Assert.That(Words.Count(word => word == "Mira"), Is.EqualTo(2), "marked in the list, and below it");
        // Names are the players' own words, so a "<b>" in them must appear as written and not turn
        // the letters bold.
        Assert.That(Scenes.FindAll<Label>().Where(label => label.Text.Contains('<')).Select(label => label.IsRaw), Is.All.True);

        Press("Friends", device);
        Host.RunFrames(2);
        Assert.That(Words, Is.SupersetOf(["Mira", "132 points", "There's still room here."]).And.Not.Contain("Bastian"));

        Press("Everyone", device);
        Press("back", device);
        Game.RunUntil(() => Game.IsAtLandingMenu);
    }

    [Explicit("Leaves artifacts/pictures/rankings-*.png, to be looked at.")]
    [Test]
    public void Pictures([Values(1024, 1280, 2560)] int width, [Values(0, 1, 6, 24)] int players)
    {
        // The height follows from the width at 8 to 5: 1280 gives 800.
        BeforeEachStart = host => (host.Screen.Width, host.Screen.Height) = (width, width * 5 / 8);
        Open(players, "Maximiliane Hohenstaufen");
        Host.RunSeconds(1);
        SavePicture($"rankings-{players}");
    }

    private void Open(int players, string ownName = "Mira")
    {
        Start();
        CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Modal, Rankings.Prompt(players, ownName)));
        Await<FlavoredDismissablePrompt>();
    }
}
