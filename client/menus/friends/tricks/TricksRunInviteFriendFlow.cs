using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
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
            var request = new TricksRequestFriendMatch(accountID, config.FriendName, config.GameLength.PointsForGameLength());
            yield return Await(request);
            if (request.Status().Failed)
                yield return Say(request.FailureText);
            else
                yield return new EnterOnlineGame(new PlayVeskOnlineMatch(request.GameSession!, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        }
        GoOnWith(new TricksRunFriendsListFlow(shouldRestoreScroll: true));
    }
}
