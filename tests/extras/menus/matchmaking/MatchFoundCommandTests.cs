/*
 * Runs the commands that answer a found match, and checks which scene the player ends up in and
 * what MatchModel holds afterwards. EnterMenus prepares the models, three empty scenes and a match
 * that the model knows already. Each test turns a message into a command and gives it to Run, or
 * to CommandUtil.Execute where it steps through the frames itself.
 */
using marro;
using marro.matchMaking.commands;
using Stage;
using Stage.Animation;
using Stage.UI;
using tricks.client.achievements;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.matchmaking.messages.incoming;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

public sealed class MatchFoundCommandTests : ClientTest
{
    private static readonly GameID Known = new();

    private MatchModel match = null!;

    [SetUp]
    public void EnterMenus()
    {
        // A match under this ID is the known one in all tests; a new GameID stands for a match
        // that the menus have not heard of.
        match = new MatchModel { GameID = Known };
        // The models have to outlive the scene changes that are tested, because the commands and
        // the assertions still use them once Menus is gone.
        new SceneObject("Scenes", Finder.TAG) { new SceneChangeModel(), new SceneChangeEndorser(), match, new TricksAchievements() }.EnterScene().SurviveSceneChanges();
        Managers.SurviveSceneChanges();
        foreach (var name in new[] { SceneNames.Menus, SceneNames.Playmat, "Arena" })
            Scenes.Register(name, static () => []);
        Run(new ChangeScene(SceneNames.Menus));
    }

    [TestCase("FriendChallenge", MatchType.Friend)]
    [TestCase("Ranked", MatchType.PBM)]
    public void A_live_match_leads_to_its_scene_unless_the_menus_know_it_already(string kind, MatchType type)
    {
        // The model holds this ID already, so the player stays in the menus.
        Run(MatchFoundCommand.FromMessage(new MatchFound { GameID = Known }));
        Assert.That(Scenes.ActiveName, Is.EqualTo("Menus"));

        var game = new GameID();
        // The kind arrives as text and must come out as a MatchType, for example Ranked as PBM.
        // EnteringMatch has to be off again once the player is in the scene.
        Run(MatchFoundCommand.FromMessage(new MatchFound { GameID = game, GameOptions = new() { ["GameType"] = kind, ["sceneName"] = "Arena" } }));
        Assert.That((Scenes.ActiveName, match.GameID, match.MatchType, match.EnteringMatch), Is.EqualTo(("Arena", game, type, false)));
    }

    [Test]
    public void Without_a_named_scene_the_game_is_asked_and_if_nobody_answers_nothing_changes()
    {
        // Without GameOptions the message names no scene, so the command has to ask a
        // MatchProvider, and at first there is none.
        var found = new MatchFound { GameID = new GameID() };
        CommandUtil.Execute(MatchFoundCommand.FromMessage(found));
        Host.RunFrames(3);
        // The model must still hold Known after the failure. If the new ID had been stored, the
        // second run below would take the match for a known one and stay in the menus.
        Assert.That((Scenes.ActiveName, match.GameID, match.EnteringMatch), Is.EqualTo(("Menus", Known, false)));
        Assert.That(Logged, Has.One.Contains("Could not find MatchProvider"));

        Managers.Add(new ArenaGame());
        Run(MatchFoundCommand.FromMessage(found));
        Assert.That((Scenes.ActiveName, match.GameID), Is.EqualTo(("Arena", found.GameID)));
    }

    [Test]
    public void A_game_of_turns_leads_to_the_table_unless_the_player_sits_there()
    {
        // Here a known ID does not keep the player in the menus, unlike with MatchFoundCommand:
        // what counts is whether the player is at the table.
        Run(PBMMatchFoundCommand.FromMessage(new PBMMatchFound { GameID = Known }));
        Assert.That(Scenes.ActiveName, Is.EqualTo("Playmat"));

        // Counting starts with the player at Playmat in the match Known. Of the two messages one
        // may load a scene, and by the test's name that is the one with the new ID.
        var visits = 0;
        Scenes.Loaded += _ => visits++;
        Run(PBMMatchFoundCommand.FromMessage(new PBMMatchFound { GameID = Known }));
        Run(PBMMatchFoundCommand.FromMessage(new PBMMatchFound { GameID = new GameID() }));
        Assert.That(visits, Is.EqualTo(1));
    }

    /// <summary>Or no later match could be entered, and the player would sit in the dark.</summary>
    [Test]
    public void An_entry_that_never_ends_gives_up()
    {
        // The curtain starts transparent and each fade takes half a second, so both fades fit
        // easily into the spans below.
        var curtain = new ObelView();
        var fades = new Animator { Controller = AnimatorController.ShownAndHidden(new Clip().At(0.5f).Alpha(1), new Clip().At(0.5f).Alpha(0)) };
        new SceneObject("Curtain", Finder.TAG) { new CanvasGroup { Alpha = 0 }, fades, curtain, new SceneTransitionManager { curtain = curtain } }.EnterScene();
        // This handler never finishes its answer, which holds the entry up while the screen is
        // dark.
        Finder.FindOrThrow<SceneChangeEndorser>().Subscribe(new Undecided());
        var entry = MatchFoundCommand.FromMessage(new MatchFound { GameID = new GameID(), GameOptions = new() { ["sceneName"] = "Arena" } });
        CommandUtil.Execute(entry);
        // After 29 s the entry is still waiting in the dark; after 31 s it has given up, the
        // curtain is open and the command counts as completed. The time limit therefore ends
        // between the two.
        Host.RunSeconds(29);
        Assert.That((match.EnteringMatch, MarroCameraFade.IsBlack()), Is.EqualTo((true, true)));
        Host.RunSeconds(2);
        Assert.That((match.EnteringMatch, MarroCameraFade.IsBlack(), entry.Completed), Is.EqualTo((false, false, true)));
    }

    /// <summary>
    /// The overloads name different scenes, so ending up in Arena proves that the one that takes
    /// the message was asked.
    /// </summary>
    private sealed class ArenaGame : MatchProvider
    {
        public override string SceneFor(string scenarioID) => "Playmat";

        public override string SceneFor(MatchFound matchFound) => "Arena";
    }

    private sealed class Undecided : IRequestHandler<SceneChangeRequest>
    {
        public System.Collections.IEnumerator Handle(SceneChangeRequest request)
        {
            while (true)
                yield return null;
        }
    }
}
