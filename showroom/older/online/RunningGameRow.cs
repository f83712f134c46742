/*
 * Makes one row for a game of the player's own and fills it from the saved data of that game.
 * Build puts the parts together once and returns an inactive row, which RunningGamesScreen uses as
 * the prefab of its list. Configure then runs for a row with its game: the base class does its
 * share first, and the row adds the data for its time, the mark for the player's turn and the
 * opponent's picture.
 */
using marro.src.account;
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Skins;
using Vesk;
using zyv.core.data;

namespace Tricks.Older;

/// <summary>A row of the older list of games, laid out as its twin's.</summary>
internal sealed class RunningGameRow : ContinueGameMenuItem
{
    [Authored] private Image face = null!;

    /// <summary>Inactive, for the screen to copy.</summary>
    public static RunningGameRow Build()
    {
        var row = new RunningGameRow { face = new Image { BlocksRays = false } };
        // This is the pattern for one player's name in the row; it sits in the inactive templates
        // below, and the renderer puts names into the container of players.
        var name = new PlayerListRendererView { label = Texts.Fitted("", Letters.Display(19), Alignment.Left), divider = Texts.Line("·", Letters.Display(19)) };
        var players = new SceneObject("Players") { new HorizontalLayout { Spacing = 8, Alignment = Alignment.Left } };
        row.playerListRenderer = new PlayerListRenderer { listItemPrefab = name };

        var piece = OwnGameRow.Layout(
            new Button().Calls(row, static row => row.StartGame()), row.face, players,
            Texts.Line("", Letters.Text(15, FontWeight.SemiBold).In(Palette.QuietInk)).Its(out Label turn),
            Buttons.Round("flag", new Button().Calls(row, static row => row.DismissGame())).Named("Resign"),
            new SceneObject("Time") { Texts.Fitted("", Letters.Note.In(Palette.QuietInk)), new ActiveGameLastTurnTimeRenderer() });
        (row.timerLabel, piece.IsActive) = (turn, false);
        // The container can be set only now, as the players' object gets its place in the row
        // through the layout above.
        row.playerListRenderer.container = players.transform;
        return piece.With(row, row.playerListRenderer, new SubscriptionProvider(), new VornContinueAutoScrollOnSelect()).With(new SceneObject("Templates", active: false)
        {
            new SceneObject("Player") { new HorizontalLayout { Spacing = 8 }, name, new SceneObject("Name") { name.label }, name.divider },
        }).Get<RunningGameRow>()!;
    }

    public override void Configure(SaveMetaData? metaData, string client, ContinueGameMenu parent)
    {
        base.Configure(metaData, client, parent);
        // An entry without data gets what the base class does and nothing more; the lines below
        // need the data.
        if (metaData is null)
            return;
        // The time in the row has no field here and is reached through this provider's data.
        Get<SubscriptionProvider>()!.Data = new DataComposition(new ReconnectableGameData(metaData));
        // The status is asked for after the base call, which receives the data it depends on.
        Get<ListRow>()!.IsOwn = GetGameStatus() == GameStatus.YourTurn;
        // The picture is that of the first player whose account is not the local one. With
        // accounts 7 and 9 and 7 at this device, the name of 9 is used; with no list, no match or
        // no name it is the empty string.
        face.Sprite = Portraits.Small(metaData.names?.Find(player => player.accountID != AccountUtils.GetLocalAccountID())?.username ?? "");
    }
}
