using marro;
using ravirorade.ui;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Says below the opponent's plate that nobody sits there, as it often is in a game over days: else a friend who hasn't even seen a
/// challenge would seem to think for ever.
/// </summary>
internal sealed class OpponentPresence : Component, IOnStarted, IOnDestroyed
{
    private PlayerOnlineStatusMonitor monitor = null!;

    [Authored] private SceneObject note = null!;

    public event Action OnChanged = static () => { };

    /// <summary>Only in an online match.</summary>
    public bool IsAway => MatchOptions.TryFind() is { IsOfflineMatch: false }
        && monitor.GetStatus(TricksEntities.Find().GetOpponentPlayerAccountID()) == PlayerOnlineStatusMonitor.Status.Offline;

    /// <summary>The note joins the table.</summary>
    public static SceneObject Build(TableLook table)
    {
        var presence = new OpponentPresence
        {
            note = new SceneObject("Away", active: false)
            {
                Place.Bottom(0, -29, 292, 22), Texts.Fitted("table.opponent.away", Letters.Text(15).In(Palette.QuietOnLacquer)),
            }.Localized(),
        };
        table.PlateOf(TableSide.Opponent).gameObject.Add(presence.note);
        return new SceneObject("Presence", Finder.TAG) { presence };
    }

    public void OnStarted()
    {
        monitor = Scenes.Find<PlayerOnlineStatusMonitor>()!;
        monitor.OnStatusChanged += Follow;
        Finder.FindOrThrow<ViewManager>().OnStateInitialize.Add(Show);
    }

    public void OnDestroyed() => monitor?.OnStatusChanged -= Follow;

    private void Follow(AccountID player, PlayerOnlineStatusMonitor.Status status) => Show();

    private void Show()
    {
        note.IsActive = IsAway;
        OnChanged();
    }
}
