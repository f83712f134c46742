/*
 * Passes a resignation on to Match.Resign with the sender's account, and returns false for a
 * message of any other name.
 */
using Vesk.utils.ids;

namespace Vesk.messageRouters;

/// <summary>Lets a player leave the game for good.</summary>
public sealed class ResignMatchRouter(Match match) : MessageRouter(match)
{
    public const string RESIGN_MSG_NAME = "ResignPBMGame";

    protected override bool handle(object response, string messageName, AccountID? accountID)
    {
        if (messageName != RESIGN_MSG_NAME)
            return false;
        match.Resign(accountID);
        return true;
    }
}
