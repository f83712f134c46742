using marro.src.account;
using ravirorade.menus;
using ravirorade.utils;
using Stage.UI;
using Tricks.Menus;
using Tricks.Rooms;
using Tricks.Table;
using Vesk.messages;
using Vesk.utils.localization;

namespace Tricks.Older;

/// <summary>A seat of the older waiting room, as the twin has it: a figure before the clock.</summary>
internal sealed class FigureSeat(Seat seat, int number) : LobbySeatElement(seat.gameObject, seat.GetBelow<Label>(includeInactive: true)!)
{
    public override void ShowPlayer(AccountIDUsernameMetadata player)
    {
        var isOwn = player.accountID == AccountUtils.GetLocalAccountID();
        var name = SanitizedTextUtils.SanitizedUsername(player.username) ?? "";
        seat.ShowPlayer(
            isOwn ? TableSide.You : TableSide.Opponent, name, L.LT(isOwn ? "seats.you" : number == 0 ? "seats.host" : "seats.arrived"),
            Portraits.FigureOf(name));
    }

    public override void ShowOpen() => seat.ShowEmpty(L.LT("seats.open"), isClosed: false);

    /// <summary>Online games of this game know no computer player.</summary>
    public override void ShowComputer(string key) => Hide();

    public override void Hide() => seat.ShowEmpty(L.LT("seats.closed"), isClosed: true);
}
