using System.Collections;
using ravirorade.match.commands;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>The way to a table has failed and led to the menus, though the game goes on. The player may try again until there is a table.</summary>
/// <param name="reason">What the player reads.</param>
public sealed class OfferToReturn(GameID game, LocalizedString reason) : GameOffer
{
    /// <summary>A link may have led the player to another table meanwhile.</summary>
    protected override IEnumerator execute() =>
        Scenes.ActiveName == SceneNames.Menus ? Offer(new ConfirmOrDenyPrompt(reason).WithFlavor(PromptFlavors.LostTable), game) : new Noop();

    protected override void Acknowledge() => GameNotices.SettleTurn(game);

    /// <summary>The way to the menus may have ended the login, and the next may fail.</summary>
    protected override Command Enter(ZOVPlayTurnCommand start) =>
        new EnterOnlineGame(start) { OfferedAgain = game }.OrElse(() => new OfferToReturn(game, reason));
}
