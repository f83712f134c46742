/*
 * Opens the rankings through the login, with scores that lie at the service, and checks ties,
 * failures and late friends. OpenAfterLogin gives the tests the same start: three scored accounts
 * beside the player's own, and the rankings on the screen. Faults are set on Services only after
 * that, so that they meet a player who is already signed in.
 */
using ravirorade.menus;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Menus;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>From the first menu to the rankings and back, by keys alone.</summary>
public sealed class RankingsFlowTests : AccountTest
{
    [Test]
    public void Players_who_share_a_place_and_a_name_each_have_theirs_and_the_players_own_is_marked()
    {
        OpenAfterLogin();
        Assert.That(Words, Is.SupersetOf(["Corvin", "300 points"]));
        // Two accounts are called Adamine, while the player's one name stands both in the list and
        // below it.
        Assert.That((Words.Count(word => word == "Adamine"), Words.Count(word => word == "Mirabelle")), Is.EqualTo((2, 2)));
        Assert.That(Scenes.FindAll<LeaderboardRankRenderer>().FindAll(static row => row.highlight.IsActive).Select(static row => row.Get<SubscriptionProvider>()!.Data!.GetOne<NameLookup>().Name),
            Is.EqualTo(["Mirabelle", "Mirabelle"]), "in the list and below it");

        // The places stand on the steps.
        var heights = Scenes.FindAll<PodiumStep>().Select(static step => step.GetBelow<Label>()!).ToLookup(static place => place.Text, static place => place.transform.Position.Y);
        // Scores of 300, 200 and 200 give the places 1, 2 and 2, and both second places must stand
        // at the same height.
        Assert.That((heights["1"].Count(), heights["2"].Count(), heights["2"].Distinct().Count()), Is.EqualTo((1, 2, 1)));

        Go("Friends");
        Host.RunFrames(2);
        Assert.That(Words, Does.Contain("Mirabelle").And.Not.Contain("Adamine"));
    }

    [Test]
    public void A_service_that_fails_ends_in_one_message_and_the_menu_works_on([Values] Fault fault)
    {
        OpenAfterLogin();
        Host.Press(Key.Escape);
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Services.Break(fault, "scores");
        Go("Rankings");

        Acknowledge("can't be reached right now");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        // A minute is long enough for a late retry or a second message to show itself.
        Host.RunSeconds(60);
        Assert.That(Prompts.Select(prompt => prompt.GetType()), Is.EqualTo([typeof(LandingPrompt)]));
        Game.TakeErrors();

        Services.Mend();
        Go("Rankings");
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Does.Contain("Corvin"));
    }

    [Test]
    public void Whoever_looks_right_after_the_login_finds_the_friends_too()
    {
        OpenAfterLogin();
        // The friendship is made after the login, so the game has to fetch it after the restart.
        // The slow answer makes the rankings open before it is there, unless they wait for it.
        Services.Befriend(Services.FindAccount(Email)!, Services.FindAccount("Corvin+1002")!);
        Services.Slowness = TimeSpan.FromSeconds(0.5);
        Services.Break(Fault.Slow, "social");

        Restart();
        Go("Rankings");
        Await<FlavoredDismissablePrompt>();
        Go("Friends");
        Host.RunFrames(2);
        Assert.That(Words, Does.Contain("Corvin"));
    }

    private void OpenAfterLogin()
    {
        AddMira();
        // The addresses are random because a name occurs twice. Corvin comes first after Mira and
        // so gets the number 1002, by which he is looked up above.
        foreach (var (name, points) in new[] { ("Corvin", 300), ("Adamine", 200), ("Adamine", 200) })
            Services.AddScore(Services.AddAccount($"{Guid.NewGuid()}@example.org", Password, name), points);
        Start();
        Go("Rankings");
        Fill<LoginPrompt>(Email, Password);
        AcceptTerms();
        Await<FlavoredDismissablePrompt>();
    }
}
