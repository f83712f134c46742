using ravirorade.match.tutorial;
using ravirorade.settings;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Skins;
using zyv.core;
using zyv.core.commands;
using zyv.core.input.context;

namespace Tests;

/// <summary>Whatever the table asks for next, done calmly and with any device. It must work whatever went before, and throws if not.</summary>
internal sealed class ProperMove(HeadlessGame game, Random random)
{
    private const int MostEscapes = 6;

    /// <summary>Rather than the button on the right: the practice after the last lesson, and the way to the menu after a game.</summary>
    private static readonly string[] Preferred = ["lesson.playon", "match.endofgame.next"];

    /// <summary>What the player is asked to press on a summary, a dialog or the hand-over.</summary>
    private static Button? WayOn => Selectable.All.OfType<Button>()
        .Where(static button => button.IsUsable && button.Get<SettingsButton>() is null)
        .Where(static button => button.GetAbove<CreateInputContext>() is { IsContextActive: true })
        .MaxBy(static button => (Preferred.Contains(button.gameObject.Name), button.transform.Position.X));

    private bool IsAsked => game.Choice is not null && Finder.FindOrThrow<TableKeys>().IsContextActive;

    private static bool IsInSettings => CommandRegistry.GetRunningCommands().Any(static command => command is RunSettingsFlow or RunFeedbackFlow);

    private static bool IsAskedToLook => Finder.TryFind<TutorialEffects>()?.IsCallToActionRunning("Wyl") ?? false;

    /// <param name="unless">Says that there is nothing more to wait for.</param>
    /// <param name="atChoice">Called when cards can be chosen, before one is.</param>
    public void Make(Func<bool> unless, Action? atChoice = null)
    {
        LeaveSettings();
        game.RunUntil(() => unless() || WayOn is not null || IsAskedToLook || IsAsked);
        if (unless())
            return;

        var player = new InputPlayer(game, random.OneOf<Means>());
        if (WayOn is { } button)
        {
            Press(button, player);
            return;
        }
        if (IsAskedToLook)
        {
            LookAtHintedCard();
            return;
        }

        // A faster press on the neighbour of the last card would be the second half of a double click.
        game.Host.RunSeconds(DoubleClickGuard.SecondsBeforeFinalOne);
        player.RunToChoice();
        atChoice?.Invoke();
        player.Answer(InputPlayer.DeclineButton.IsUsable && random.OnceIn(2) ? null : random.OneOf(game.Playable));
    }

    /// <summary>Escape leads back from an open list, from a text that is being typed, and from all that the settings lead to.</summary>
    private void LeaveSettings()
    {
        for (var presses = 0; IsInSettings; presses++)
        {
            if (presses == MostEscapes)
                throw new InvalidOperationException("Escape doesn't lead out of the settings.");
            game.Host.Press(Key.Escape);
            game.Host.RunSeconds(game.Host.SkipsAnimations ? 0.3f : 1);
        }
    }

    private void Press(Button button, InputPlayer player)
    {
        // While a summary still counts, its button only hurries it.
        game.RunUntil(static () => Scenes.Find<RoundSummary>() is not { IsTelling: true });
        try
        {
            player.Activate(button);
        }
        catch (InvalidOperationException) when (WayOn != button)
        {
            // The match goes on behind the score chart, and a summary has taken the keys from it.
        }
        game.RunUntil(() => WayOn != button);
    }

    /// <summary>One lesson of the tutorial goes on only when the large view has opened and closed.</summary>
    private void LookAtHintedCard()
    {
        var card = InputPlayer.ControlOf(Scenes.FindAll<CardView>().Single(static card => card.Hints.IsPointedAt).EntityId()!);
        game.Host.MoveMouse(Vector2.One);
        game.Host.MoveMouse(card);
        game.RunUntil(() => card.Get<BaseWyl>()!.WylActive || !IsAskedToLook);
        game.Host.MoveMouse(Vector2.One);
        game.RunUntil(static () => !IsAskedToLook);
    }
}
