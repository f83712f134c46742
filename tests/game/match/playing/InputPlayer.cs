using marro;
using ravirorade.match.input;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Skins;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.input.context;
using Spot = Stage.Drawing.Spot;

namespace Tests;

public enum Means
{
    Clicks,
    Drags,
    Taps,
    FingerDrags,
    Keys,
    Gamepad,
}

/// <summary>
/// Somebody who plays a <see cref="HeadlessGame"/> as a person does: by one device alone, through the real input modules. Like the
/// game it knows no test framework, and throws when the table doesn't do what was meant.
/// </summary>
public sealed class InputPlayer(HeadlessGame game, Means means)
{
    private const int DragFrames = 4;

    private Vector2 lastPlace;

    /// <summary>What takes a drop during the open offer.</summary>
    public static Component Target => (Component)Finder.FindOrThrow<DragTargetManager>().OfferedTarget!;

    public static Selectable DeclineButton => Finder.FindOrThrow<TableKeys>().DeclineButton;

    private static Selectable? Focused => EventSystem.Current!.Selected?.Get<Selectable>();

    private static Button? SummaryButton =>
        (Scenes.Find<EndOfGamePromptBehaviour>() ?? (Component?)Scenes.Find<EndOfRoundPromptBehaviour>())?.GetBelow<Button>();

    private HeadlessHost Host => game.Host;

    /// <summary>The part of that card which is pointed at and focused.</summary>
    public static Selectable ControlOf(EntityID card) => Finder.FindOrThrow<ViewManager>().ViewFor(card).GetBelow<Selectable>()!;

    /// <summary>Answers so many choices, or all that the game has, at random, and stops at the next one.</summary>
    /// <returns>Their kinds, with " declined" after those that were.</returns>
    public List<string> Play(Random random, int choices = int.MaxValue)
    {
        List<string> answered = [];
        while (RunToChoice() && answered.Count < choices)
        {
            var choice = game.Choice!;
            var card = choice.MayAdvance && random.Next(2) == 0 ? null : choice.AvailableSelections[random.Next(choice.AvailableSelections.Count)];
            Answer(card);
            answered.Add(card is null ? $"{choice.Kind} declined" : choice.Kind!);
        }
        return answered;
    }

    /// <summary>Until the table shows a choice, and its cards lie still. False if the game has ended instead.</summary>
    public bool RunToChoice()
    {
        if (!RunPastSummaries())
            return false;
        game.RunUntil(() =>
        {
            game.WhileWaiting(game);
            return Finder.FindOrThrow<DragTargetManager>().OfferedTarget is not null
                && Finder.FindOrThrow<TableKeys>().IsContextActive
                && game.Choice!.AvailableSelections.All(static card => ControlOf(card).GetAbove<UnitView>()!.currentPosition!.MoveLayer == MoveLayers.Default);
        });
        return true;
    }

    /// <param name="card">None declines, which only the exchange allows.</param>
    public void Answer(EntityID? card)
    {
        var choice = game.Choice!;
        if (card is null)
            Activate(DeclineButton);
        else if (means is Means.Drags or Means.FingerDrags)
            Drag(ControlOf(card), Target);
        else
            Activate(ControlOf(card));

        if (game.Choice == choice || !choice.PreviousSelections.SequenceEqual(card is null ? [] : [card]))
            throw new InvalidOperationException($"{means} did not answer {choice.Kind} with {card?.ToString() ?? "no card"}.");
    }

    /// <summary>Waits until the summary of a round or of the game takes input, and presses its button.</summary>
    public void ConfirmSummary()
    {
        game.RunUntil(() => SummaryButton?.GetAbove<CreateInputContext>() is { IsContextActive: true });
        var summary = game.Prompts.First(static prompt => prompt is EndOfRoundPrompt or EndOfGamePrompt);
        Activate(SummaryButton!);
        if (!summary.Resolved)
            throw new InvalidOperationException($"{means} did not confirm the {summary.GetType().Name}.");
    }

    /// <summary>Waits until the shutter takes input, and presses its button.</summary>
    public void ConfirmHandOver()
    {
        game.RunUntil(() => game.HandOver?.GetAbove<CreateInputContext>() is { IsContextActive: true });
        Activate(game.HandOver!);
        if (game.HandOver is not null)
            throw new InvalidOperationException($"{means} did not confirm the hand-over.");
    }

    /// <summary>Walks the focus to a control: up or down to its row, then along that.</summary>
    public void Focus(Selectable control)
    {
        if (Focused is null)
            Press(Key.Right, GamepadButton.Right);
        for (var steps = 0; Focused != control; steps++)
        {
            if (steps > Selectable.All.Count || Focused is not { } from)
                throw new InvalidOperationException($"{means} don't reach {control.Name}: the focus is on {Focused?.Name ?? "nothing"}.");
            if (Walk(from, MoveDirection.Right).Contains(control))
                Press(Key.Right, GamepadButton.Right);
            else if (Walk(from, MoveDirection.Left).Contains(control))
                Press(Key.Left, GamepadButton.Left);
            else if (Walk(from, MoveDirection.Up).Any(above => Walk(above, MoveDirection.Right).Contains(control)))
                Press(Key.Up, GamepadButton.Up);
            else
                Press(Key.Down, GamepadButton.Down);
        }
    }

    private static IEnumerable<Selectable> Walk(Selectable from, MoveDirection direction)
    {
        HashSet<Selectable> passed = [];
        for (var next = from; next is not null && passed.Add(next); next = next.FindNeighbour(direction))
            yield return next;
    }

    private bool RunPastSummaries()
    {
        var otherwise = game.WhileWaiting;
        game.WhileWaiting = _ =>
        {
            if (game.Prompts.OfType<EndOfRoundPrompt>().Any())
                ConfirmSummary();
            else if (game.HandOver is not null)
                ConfirmHandOver();
            else
                otherwise(game);
        };
        try
        {
            return game.RunToChoice();
        }
        finally
        {
            game.WhileWaiting = otherwise;
        }
    }

    /// <summary>Presses a button or plays a card, as this player's device does it.</summary>
    public void Activate(Selectable control)
    {
        // A press would only finish the count.
        if (control.GetAbove<RoundSummary>() is { IsTelling: true } summary)
            Host.RunUntil(() => !summary.IsTelling);

        if (means is not (Means.Keys or Means.Gamepad))
            LookAgain(control);

        if (means is Means.Clicks or Means.Drags)
        {
            Host.Click(control);
        }
        else if (means is Means.Taps or Means.FingerDrags)
        {
            Host.Tap(control);
        }
        else
        {
            if (DoubleClickGuard.HoldsKeys)
                Host.RunUntil(static () => !DoubleClickGuard.HoldsKeys);
            Focus(control);
            Press(Key.Enter, GamepadButton.South);
        }
    }

    /// <summary>Where another control has come to lie under the pointer, a press at once would only be the second half of a double click.</summary>
    private void LookAgain(Spot control)
    {
        if (Vector2.Distance(control.Find(Host), lastPlace) < EventSystem.Current!.DragThreshold)
            Host.RunSeconds(1);
        lastPlace = control.Find(Host);
    }

    private void Drag(Spot from, Spot to)
    {
        if (means == Means.Drags)
        {
            Host.Drag(from, to);
            return;
        }

        var (start, end) = (from.Find(Host), to.Find(Host));
        Host.PutFinger(start);
        for (var frame = 1; frame <= DragFrames; frame++)
            Host.MoveFinger(Vector2.Lerp(start, end, frame / (float)DragFrames));
        Host.LiftFinger(end);
    }

    public void Press(Key key, GamepadButton button)
    {
        if (means == Means.Keys)
            Host.Press(key);
        else
            Host.Press(button);
    }
}
