/*
 * Follows a link to a match, either from the command line at the start or handed to the running
 * game, as far as the table, or to the landing menu when joining is refused. BeginMatch comes
 * before Link is read in each test.
 */
using marro;
using Stage;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

/// <summary>A link leads straight to a table, with a login of its own.</summary>
public sealed class LinkToMatchTests : OnlineMatchTest
{
    [Test]
    public void The_game_starts_at_the_table()
    {
        BeginMatch();
        CommandLine = ["--link", Link];
        Game.Restart();
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Assert.That(Game.Play(2), Is.EqualTo(2));
        Game.Leave();
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void From_the_menus_it_leads_to_the_table_at_once_wherever_it_says_that_this_is()
    {
        BeginMatch();
        // The port in the session is spoilt before Link is read, and the table must be reached all
        // the same.
        Session.Port = 1;
        Scenes.Find<GameInit>()!.Instance_LinkActivated(Link);
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
    }

    [Test]
    public void A_match_that_cant_be_joined_leaves_the_player_in_the_landing_menu([Values] bool isAtStart)
    {
        BeginMatch();
        // A 404 for the player session is told to the player as a match that has ended.
        Services.Refuse("createplayersession", 404);
        if (isAtStart)
        {
            CommandLine = ["--link", Link];
            Game.Restart();
        }
        else
        {
            Scenes.Find<GameInit>()!.Instance_LinkActivated(Link);
        }

        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.One.Contains("It has come to an end."));
        Press("OK");
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Game.TakeErrors();
    }
}
