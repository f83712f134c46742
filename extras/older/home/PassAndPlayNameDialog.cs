using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;
using zyv.core.settings.playerPrefs.definitions;

namespace vorn.src.menus;

/// <summary>Asks the players at one device for their names, and remembers them. A game that starts a match from here derives from it.</summary>
public class PassAndPlayNameDialog : DialogRenderer
{
    private static readonly StringPrefDefinition[] Remembered =
        [Prefs.RememberedPassAndPlayUser1, Prefs.RememberedPassAndPlayUser2, Prefs.RememberedPassAndPlayUser3, Prefs.RememberedPassAndPlayUser4];

    /// <summary>What shows for each player, as long as the game has so many.</summary>
    [Authored] internal SceneObject[] selectables = [];

    [Authored] internal TextField[] names = [];

    /// <summary>None where the number of players is fixed.</summary>
    [Authored] internal PlayerCountToggle[] playerCountToggles = [];

    protected bool goingToGame { get; set; }

    public override IEnumerator Show()
    {
        goingToGame = false;
        foreach (var (index, name) in names.Index())
            name.Text = index < Remembered.Length ? NameOf(index) : "";
        foreach (var choice in playerCountToggles)
            choice.Toggle.IsOn = choice.Count == Prefs.NumPnPPlayers;
        return base.Show();
    }

    /// <summary>For each change of a toggle. One that goes off says only that another number counts.</summary>
    public void Event_NumPlayersChanged(Toggle toggle)
    {
        if (!toggle.IsOn || Array.Find(playerCountToggles, choice => choice.Toggle == toggle) is not { } chosen)
            return;
        Prefs.NumPnPPlayers.Set(chosen.Count);
        foreach (var (index, player) in selectables.Take(names.Length).Index())
            player.IsActive = index < chosen.Count;
    }

    public void SaveUsernamesForSlot(string[] usernames)
    {
        foreach (var (player, name) in Remembered.Zip(usernames))
            player.Set(name);
    }

    public virtual void GoToGame() { }

    private static string NameOf(int player) => Remembered[player].Get().Get() is { Length: > 0 } name ? name : L.LT($"multiplayer.passandplay.player{player + 1}");

    public sealed class PlayerCountToggle
    {
        [Authored] public Toggle Toggle = null!;
        [Authored] public int Count;
    }
}
