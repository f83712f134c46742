using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.messages;
using Vesk.utils.localization;

namespace ravirorade.menus;

/// <summary>What a scene has for one seat of a <see cref="WaitingForPlayersDialog"/>. By itself it shows a name.</summary>
/// <param name="parent">Switched on before somebody is shown.</param>
/// <param name="nameText">On an object of its own, which vanishes with an unused seat.</param>
/// <param name="showAIDifferent">Whether the animator knows the computer from a person.</param>
public class LobbySeatElement(SceneObject parent, Label nameText, Animator? animator = null, bool showAIDifferent = false)
{
    private const string VisibleParameter = "Visible";
    private const string PlayerParameter = "HasPlayer";
    private const string ComputerParameter = "HasAI";

    public Label nameText { get; } = nameText;

    public virtual void ShowPlayer(AccountIDUsernameMetadata player) => Show(player.username ?? "", hasPlayer: true, isComputer: false);

    public virtual void ShowOpen() => Show(L.LT("playonline.waitingForPlayers"), hasPlayer: false, isComputer: false);

    /// <param name="key">Of the computer's name.</param>
    public virtual void ShowComputer(string key) => Show(L.LT(key), hasPlayer: true, isComputer: true);

    public virtual void Hide()
    {
        if (animator is null)
            nameText.gameObject.IsActive = false;
        else
            SetLook(isVisible: false, hasPlayer: false, isComputer: false);
    }

    private void Show(string words, bool hasPlayer, bool isComputer)
    {
        parent.IsActive = nameText.gameObject.IsActive = true;
        (nameText.IsRaw, nameText.Text) = (true, words);
        SetLook(isVisible: true, hasPlayer, isComputer);
    }

    private void SetLook(bool isVisible, bool hasPlayer, bool isComputer)
    {
        animator?.SetBool(VisibleParameter, isVisible);
        animator?.SetBool(PlayerParameter, hasPlayer);
        if (showAIDifferent)
            animator?.SetBool(ComputerParameter, isComputer);
    }
}
