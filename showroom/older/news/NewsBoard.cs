/*
 * Builds the news page: five rows on the left, the message of the day on the right, a banner above
 * and three dialogs beside the panel. Three rows are toggles that their dialogs hold as well, and
 * turning one on calls an opener attached to the same row. The other two rows run commands.
 * Services makes the objects that the page and the alerts look up, so it has to be in the scene
 * along with what Build returns.
 */
using System.Collections;
using lib;
using lib.duzarozuv;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;
using zyv.core;
using zyv.core.alerts;
using zyv.core.commands;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tricks.Older;

/// <summary>All ways in which the older menus tell something new: the banner, the message of the day, news and messages of the server.</summary>
internal sealed class NewsBoard : DialogRenderer
{
    private const float Margin = 36;
    private const float BelowTitle = 108;
    private const float RowWidth = 400;

    /// <summary>With the dialogs that open from it.</summary>
    public static SceneObject Build()
    {
        var board = new NewsBoard();
        var back = board.GoingBack();
        // The first and third dialogs are limited to one type of tile each; the second is given no
        // types.
        var (news, all, alert) = (
            new DuzaRozuvNewsTilesDialogRenderer { tileTypes = [DuzaRozuvProvider.newsType] },
            new DuzaRozuvTilesDialogRenderer(),
            new DuzaRozuvAlertDialogRenderer { tileTypes = [ZoreDeroTypeData.Alert] });
        // News and alerts have openers of their own, while the list of all tiles uses the class at
        // the end, which is told its dialog.
        var (opensNews, opensAll, opensAlert) = (
            new DisplayDuzaRozuvNewsDialogRendererOnSelect(), new DisplaysAllTiles { Dialog = all }, new DisplayDuzaRozuvesAlertDialogRendererOnSelect());

        // The dialog and the row share this toggle, so either side can change its state. It
        // reports off as well as on, and When lets only on through to the opener.
        news.dialogToggle = new Toggle().Calls(opensNews, static (opener, isOn) => When(isOn, opener.Event_ShowDuzaRozuv));
        all.dialogToggle = new Toggle().Calls(opensAll, static (opener, isOn) => When(isOn, opener.Event_ShowDuzaRozuv));
        alert.dialogToggle = new Toggle().Calls(opensAlert, static (opener, isOn) => When(isOn, opener.Event_DisplayPrompt));
        SceneObject[] ways =
        [
            Way("older.news.list", news.dialogToggle).With(opensNews),
            Way("older.news.all", all.dialogToggle).With(opensAll),
            Way("older.news.alert", alert.dialogToggle).With(opensAlert),
            Way("older.news.tiles", new Button().Calls(board, static _ => ShowTiles())),
            Way("older.news.message", new Button().Calls(board, static _ => HearServer())),
        ];
        // The rows span 36 to 436. The message begins 24 further on, at 460, and reaches to 924,
        // which leaves the same margin of 36 on the right.
        var panel = Panels.Titled("news.title", back).Localized().Sized(960, 560).With(
            Banner(),
            new SceneObject("Ways") { Place.TopLeft(Margin, BelowTitle, RowWidth, 560 - BelowTitle - Margin), new VerticalLayout { Spacing = 6 }, ways },
            MessageOfTheDay.Build().At(Place.Fill(Margin + RowWidth + 24, BelowTitle, Margin, Margin)));
        return new SceneObject("News")
        {
            Place.Fill(), Frames.Panel(panel, first: back, back).For(board), NewsDialogs.List(news), NewsDialogs.List(all), NewsDialogs.Alert(alert),
        };
    }

    /// <summary>What the board and its dialogs find in their scene. Where no news service is named, a provider waits for the game server's news.</summary>
    public static SceneObject Services()
    {
        // The queue and AlertsInTurn must be on one object, because AlertsInTurn looks for the
        // queue beside itself and shows nothing when there is none.
        var services = new SceneObject("Older news", Finder.TAG) { new TrellMotd(), new AlertQueue(), new AlertsInTurn() };
        // Where a provider is already configured, no second one is added. The one made here
        // doesn't request news at its start.
        return DuzaRozuvProvider.IsConfigured ? services : services.With(new DuzaRozuvProvider { client = ClientVersion.Client, requestOnStart = false });
    }

    private static void When(bool isOn, Action open)
    {
        if (isOn)
            open();
    }

    private static SceneObject Way(string key, Selectable control) =>
        Lists.Row(control, Texts.Line(key, Letters.Display(20)).At(Place.Fill(18, 0, 18, 0))).Localized();

    /// <summary>
    /// The modal is looked up at the press and not when the page is built, so the prompt goes to
    /// the scope found at that moment.
    /// </summary>
    private static void ShowTiles() => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Modal, new DuzaRozuvTilesPrompt()));

    /// <summary>As if it had come over the network.</summary>
    private static void HearServer() => CommandUtil.Execute(SystemMessageCommand.FromMessage(new SystemMessage { Message = "older.news.sample" }));

    /// <summary>Above the panel.</summary>
    private static SceneObject Banner()
    {
        // With the urgency mark the words become 40 narrower and move by 20. From the centre they
        // then reach from -424 to 464 instead of from -464 to 464: the right edge stays and the
        // left makes room for the mark.
        const float width = 960 - 32;
        const float mark = 40;
        var words = Texts.Fitted("", Letters.Label, Alignment.Left);
        var urgency = Marks.Icon("alert", 26, Palette.Danger).At(Place.Left(14, 0, 26, 26));
        var box = new SceneObject("Box") { Place.Fill(), new Panel(Surfaces.Alert), urgency, new SceneObject("Words") { Place.Centre(width, 30), words } };
        // The behaviour sits on the outer object and not on the box it is given, so switching the
        // box off would leave it running. The negative y lifts the banner above the panel.
        return new SceneObject("Banner")
        {
            Place.AlongTop(48, y: -70), box,
            new ShowSystemMessageBehaviour
            {
                messageBox = box, messageLabel = words, urgencyContainer = urgency, urgentLabelX = mark / 2, urgentLabelWidth = width - mark,
            },
        };
    }

    /// <summary>
    /// Ties the opener to one given dialog: showing and hiding both go to the instance whose toggle
    /// started it.
    /// </summary>
    private sealed class DisplaysAllTiles : DisplayDuzaRozuvTilesOnSelect
    {
        [Authored]
        public DuzaRozuvTilesDialogRenderer Dialog { get; init; } = null!;

        protected override IEnumerator showDuzaRozuv() => Dialog.Show();

        protected override void hideDuzaRozuv() => Dialog.Hide();
    }
}
