using Vesk.messages.effect;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Moves the cameras of the clients. It remembers the camera that was last named.</summary>
/// <param name="pid">For whose place at the table; none for no particular player.</param>
public sealed class CameraHelper(string ck, AccountID? pid)
{
    private const string WholeTable = "EnvDrag";

    private string cameraKey = ck;
    private AccountID? playerID = pid;

    public CameraHelper(string ck) : this(ck, null) { }

    public Action TransitionIn(Match m) => MoveTo(cameraKey, playerID, m);

    public Action TransitionTo(string ck, Match m)
    {
        cameraKey = ck;
        return TransitionIn(m);
    }

    public Action TransitionTo(string ck, AccountID? pid, Match m)
    {
        playerID = pid;
        return TransitionTo(ck, m);
    }

    public Action TransitionOut(Match m) => MoveTo(WholeTable, null, m);

    private static Action MoveTo(string camera, AccountID? player, Match m) =>
        new CameraTransitionEffect { CameraID = camera, PlayerID = player }.Play(m);
}
