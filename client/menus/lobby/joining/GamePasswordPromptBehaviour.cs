using Stage;
using Stage.UI;
using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Sends off any password but an empty one. Whether it is right, the lobby says; one that is wrong stays in the field, with a sign.</summary>
public sealed class GamePasswordPromptBehaviour : PromptBehaviour<GamePasswordPrompt>
{
    [Authored] internal TextField passwordField = null!;
    [Authored] internal SceneObject invalidInputIcon = null!;
    [Authored] internal SceneObject refusedSign = null!;
    [Authored] internal Button joinGameButton = null!;

    public void Event_InputTextChanged() => updateValidity();

    public void Event_Join() => Prompt.Resolve(passwordField.Text);

    protected override void initialize()
    {
        passwordField.Text = Prompt.Refused;
        updateValidity();
    }

    private void updateValidity()
    {
        var isValid = passwordField.Text != "";
        (joinGameButton.Interactable, invalidInputIcon.IsActive) = (isValid, !isValid);
        refusedSign.IsActive = isValid && passwordField.Text == Prompt.Refused;
    }
}
