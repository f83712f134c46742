/*
 * Both actions meet by signal name on the view of the scene's CutSceneManager. Within one
 * cut-scene, a waiting action whose wait flag is on holds back an emitter listed after it, so the
 * signal must then come from elsewhere.
 */
using System.Collections;
using Stage;
using zyv.core.commands;

namespace marro;

/// <summary>Lets go on what waits for this signal.</summary>
public sealed class CutSceneEmitSignal : CutSceneAction
{
    [Authored]
    public string signal = "";

    public override string ToString() => $"Emit Signal: {signal}";

    /// <summary>
    /// The lambda looks up the manager when it runs, not when Play is called.
    /// </summary>
    public override Command Play() => new AtomicAction(() => Manager.vv.AnimationSignal(signal));
}

/// <summary>Holds the cut-scene until the signal comes.</summary>
public sealed class CutSceneWaitForSignal : CutSceneAction
{
    [Authored]
    public string signalName = "";

    public override string ToString() => $"Wait For Signal: {signalName}";

    public override Command Play() => WaitForIt().AsCommand();

    private IEnumerator WaitForIt()
    {
        yield return Manager.vv.WaitForSignal(signalName);
    }
}
