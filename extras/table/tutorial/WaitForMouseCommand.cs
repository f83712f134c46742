using System.Collections;
using Networking.eventtriggers.clientactions;
using Stage;
using zyv.core.commands;
using zyv.core.input;

namespace marro;

/// <summary>Ends in the frame in which a press starts, of a button or a finger. For scripts of the client: no message becomes one.</summary>
public sealed class WaitForMouseCommand(WaitForMouse message) : Command
{
    public WaitForMouse Message => message;

    protected override IEnumerator execute()
    {
        var input = InputManager.Find();
        while (input.IsLive() && !input.AnyPressStarted)
            yield return null;
    }
}
