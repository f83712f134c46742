using System.Collections;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Takes the player from one table to another in the dark. Whoever doesn't arrive in time is in the menus.</summary>
internal sealed class JumpToGame(GameID gameID) : Command
{
    /// <summary>In seconds.</summary>
    private const float LongestJump = 10;

    protected override IEnumerator execute()
    {
        var match = MatchModel.Find();
        match.ExpectingRejoin = true;
        try
        {
            yield return Jump().InterruptAfter(LongestJump);
        }
        finally
        {
            Clock.Scale = 1;
            match.ExpectingRejoin = false;
        }
        yield return MarroCameraFade.GetFadeFromBlack();
    }

    private IEnumerator Jump()
    {
        yield return MarroCameraFade.GetFadeToBlack();
        Clock.Scale = 0;
        yield return new ChangeScene(SceneNames.Menus);
        yield return new PlayPBMTurnCommand(gameID);
    }
}
