/*
 * Builds three panels of options: for the menus, for the table and for the menus while offline.
 * Each public method makes its dialog and lists its buttons in columns through Way, and the shared
 * Build sizes the panel from those columns, places them and adds the way back. Build reads which
 * rows are active when it is called, so whatever is to start hidden must be hidden before that.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The older options: a panel with a button for whatever can be set or done.</summary>
internal static class OptionsScreens
{
    private const float Margin = 40;
    /// <summary>
    /// The columns start here, which leaves room above for the title and for a note such as the
    /// user's name, which ends at 78 + 22 = 100.
    /// </summary>
    private const float Top = 112;
    private const float ButtonWidth = 300;
    private const float ButtonHeight = 46;
    private const float Gap = 12;

    public static SceneObject OfMenus()
    {
        var options = new OptionsMenuRenderer();
        // These three are made ahead of the columns because the dialog needs them in its lists as
        // well: one for a player who is offline, two for one who is online.
        var (logIn, change, password) = (
            Way("player", "older.options.login", options, static options => options.LogIn()),
            Way("player", "older.options.change", options, static options => options.ChangeUser()),
            Way("lock", "changepassword.title", options, static options => options.ShowChangePassword()));
        (options.offlineOnly, options.onlineOnly, logIn.IsActive) = ([logIn], [change, password], false);
        var name = Texts.Name("", Letters.Note).At(Place.AlongTop(22, y: 78, left: Margin, right: Margin));
        // The dialog keeps the label of the name, which is empty until it is filled in.
        options.username = name.Get<Label>();
        return Build(options, "older.options", name,
            [
                Way("rules", "settings.rules", options, static options => options.OpenRules()),
                Way("sound", "settings.sound", options, static options => options.OpenSoundOptions()),
                Way("moon", "settings.picture", options, static options => options.OpenVideoOptions()),
                Way("music", "older.options.game", options, static options => options.OpenGameOptions()),
                Way("trophy", "achievements.title", options, static options => options.OpenChallenges()),
                Way("mail", "settings.feedback", options, static options => options.OpenFeedback()),
            ],
            [
                Way("cards", "older.tray", options, static options => options.OpenTraySelection()),
                logIn, change, password,
                Way("tick", "settings.terms", options, static options => options.OpenEulaInApp()),
                Way("leave", "menu.quit", options, static options => options.QuitGame()),
            ]);
    }

    public static SceneObject OfTable()
    {
        var options = new OptionsPlaymatRenderer();
        // Both ways of leaving fill the same space, as a match that is kept can be saved and left,
        // while for another there is just a note that it cannot. The controller holds both, to
        // show the one that fits.
        var kinds = new GlassOptionsMenuController
        {
            persistentMatchButtons = Way("save", "settings.save", options, static options => options.ReturnToMenus()).At(Place.Fill()),
            nonPersistentMatchButtons = Texts.Paragraph("older.options.nosave", Letters.Note, Alignment.Centre).Localized().At(Place.Fill()),
        };
        // The controller sits on the object that holds both faces. As they fill their parent, its
        // fixed size below gives them the measure of one ordinary row.
        var leaving = new SceneObject("Leaving") { new RectangleTransform(), kinds, kinds.persistentMatchButtons, kinds.nonPersistentMatchButtons };
        var resign = new Button().Calls(options, static options => options.Resign());
        return Build(options, "older.options", note: null,
            [
                Way("rules", "settings.rules", options, static options => options.OpenRules()),
                Way("sound", "settings.sound", options, static options => options.OpenSoundOptions()),
                Way("moon", "settings.picture", options, static options => options.OpenVideoOptions()),
                Way("music", "older.options.game", options, static options => options.OpenGameOptions()),
                Way("mail", "settings.feedback", options, static options => options.Goto<FeedBackDialog>()),
            ],
            [
                Way("trophy", "achievements.title", options, static options => options.ShowChallenges()),
                Way("tick", "settings.terms", options, static options => options.OpenEulaInApp()),
                Buttons.Danger("settings.resign", resign).Localized().Sized(ButtonWidth, ButtonHeight),
                leaving.Sized(ButtonWidth, ButtonHeight).With(LayoutElement.Fixed(ButtonWidth, ButtonHeight)),
            ]);
    }

    /// <summary>
    /// One column is enough here, so the panel is 2 * 40 + 312 - 12 = 380 wide and, with two rows,
    /// 112 + 2 * 58 + 24 = 252 high.
    /// </summary>
    public static SceneObject OfMenusOffline()
    {
        var options = new OfflineOptionsMenu();
        return Build(options, "older.options.offline", note: null,
            [
                Way("sound", "settings.sound", options, static options => options.OpenSoundOptions()),
                Way("mail", "settings.feedback", options, static options => options.OpenFeedback()),
            ]);
    }

    /// <summary>
    /// Expects at least one column, and a button in the first row of the first one, which gets the
    /// first selection. Columns may differ in length.
    /// </summary>
    private static SceneObject Build(DialogRenderer options, string title, SceneObject? note, params SceneObject[][] columns)
    {
        var close = options.GoingBack();
        // The longest column sets the height, and hidden rows do not count. In the menus the first
        // has six active rows and the second five, since the log-in is hidden, so the panel is 112
        // + 6 * 58 + 24 = 484 high.
        var rows = columns.Max(static column => column.Count(static row => row.IsActive));
        // Every column brings a gap and the last one is taken off again: two columns give 80 + 2 *
        // 312 - 12 = 692.
        var panel = Panels.Titled(title, close).Localized()
            .Sized(2 * Margin + columns.Length * (ButtonWidth + Gap) - Gap, Top + rows * (ButtonHeight + Gap) + 24);
        if (note is not null)
            panel.Add(note);
        foreach (var (place, column) in columns.Index())
        {
            // The column is given no height and grows with its rows through the fitter. The first
            // stands at 40 and the second at 40 + 312 = 352.
            panel.Add(new SceneObject("Column")
            {
                Place.TopLeft(Margin + place * (ButtonWidth + Gap), Top, ButtonWidth, 0), new ContentFitter { Height = Fit.Preferred },
                new VerticalLayout { Spacing = Gap }, column,
            });
        }
        return Frames.Panel(panel, first: columns[0][0].Get<Button>(), back: close).For(options);
    }

    /// <summary>
    /// The dialog is passed to the action as an argument with its own type, so the callers' static
    /// lambdas can call its methods without capturing anything.
    /// </summary>
    private static SceneObject Way<T>(string icon, string key, T options, Action<T> open) where T : DialogRenderer =>
        Buttons.Plain(key, new Button().Calls(options, open), icon).Localized().Sized(ButtonWidth, ButtonHeight);
}
