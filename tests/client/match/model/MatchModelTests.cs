/*
 * Covers the life of a match in MatchModel, from its options to its end, and the outcome that
 * MatchEndModel draws from the server's last message. The cases share only the read-only game ID;
 * models and providers are built anew in each test, so no case depends on another.
 */
using marro.src.account;
using Stage;
using Vesk;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.match;
using zyv.core.match.messages;
using static zyv.core.match.MatchEndModel;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

public class MatchModelTests : ClientTest
{
    private readonly GameID game = new();

    [TestCase("Solo", true, true)]
    [TestCase("PassAndPlay", true, true)]
    [TestCase("Friend", true, false)]
    [TestCase("Challenge", false, false)]
    [TestCase(null, false, false)]
    public void Options_configure_the_match_only_if_they_name_its_kind(string? kind, bool isConfigured, bool isOffline)
    {
        // HasResigned starts as true so that a reset can be seen: options that name no known kind
        // must leave it, the GameID and Initialized as they were.
        var model = new MatchModel { HasResigned = true };
        model.ConfigureMatch(game, kind is null ? [] : new Dictionary<string, string> { ["matchType"] = kind });

        Assert.That((model.GameID == game, model.Initialized, !model.HasResigned), Is.EqualTo((isConfigured, isConfigured, isConfigured)));
        Assert.That(model.IsOfflineMatch, Is.EqualTo(isOffline));
    }

    [Test]
    public void A_match_that_is_left_is_forgotten_but_for_its_kind()
    {
        var model = new MatchModel();
        model.ConfigureMatch(game, MatchType.Tutorial);
        model.StartOfflineMatch(new MatchInitData { options = new() { ["isCampaign"] = "True" } });
        Assert.That(model.IsCampaign());

        model.Uninitialize();

        // Leaving clears the GameID and the options, so the campaign is gone, yet the tutorial
        // kind stays and the model still counts as initialized.
        Assert.That((model.GameID, model.IsCampaign(), model.IsTutorial(), model.Initialized), Is.EqualTo(((GameID?)null, false, true, true)));
    }

    [TestCase(false, true, "ServerCrash", Outcomes.Win)]
    [TestCase(false, false, "Resigned", Outcomes.Lose)]
    [TestCase(true, false, "Timeout", Outcomes.Draw)]
    [TestCase(true, false, "ServerCrash", Outcomes.CRASH)]
    public void The_outcome_is_known_without_a_login(bool draw, bool isWinner, string reason, Outcomes outcome)
    {
        var saves = new SaveMetaDataProvider();
        new SceneObject("Services", Finder.TAG) { saves, new AccountProvider() }.EnterScene();
        saves.Init();
        var end = new MatchEndModel();
        Assert.That(end.Outcome, Is.Null);

        // The loser is another account in each row, and his reason matters only in a draw:
        // "ServerCrash" beside a win is still a win, but turns a draw into CRASH, while "Timeout"
        // leaves it a draw.
        end.GameEndedMessage = new GameEnded
        {
            Draw = draw,
            WinnerList = [isWinner ? AccountUtils.GetLocalAccountID() : new AccountID()],
            LoserMap = new() { [new AccountID()] = reason },
        };

        Assert.That(end.Outcome, Is.EqualTo(outcome));
    }
}
