using Vesk.context;
using Vesk.messages;

namespace Vesk.actions;

/// <summary>Plays a cut-scene for everybody. The rules don't wait for its end.</summary>
public sealed class ShowCutSceneAction(Match m, string cutSceneKey) : Action(m)
{
    public string CutSceneKey => cutSceneKey;

    public override IEnumerable<Action> execute()
    {
        yield return new ShowCutScene(CutSceneKey).Send(Match);
    }

    public override IEnumerable<Action> undo(Context context)
    {
        yield return new ShowCutScene(null).Send(Match);
    }
}
