using System.Collections;
using marro.match.hud;
using Networking.eventtriggers.clientactions;
using Vesk.json;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Lights an effect that the table knows by a key, or puts it out.</summary>
public class ShowHighlightMessage : ClientAction
{
    [JsonName("key")] public string? key;
    [JsonName("show")] public bool show;
}

/// <inheritdoc cref="ShowHighlightMessage"/>
[method: MessageCommandConstructor]
public sealed class ShowHighlightMessageCommand(ShowHighlightMessage message) : Command
{
    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<HighlightRenderer>().SetVisible(message.key ?? "", message.show);
        yield break;
    }
}
