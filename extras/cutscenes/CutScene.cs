using Stage;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>A short scripted scene. Its actions lie beside it, in their order; it can be played from its first frame on.</summary>
public sealed class CutScene : Component, LocalData<string>, IOnStarted
{
    [Authored]
    public string key = "";

    private IReadOnlyList<CutSceneAction> actions = [];

    public string GetKey() => key;

    void IOnStarted.OnStarted()
    {
        var manager = Finder.FindOrThrow<CutSceneManager>();
        actions = gameObject.GetAll<CutSceneAction>();
        manager.AddCutScene(this);
    }

    /// <param name="context">That of the cut-scene around this one, if there is one.</param>
    public Command GetCutScene(CutsceneContext? context)
    {
        context ??= new CutsceneContext();
        return new CutSceneExecuteSerial(PresentActions().Select(action => action.GetCommand(context)));
    }

    /// <summary>What happens in it, a line for each action.</summary>
    public override string ToString() => string.Join('\n', PresentActions());

    private IEnumerable<CutSceneAction> PresentActions() => actions.Where(static action => action.IsLive());
}
