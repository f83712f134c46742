using marro.src.account;
using tricks.vesk.networking;
using zyv.core.ui.match.prompt.prompts;

namespace tricks.match;

/// <summary>An online game that brings the player nothing: it was called off, or they have given it up, maybe on another device.</summary>
public static class FruitlessGame
{
    /// <returns>None for any other game, which has a result to see.</returns>
    public static FlavoredDismissablePrompt? MessageFor(TricksGameResults game) => game switch
    {
        { WasCalledOff: true } => CalledOffGame.NewMessage(game),
        { Quitter: { } quitter } when quitter.accountID == AccountUtils.GetLocalAccountID() => new("multiplayer.matchResignedByYou", title: null),
        _ => null,
    };
}
