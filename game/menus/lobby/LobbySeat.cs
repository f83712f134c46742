/*
 * Shows one seat of a lobby game by passing its data on to the Seat on the same object. Build puts
 * the two together with a SubscriptionProvider, and dirtyUpdate then chooses between a closed, a
 * free and a taken seat.
 */
using marro.src.account;
using ravirorade.data;
using ravirorade.utils;
using Stage;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;
using Vesk.utils.localization;
using zyv.core.data;
using static ravirorade.data.PlayerTypeData;

namespace Tricks.Menus;

/// <summary>Shows who sits in one seat of a lobby game. Whoever only has a look at the game sees their own name on the free one.</summary>
internal sealed class LobbySeat : VersionedSubscriber<PlayerSlotLockData>
{
    [Authored] private int number;

    public static SceneObject Build(int number) => Seat.Build(number).With(new SubscriptionProvider(), new LobbySeat { number = number });

    protected override void dirtyUpdate()
    {
        var (seat, player) = (Get<Seat>()!, Data!.GetOne<PendingGamePlayerAccountData>());
        var name = SanitizedTextUtils.SanitizedUsername(player.PlayerName) ?? "";
        var isOwn = player.PlayerAccountID == AccountUtils.GetLocalAccountID();
        // A closed seat comes first, whatever the slot says. In a taken one, seat 0 held by
        // somebody else reads as the host and seat 1 as arrived, while the player's own reads as
        // theirs under either number.
        if (Data.GetOne<PlayerTypeData>().Type == PlayerType.Off)
            seat.ShowEmpty(L.LT("seats.closed")!, isClosed: true);
        else if (!Model.SlotFilled)
            seat.ShowEmpty(L.LT(isOwn ? "seats.yours" : "seats.open")!, isClosed: false);
        else
            seat.ShowPlayer(
                isOwn ? TableSide.You : TableSide.Opponent, name, L.LT(isOwn ? "seats.you" : number == 0 ? "seats.host" : "seats.arrived")!,
                Portraits.FigureOf(name));
    }
}
