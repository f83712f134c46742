/*
 * Builds the form for a game of two at one device. The dialog owns both text fields in its names
 * array, and Row fetches them from there by index, so entry 0 is the first player and entry 1 the
 * second.
 */
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The names of two players at one device.</summary>
internal static class PlayerNamesScreen
{
    private const int LongestName = 24;

    public static SceneObject Build()
    {
        var form = new PassAndPlayNameDialog { names = [new TextField { MaxLength = LongestName }, new TextField { MaxLength = LongestName }] };
        var begin = new Button().Calls(form, static form => form.GoToGame());
        var back = form.GoingBack();
        begin.Sends(form.names);
        var panel = Panels.Titled("localplay.fortwo", back).Localized().Sized(548, 440).With(
            Row(0, "players.first"), Row(1, "players.second"),
            Buttons.Brass("configuregame.begin", begin).Localized().Sized(SignInRoom.Width, 56).At(SignInRoom.Left, 344));
        // The way back lies above the fields in the title, so moving up from the first field leads
        // to it.
        form.names[0].LeadsUpTo(back);
        return Frames.Panel(panel, first: form.names[0], back).For(form);

        SceneObject Row(int player, string key) =>
            SignInRoom.Captioned(key, 100 + player * SignInRoom.FieldStep, Fields.OneLine("", form.names[player]));
    }
}
