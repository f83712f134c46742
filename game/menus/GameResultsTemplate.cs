/*
 * Registers, at start, how the prompt with a finished game's results is built. One provider stands
 * for the whole result and another for a single player's row; the behaviour gets both, along with
 * the container for the rows. The box comes from the common prompt parts, and the list is slipped
 * in afterwards.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.data;

[assembly: RunAtStart(typeof(GameResultsTemplate), nameof(GameResultsTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The players of a finished game, one below the other, for results that have no summary of their own.</summary>
internal static class GameResultsTemplate
{
    public static void Register() => Templates.For<GameResultsPrompt>(static () =>
    {
        var (data, line) = (new SubscriptionProvider(), new SubscriptionProvider());
        var name = Texts.Name("", Letters.Display(28), Alignment.Centre).Its(out Label label).With(new SubscriberNameRenderer { text = label });
        var players = new SceneObject("Players")
        {
            new VerticalLayout(),
            new SceneObject("Player") { line, new VerticalLayout(), name },
        };
        // This row is only the pattern for the entries. Left active, it would show as a player
        // without a name.
        line.gameObject.IsActive = false;
        var results = new GameResultsPromptBehaviour { baseProvider = data, playerEntryPrototype = line, playerEntryContainer = players.transform };
        var close = new Button().Calls(results, static results => results.Event_Close());
        var box = PromptWords.Box(Buttons.Brass("common.dialog.ok", close).Localized());
        box.Add(players);
        // Add appends the list at the end, so it moves up one place and what was last in the box
        // stays last. With three children before, there are now four, and the list goes to index
        // 2.
        players.transform.Index = box.transform.Children.Count - 2;
        return Frames.Panel(box, back: close).EnterPresses(close).With(data, results);
    });
}
