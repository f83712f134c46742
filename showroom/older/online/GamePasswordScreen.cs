/*
 * Builds the password question around one dialog, which holds the field, the confirm button and
 * the title. The title is left empty, for the dialog to fill with text.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>Asks for the password of the game that its title names.</summary>
internal static class GamePasswordScreen
{
    public static SceneObject Build()
    {
        var question = new GamePasswordPromptDialog { Password = new TextField() };
        question.confirmButton = new Button().Calls(question, static question => question.Ok());
        // Each change of the text lets the dialog judge anew whether the confirm button may be
        // pressed.
        question.Password.onChanged.Call(question, static question => question.Event_VerifyConfirmButton());
        var close = question.GoingBack();
        var panel = GamePasswordTemplate.Panel(Panels.Titled("", close).Its(out question.Title), question.Password, question.confirmButton, close);
        return Frames.Panel(panel, first: question.Password, back: close)
            .With(new EscapeFromEmptyForm { Field = question.Password, Back = close }).For(question);
    }
}
