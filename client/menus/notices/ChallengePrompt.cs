using marro.src.account;
using Stage.UI;
using tricks.match;
using tricks.menus;
using tricks.vesk.enums;
using Vesk.data;
using Vesk.messages;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>A friend has begun a game. The player goes there now, or finds it among the own games later, or declines it.</summary>
/// <param name="friend">As the player reads it.</param>
/// <param name="words">The key of a text that gets the friend's name and the length.</param>
public sealed class ChallengePrompt(string friend, Dictionary<string, string> options, string words = "notices.challenge")
    : ConfirmOrDenyPrompt(new DataComposition(
        new BasicName(L.LT("playonline.matchCreated")), new BasicDescription(L.LT(words, friend, GameLengthWords.Of(options.PointsToWin())))))
{
    public ChallengePrompt(IEnumerable<AccountIDUsernameMetadata> players, Dictionary<string, string> options, string words = "notices.challenge")
        : this(Challenger(players, options), options, words)
    {
    }

    public string Friend => friend;

    /// <summary>For good. The <see cref="ChoicePrompt{TChoice}.Result"/> is no, as it is for a player who comes later.</summary>
    public bool IsDeclined { get; private set; }

    public void Decline()
    {
        IsDeclined = true;
        Resolve(false);
    }

    /// <summary>For a player who answers too late.</summary>
    public FlavoredDismissablePrompt NewWordsIfCalledOff() => CalledOffGame.NewMessage(L.LT("multiplayer.calledoff", Friend));

    private static string Challenger(IEnumerable<AccountIDUsernameMetadata> players, Dictionary<string, string> options)
    {
        var others = players.Where(static player => player.accountID != AccountUtils.GetLocalAccountID()).ToList();
        var challenger = others.Find(player => $"{player.accountID}" == options.GetValueOrDefault(JYGameOptions.CreatorID)) ?? others.FirstOrDefault();
        return Markup.Escape(challenger?.username.AsPlayerName());
    }
}
