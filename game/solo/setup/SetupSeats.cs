/*
 * Shows each player slot of the prompt on a seat as closed, taken or open. On initialising it
 * first decides which sections the panel shows, then draws the seats; later each Explained event
 * of the difficulty section draws them again, so that the computer's plate follows the stepper.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.account;
using zyv.core.data;
using zyv.core.ui.prompt.behaviours;
using static ravirorade.data.PlayerTypeData;

namespace Tricks.Solo;

/// <summary>Who will play, on the rail beside the set-up's panel. It also keeps out of the panel what these players have no use for.</summary>
internal sealed class SetupSeats : PromptBehaviour<ConfigureGamePrompt>
{
    private const int SeatsAtTheTable = 2;

    [Authored] private Seat[] seats = [];
    [Authored] private OptionSection difficulty = null!;
    [Authored] private SceneObject handingOver = null!;

    /// <summary>
    /// Null until an account provider is found and initialised; the seat then shows an empty name.
    /// </summary>
    private static string? OwnScreenName =>
        AccountProvider.Find() is { Initialized: true } provider ? provider.Account.GetAttribute(CoreAttributes.ScreenName).Value : null;

    /// <param name="difficulty">Shown only with a computer player, whose plate names the choice.</param>
    /// <param name="handingOver">Shown only to two people at one device.</param>
    public static SceneObject Build(OptionSection difficulty, SceneObject handingOver)
    {
        SceneObject[] places = [.. Enumerable.Range(0, SeatsAtTheTable).Select(Seat.Build)];
        var all = new SetupSeats { seats = [.. places.Select(place => place.Get<Seat>()!)], difficulty = difficulty, handingOver = handingOver };
        // The plate's note comes from the difficulty stepper, so without this call it would keep
        // the old level after a step.
        difficulty.Explained.Call(all, static all => all.ShowSeats());
        return Room.Frame(places).Named("Seats").With(all);
    }

    protected override void initialize()
    {
        var hasComputer = Prompt.PlayerSlots.Any(slot => TypeOf(slot) == PlayerType.CPU);
        difficulty.gameObject.IsActive = hasComputer;
        // Must be set before ShowSeats, because PlayerIn reads it to choose between the notes
        // "here" and "you".
        handingOver.IsActive = !hasComputer && Prompt is ConfigureOfflineGamePrompt;
        ShowSeats();
    }

    private void ShowSeats()
    {
        // Take keeps the index within the seats that were built. With fewer slots than seats, the
        // remaining seats are left untouched.
        foreach (var (index, slot) in Prompt.PlayerSlots.Take(SeatsAtTheTable).Index())
        {
            // A closed slot is sorted out first, since PlayerIn would still name a player for
            // index 0. A null from PlayerIn fails the pattern and means an open seat, while a pair
            // with a null name still counts as a player.
            if (TypeOf(slot) == PlayerType.Off)
                seats[index].ShowEmpty(L.LT("seats.closed")!, isClosed: true);
            else if (PlayerIn(slot, index) is var (name, note))
                seats[index].ShowPlayer(index == 0 ? TableSide.You : TableSide.Opponent, name ?? "", note ?? "", FigureOf(name ?? "", index));
            else
                seats[index].ShowEmpty(L.LT("seats.open")!, isClosed: false);
        }
    }

    private string FigureOf(string name, int index) => Prompt is ConfigureOfflineGamePrompt ? PlayerFigures.Name(index) : Portraits.FigureOf(name);

    /// <summary>None for the seat of an online game that somebody else will take.</summary>
    private (string? Name, string? Note)? PlayerIn(DataComposition slot, int index)
    {
        // The note is the translated choice at the stepper's position, or null while the stepper
        // has no choice there, which shows as empty.
        if (TypeOf(slot) == PlayerType.CPU)
            return (L.LT("players.computer"), difficulty.Stepper.Choices.ElementAtOrDefault(difficulty.Stepper.Value));
        if (slot.TryGetOne<OfflineMatchSlotNameData>() is { } person)
            return (person.HumanName, L.LT(handingOver.IsActive ? "seats.here" : "seats.you"));
        // Without a stored name, the first slot is the player's own.
        return index == 0 ? (OwnScreenName, L.LT("seats.you")) : null;
    }

    private static PlayerType TypeOf(DataComposition slot) => slot.GetOne<PlayerTypeData>().Type;
}
