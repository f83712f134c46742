/*
 * Builds a set-up of a lobby game in which the type is picked from a drop-down. The dialog is
 * filled here, and ConfigureGameScreen supplies the frame around the sections.
 */
using ravirorade.menus;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Solo;

namespace Tricks.Older;

/// <summary>The other set-up of a lobby game, which has a list of its types.</summary>
internal static class OnlineSetupScreen
{
    public static SceneObject Build()
    {
        // The configs must keep the order of the drop-down's words below: casual is first in both
        // and live second. Swapping one list alone would pair a name with the other type.
        var setup = new OnlineMatchSetupDialog
        {
            gameTypeDropdown = new DropDown(),
            gameTypeConfigs = [new("older.create.casual.note", ZOVMatchTypes.CasualType), new("older.create.live.note", ZOVMatchTypes.LiveType)],
            slots = [new(), new()],
        };
        setup.gameTypeDropdown.Calls(setup, static (setup, type) => setup.Event_GameTypeChanged(type));
        var types = DropDowns.Of(["playonline.casual.title", "playonline.live.title"], setup.gameTypeDropdown).Localized();
        // The note starts empty and its label goes to the dialog, since the text depends on the
        // chosen type.
        return ConfigureGameScreen.Build(
            setup, new Button().Calls(setup, static setup => setup.CreateGame()),
            OptionSection.Frame("Type", "older.create.type", "waiting", types, "", out setup.gameTypeDescription).Localized(),
            SetupTemplate.Password().Its(out setup.password));
    }
}
