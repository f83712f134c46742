using Stage;
using Vesk;
using Vesk.actions;
using Action = Vesk.actions.Action;

namespace marro;

/// <summary>Has all players see a cut-scene. The rules don't wait for its end.</summary>
public sealed class ScenarioCutScene : ScenarioAction
{
    [Authored]
    public string cutSceneKey = "";

    public override string ToString() => $"CutScene:{cutSceneKey}";

    public override Action GetAction(Match match) => new ShowCutSceneAction(match, cutSceneKey);
}
