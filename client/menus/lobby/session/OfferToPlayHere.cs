using System.Collections;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>A game begins in which the player has taken the seat on another device, and may want to play it on this one.</summary>
public sealed class OfferToPlayHere(GameID game) : GameOffer
{
    protected override IEnumerator execute()
    {
        if (Scenes.ActiveName != SceneNames.Menus || LobbySessionProvider.IsMatchStarting || CommandRegistry.IsRunning<OfferToPlayHere>(except: this))
            yield break;
        var question = new ConfirmOrDenyPrompt(PromptTexts.AsData("playonline.elsewhere", "playonline.matchFound"));
        yield return Offer(question.WithFlavor(PromptFlavors.NotificationPrompt), game);
    }

    /// <summary>The services' own notice would ask the same once more.</summary>
    protected override void Acknowledge() => GameNotices.SettleTurn(game);
}
