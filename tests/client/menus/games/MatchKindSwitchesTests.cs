/*
 * Checks two components that switch off their own objects once the kind of match is known. A table
 * with both is brought on stage first, and the match follows as a separate tagged object, so the
 * components have to notice it later by themselves.
 */
using Networking.game;
using ravirorade.menus;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

public sealed class MatchKindSwitchesTests : ClientTest
{
    /// <summary>
    /// "Save" stays for a solo match and for a PBM match that isn't live, "Clock" only for a live
    /// one. A tutorial keeps neither.
    /// </summary>
    [TestCase(MatchType.Solo, false, "Save")]
    [TestCase(MatchType.Tutorial, false, "")]
    [TestCase(MatchType.PBM, false, "Save")]
    [TestCase(MatchType.PBM, true, "Clock")]
    public void What_is_of_no_use_in_a_match_goes_as_soon_as_that_is_known(MatchType kind, bool isLive, string left)
    {
        var table = new SceneObject("Table")
        {
            new SceneObject("Save") { new DisableOnNonResumableMatch() }, new SceneObject("Clock") { new EnableOnLiveGames() },
        }.EnterScene();
        // A few frames without a match must change nothing, since switching off too early could
        // hide what the match needs.
        Host.RunFrames(3);
        Assert.That(Left(), Is.EqualTo("Save Clock"), "No match is known.");

        var model = new MatchModel();
        model.ConfigureMatch(new GameID(), kind);
        new SceneObject("Match", Finder.TAG) { model, new Binding(isLive) }.EnterScene();
        Host.RunFrames(2);
        Assert.That(Left(), Is.EqualTo(left));

        // Lists the active children in their order on the table, so an empty string means that
        // both are gone.
        string Left() => string.Join(' ', table.transform.Children.Where(child => child.gameObject.IsActive).Select(child => child.Name));
    }

    /// <summary>
    /// A match whose session has just the one property that tells live games from others.
    /// </summary>
    private sealed class Binding : VeskMatch
    {
        public Binding(bool isLive) =>
            GameSession = new ZYVGameSession { GameProperties = [new ZYVGameProperty { Key = "LiveGame", Value = isLive ? "true" : "false" }] };
    }
}
