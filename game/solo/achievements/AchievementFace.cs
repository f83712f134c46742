/*
 * Turns an achievement's definition into the name, task, portrait and online mark that the screen
 * shows. The name goes by the ID in both cases, but the rest takes one of two paths: a won
 * campaign game draws on the setup of its match, and anything else on the table of feats and a
 * text of its own.
 */
using offlineChallenges;
using ravirorade.data;
using ravirorade.menus;
using ravirorade.menus.behaviours;
using Stage;
using Tricks.Look;
using Vesk.utils.localization;
using vorn.src.challenges.definitions;
using zyv.core;

namespace Tricks.Solo;

/// <summary>What the player reads and sees of an achievement. The table has only ids, and the texts go by them.</summary>
/// <param name="Task">Exactly what to do.</param>
internal sealed record AchievementFace(string Name, string Task, Sprite Portrait, bool IsOnline)
{
    /// <summary>A won challenge has the portrait of its own picture instead.</summary>
    private static readonly Dictionary<int, (string Portrait, bool IsOnline)> Feats = new()
    {
        [1001] = ("HatTreasure", false),
        [1002] = ("BellsMonarch", false),
        [1003] = ("MoonsGift", false),
        [1004] = ("KeysSwan", false),
        [1005] = ("KeysQuorl", false),
        [1006] = ("KeysWoodcutter", false),
        [1007] = ("BellsTreasure", false),
        [1008] = ("HatWitch", false),
        [1009] = ("MoonsMonarch", false),
        [1010] = ("HatQuorl", true),
        [1011] = ("MoonsWoodcutter", true),
        [1012] = ("HatMonarch", true),
        [1013] = ("BellsGift", false),
    };

    /// <summary>
    /// An achievement that is no WinCampaignGame must have its ID in Feats, or the lookup throws.
    /// Adding one therefore takes a table entry as well as its name and task texts.
    /// </summary>
    public static AchievementFace Of(ChallengeDefinition achievement)
    {
        var key = $"achievements.{achievement.ChallengeID}";
        var name = L.LT($"{key}.name");
        if (achievement is not WinCampaignGame won)
        {
            var feat = Feats[achievement.ChallengeID];
            return new(name, L.LT($"{key}.task", achievement.Required), Art.Of($"cards/portraits/{feat.Portrait}"), feat.IsOnline);
        }

        var setup = Finder.FindOrThrow<OfflineMatchesManager>().GetMatchInitData(won.Scenario)!;
        var difficulty = L.LT(SelectedChallengeDifficultyRenderer.KeyOf(ChallengeDifficultyData.Of(setup)));
        // Category and difficulty are translated first and then set into one shared sentence, so a
        // won challenge needs no task text under its own ID.
        var task = L.LT("achievements.challenge", L.LT(setup.category), difficulty);
        return new(name, task, ChallengePicture.PortraitOf(setup.clientMatchOptions!.ScenarioImage!), IsOnline: false);
    }
}
