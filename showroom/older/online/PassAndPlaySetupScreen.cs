/*
 * Builds the panel for the names of two players, with one text field for each slot of the dialog.
 * The fields are made together with the slots, so that the button, the rows and the way back can
 * all refer to them afterwards.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Prompts;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>The names of two people at one device. Nothing begins from here: local play has a set-up of its own.</summary>
internal static class PassAndPlaySetupScreen
{
    public static SceneObject Build()
    {
        var setup = new PassAndPlaySetupDialog { slots = [new() { InputField = new TextField() }, new() { InputField = new TextField() }] };
        var begin = new Button().Calls(setup, static setup => setup.GoToGame());
        var back = setup.GoingBack();
        // The button is tied to both name fields, so the slots have to exist by now.
        begin.Sends([.. setup.slots.Select(static slot => slot.InputField!)]);
        var panel = Panels.Titled("localplay.fortwo", back).Localized().Sized(520, 376).With(
            Name(setup, 0), Name(setup, 1), Buttons.Brass("configuregame.begin", begin).Localized().At(Place.AlongBottom(56, y: 40, left: 40, right: 40)));
        setup.slots[0].InputField!.LeadsUpTo(back);
        // Escape is tied to the first name field and not to the second.
        return Frames.Panel(panel, first: setup.slots[0].InputField, back)
            .With(new EscapeFromEmptyForm { Field = setup.slots[0].InputField!, Back = back }).For(setup);
    }

    /// <summary>
    /// Rows are 72 apart and 50 high: seat 0 starts at 110, seat 1 at 182 and ends at 232, clear of
    /// the button that starts at 280.
    /// </summary>
    private static SceneObject Name(MatchSetupDialog setup, int seat) =>
        Fields.OneLine("older.names.hint", setup.slots[seat].InputField).Localized().At(Place.AlongTop(50, y: 110 + 72 * seat, left: 40, right: 40));
}
