using System.Collections;
using marro.match.hud;
using Vesk.json;
using Vesk.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Shows or hides a part of the table that has a <see cref="SetObjectActiveRenderer"/>.</summary>
public class SetObjectActive : GameMessage
{
    [JsonName("id")] public string? id;
    [JsonName("active")] public bool active;
}

/// <inheritdoc cref="SetObjectActive"/>
[method: MessageCommandConstructor]
public sealed class SetObjectActiveCommand(SetObjectActive message) : Command
{
    protected override IEnumerator execute()
    {
        Finder.FindOrThrow<SetObjectActiveController>().EnableObject(message.id ?? "", message.active);
        yield break;
    }
}
