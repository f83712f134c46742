using System.Collections;
using marro.match.hud;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>Lights an effect that is registered with the <see cref="HighlightRenderer"/>, or puts it out.</summary>
public sealed class CutSceneSetHighlight : CutSceneAction
{
    [Authored]
    public string fxName = "";

    [Authored]
    public bool isVisible;

    /// <summary>Whether the effect shows that the player holds a piece.</summary>
    [Authored]
    public bool respondToInteraction;

    /// <summary>Puts out what was lit. Without one, it stays until another action does that.</summary>
    [Authored]
    public string EndSignal = "";

    public override string ToString() => $"Set Highlight: {fxName} : {isVisible}";

    public override Command Play() => Light().AsCommand();

    private IEnumerator Light()
    {
        yield return Set(isVisible, respondToInteraction);
        if (isVisible && EndSignal.Length > 0)
            StartRoutine(PutOutAtEnd());
    }

    private IEnumerator PutOutAtEnd()
    {
        yield return Manager.vv.WaitForSignal(EndSignal);
        yield return Set(visible: false, responds: false);
    }

    private IEnumerator Set(bool visible, bool responds)
    {
        var highlights = Finder.FindOrThrow<HighlightRenderer>();
        highlights.SetVisible(fxName, visible);
        yield return null;
        highlights.AddInteractionResponder(fxName, responds);
    }
}
