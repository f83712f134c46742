using marro.src.account;
using Stage.UI;
using tricks.vesk.networking;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>What is said of an online game that ends before it has really begun: a friend has declined it, or the player takes it back.</summary>
public static class CalledOffGame
{
    /// <summary>At the table.</summary>
    public static bool IsStillPossible => TricksGameResults.IsFirstTrick(TricksEntities.Find().Playmat?.GetAttribute(JYAttributes.OnTurn).Value ?? 1);

    public static ConfirmOrDenyPrompt NewQuestion() =>
        new ConfirmOrDenyPrompt(PromptTexts.AsData("multiplayer.calloff.question", title: "multiplayer.calloff.title")).WithFlavor(PromptFlavors.CallOff);

    public static FlavoredDismissablePrompt NewMessage(TricksGameResults game)
    {
        var quitter = game.results!.First(static player => !player.didWin);
        return NewMessage(quitter.accountID == AccountUtils.GetLocalAccountID()
            ? L.LT("multiplayer.calledoff.byyou")
            : L.LT("multiplayer.declined", Markup.Escape(quitter.playerName.AsPlayerName())));
    }

    /// <param name="words">As the player reads them.</param>
    public static FlavoredDismissablePrompt NewMessage(string words) =>
        new FlavoredDismissablePrompt(new DataComposition(new BasicDescription(words), new BasicName(L.LT("multiplayer.calledoff.title"))), PromptFlavors.GenericPrompt);
}
