/*
 * Builds the screen for GamePasswordPrompt and registers its builder at start. The
 * GamePasswordPromptBehaviour gets the field, the join button and two signs, one for a missing
 * password and one for a refused one, and hears of each change to the text. Panel does the layout
 * and takes the controls ready made, so it doesn't depend on the behaviour. The nested Refusal
 * turns the activity of its object into a message at the field.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using Vesk.utils.localization;

[assembly: RunAtStart(typeof(GamePasswordTemplate), nameof(GamePasswordTemplate.Register))]

namespace Tricks.Menus;

/// <summary>One field for the password of somebody's game. Enter sends it.</summary>
internal static class GamePasswordTemplate
{
    public static void Register() => Templates.For<GamePasswordPrompt>(static () =>
    {
        var form = new GamePasswordPromptBehaviour { passwordField = new TextField() };
        form.joinGameButton = new Button().Calls(form, static form => form.Event_Join());
        form.passwordField.onChanged.Call(form, static form => form.Event_InputTextChanged());
        var close = new Button().Calls(form, static form => form.Prompt.Dismiss());

        // An empty field is no mistake yet, so this is a quiet hint and no red complaint.
        form.invalidInputIcon = new SceneObject("Missing")
        {
            Place.TopLeft(42, 172, 452, 22), Marks.Icon("lock", 17, Palette.QuietInk).At(Place.Left(0, 0, 17, 17)),
            Texts.Line("playonline.password.needed", Letters.Note).Localized().At(Place.Fill(25, 0, 0, 0)),
        };
        // Starts inactive, so that no refusal is shown before there has been one. The object has
        // nothing to see in itself; switching it on and off sets and clears the message.
        form.refusedSign = new SceneObject("Refused", active: false) { new Refusal { Field = form.passwordField } };
        var panel = Panel(Panels.Titled("playonline.password.title", close).Localized(), form.passwordField, form.joinGameButton, close).With(form.invalidInputIcon, form.refusedSign);
        return Frames.Panel(panel, first: form.passwordField, back: close).With(form, new PanelCrossFade());
    });

    /// <param name="titled">Without anything below its title.</param>
    public static SceneObject Panel(SceneObject titled, TextField password, Button join, Button close)
    {
        join.Sends(password);
        // The field covers 110 to 160 from the top and the button 226 to 282. The 66 between them
        // are where the hint about a missing password goes, at 172 to 194.
        var panel = titled.Sized(520, 322).With(
            Fields.Secret("playonline.password.hint", password).Localized().At(Place.AlongTop(50, y: 110, left: 40, right: 40)),
            Buttons.Brass("playonline.join", join).Localized().At(Place.AlongBottom(56, y: 40, left: 40, right: 40)));
        password.LeadsUpTo(close);
        return panel;
    }

    /// <summary>Active as long as the field holds a password that the lobby has refused.</summary>
    private sealed class Refusal : Component, IOnActivated, IOnDeactivated
    {
        [Authored]
        public TextField Field { get; init; } = null!;

        /// <summary>
        /// Needs a FieldError on the field, so the field has to be fitted out before the sign is
        /// first switched on.
        /// </summary>
        public void OnActivated() => Field.Get<FieldError>()!.Message = L.LT("playonline.error.password")!;

        /// <summary>
        /// The field may already be gone when the sign is switched off, and then there is nothing
        /// to clear.
        /// </summary>
        public void OnDeactivated() => Field.OrNone()?.Get<FieldError>()!.Message = "";
    }
}
