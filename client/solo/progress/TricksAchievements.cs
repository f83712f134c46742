using offlineChallenges;
using vorn.src.challenges;
using vorn.src.challenges.definitions;

namespace tricks.client.achievements;

/// <summary>All there is to achieve in the card game, and all of it at once. Screens find a row's words and picture by its id.</summary>
/// <remarks>Progress is stored and sent under these ids: never change one.</remarks>
public sealed class TricksAchievements : Challenges
{
    /// <summary>The praise for whoever wins.</summary>
    public const string WinAnyGame = "win_any_game";

    /// <summary>The rules don't know where they are played: the host of an online game adds this praise.</summary>
    public const string WinOnlineGame = "win_online_game";

    /// <summary>How many challenges there are to win, from "Challenge01" on. Their table lies in the game, above this floor.</summary>
    public int Scenarios { get; init; }

    private ChallengeDefinition[] Table => field ??=
    [
        Praise(1001, "blackjack"),
        Praise(1002, "win_all_tricks"),
        Praise(1003, "lose_all_tricks"),
        Praise(1004, "play_all_swans"),
        Praise(1005, "quorl_swap_twice"),
        Praise(1006, "woodcutter_a_monarch"),
        Praise(1007, "two_treasure_trick"),
        Praise(1008, "witch_defeat_monarch"),
        Praise(1009, "last_trick_monarch"),
        Praise(1010, WinOnlineGame),
        Praise(1011, WinOnlineGame, times: 10),
        Praise(1012, WinOnlineGame, times: 50),
        Praise(1013, WinAnyGame, times: 100),
        .. Enumerable.Range(1, Scenarios).Select(Scenario),
    ];

    public override int NumberOfChallengesActive() => Table.Length;

    protected override ChallengeDefinition[] Queue() => Table;

    private static ChallengeDefinition Praise(int id, string tag, int times = 1) => OnThePlatform(new GeneralChallenge(id, "", "", tag, times));

    private static ChallengeDefinition Scenario(int number)
    {
        var challenge = new WinCampaignGame(2000 + number, "", "", required: 1, $"Challenge{number:00}");

        // The platform's own list has these three, and knows them by their ids.
        return number is 1 or 10 or 16 ? OnThePlatform(challenge) : challenge;
    }

    private static ChallengeDefinition OnThePlatform(ChallengeDefinition challenge) =>
        challenge.TaggedAs(SteamAchievement).TaggedAs(StaticAndroidAchievement($"achievement_{challenge.ChallengeID}"));
}
