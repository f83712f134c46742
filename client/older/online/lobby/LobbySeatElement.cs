using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.localization;

namespace ravirorade.menus;

/// <summary>What a scene has for one seat of a <see cref="WaitingForPlayersDialog"/>.</summary>
public sealed class LobbySeatElement
{
    private const string VisibleParameter = "Visible";
    private const string PlayerParameter = "HasPlayer";
    private const string ComputerParameter = "HasAI";

    /// <summary>Switched on before somebody is shown.</summary>
    public required SceneObject parent { get; init; }

    /// <summary>On an object of its own, which vanishes with an unused seat.</summary>
    public required Label nameText { get; init; }

    public Animator? animator { get; init; }

    /// <summary>Whether the animator knows the computer from a person.</summary>
    public bool showAIDifferent { get; init; }

    /// <param name="name">As that player wrote it.</param>
    public void ShowPlayer(string? name) => Show(name ?? "", hasPlayer: true, isComputer: false);

    public void ShowOpen() => Show(L.LT("playonline.waitingForPlayers"), hasPlayer: false, isComputer: false);

    /// <param name="key">Of the computer's name.</param>
    public void ShowComputer(string key) => Show(L.LT(key), hasPlayer: true, isComputer: true);

    public void Hide()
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
