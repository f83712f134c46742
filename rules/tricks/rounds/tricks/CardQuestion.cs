using Networking.selection;
using Vesk.actions;
using Vesk.context.targetpickers;
using Vesk.entities;

namespace tricks.vesk.actions.turn;

/// <summary>Every question of the game is for one card.</summary>
internal static class CardQuestion
{
    private const int AsManyAsAskedFor = -1;

    /// <param name="forced">Whether the player must choose one.</param>
    /// <param name="highlight">The pile that the client marks as the place for the card.</param>
    public static TargetPicker<Entity> To(
        TricksPlayer player, IReadOnlyList<Entity> cards, string kind, bool forced = true, Entity? highlight = null, bool waitForResponse = true)
    {
        var question = new SelectedFrom(
            cards, player.Match, forced, max: 1, min: AsManyAsAskedFor, autoForceOuter: false, targetEntity: null,
            sendSelectionFinished: true, waitForResponse);
        if (highlight is not null && player.Match.HasAudience)
            question.WithTargetHighlights(new() { [TargetStrength.Strong] = [highlight.EntityID] });
        return question.WithKind(kind).WithTargetContext(player);
    }
}
