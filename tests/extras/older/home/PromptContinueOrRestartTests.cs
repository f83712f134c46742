/*
 * Follows the question whether to continue a saved solo game or start it over, from the command
 * that asks to what becomes of the save. A real save is stored and its metadata given to the
 * command, then a button, the back key or the end of the scene answers. What happened is recorded
 * either by the home menu's overridden loading or by the callback for a new game.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tests.ui.dialogs;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.menus;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.older;

public sealed class PromptContinueOrRestartTests : DialogTest
{
    private SaveMetaDataProvider saves = null!;

    [SetUp]
    public void MakeSaves() => (saves = Managers.Add(new SaveMetaDataProvider())).Init();

    [TestCase("solooptions.campaign.startover", "new game, none saved")]
    [TestCase("solooptions.campaign.continue", "saved game, turn 4")]
    [TestCase(null, "")]
    public void The_answer_decides_over_the_saved_game(string? answer, string expected)
    {
        var happened = "";
        var home = Shown(Add("Home", new Home { Load = turn => happened = $"saved game, turn {turn}" }));
        var question = AddQuestion();
        // The saves are counted when the callback runs, not when it is made, so "none saved"
        // proves that the old game was deleted before the new one begins.
        var asking = new PromptContinueOrRestart(Store(turn: 4), () => happened = $"new game, {(saves.GetGames().Count == 0 ? "none" : "one")} saved");
        CommandUtil.Execute(asking);
        Host.RunSeconds(1);

        // A null answer stands for the back key, which leaves the record empty, yet still
        // completes the command and shows the home menu again.
        After(answer is null ? question.ReactToBackKey : question.gameObject.GetAllBelow<Button>().Single(button => button.Get<Label>()!.Text == answer).onClick.Raise);
        Assert.That((happened, asking.Completed, home.Visible), Is.EqualTo((expected, true, true)));
    }

    [Test]
    public void A_question_that_ends_with_its_scene_deletes_nothing()
    {
        Shown(Add("Home", new Home { Load = static _ => { } }));
        var question = AddQuestion();
        // The callback for a new game fails the test if it is called, for a destroyed question
        // must not count as an answer.
        var asking = new PromptContinueOrRestart(Store(turn: 4), Assert.Fail);
        CommandUtil.Execute(asking);
        Host.RunSeconds(1);

        After(question.gameObject.Destroy);
        Assert.That((asking.Completed, saves.GetGames().Count), Is.EqualTo((true, 1)));
    }

    private ContinueOrRestartDialog AddQuestion()
    {
        // One object serves as the template for both answers; they are told apart by the text of
        // their labels.
        var button = new SceneObject { new Button(), new Label() };
        var question = Add("Question", new ContinueOrRestartDialog { message = new Label(), buttonTemplates = [button, button] });
        question.buttonParent = question.gameObject.Add(new SceneObject("Answers")).transform;
        return question;
    }

    private SaveMetaData Store(int turn)
    {
        var person = new AccountID();
        List<PlayerInfoSaveData> seats = [new() { AccountID = person, ScreenName = "Mira" }];
        var game = new SaveData(new GameID(), new SerializedGameState(), person, [person], turn, 0, 0, seats, "Campaign03", "Solo", null);
        CommandUtil.Execute(saves.SaveGame(game, []));
        // Saving goes on after the command was started, so the metadata is looked up once the
        // provider has finished.
        Host.RunUntil(() => !saves.IsSaving);
        return saves.GetMetaDataForScenarioKey("Campaign03")!;
    }

    private sealed class Home : GameSelectMenu
    {
        public required Action<int> Load { get; init; }

        /// <summary>
        /// The turn comes from the loaded save data, so "turn 4" shows that the stored game itself
        /// was read back.
        /// </summary>
        public override void LoadOfflineGame(SaveMetaData metaData, SaveData? saveData) => Load(saveData!.turnNumber);
    }
}
