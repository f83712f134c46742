using System.Collections;
using Stage;
using Stage.UI;
using vorn.src.menus;
using zyv.core;

namespace ravirorade.menus;

/// <summary>A question with a button for each answer. The buttons are made when they are first needed, and used again.</summary>
public abstract class MultiResultDialog<T> : DialogRenderer, IInterstitial
{
    [Authored] protected internal Label message = null!;

    /// <summary>One for each place, so that the first answer can look different.</summary>
    [Authored] protected internal SceneObject[] buttonTemplates = [];

    /// <summary>Holds the buttons and nothing else.</summary>
    [Authored] protected internal Transform buttonParent = null!;

    private ResultMapping[] mappings = [];
    private int boundButtons;

    public readonly record struct ResultMapping(string LabelText, T Result);

    public T Result { get; protected set; } = default!;

    public bool wasCanceled { get; private set; }

    public MultiResultDialog<T> WithMessage(string message, params ResultMapping[] mappings)
    {
        this.message.Text = message;
        this.mappings = mappings;
        for (; boundButtons < mappings.Length; boundButtons++)
            Bind(boundButtons);
        for (var i = 0; i < buttonParent.Children.Count; i++)
        {
            var button = buttonParent.Children[i].gameObject;
            button.IsActive = i < mappings.Length;
            if (button.IsActive)
                button.GetBelow<Label>(includeInactive: true)!.Text = mappings[i].LabelText;
        }
        return this;
    }

    public override IEnumerator Show()
    {
        wasCanceled = false;
        clearResult();
        yield return base.Show();
    }

    /// <summary>If its scene ends first, there is no answer.</summary>
    public IEnumerator WaitUntilResolved()
    {
        while (!isDialogResolved() && this.IsLive())
            yield return null;
    }

    public void Event_Cancel()
    {
        wasCanceled = true;
        GoBack();
    }

    protected override void reactToBackKey() => Event_Cancel();

    protected abstract void clearResult();

    protected abstract bool isDialogResolved();

    private void Bind(int place)
    {
        if (place == buttonParent.Children.Count)
            GameObjectUtil.Instantiate(buttonTemplates[place], buttonParent);
        buttonParent.Children[place].GetBelow<Button>(includeInactive: true)!.onClick.Add(() => setResult(mappings[place].Result));
    }

    private void setResult(T result)
    {
        GoBack();
        Result = result;
    }
}

/// <summary>Its answers are numbers from 0 on; -1 is none.</summary>
public class MultiResultDialogInt : MultiResultDialog<int>
{
    protected override void clearResult() => Result = -1;

    protected override bool isDialogResolved() => wasCanceled || Result >= 0;
}
