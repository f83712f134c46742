/*
 * Checks which text a player gets when joining a lobby fails, given whatever message came with the
 * refusal.
 */
using Networking.lobby.responses;
using ravirorade.menus.commands;
using Vesk.utils.localization;

namespace Tests;

public sealed class LobbyRefusalTests : LobbyTest
{
    /// <summary>
    /// A known key is translated and a sentence shown as it is. An unknown key, an empty message or
    /// none at all falls back to the general refusal.
    /// </summary>
    [TestCase("playonline.error.password", "Wrong password")]
    [TestCase("The lobby closes at nine.", "The lobby closes at nine.")]
    [TestCase("playonline.error.from.next.year", "Refused")]
    [TestCase("", "Refused")]
    [TestCase(null, "Refused")]
    public void The_player_reads_why_in_words_and_never_a_key(string? message, string expected)
    {
        L.Localizer.SetPairs([new("playonline.error.password", "Wrong password"), new("playonline.error.refused", "Refused")]);
        Assert.That(LobbyStep.ReasonFor(new LobbyJoinFailed { Message = message }).DisplayText, Is.EqualTo(expected));
    }
}
