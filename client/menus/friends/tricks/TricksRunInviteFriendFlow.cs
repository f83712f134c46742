/*
 * Asks for the match length, runs the challenge, and then either enters the game or explains why
 * there is no table. Going back gives a null result, which skips the challenge and leads straight
 * to the friends list.
 */
using System.Collections;
using ravirorade.menus.commands;
using tricks.menus.prompts;
using tricks.vesk.enums;
using Vesk.utils.ids;

namespace tricks.menus.commands;

/// <summary>Challenges a friend to a match of a length that the player chooses.</summary>
public sealed class TricksRunInviteFriendFlow(AccountID accountID) : FriendsStep
{
    protected override IEnumerator execute()
    {
        var setup = new TricksConfigureFriendGamePrompt(accountID);
        yield return Show(setup);
        if (setup.Result is { } config)
        {
            var challenge = new ChallengeFriend(accountID, config.FriendName, config.GameLength.PointsForGameLength());
            yield return challenge;
            // WayToTable is filled in while the challenge runs, so it must be read after that
            // yield.
            yield return challenge.WayToTable is { } way ? new EnterOnlineGame(way) : Say(challenge.Explanation);
        }
        GoOnWith(new TricksRunFriendsListFlow(shouldRestoreScroll: true));
    }
}
