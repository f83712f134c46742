using System.Collections;
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.match.selection;

namespace ravirorade.match.selection;

/// <summary>
/// The line that says what the player is to do, or else what the opponent is doing. Its view shows the playmat. Texts that come
/// in a rush are shown one after another, so that its animator can follow.
/// </summary>
public class SelectionPromptRenderer : VersionedDataComponentObserver<OpponentActivityData>
{
    private const float ANIMATION_DURATION = 0.15f;

    private static readonly int showHash = Animator.Hash("Show");

    /// <summary>Its flag "Show" is on while there is a text.</summary>
    [Authored]
    public Animator? animator;

    [Authored]
    public Label? promptText;

    private readonly List<(string Text, string? OpponentsKey)> promptTexts = [];
    private Selection? selection;
    private string? selectionString;
    private bool runningTextSequentially;

    public override void OnStarted()
    {
        selection = Finder.FindOrThrow<Selection>();
        base.OnStarted();
    }

    /// <summary>A node without a prompt takes that of its root.</summary>
    public void SetSelectionPromptText(ISelectionNode? node)
    {
        var prompt = node?.Prompt ?? node?.Root.Prompt;
        selectionString = prompt?.DisplayText;
        Enqueue(prompt is null ? "" : wordsOf(prompt));
    }

    public void ResetSelectionPromptText() => Enqueue(selectionString = "");

    protected override void versionChanged()
    {
        var isPlayerAsked = !string.IsNullOrEmpty(selectionString) || selection!.CurrentOffer is not null
            || Model!.GetOne<ActivePlayerData>().LocalPlayerSelection;
        if (!isPlayerAsked)
            Enqueue(Model!.ActivityText?.DisplayText ?? "", Model.ActivityText?.ID);
    }

    /// <summary>What the label is to read for the player's own prompt.</summary>
    protected virtual string wordsOf(LocalizableTextVariables prompt) => L.LT(prompt.DisplayText);

    /// <param name="text">Empty hides the line.</param>
    /// <param name="opponentsKey">Of a text that says what the opponent is doing.</param>
    protected virtual void show(string text, string? opponentsKey)
    {
        animator.OrNone()?.SetBool(showHash, text != "");
        promptText!.Text = text;
        promptText.enabled = text != "";
    }

    private void Enqueue(string text, string? opponentsKey = null)
    {
        var entry = (text, text == "" ? null : opponentsKey);
        if (promptTexts is not [.., var last] || last != entry)
            promptTexts.Add(entry);
        if (runningTextSequentially)
            return;
        runningTextSequentially = true;
        StartRoutine(ShowInTurn());
    }

    private IEnumerator ShowInTurn()
    {
        while (promptTexts is [var (text, opponentsKey), ..])
        {
            promptTexts.RemoveAt(0);
            show(text, opponentsKey);
            yield return Clock.SkipsAnimations ? null : Wait.Seconds(ANIMATION_DURATION);
        }
        runningTextSequentially = false;
    }
}
