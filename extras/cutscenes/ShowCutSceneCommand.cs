using System.Collections;
using Vesk.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Plays a cut-scene of the scene. The match goes on when it has ended.</summary>
public sealed class ShowCutSceneCommand(string? cutSceneKey, CutsceneContext? cc) : Command
{
    [MessageCommandConstructor]
    public ShowCutSceneCommand(ShowCutScene message) : this(message.CutSceneKey, null)
    {
    }

    public override string ToString() => $"{nameof(ShowCutSceneCommand)} {cutSceneKey}";

    protected override IEnumerator execute()
    {
        foreach (var wait in Finder.FindOrThrow<CutSceneManager>().PlayCutScene(cutSceneKey, cc))
            yield return wait;
    }
}
