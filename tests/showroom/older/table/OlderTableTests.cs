/*
 * Tests the table of a solo game: the options and their screens, saving, finishing and giving up.
 * The setup launches the game and plays on to the first choice of the player, so that a test
 * starts where a move is possible. Showing lists the open screens; once it is empty the table is
 * free again, and a further Game.Play proves that the match goes on.
 */
using marro;
using Stage.Drawing;
using Stage.Input;
using Vesk.data;
using vorn.src.challenges;
using vorn.src.match;
using vorn.src.menus;
using zyv.core.match;

namespace Tests;

public sealed class OlderTableTests : OlderGameTest
{
    protected override string Showpiece => "older-table";

    [SetUp]
    public void SitDown()
    {
        Launch();
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Host.RunSeconds(1);
    }

    [TestCase("Rules", typeof(RulesDialog))]
    [TestCase("Sound", typeof(SoundOptionsRenderer))]
    [TestCase("Picture", typeof(VideoOptionsRenderer))]
    [TestCase("Mute", typeof(GameOptionsRenderer))]
    [TestCase("Send feedback", typeof(FeedBackDialog))]
    [TestCase("Terms of use", typeof(EulaRenderer))]
    [TestCase("Achievements", typeof(GameChallengeDialogRenderer))]
    [TestCase("Give up", typeof(ResignDialogRenderer))]
    public void Each_option_leads_back_to_the_options_and_those_to_the_game(string option, Type screen)
    {
        Press("Options", With.Keys);
        AwaitScreen<OptionsPlaymatRenderer>();
        Host.RunSeconds(0.5f);
        SavePicture("older-table-options");
        Press(option, With.Keys);
        // The type must match exactly, and the option's screen must have replaced the options, not
        // lie over them.
        Game.RunUntil(() => Showing is [var only] && only.GetType() == screen && !IsInputBlocked);
        Host.RunSeconds(0.5f);
        SavePicture($"older-table-{screen.Name}");
        Host.Press(Key.Escape);
        AwaitScreen<OptionsPlaymatRenderer>();
        // The first Escape returns to the options, this one to the table.
        Host.Press(Key.Escape);
        Game.RunUntil(() => Showing.Count == 0);
        // Play returns 1 for the one step asked for, so the table takes moves again after the
        // detour.
        Assert.That(Game.Play(1), Is.EqualTo(1));
    }

    [TestCase("", typeof(SoloGameTypeSelectMenu))]
    [TestCase("True", typeof(SinglePlayerCampaignMenu))]
    public void A_game_that_is_saved_waits_for_its_player(string isCampaign, Type menu)
    {
        // The option is set on the running match before it is left, and decides the menu: "True"
        // leads to the campaign, an empty text to the choice of solo games.
        MatchModel.Find().MatchInitData!.AddOption(JYGameOptions.IsCampaign, isCampaign);
        Game.Play(2);
        Press("Options");
        Press("Save and leave");
        Game.RunUntil(() => Showing is [var only] && only.GetType() == menu);
        // Leaving this way keeps the match as the one saved game.
        Assert.That(Game.Saves.GetGames(), Has.Count.EqualTo(1));
    }

    [Test]
    public void The_results_lead_to_the_landing_menu()
    {
        Game.Play();
        Game.ConfirmResults();
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void Whoever_gives_up_is_asked_before_and_ends_at_the_older_home()
    {
        SavePicture("older-table");
        Press("Resign", With.Keys);
        AwaitScreen<ResignDialogRenderer>();
        Host.RunSeconds(0.5f);
        SavePicture("older-resign");
        // Escape at the question means no: the screens close and the game can be played on before
        // it is given up in earnest below.
        Host.Press(Key.Escape);
        Game.RunUntil(() => Showing.Count == 0);
        Game.Play(1);

        Press("Resign");
        AwaitScreen<ResignDialogRenderer>();
        Press("Give up");
        AwaitScreen<SoloGameTypeSelectMenu>();
        // Giving up leaves no saved game and no current one. The cast is needed because a bare
        // null gives the tuple no type.
        Assert.That((Game.Saves.GetGames().Count, MatchModel.Find().GameID), Is.EqualTo((0, (object?)null)));
        Host.RunSeconds(1);
        SavePicture("older-after-resign");
    }
}
