using ravirorade.match.selection;
using ravirorade.match.tutorial;
using ravirorade.menus.prompts;
using ravirorade.wyl;
using Stage;
using Stage.UI;
using Tricks.Matches;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match.selection;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

// The player: waits for a choice and answers it through the tree, past all views and input.
public sealed partial class HeadlessGame
{
    /// <summary>The open choice of a card, if there is one.</summary>
    public IEntityListSelection? Choice => Finder.TryFind<Selection>()?.CurrentOffer?.Current as IEntityListSelection;

    /// <summary>The cards of that choice which the table lets a person play: the tutorial allows fewer than the rules.</summary>
    public List<EntityID> Playable => [.. Choice?.AvailableSelections.Where(Finder.FindOrThrow<ZOVSelectionResponder>().EntityIsSelectable) ?? []];

    /// <summary>What the table or the menus show to the player, curtains and signs aside.</summary>
    public IEnumerable<IPrompt> Prompts =>
        Scenes.FindAll<GenericPrompter>().Select(prompter => prompter.CurrentPrompt).OfType<IPrompt>().Where(prompt => prompt is not Spinner && !prompt.Resolved);

    /// <summary>The button of a hand-over that waits to be confirmed, if there is one.</summary>
    public Button? HandOver => Finder.TryFind<Shutter>() is { AwaitsConfirmation: true } shutter ? shutter.Confirmation : null;

    /// <summary>
    /// Called in every frame in which the player waits for a choice, to get past summaries and dialogs. A test that wants to see
    /// them puts something else here.
    /// </summary>
    public Action<HeadlessGame> WhileWaiting { get; set; } = game => game.DismissPrompts();

    /// <summary>False if the game has ended instead.</summary>
    public bool RunToChoice()
    {
        RunUntil(() =>
        {
            if (Choice is not null || HasEnded)
                return true;
            WhileWaiting(this);
            return false;
        });
        return Choice is not null;
    }

    /// <summary>And the hand-over; but not the last summary, which is the only way out of its game: see <see cref="ConfirmResults"/>.</summary>
    public void DismissPrompts()
    {
        if (HandOver is not null)
            Finder.FindOrThrow<Shutter>().Hide();
        foreach (var prompt in Prompts.OfType<IDismissablePrompt>().Where(prompt => prompt is not (EndOfGamePrompt or ZOVTopLevelMenuPrompt)).ToList())
            prompt.Dismiss();

        // One lesson goes on only after a look at the card that it hints at.
        if (Finder.TryFind<TutorialEffects>()?.IsCallToActionRunning("WylEntity") == true)
        {
            var preview = Scenes.FindAll<CardView>().First(card => card.Hints.IsPointedAt).GetBelow<BaseWyl>()!;
            preview.Event_ToggleWylOnButtonPress();
            preview.Event_EndWyl();
        }
    }

    /// <summary>Leaves a game that has ended by its last summary, and runs until the curtain has lifted on the menus.</summary>
    public void ConfirmResults()
    {
        RunUntil(() => Prompts.OfType<EndOfGamePrompt>().Any());
        Scenes.Find<EndOfGamePromptBehaviour>()!.Event_Next();
        RunUntil(() => IsInMenus && !PendingWork.Any());
    }

    /// <summary>Answers the open choice, and runs a frame.</summary>
    /// <param name="card">None declines, which only the exchange allows.</param>
    public void Answer(EntityID? card)
    {
        var choice = Choice ?? throw new InvalidOperationException($"No choice is open. Call {nameof(RunToChoice)} first.");
        if (card is not null)
            choice.Select(card);
        choice.Root.Advance();
        Host.RunFrames(1);
    }

    /// <summary>Answers so many choices, or all that the game has, and stops at the next one.</summary>
    /// <param name="random">Picks among the legal answers. Without it, it is always the first card.</param>
    /// <returns>How many were answered.</returns>
    public int Play(int choices = int.MaxValue, Random? random = null)
    {
        var answered = 0;
        for (; RunToChoice() && answered < choices; answered++)
        {
            var cards = Choice!.AvailableSelections;
            var answers = Choice.MayAdvance ? cards.Count + 1 : cards.Count;
            Answer(cards.ElementAtOrDefault(random?.Next(answers) ?? 0));
        }
        return answered;
    }
}
