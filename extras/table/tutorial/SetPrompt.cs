using System.Collections;
using marro.match.hud;
using Networking.eventtriggers.clientactions;
using Vesk.json;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>Decides whether the table's prompts have buttons, from the next one on.</summary>
public class SetPrompt : ClientAction
{
    [JsonName("enabled")] public bool Enabled;
}

/// <summary>For scripts of the client. No message becomes one.</summary>
public sealed class SetPromptCommand(SetPrompt message) : Command
{
    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<PromptRenderer>().SetEnabled(message.Enabled);
        yield break;
    }
}
