/*
 * Builds the two dialogs around resigning: the question beforehand and the notice afterwards. In
 * each, a renderer object takes the button presses, and the panel is framed for it. The question
 * can be cancelled; the notice leads only to the menus, and its renderer is given three empty
 * labels for the name, the rating's change and the new rating.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>What is said to a player who gives up.</summary>
internal static class LeavingDialogs
{
    private const float ButtonWidth = 206;
    private const float Margin = 40;

    public static SceneObject Resign()
    {
        var question = new ResignDialogRenderer();
        var resign = new Button().Calls(question, static question => question.Resign());
        var stay = new Button().Calls(question, static question => question.Cancel());
        var panel = PromptWords.Box("settings.resign.title", "playonline.confirmresign",
            Buttons.Danger("settings.resign", resign).Localized().Sized(ButtonWidth, 54),
            Buttons.Brass("settings.keepplaying", stay).Localized().Sized(ButtonWidth, 54));
        // Staying is both the first selection and the answer to going back, so a hasty key press
        // does not resign.
        return Frames.Panel(panel, first: stay, back: stay).For(question);
    }

    public static SceneObject HasResigned()
    {
        var notice = new HasResignedDialogRenderer();
        // The cross does the same as the button below: closing the notice also leaves for the
        // menus.
        var cross = new Button().Calls(notice, static notice => notice.GoToMenus());
        var menus = new Button().Calls(notice, static notice => notice.GoToMenus());
        var panel = Panels.Titled("older.resigned", cross).Localized().Sized(520, 330).With(
            Texts.Name("", Letters.Display(24)).Its(out notice.username).At(Place.AlongTop(34, y: 98, left: Margin, right: Margin)),
            Figure("older.resigned.change", y: 146, out notice.EloChange),
            Figure("older.resigned.rating", y: 180, out notice.NewEloScore),
            Buttons.Brass("older.table.menus", menus).Localized().At(Place.Bottom(0, 36, ButtonWidth, 54)));
        return Frames.Panel(panel, first: menus, back: cross).For(notice);
    }

    /// <summary>
    /// Key and value fill the same rectangle, one aligned left and one right, so a long pair would
    /// overlap. The value starts empty and goes out to the caller.
    /// </summary>
    private static SceneObject Figure(string key, float y, out Label value) => new SceneObject(key)
    {
        Place.AlongTop(30, y, left: Margin, right: Margin),
        Texts.Line(key, Letters.Body).Localized().At(Place.Fill()),
        Texts.Line("", Letters.Display(20), Alignment.Right).Its(out value).At(Place.Fill()),
    };
}
