/*
 * Checks that what is chosen on the set-up screen reaches the rules of the game, is remembered for
 * the next set-up and, online, ends up in the request for a lobby. Local tests open the screen
 * through Choose, while OpenOnline shows the online prompt under a named account. Step moves a
 * choice, Chosen reads the captions of the steppers, and PlayedBy reads the level and the target
 * from the running game, so screen and rules are compared separately.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using tricks;
using Tricks.Skins;
using tricks.vesk;
using tricks.vesk.ai;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class SetupTemplateTests : LocalPlayTest
{
    private static List<string> Chosen => [.. Scenes.FindAll<Stepper>().Select(stepper => stepper.Caption!.Text)];

    /// <summary>
    /// Takes the level from the constants the computer really plays by, not from the word on the
    /// screen. Single needs exactly one computer at the table, so this serves only games played
    /// alone.
    /// </summary>
    private (Type Level, int Points) PlayedBy =>
        (Game.Rules.Players.Cast<TricksPlayer>().Single(player => !player.playerInitData!.isHuman).aiProfile.getConstants().GetType(),
            Game.Rules.TricksMatchInitData.victoryScore);

    /// <summary>
    /// Negative steps go back, and the choices wrap round: two back from Medium pass Easy and reach
    /// Hard, and two on from 21 points pass 35 and reach 16.
    /// </summary>
    [TestCase(0, 0, typeof(AINoviceConstantsRef), 21, "Medium", "Normal: 21 points")]
    [TestCase(-1, 1, typeof(AIRandomConstantsRef), 35, "Easy", "Long: 35 points")]
    [TestCase(-2, 2, typeof(AINormalConstantsRef), 16, "Hard", "Short: 16 points")]
    public void The_rules_play_by_what_was_chosen_and_the_next_set_up_begins_there(int harder, int longer, Type level, int points, params string[] words)
    {
        Start();
        Choose(Alone);
        Step("Medium", harder);
        Step("Normal: 21 points", longer);
        Assert.That(Chosen, Is.EqualTo(words));
        Assert.That(Words, Has.Exactly(2).EqualTo(words[0]), "also on the computer's plate");
        Press(Begin);
        AwaitChoice();
        Assert.That(PlayedBy, Is.EqualTo((level, points)));

        Restart();
        Choose(Alone);
        Press("Continue");
        AwaitChoice();
        Assert.That(PlayedBy, Is.EqualTo((level, points)));

        // Resigning leaves no save, so the next choice opens the set-up screen and not the
        // question whether to continue.
        Game.Leave(resign: true);
        Choose(Alone);
        Await<ConfigureOfflineGamePrompt>();
        Assert.That(Chosen, Is.EqualTo(words));
        Assert.That(Words, Has.Exactly(2).EqualTo(words[0]), "also on the computer's plate");
    }

    [Test]
    public void Two_people_choose_only_the_length_and_keys_reach_it()
    {
        Start();
        Choose(ForTwo, With.Keys);
        Await<ConfigureOfflineGamePrompt>();
        // The keys begin at the button that starts the game. Up moves to the length, and Left then
        // turns it one back, from 21 points to 16.
        Host.Press(Key.Up);
        Host.RunSeconds(0.3f);
        Host.Press(Key.Left);
        Assert.That(Chosen, Is.EqualTo(["Short: 16 points"]));
        Assert.That(Words, Is.SupersetOf(["Two players", "Player 1", "Player 2", "Usually about three rounds."]).And.Not.Contain("Password"));

        Press(Begin, With.Keys);
        AwaitChoice();
        Assert.That(Game.Rules.TricksMatchInitData.victoryScore, Is.EqualTo(16));
    }

    [TestCase(Alone, "Normal: 21 points", "Medium", "Settings", "back", "Medium")]
    [TestCase(ForTwo, "Normal: 21 points", "Settings", "back", "Normal: 21 points")]
    public void Arrows_lead_from_the_button_through_the_choices_to_the_corners_and_back_in(string kind, params string[] way)
    {
        Start();
        Choose(kind, With.Keys);
        Await<ConfigureOfflineGamePrompt>();
        // One key for each expected stop. Left, Left and Down are fixed, and the rest are Up: five
        // stops need two of them, four stops only one, as two people have no difficulty to pass.
        Key[] keys = [Key.Left, .. Enumerable.Repeat(Key.Up, way.Length - 3), Key.Left, Key.Down];

        Assert.That(keys.Select(FocusAfter), Is.EqualTo(way));

        string FocusAfter(Key key)
        {
            Host.Press(key);
            // A control without a label, such as an icon, is told by its name.
            return Selected!.GetBelow<Label>()?.Text ?? Selected.Name;
        }
    }

    [Test]
    public void A_stored_option_that_is_no_choice_costs_only_itself([Values(3, -7)] int stored)
    {
        Start();
        // Both values lie outside the three choices. The difficulty falls back to Medium, while
        // the length stored beside it must still be honoured.
        TricksPrefs.ConfigureGameDifficultyOption.Set(stored);
        TricksPrefs.ConfigureGameGameLengthOption.Set(2);
        Choose(Alone);
        Await<ConfigureOfflineGamePrompt>();
        Assert.That(Chosen, Is.EqualTo(["Medium", "Long: 35 points"]));
    }

    [Test]
    public void Online_it_ends_with_the_request_for_the_lobby()
    {
        var prompt = OpenOnline();
        Assert.That(Chosen, Is.EqualTo(["Normal: 21 points"]));
        Step("Normal: 21 points", 1);
        Host.Click(Scenes.Find<TextField>()!.gameObject);
        Host.Type("bells");
        Press("Create the game");

        var request = prompt.Result!;
        Assert.That((request.Name, request.MatchType, request.NumberOfPlayers, request.NumberOfAIPlayers, request.Password),
            Is.EqualTo(("Mira's Game", "Casual", 2, 0, "bells")));
        Assert.That(request.Options, Is.EquivalentTo(
            new Dictionary<string, string> { ["gamelength"] = "Long", ["victoryScore"] = "35", ["AIDifficulty"] = "1", ["Timers"] = "180" }));
    }

    [Test, Explicit("Makes a picture to look at.")]
    public void Its_picture_online()
    {
        OpenOnline();
        SavePicture("setup-online");
    }

    private ConfigureGamePrompt OpenOnline()
    {
        Start();
        var attributes = new MutableAttributes();
        attributes.GetAttribute(CoreAttributes.ScreenName).Value = "Mira";
        // The account must be in place before the prompt opens, because the name of the game is
        // made from its screen name: "Mira" gives "Mira's Game".
        AccountProvider.Find().Initialize(new SerializableAccount { AccountID = new AccountID(), Attributes = attributes });
        CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Menus, new ConfigureGamePrompt()));
        return Await<ConfigureGamePrompt>();
    }

    private void Step(string choice, int steps)
    {
        // Found once, before the first press, since each step changes the caption it is looked up
        // by.
        var stepper = (Stepper)Control(choice);
        for (var step = 0; step < Math.Abs(steps); step++)
            Press(steps < 0 ? stepper.Previous! : stepper.Next!);
    }
}
