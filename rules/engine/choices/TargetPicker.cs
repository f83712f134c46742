using Networking.selection.messages;
using Vesk.attributes;
using Vesk.context;
using Vesk.entities;
using Vesk.utils.localization;

namespace Vesk.actions;

/// <summary>
/// Finds out to what an action applies, by asking a player or by itself, and then runs the action once for each target.
/// </summary>
/// <remarks>
/// A picker that asks sends its request in <see cref="pickTargets"/> under a number from <see cref="TakeSelectionCounter"/>
/// and reads the answer in <see cref="ParseResponse"/>. No target at all clears <see cref="Action.Succeeded"/>.
/// </remarks>
/// <param name="waitForResponse">Whether the rules stand still meanwhile. Only some pickers heed it.</param>
public abstract class TargetPicker<T>(Match m, bool waitForResponse) : Action(m)
{
    protected readonly bool waitForResponse = waitForResponse;

    /// <summary>Every target that this picker has found, in all its runs.</summary>
    protected readonly List<T> targets = new(1);
    protected Action action = null!;
    protected int? selectionCounter;
    protected MutableAttributes? attributes;

    /// <summary>What the player is asked.</summary>
    public LocalizableTextVariables? Prompt { get; set; }

    /// <summary>By what the answering side tells one choice from another.</summary>
    public string? Kind { get; set; }

    /// <summary>An action to run once the answer is there.</summary>
    protected virtual Action? onSelectionMade => null;

    public virtual SelectionMessage? GetSelectionMessage() => null;

    /// <summary>The targets that the answer names. There is no answer when nobody was asked.</summary>
    protected abstract IEnumerable<T> ParseResponse(object? response);

    /// <summary>Sends the request, or finds the targets without one.</summary>
    protected abstract IEnumerable<Action> pickTargets();

    public override IEnumerable<Action> execute()
    {
        foreach (var step in pickTargets())
            yield return step.InheritContext(this);

        object? answer = null;
        if (selectionCounter is { } counter)
        {
            // An empty step hands control back until the answer is there.
            while (Match.HasPendingResponse(counter))
                yield return null!;
            answer = Match.GetSelectionResponse(counter);
            if (onSelectionMade is { } then)
                yield return then;
        }

        Succeeded = false;
        foreach (var target in ParseResponse(answer))
        {
            Succeeded = true;
            targets.Add(target);
            yield return action.For(this, target);
        }
    }

    /// <summary>Takes the action back for each target, the last one first.</summary>
    public override IEnumerable<Action> undo(Context context)
    {
        for (var index = targets.Count - 1; index >= 0; index--)
            yield return action.Undo(context.WithTarget(targets[index]));
    }

    public TargetPicker<T> PickingFor(Action action)
    {
        this.action = action;
        return this;
    }

    public TargetPicker<T> WithPrompt(string key) => WithPrompt(new LocalizableTextVariables(key, null));

    public TargetPicker<T> WithPrompt(LocalizableTextVariables prompt)
    {
        Prompt = prompt;
        return this;
    }

    public TargetPicker<T> WithKind(string kind)
    {
        Kind = kind;
        return this;
    }

    public TargetPicker<T> WithTargetContext(Context context) => this.WithContext(context);
    public TargetPicker<T> WithTargetContext(Entity source) => this.WithContext(source);

    /// <summary>Sends the request under this number instead of the next one.</summary>
    public TargetPicker<T> WithSelectionCounter(int counter)
    {
        selectionCounter = counter;
        return this;
    }

    public int? GetSelectionCounter() => selectionCounter;

    /// <summary>Sends an attribute with the request.</summary>
    public TargetPicker<T> Has<TAttr>(AttributeDefinition<TAttr> attribute, TAttr value)
    {
        (attributes ??= new MutableAttributes()).SetAttribute(attribute.Factory(value));
        return this;
    }

    /// <summary>The number of the request, taken from the match the first time.</summary>
    protected int TakeSelectionCounter() => selectionCounter ??= Match.GetNextSelectionCounter();

    /// <summary>Sends the request to whoever owns the context's source.</summary>
    protected Action Ask(SelectionMessage request, bool waitForResponse = true) =>
        ActionDecorators.MessageActionFactory.Create(request, Match, context.Source.OwningPlayer, waitForResponse);
}
