using tricks.vesk;
using Vesk.attributes;
using Vesk.entities;

namespace Tests;

/// <summary>Where a game stands, as one line that is the same after the game has been saved and resumed.</summary>
public static class Standing
{
    /// <summary>Who is asked, the points, what was praised, and the cards outside the deck.</summary>
    public static string Of(TricksMatch rules) => string.Join(" | ", [
        .. rules.Players.Select(player =>
            $"{(QuestionTo(player, rules) is not null ? "asked, " : "")}{player.Points()} points, {Praise(player)}"
            + $"hand {CardsIn(player.Hand)}, played {CardsIn(player.PlayArea)}"),
        $"decree {CardsIn(rules.TricksPlaymat.Decree)}"]);

    /// <summary>The key of the prompt that a person has to answer. None while the computer thinks, or the game is over.</summary>
    public static string? Question(TricksMatch rules) => rules.Players.Select(player => QuestionTo(player, rules)).FirstOrDefault(key => key is not null);

    private static string? QuestionTo(TricksPlayer player, TricksMatch rules) =>
        rules.LastSelectionMessageV2.GetValueOrDefault(player.AccountID) is { } request && rules.HasPendingResponse(request.Counter)
            ? request.Prompt?.ID
            : null;

    private static string Praise(TricksPlayer player) =>
        player.GetAttributeValue(JYAttributes.GeneralEvents, null) is { } feats ? $"praised for {string.Join(' ', feats)}, " : "";

    private static string CardsIn(Entity pile) => string.Join(' ', pile.Children.Select(card => $"{$"{card.Suit()}"[0]}{card.Rank()}"));
}
