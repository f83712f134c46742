using Stage;
using zyv.core.commands;

namespace marro;

/// <summary>Plays another cut-scene within this one. If an action there says that it was the last, it is the last here too.</summary>
public sealed class CutScenePlayCutscene : CutSceneAction
{
    [Authored]
    public string cutSceneKey = "";

    public override string ToString() => $"Play Cutscene:{cutSceneKey}";

    public override Command Play(CutsceneContext context) => new ShowCutSceneCommand(cutSceneKey, context);
}
