/*
 * Resolves a prompt for an offline game with three seats and reads the players from the match it
 * produces. The empty name in seat one falls back to the default "Mira". Seat two is off, so the
 * computer player of seat three moves up behind her, with AI level 2 and no name.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using Vesk;
using zyv.core.account;
using zyv.core.match;
using static ravirorade.data.PlayerTypeData;

namespace Tests;

public sealed class ConfigureOfflineGamePromptTests : ClientTest
{
    [Test]
    public void Seats_are_filled_without_gaps_and_a_dismissal_afterwards_changes_nothing()
    {
        Managers.Add<AccountProvider>();
        Managers.Add<SaveMetaDataProvider>().Init();
        var setup = new MatchInitData { clientMatchOptions = new() { MaxPlayers = 3, MaxHumanPlayers = 2, DefaultPlayerNames = ["Mira", "Corvin", "Tock"] } };
        var prompt = new ConfigureOfflineGamePrompt(new SerializedMatchComponent(setup));
        prompt.PlayerSlots[0].GetOne<OfflineMatchSlotNameData>().HumanName = "";
        prompt.PlayerSlots[1].GetOne<PlayerTypeData>().Type = PlayerType.Off;
        prompt.PromptData.GetOne<ZOVMatchConfigData>().AILevel = 2;

        prompt.Resolve(true);
        // Coming after Resolve, the dismissal must neither turn the result to false nor disturb
        // the players.
        prompt.Dismiss();

        Assert.That(prompt.Result);
        Assert.That(prompt.Match.players.Select(player => (player.name, player.isHuman, player.aiLevel)), Is.EqualTo([("Mira", true, 0), ("", false, 2)]));
        Assert.That(setup.players, Is.Empty, "the catalogue's own");
    }
}
